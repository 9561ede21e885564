import { useFocusEffect } from '@react-navigation/native';
import { hashKey, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY, GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { SortingFunctions, type WalletSortOptions } from '#/models/sorting';
import { DEFAULT_USER_FUND, UserFund } from '#/models/userFund';
import { UserFundDetail } from '#/models/userFundDetail';
import type { ChaparResult } from '#/services/chapar/types';
import { FundChapar } from '#/services/fund/fundChapar';
import type { AccountDetailRecord, UserFundBalance } from '#/services/wallet/types';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';
import { rejectIfFailed } from '../requests/rejectIfFailed';

/** In milliseconds. A screen that mounts doesn't refetch balances younger than this. */
const FRESH_FOR = 10_000;

type AccountTypeName = AccountType | `${AccountType}`;
type FundsAnswer = ChaparResult<{ funds: AccountDetailRecord[] }>;
type FundAnswer = ChaparResult<{ fund: UserFundBalance }>;

const isMainType = (accountType?: AccountTypeName) =>
  accountType === undefined || accountType === AccountType.MAIN;

/** The summary endpoint covers the main account alone, so it is not used for other accounts. */
const fetchFunds = (accountType?: AccountTypeName): Promise<FundsAnswer> =>
  rejectIfFailed<FundsAnswer>(
    AccountSelectors.isSubAccountUserSelector(getState()) || !isMainType(accountType)
      ? WalletChapar.getUserFundsDetails({ accountType: accountType as AccountType })
      : FundChapar.getFunds({ complete: true }),
  );

const fetchFund = async (currencyId: number, accountType: AccountTypeName): Promise<FundAnswer> => {
  const state = getState();
  const { mainAccountId, marginAccountId } = state.Account;
  const fromWallet = (accountId: number) =>
    rejectIfFailed(WalletChapar.getSingleUserFundsDetails({ currencyId, accountId }));

  if (!isMainType(accountType)) {
    return marginAccountId ? fromWallet(marginAccountId) : { success: true };
  }
  return AccountSelectors.isSubAccountUserSelector(state) && mainAccountId && marginAccountId
    ? fromWallet(mainAccountId)
    : rejectIfFailed(FundChapar.getSingleFund({ currencyId }));
};

/**
 * React Query re-renders a component only for the fields that it reads. Without `isFetching`, a
 * refetch that finds nothing new doesn't render a list again.
 */
const withData = <T>(
  { isLoading, isPending, isError, refetch }: UseQueryResult<unknown>,
  data: T,
) => ({
  data,
  isLoading,
  /** No response yet, whether or not a request has been sent: the balances are unknown. */
  isPending,
  isError,
  refetch,
});

/** Also rebuilds the models when the dictionary changes: it sets the number of their decimals. */
const useModels = <TRecord, TModel>(records: TRecord, build: (records: TRecord) => TModel) => {
  const currencies = useAppSelector(DictionarySelectors.currenciesSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `build` is an inline function and reads the dictionary from the store
  return useMemo(() => build(records), [records, currencies]);
};

export interface FundsOptions {
  /** Defaults to all accounts. */
  accountType?: AccountTypeName;
  /** Fetches on mount; otherwise only a job or `refetch` does. */
  enabled?: boolean;
  refetchOnMount?: boolean;
  /** Lists the main account first. */
  mainSort?: boolean;
}

const useFundsQuery = <T>(
  { accountType, enabled = false, refetchOnMount = true }: FundsOptions,
  select: (answer: FundsAnswer) => T,
) => {
  const isSignedIn = useAppSelector((state) =>
    Boolean(UserSelectors.userTokenSelector(state)?.token),
  );
  return useQuery({
    queryKey: [GET_FUNDS_QUERY_KEY, accountType],
    queryFn: () => fetchFunds(accountType),
    enabled: enabled && isSignedIn,
    staleTime: FRESH_FOR,
    refetchOnMount,
    select,
  });
};

const NO_ACCOUNTS: AccountDetailRecord[] = [];

const accountsOf = (answer: FundsAnswer) => answer.data?.funds ?? NO_ACCOUNTS;

const isMain = ({ accountType }: AccountDetailRecord) => accountType === AccountType.MAIN;

export const usePureFunds = (options: FundsOptions = {}) => {
  const query = useFundsQuery(options, accountsOf);
  const { data: accounts = NO_ACCOUNTS } = query;
  const { mainSort } = options;
  const sorted = useMemo(
    () =>
      mainSort
        ? [...accounts.filter(isMain), ...accounts.filter((account) => !isMain(account))]
        : accounts,
    [accounts, mainSort],
  );
  return withData(query, sorted);
};

export const useFunds = (options: FundsOptions = {}) => {
  const { data: accounts, ...query } = usePureFunds(options);
  const details = useModels(accounts, (records) =>
    records.map((record) => new UserFundDetail(record)),
  );
  return { ...query, data: details };
};

export const useFundBalances = (options: FundsOptions = {}) => {
  const { data: accounts, ...query } = useFunds(options);
  const balances = useMemo(() => accounts.flatMap((account) => account.balances), [accounts]);
  return { ...query, data: balances };
};

interface UserFundsOptions {
  accountType?: AccountTypeName;
  options?: WalletSortOptions & { balanceSort?: unknown };
}

/** The balances of one account, filtered and sorted only if `balanceSort` is set. */
export const useUserFunds = ({
  accountType = AccountType.MAIN,
  options,
}: UserFundsOptions = {}) => {
  const { data: accounts, ...query } = usePureFunds({ accountType });
  const funds = useModels(accounts[0]?.balances, (balances = []) =>
    balances.map((balance) => new UserFund(balance)),
  );
  return {
    ...query,
    data: options?.balanceSort ? SortingFunctions.sortWallet(funds, options) : funds,
  };
};

const toUserFund = (balance?: UserFundBalance) =>
  balance ? new UserFund(balance) : DEFAULT_USER_FUND;

/** The main account's balance of one currency; re-renders only when that balance changes. */
export const useMainFundsId = (currencyId: number) => {
  const findBalance = useCallback(
    (answer: FundsAnswer) =>
      accountsOf(answer)[0]?.balances.find((balance) => balance.currencyId === currencyId) ?? null,
    [currencyId],
  );
  const query = useFundsQuery({ accountType: AccountType.MAIN, enabled: true }, findBalance);
  return withData(query, useModels(query.data ?? undefined, toUserFund));
};

/** One currency's balance; undefined until a job or `refetch` has fetched it. */
export const useFund = (currencyId: number, accountType: AccountTypeName = AccountType.MAIN) => {
  const queryKey = [GET_FUND_QUERY_KEY, currencyId, accountType];
  const query = useQuery({
    queryKey,
    queryFn: () => fetchFund(currencyId, accountType),
    enabled: false,
  });
  const queryHash = hashKey(queryKey);
  useFocusEffect(useCallback(() => QueryFunctions.display(queryHash), [queryHash]));
  const record = query.data?.data?.fund;
  // For a currency never held the server may return an empty rial balance, so the requested id is
  // set here.
  const balance = useMemo(() => ({ ...record, currencyId }), [record, currencyId]);
  const fund = useModels(balance, (held) => new UserFund(held));
  return withData(query, query.data?.data && fund);
};
