import { chapar } from '../chapar/chapar';
import { CANCEL_ALL_ORDERS_EP } from './endpoints';

export const OrdersChapar = {
  /** Cancels the open spot orders of one pair, or of every pair when none is given. */
  cancelAllOrders: ({ pairId }: { pairId?: number } = {}) =>
    chapar.sendChapar(CANCEL_ALL_ORDERS_EP, {
      method: 'post',
      baseUrlType: 'MAIN_API_URL_V2',
      setToken: true,
      body: { pair_id: pairId },
    }),
};
