/*
 * Defines the queries behind the margin history tabs. Order queries combine the filter from the
 * screen's context with fixed limits such as the cross margin market, and put the filter into the
 * query key so that a changed filter fetches anew. Account transactions and liquidations don't
 * depend on that filter.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { MarketType } from '#/constants/enums';
import { useMarginAccountTransactions } from '#/data/money/accountTransactions';
import {
  toFilterKey,
  toOrderFilter,
  useFocusOrderList,
  useOrderCount,
  useOrderList,
} from '#/data/money/orderLists';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { Liquidation } from '#/models/liquidation';
import { MarginChapar } from '#/services/margin/marginChapar';
import type { OrderFilter } from '#/services/user/types';
import type { AccountTransactionFilter } from '#/services/wallet/types';
import { useTransactionsMarginContext } from './TransactionsMarginProvider';

const marketType = MarketType.CROSS_MARGIN;

/**
 * Shared by the list and the counter, so the number in the tab title is for the same filter as the
 * list beneath it.
 */
const useOpenOrdersQuery = () => {
  const params = useTransactionsMarginContext();
  return {
    queryKey: ['margin-open-orders', ...toFilterKey(params)],
    filter: { ...toOrderFilter(params), states: ['OPEN' as const], marketType },
  };
};

export const useMarginOpenOrders = () => useFocusOrderList(useOpenOrdersQuery());

export const useCountOpenOrders = () =>
  useOrderCount(useOpenOrdersQuery(), useTransactionsMarginContext().setOpenOrdersCount);

/** "executed": past orders; "traded": the user's trades; "liquid": trades made by a liquidation. */
export type OrdersHistoryType = 'executed' | 'traded' | 'liquid';

const TRADED: OrderFilter['states'] = ['PARTIALLY_EXECUTED', 'EXECUTED'];

export const useMarginOrdersHistory = (type: OrdersHistoryType) => {
  const params = useTransactionsMarginContext();
  // Only past orders follow the status chosen in the filter. For the two kinds of trades the
  // states are fixed, whatever status the filter holds.
  const states = type === 'executed' ? params.orderStatus : TRADED;
  // "traded" and "liquid" have equal states and differ only in isLiquid, so the type must be part
  // of the key; without it they would share one cache entry. A missing status is written as "any".
  return useOrderList({
    queryKey: ['margin-history-orders', ...toFilterKey(params), states ?? 'any', type],
    filter: { ...toOrderFilter(params), states, marketType, isLiquid: type === 'liquid' },
  });
};

/**
 * "satisfies" checks the filters but keeps the literal keys, from which TransactionsType is
 * derived.
 */
const TRANSACTIONS = {
  DEBT: { debt: true },
  DEBT_REPAY: { debtRepay: true },
  TRANSFER: { txType: 'TRANSFER' },
  INTEREST_ADD: { txType: 'INTEREST_ADD' },
} satisfies Record<string, Partial<AccountTransactionFilter>>;

export type TransactionsType = keyof typeof TRANSACTIONS;

export const useMarginTransactions = (type: TransactionsType) =>
  useMarginAccountTransactions({
    queryKey: ['margin-transactions', type],
    filter: TRANSACTIONS[type],
  });

export const useMarginLiquidationHistory = () => {
  const { data, isPending, isError, refetch } = useQuery({
    queryKey: ['liquidation-history'],
    queryFn: () => rejectIfFailed(MarginChapar.getLiquidationHistory()),
    enabled: useIsLoggedIn(),
  });
  // Stays undefined until data arrives, while a response without records becomes an empty array.
  // The memo builds the models once per response.
  const liquidations = useMemo(
    () => data && (data.data ?? []).map((record) => new Liquidation(record)),
    [data],
  );
  return { liquidations, isLoading: isPending, isError, refetch };
};
