import type { QueryKey } from '@tanstack/react-query';
import { Deposit, Withdraw } from '#/models/transaction';
import { FundChapar } from '#/services/fund/fundChapar';
import type { FundHistoryFilter } from '#/services/fund/types';
import { QueryFunctions } from '#/state/queryClient';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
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

const WITHDRAWS = 'withdraws';

/** Withdrawals from the spot wallet, including pending ones. */
export const useWithdraws = ({ queryKey, filter, enabled = true }: TransactionsOptions) => {
  const isLoggedIn = useIsLoggedIn();
  return useChaparPagination({
    queryKey: [WITHDRAWS, ...queryKey, filter],
    queryFn: ({ pageParam }) => FundChapar.getWithdraws({ ...filter, offset: pageParam }),
    select: (record) => new Withdraw(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
};

/** Refetches all lists of withdrawals after one was cancelled or confirmed. */
export const refetchWithdraws = () => QueryFunctions.fetchQueries([WITHDRAWS]);
