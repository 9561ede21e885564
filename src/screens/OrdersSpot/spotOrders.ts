/*
 * Defines the queries behind the spot order lists and the open order count. Each hook reads the
 * filters from the spot orders context and turns them into a query key and a request filter, so
 * these hooks work only below OrdersSpotProvider.
 */
import { MarketType } from '#/constants/enums';
import {
  toFilterKey,
  toOrderFilter,
  useFocusOrderList,
  useOrderCount,
  useOrderList,
} from '#/data/money/orderLists';
import { useOrdersSpotContext } from './OrdersSpotProvider';

const marketType = MarketType.SPOT;

/**
 * Shared by the open orders list and its count, so that both use the same key and filter. The
 * states and market type come after the spread and win over equal names in it.
 */
const useOpenOrdersQuery = () => {
  const params = useOrdersSpotContext();
  return {
    queryKey: ['spot-open-orders', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states: ['OPEN' as const], marketType },
  };
};

export const useSpotOpenOrders = () => useFocusOrderList(useOpenOrdersQuery());

export const useCountOpenOrders = () =>
  useOrderCount(useOpenOrdersQuery(), useOrdersSpotContext().setOpenOrdersCount);

/**
 * With no status chosen, states is undefined and the key holds 'any' in its place. The status is
 * part of the key so that lists of different statuses aren't mixed up in the cache.
 */
export const useSpotOrdersHistory = () => {
  const params = useOrdersSpotContext();
  const { orderStatus: states } = params;
  return useOrderList({
    queryKey: ['spot-history-orders', states ?? 'any', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states, marketType },
  });
};

/**
 * The states are fixed to orders that were at least partly executed, whatever status the filter
 * holds.
 */
export const useSpotTradesHistory = () => {
  const params = useOrdersSpotContext();
  return useOrderList({
    queryKey: ['spot-trades-history', 'of-market', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states: ['PARTIALLY_EXECUTED', 'EXECUTED'], marketType },
  });
};
