import { useRef, useState } from 'react';
import { afterInteractions } from '#/platform/scheduler';
import { silently } from '#/services/chapar/silently';
import { UserChapar } from '#/services/user/userChapar';
import { useIsRowStill } from '#/utils/secondTap';
import { refetchMoney } from '../requests/invalidate';
import { useService } from '../requests/useService';

/**
 * Cancels one open order, as soon as the app is idle and even if the user has left the screen by
 * then. The caller asks for confirmation before.
 */
export const useCancelOrder = () => {
  const { request } = useService({
    serviceFn: UserChapar.cancelOrder,
    operation: 'CancelOrder',
    successMessageKey: 'messages.cancelOrder',
  });

  const cancel = async (orderId: number | string) => {
    await new Promise<void>((resolve) => afterInteractions(resolve));
    const result = await request({ orderId: Number(orderId) });
    // The exchange also refuses if the order is closed already. The refetch is silent then, because its
    // own failure would replace the message of the refusal. After a lost response, all displayed data
    // has been refetched.
    if (!result.noReply) void (result.success ? refetchMoney() : silently(refetchMoney));
    return result;
  };
  /** Resolves to false if the exchange refused, and to undefined if no response arrived. */
  const onCancel = async (orderId: number | string) => {
    const { success, noReply } = await cancel(orderId);
    return noReply ? undefined : success;
  };
  return { cancel, onCancel };
};

/**
 * For lists of open orders with a cancel button in each row. While one order is being cancelled, the
 * others can be cancelled too.
 */
export const useCancelInList = (orders: readonly { id: number }[]) => {
  const { onCancel } = useCancelOrder();
  const isStill = useIsRowStill(orders);
  // A busy phone can deliver two presses before the first one is rendered.
  const locked = useRef(new Set<number>());
  const [cancelled, setCancelled] = useState<ReadonlySet<number>>(locked.current);

  const cancel = async (orderId: number) => {
    if (locked.current.has(orderId) || !isStill(orderId)) return;
    locked.current.add(orderId);
    setCancelled(new Set(locked.current));
    if (await onCancel(orderId)) return;
    locked.current.delete(orderId);
    setCancelled(new Set(locked.current));
  };
  return {
    cancel,
    /** Orders that are cancelled, or being cancelled, although the list may still contain them. */
    cancelled,
  };
};
