import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { WITHDRAWS_QUERY_KEY } from '#/constants/keys';
import { Deposit, Withdraw } from '#/models/transaction';
import { FundChapar } from '#/services/fund/fundChapar';
import type { FundHistoryFilter } from '#/services/fund/types';
import { QueryFunctions } from '#/state/queryClient';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { useChaparPagination } from '../requests/useChaparPagination';

interface TransactionsOptions {
  queryKey: QueryKey;
  filter: Omit<FundHistoryFilter, 'offset' | 'limit'>;
  /** If false, nothing is loaded until `refetch`. */
  enabled?: boolean;
}

/** Deposits to the spot wallet, newest first. */
export const useDeposits = ({ queryKey, filter, enabled = true }: TransactionsOptions) => {
  const isLoggedIn = useIsLoggedIn();
  return useChaparPagination({
    queryKey: [...queryKey, filter],
    queryFn: ({ pageParam }) => FundChapar.getDeposits({ ...filter, offset: pageParam }),
    select: (record) => new Deposit(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
};

/** Withdrawals from the spot wallet, including pending ones. */
export const useWithdraws = ({ queryKey, filter, enabled = true }: TransactionsOptions) => {
  const isLoggedIn = useIsLoggedIn();
  return useChaparPagination({
    queryKey: [WITHDRAWS_QUERY_KEY, ...queryKey, filter],
    queryFn: ({ pageParam }) => FundChapar.getWithdraws({ ...filter, offset: pageParam }),
    select: (record) => new Withdraw(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
};

const withdrawKey = (id?: number) => ['withdraw', id];

/** For an open details page, when its withdrawal may have changed on another device. */
export const refetchWithdraw = (id: number) => QueryFunctions.fetchQuery(withdrawKey(id));

/** A listed withdrawal, with its current status after `refetchWithdraw`. */
export const useCurrentWithdraw = (listed?: Withdraw): Withdraw | undefined => {
  // eslint-disable-next-line @tanstack/query/exhaustive-deps -- each id has one currency
  const { data } = useQuery({
    queryKey: withdrawKey(listed?.id),
    queryFn: async () => {
      const { data: page } = await rejectIfFailed(
        FundChapar.getWithdraws({ currencyId: listed?.currencyId }),
      );
      return page?.dataList.find(({ id }) => id === listed?.id) ?? null;
    },
    enabled: false,
    gcTime: 0,
  });
  return useMemo(() => (data ? new Withdraw(data) : listed), [data, listed]);
};
