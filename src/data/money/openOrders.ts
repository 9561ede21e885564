import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AccountType, MarketType } from '#/constants/enums';
import { OPEN_ORDERS_QUERY_KEY } from '#/constants/keys';
import type { Pair } from '#/models/pair';
import { UserOrder } from '#/models/userOrder';
import { UserChapar } from '#/services/user/userChapar';
import { useUser } from '../person/user';
import {
  refetchAllowedDebt,
  useInvalidateFund,
  useInvalidateOpenOrders,
} from '../requests/invalidate';
import { useChaparPagination } from '../requests/useChaparPagination';
import { useLatest } from '../ui/timing';
import { useOrdersRefresh } from './userOrders';

type AccountTypeName = AccountType | `${AccountType}`;

/** Only one page is loaded: more open orders than this are not listed. */
const PAGE_SIZE = 30;
const STALE_AFTER = 60_000;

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
  const latest = useLatest({ market, isLoggedIn });
  const view = JSON.stringify({ pairId, hideOthers, isFocused });
  const fetchedView = useRef(view);

  const { list, isPending, isLoading, isError, hasFailed, refetch } = useChaparPagination({
    queryKey: [OPEN_ORDERS_QUERY_KEY, accountType],
    queryFn: () =>
      UserChapar.getOrders({
        offset: 0,
        limit: PAGE_SIZE,
        states: ['OPEN'],
        pairs: latest.current.market === undefined ? undefined : [latest.current.market],
        marketType:
          accountType === AccountType.CROSS_MARGIN ? MarketType.CROSS_MARGIN : MarketType.SPOT,
      }),
    select: (order) => new UserOrder(order),
    enabled: isFocused && isLoggedIn,
    // Keeps React Query from fetching what the effect below fetches.
    staleTime: fetchedView.current === view ? STALE_AFTER : Number.POSITIVE_INFINITY,
  });

  useEffect(() => {
    if (fetchedView.current === view) return;
    fetchedView.current = view;
    if (isFocused && latest.current.isLoggedIn) void refetch();
  }, [view, isFocused, latest, refetch]);

  return {
    orders: list,
    isKnown: !isPending && !hasFailed,
    // After an error, an empty list may be outdated: it must not look empty during a retry.
    isLoading: isLoading || (hasFailed && !isError && list.length === 0),
    isError,
    refetch,
  };
};

interface OrdersAndFundOptions {
  accountType: AccountTypeName;
  pair: Pick<Pair, 'baseCurrency' | 'quoteCurrency'>;
}

/**
 * A placed, filled or cancelled order changes both balances of its market, and the allowed debt.
 */
export const useRefetchOrdersAndFund = ({ accountType, pair }: OrdersAndFundOptions) => {
  const { invalidateKey: refetchFund } = useInvalidateFund();
  const { invalidateKey: refetchOpenOrders } = useInvalidateOpenOrders();
  return {
    /** Resolves when the orders are loaded. */
    refetchOrders: (): Promise<void> => {
      refetchFund(pair.quoteCurrency.currencyId, accountType);
      refetchFund(pair.baseCurrency.currencyId, accountType);
      void refetchAllowedDebt();
      return refetchOpenOrders(accountType);
    },
  };
};

/** Refetches orders and balances whenever the user's orders change. */
export const useOrdersSocket = (options: OrdersAndFundOptions): void => {
  const { refetchOrders } = useRefetchOrdersAndFund(options);
  useOrdersRefresh(refetchOrders);
};
