import { UserChapar } from '#/services/user/userChapar';
import { useService } from '../requests/useServiceRunner';

/**
 * Cancels one open order. The caller asks for confirmation before, and refetches its lists after.
 */
export const useCancelOrder = () => {
  const { request } = useService({
    serviceFn: UserChapar.cancelOrder,
    operation: 'CancelOrder',
    successMessageKey: 'messages.cancelOrder',
  });

  const cancel = (orderId: number | string) => request({ orderId: Number(orderId) });
  const onCancel = async (orderId: number | string) => (await cancel(orderId)).success;
  return { cancel, onCancel };
};
