import type { QueryKey } from '@tanstack/react-query';
import { Deposit, Withdraw } from '#/models/transaction';
import { FundChapar } from '#/services/fund/fundChapar';
import type { FundHistoryFilter } from '#/services/fund/types';
import { queryClient } from '#/state/queryClient';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { useChaparPagination } from '../requests/useChaparPagination';

interface TransactionsOptions {
  queryKey: QueryKey;
  filter: Omit<FundHistoryFilter, 'offset' | 'limit'>;
  /** When false the first page waits for `refetch`. */
  enabled?: boolean;
}

/** Money that came into the spot wallet, newest first. */
export const useDeposits = ({ queryKey, filter, enabled = true }: TransactionsOptions) => {
  const isLoggedIn = useIsLoggedIn();
  return useChaparPagination({
    queryKey,
    queryFn: ({ pageParam }) => FundChapar.getDeposits({ ...filter, offset: pageParam }),
    select: (record) => new Deposit(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
};

const WITHDRAWS = 'withdraws';

/** Money that left the spot wallet, or is about to. */
export const useWithdraws = ({ queryKey, filter, enabled = true }: TransactionsOptions) => {
  const isLoggedIn = useIsLoggedIn();
  return useChaparPagination({
    queryKey: [WITHDRAWS, ...queryKey],
    queryFn: ({ pageParam }) => FundChapar.getWithdraws({ ...filter, offset: pageParam }),
    select: (record) => new Withdraw(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
};

/** After one was cancelled or confirmed: every list of them tells how it stands now. */
export const refetchWithdraws = () => queryClient.invalidateQueries({ queryKey: [WITHDRAWS] });
