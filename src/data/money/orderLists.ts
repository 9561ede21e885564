import { useFocusEffect } from '@react-navigation/native';
import type { QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { ORDERS_QUERY_KEY } from '#/constants/keys';
import type { OrderFilterParams } from '#/constants/routes';
import { UserOrder } from '#/models/userOrder';
import type { OrderFilter } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { QueryFunctions } from '#/state/queryClient';
import { removeOrAddToArr } from '#/utils/arrayUtils';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { useChaparPagination } from '../requests/useChaparPagination';
import { useRefetchOutdated } from '../requests/useRefetchOutdated';

type OrderStatuses = NonNullable<OrderFilterParams['orderStatus']>;

export const ALL_STATUSES: OrderStatuses = [
  'CANCELED',
  'EXECUTED',
  'FAILED',
  'OPEN',
  'PARTIALLY_EXECUTED',
  'PENDING',
];

/** The statuses that the filter of spot orders offers. */
export const SPOT_STATUSES: OrderStatuses = ['OPEN', 'CANCELED', 'EXECUTED', 'PARTIALLY_EXECUTED'];

/** Without a status filter the server returns all orders, so all checkboxes are ticked then. */
export const listedStatuses = ({ orderStatus }: OrderFilterParams): OrderStatuses =>
  orderStatus?.length ? orderStatus : ALL_STATUSES;

/**
 * Hides cancelled orders or shows them again. If that leaves no spot status selected, all statuses
 * but "CANCELED" are.
 */
export const toggleCancelled = (params: OrderFilterParams): OrderStatuses => {
  const toggled = removeOrAddToArr(listedStatuses(params), 'CANCELED');
  return toggled.some((status) => SPOT_STATUSES.includes(status))
    ? toggled
    : removeOrAddToArr(ALL_STATUSES, 'CANCELED');
};

/** Converts a history's route parameters to a filter; without a side or a market, all match. */
export const toOrderFilter = ({ orderSide, pairId }: OrderFilterParams) => ({
  side: orderSide === 'BUY' || orderSide === 'SELL' ? orderSide : undefined,
  pairs: pairId ? [Number(pairId)] : undefined,
});

/**
 * Whether orders are filtered by side or market. The screen has to indicate the filter, or the
 * hidden orders would seem lost.
 */
export const isNarrowed = (params: OrderFilterParams): boolean => {
  const { side, pairs } = toOrderFilter(params);
  return Boolean(side ?? pairs);
};

/** The filter of `toOrderFilter` as part of a query key. */
export const toFilterKey = (params: OrderFilterParams) => {
  const { side = 'ALL', pairs } = toOrderFilter(params);
  return [side, pairs?.[0] ?? 0];
};

interface OrderListOptions {
  queryKey: QueryKey;
  filter: Omit<OrderFilter, 'offset' | 'limit'>;
  /** If false, nothing is loaded until `refetch`. */
  enabled?: boolean;
}

/** The user's orders, loaded page by page. */
export const useOrderList = ({ queryKey, filter, enabled = true }: OrderListOptions) => {
  const isLoggedIn = useIsLoggedIn();
  const {
    data,
    list: orders,
    listKey,
    count,
    isPending,
    isError,
    hasNextPage,
    onFetchMore,
    refetch,
  } = useChaparPagination({
    queryKey: [ORDERS_QUERY_KEY, ...queryKey, filter],
    queryFn: ({ pageParam }) => UserChapar.getOrders({ ...filter, offset: pageParam }),
    select: (order) => new UserOrder(order),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
  return {
    orders,
    listKey,
    /** Length of the whole list; undefined while unknown. */
    count: data && !isPending ? count : undefined,
    isLoading: isPending,
    isError,
    hasNextPage,
    onFetchMore,
    refetch,
  };
};

/** Open orders can be filled at any time, so they are refetched whenever the screen gains focus. */
export const useFocusOrderList = (options: Omit<OrderListOptions, 'enabled'>) => {
  const orders = useOrderList({ ...options, enabled: false });
  const { listKey, refetch } = orders;
  useFocusEffect(
    useCallback(() => {
      void refetch();
      return QueryFunctions.display(listKey);
    }, [listKey, refetch]),
  );
  return orders;
};

/**
 * Reports the length of a list that another component loads, e.g. for the title of its tab. Sends a
 * request only when an action has changed the list.
 */
export const useOrderCount = (
  options: Omit<OrderListOptions, 'enabled'>,
  onCount: (count?: number) => void,
) => {
  const { count, listKey, refetch } = useOrderList({ ...options, enabled: false });
  useRefetchOutdated(listKey, refetch);
  useEffect(() => onCount(count), [count, onCount]);
};

export type OrderListResult = ReturnType<typeof useOrderList>;
