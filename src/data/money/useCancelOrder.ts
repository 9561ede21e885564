import { UserChapar } from '#/services/user/userChapar';
import { useService } from '../lists/useServiceRunner';

/** Cancels one open order. Whoever asks for it confirms before and refreshes lists after. */
export const useCancelOrder = () => {
  const { request } = useService({
    serviceFn: UserChapar.cancelOrder,
    successMessageKey: 'messages.cancelOrder',
  });

  const onCancel = async (orderId: number | string): Promise<boolean> => {
    const { success } = await request({ orderId: Number(orderId) });
    return success;
  };
  return { onCancel };
};
