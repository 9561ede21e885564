import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AccountType, MarketType } from '#/constants/enums';
import { OPEN_ORDERS_QUERY_KEY } from '#/constants/keys';
import { UserOrder } from '#/models/userOrder';
import { UserChapar } from '#/services/user/userChapar';
import { useUser } from '../person/user';
import { refetchBalances, refetchMoney } from '../requests/invalidate';
import { useChaparPagination } from '../requests/useChaparPagination';
import { useLatest } from '../ui/timing';
import { useOrdersRefresh } from './userOrders';

type AccountTypeName = AccountType | `${AccountType}`;

/** Only one page is loaded: more open orders than this are not listed. */
const PAGE_SIZE = 30;

interface OpenOrdersOptions {
  accountType: AccountTypeName;
  pairId: number;
  /** Only the orders of this market. */
  hideOthers: boolean;
}

/**
 * An account's open orders. Their query key contains no market, so that all components share one
 * list: it is refetched when the market filter changes and when the screen regains focus.
 */
export const useTradeOpenOrders = ({ accountType, pairId, hideOthers }: OpenOrdersOptions) => {
  const isFocused = useIsFocused();
  const { isLoggedIn } = useUser();
  const market = hideOthers ? pairId : undefined;
  const view = `${pairId} ${hideOthers}`;
  const latest = useLatest({ market, view });
  const requestedView = useRef<string>(undefined);

  // eslint-disable-next-line @tanstack/query/exhaustive-deps -- see above
  const query = useChaparPagination({
    queryKey: [OPEN_ORDERS_QUERY_KEY, accountType],
    queryFn: async () => {
      const { market: requested, view: requestView } = latest.current;
      requestedView.current = requestView;
      const answer = await UserChapar.getOrders({
        offset: 0,
        limit: PAGE_SIZE,
        states: ['OPEN'],
        pairs: requested === undefined ? undefined : [requested],
        marketType:
          accountType === AccountType.CROSS_MARGIN ? MarketType.CROSS_MARGIN : MarketType.SPOT,
      });
      return Object.assign({ market: requested }, answer);
    },
    select: (order) => new UserOrder(order),
    // React Query also refetches when this changes to true.
    enabled: isFocused && isLoggedIn,
  });
  const { data, list, isPending, isLoading, isRefetching, isError, hasFailed, refetch } = query;

  useEffect(() => {
    if (isFocused && isLoggedIn && requestedView.current !== view) void refetch();
  }, [view, isFocused, isLoggedIn, refetch]);

  // Orders that were filled while another screen was open have changed the balances. The jobs are
  // usually requesting some of them already: to replace these requests would double the wait.
  const fills = list.map(({ id, filled }) => `${id} ${filled}`).join();
  const leftWith = useRef<string>(undefined);
  useEffect(() => {
    if (!isFocused) leftWith.current = fills;
    else if (leftWith.current !== undefined && !isRefetching && !hasFailed) {
      if (leftWith.current !== fills) void refetchBalances({ fetchStatus: 'idle' });
      leftWith.current = undefined;
    }
  }, [isFocused, isRefetching, hasFailed, fills]);

  const listed = data?.pages[0] as { market?: number } | undefined;
  /** The list is still that of the market filter before. */
  const isOutdated = listed !== undefined && listed.market !== market;
  const isUnknown = isOutdated && list.length === 0 && !isError;
  return {
    orders: list,
    isOutdated,
    isKnown: !isPending && !hasFailed && !isUnknown,
    isLoading: isLoading || isUnknown,
    isError,
    refetch,
  };
};

/** Refetches orders and balances whenever the user's orders change. */
export const useOrdersSocket = (): void => useOrdersRefresh(refetchMoney);
