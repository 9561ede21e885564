import { useEffect } from 'react';
import { MarketType } from '#/constants/enums';
import {
  toFilterKey,
  toOrderFilter,
  useFocusOrderList,
  useOrderList,
} from '#/data/money/orderLists';
import { useOrdersSpotContext } from './OrdersSpotProvider';

const marketType = MarketType.SPOT;

export const useSpotOpenOrders = () => {
  const { setOpenOrdersCount, ...params } = useOrdersSpotContext();
  const orders = useFocusOrderList({
    queryKey: ['spot-open-orders', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states: ['OPEN'], marketType },
  });
  const { count } = orders;
  useEffect(() => setOpenOrdersCount(count), [count, setOpenOrdersCount]);
  return orders;
};

export const useSpotOrdersHistory = () => {
  const params = useOrdersSpotContext();
  const { orderStatus: states } = params;
  return useOrderList({
    queryKey: ['spot-history-orders', ...(states ?? []), ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states, marketType },
  });
};

export const useSpotTradesHistory = () => {
  const params = useOrdersSpotContext();
  return useOrderList({
    queryKey: ['spot-trades-history', 'of-market', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states: ['PARTIALLY_EXECUTED', 'EXECUTED'], marketType },
  });
};
