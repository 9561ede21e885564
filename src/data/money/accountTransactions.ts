/*
 * Loads the balance changes of one account page by page and turns each record into an
 * `AccountTransaction`. The account id comes from the store and becomes part of the query key, so
 * a different account or filter gets its own cached list.
 */
import type { QueryKey } from '@tanstack/react-query';
import { ACCOUNT_TRANSACTIONS_QUERY_KEY } from '#/constants/keys';
import { AccountTransaction } from '#/models/accountTransaction';
import type { AccountTransactionFilter } from '#/services/wallet/types';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { useChaparCursorPagination } from '../requests/useChaparCursorPagination';

interface MarginTransactionsOptions {
  queryKey: QueryKey;
  /**
   * Without the two fields that the hook itself fills in: the account id from the store and the
   * cursor from the page parameter.
   */
  filter: Omit<AccountTransactionFilter, 'accountId' | 'cursor'>;
}

/** Balance changes of the cross-margin account; empty for users without that account. */
export const useMarginAccountTransactions = ({ queryKey, filter }: MarginTransactionsOptions) => {
  const accountId = useAppSelector(AccountSelectors.marginAccountIdSelector);
  const { list, isPending, isError, hasNextPage, onFetchMore, refetch } = useChaparCursorPagination(
    {
      queryKey: [ACCOUNT_TRANSACTIONS_QUERY_KEY, ...queryKey, accountId, filter],
      queryFn: ({ pageParam }) =>
        WalletChapar.getAccountTransactions({
          ...filter,
          accountId: Number(accountId),
          cursor: pageParam,
        }),
      select: (record) => new AccountTransaction(record),
      enabled: Boolean(accountId),
    },
  );
  // A disabled query stays pending, so `isPending` alone would show a user without the account as
  // loading forever.
  return {
    list,
    isLoading: Boolean(accountId) && isPending,
    isError,
    hasNextPage,
    onFetchMore,
    refetch: async () => {
      // In React Query a manual refetch ignores `enabled`, so the id has to be checked here again.
      if (accountId) await refetch();
    },
  };
};
