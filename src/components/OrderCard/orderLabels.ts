import { useText } from '#/data/ui/useText';
import type { UserOrder } from '#/models/userOrder';

/** Names from the server can contain spaces, translation keys can't. */
const toKey = (name = '') => name.toLowerCase().replace(/\s+/g, '_');

export const useStatusLabel = (status: UserOrder['status']): string => {
  const text = useText({ namespace: 'trade' });
  return status ? text(`orderStatus.${toKey(status)}`, { orElse: status }) : '';
};

/** The translated side, type and status of an order. */
export const useOrderLabels = ({ side, orderType, status }: UserOrder) => {
  const text = useText({ namespace: 'trade' });
  return {
    side: side ? text(toKey(side), { isCommon: true, orElse: side }) : '',
    type: orderType ? text(toKey(orderType), { orElse: orderType }) : '',
    status: useStatusLabel(status),
  };
};
