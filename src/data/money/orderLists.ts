import { useFocusEffect } from '@react-navigation/native';
import type { QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import type { OrderFilterParams } from '#/constants/routes';
import { UserOrder } from '#/models/userOrder';
import type { OrderFilter } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { removeOrAddToArr } from '#/utils/arrayUtils';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { useChaparPagination } from '../requests/useChaparPagination';

type OrderStatuses = NonNullable<OrderFilterParams['orderStatus']>;

export const ALL_STATUSES: OrderStatuses = [
  'CANCELED',
  'EXECUTED',
  'FAILED',
  'OPEN',
  'PARTIALLY_EXECUTED',
  'PENDING',
];

/** Those that the filter of spot orders offers. */
export const SPOT_STATUSES: OrderStatuses = ['OPEN', 'CANCELED', 'EXECUTED', 'PARTIALLY_EXECUTED'];

/** The exchange lists every order when no status is asked for, so that is what the boxes say too. */
export const listedStatuses = ({ orderStatus }: OrderFilterParams): OrderStatuses =>
  orderStatus?.length ? orderStatus : ALL_STATUSES;

/**
 * Hides the cancelled orders, or lists them again. Where nothing else was chosen, all others take
 * their place.
 */
export const toggleCancelled = (params: OrderFilterParams): OrderStatuses => {
  const toggled = removeOrAddToArr(listedStatuses(params), 'CANCELED');
  return toggled.some((status) => SPOT_STATUSES.includes(status))
    ? toggled
    : removeOrAddToArr(ALL_STATUSES, 'CANCELED');
};

/** What a history's parameters ask for; both sides and all markets unless they name one. */
export const toOrderFilter = ({ orderSide, pairId }: OrderFilterParams) => ({
  side: orderSide === 'BUY' || orderSide === 'SELL' ? orderSide : undefined,
  pairs: pairId ? [Number(pairId)] : undefined,
});

/** Some orders are left out, which would look lost if nobody said so. */
export const isNarrowed = (params: OrderFilterParams): boolean => {
  const { side, pairs } = toOrderFilter(params);
  return Boolean(side ?? pairs);
};

/** Stands for that filter in a query key. */
export const toFilterKey = (params: OrderFilterParams) => {
  const { side = 'ALL', pairs } = toOrderFilter(params);
  return [side, pairs?.[0] ?? 0];
};

interface OrderListOptions {
  queryKey: QueryKey;
  filter: Omit<OrderFilter, 'offset' | 'limit'>;
  /** When false the first page waits for `refetch`. */
  enabled?: boolean;
}

/** The user's orders page by page, as histories list them. */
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
    queryKey,
    queryFn: ({ pageParam }) => UserChapar.getOrders({ ...filter, offset: pageParam }),
    select: (order) => new UserOrder(order),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
  return {
    orders,
    listKey,
    /** Length of the whole list; not known before the first answer. */
    count: data && count,
    isLoading: isPending,
    isError,
    hasNextPage,
    onFetchMore,
    refetch,
  };
};

/** Open orders are filled while one looks elsewhere: they are fetched whenever the screen comes in front. */
export const useFocusOrderList = (options: Omit<OrderListOptions, 'enabled'>) => {
  const orders = useOrderList({ ...options, enabled: false });
  const { refetch } = orders;
  const key = JSON.stringify(options.queryKey);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another list
    useCallback(() => {
      void refetch();
    }, [key, refetch]),
  );
  return orders;
};

/** Follows the length of such a list from elsewhere: an order can be cancelled from the history, too. */
export const useOrderCount = (
  options: Omit<OrderListOptions, 'enabled'>,
  onCount: (count?: number) => void,
) => {
  const { count } = useOrderList({ ...options, enabled: false });
  useEffect(() => onCount(count), [count, onCount]);
};

export type OrderListResult = ReturnType<typeof useOrderList>;
