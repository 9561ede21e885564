import { UserChapar } from '#/services/user/userChapar';
import { Logger } from '#/utils/logger';
import { useService } from './useServiceRunner';

/** Cancels one open order. Whoever asks for it confirms before and refreshes lists after. */
export const useCancelOrder = () => {
  const { request } = useService({
    serviceFn: UserChapar.cancelOrder,
    successMessageKey: 'messages.cancelOrder',
  });

  /** Undefined when the call itself failed. */
  const onCancel = async (orderId: number | string): Promise<boolean | undefined> => {
    try {
      const { success } = await request({ orderId: Number(orderId) });
      return success;
    } catch (error) {
      Logger.log({ fileName: 'CancelOrder', type: 'ERROR', log: error });
      return undefined;
    }
  };
  return { onCancel };
};
