import type { QueryKey } from '@tanstack/react-query';
import { Deposit, Withdraw } from '#/models/transaction';
import { FundChapar } from '#/services/fund/fundChapar';
import type { FundHistoryFilter } from '#/services/fund/types';
import { queryClient } from '#/state/queryClient';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { useChaparPagination } from '../requests/useChaparPagination';
import { useEndUnfinished } from './unfinishedWithdraws';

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
  const withdraws = useChaparPagination({
    queryKey: [WITHDRAWS, ...queryKey],
    queryFn: async ({ pageParam }) => {
      const askedAt = Date.now();
      return { ...(await FundChapar.getWithdraws({ ...filter, offset: pageParam })), askedAt };
    },
    select: (record) => new Withdraw(record),
    uniqueBy: 'id',
    enabled: enabled && isLoggedIn,
  });
  // Later pages say nothing of how old the first one is, where the newest stand.
  const first = withdraws.data?.pages[0] as { askedAt?: number } | undefined;
  useEndUnfinished({ list: withdraws.list, at: first?.askedAt, filter });
  return withdraws;
};

/** After one was cancelled or confirmed: every list of them tells how it stands now. */
export const refetchWithdraws = () => queryClient.invalidateQueries({ queryKey: [WITHDRAWS] });
