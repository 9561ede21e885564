import { UserChapar } from '#/services/user/userChapar';
import { useService } from '../requests/useServiceRunner';

/** Cancels one open order. Whoever asks for it confirms before and refreshes lists after. */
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
