import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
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
import { UserSelectors } from '#/state/user';
import { answered } from '../requests/answered';

/** Younger balances are not asked for again by a screen that starts to show them. */
const FRESH_FOR = 10_000;

type AccountTypeName = AccountType | `${AccountType}`;
type FundsAnswer = ChaparResult<{ funds: AccountDetailRecord[] }>;
type FundAnswer = ChaparResult<{ fund: UserFundBalance }>;

const isMainType = (accountType?: AccountTypeName) =>
  accountType === undefined || accountType === AccountType.MAIN;

/** The summary is of the main account alone: it never stands in for another one. */
const fetchFunds = (accountType?: AccountTypeName): Promise<FundsAnswer> =>
  answered<FundsAnswer>(
    AccountSelectors.isSubAccountUserSelector(getState()) || !isMainType(accountType)
      ? WalletChapar.getUserFundsDetails({ accountType: accountType as AccountType })
      : FundChapar.getFunds({ complete: true }),
  );

const fetchFund = async (currencyId: number, accountType: AccountTypeName): Promise<FundAnswer> => {
  const state = getState();
  const { mainAccountId, marginAccountId } = state.Account;
  const fromWallet = (accountId: number) =>
    answered(WalletChapar.getSingleUserFundsDetails({ currencyId, accountId }));

  if (!isMainType(accountType)) {
    return marginAccountId ? fromWallet(marginAccountId) : { success: true };
  }
  return AccountSelectors.isSubAccountUserSelector(state) && mainAccountId && marginAccountId
    ? fromWallet(mainAccountId)
    : answered(FundChapar.getSingleFund({ currencyId }));
};

/** Only what changes with the first answer: a list is not redrawn for each fetch that finds nothing new. */
const withData = <T>(
  { isLoading, isPending, isError, refetch }: UseQueryResult<unknown>,
  data: T,
) => ({
  data,
  isLoading,
  /** Nobody has answered yet, whether somebody was asked or not: the balances are not known. */
  isPending,
  isError,
  refetch,
});

/** Builds models anew with the dictionary too: it says to how many decimals their amounts are cut. */
const useModels = <TRecord, TModel>(records: TRecord, build: (records: TRecord) => TModel) => {
  const currencies = useAppSelector(DictionarySelectors.currenciesSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `build` is written in place and reads the dictionary itself
  return useMemo(() => build(records), [records, currencies]);
};

export interface FundsOptions {
  /** All accounts when absent. */
  accountType?: AccountTypeName;
  /** Fetches by itself; otherwise a job or `refetch` asks for the balances. */
  enabled?: boolean;
  refetchOnMount?: boolean;
  /** Lists the main account first. */
  mainSort?: boolean;
}

const useFundsQuery = <T>(
  { accountType, enabled = false, refetchOnMount = true }: FundsOptions,
  select: (answer: FundsAnswer) => T,
) => {
  // A guest has no balances, and asking for them would end in the handling of a lost session.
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

/** Balances of one account. Only with `balanceSort` are they filtered and ordered here. */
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

/** The main account's balance of one currency; a row is redrawn only when that balance changes. */
export const useMainFundsId = (currencyId: number) => {
  const findBalance = useCallback(
    (answer: FundsAnswer) =>
      accountsOf(answer)[0]?.balances.find((balance) => balance.currencyId === currencyId) ?? null,
    [currencyId],
  );
  const query = useFundsQuery({ accountType: AccountType.MAIN, enabled: true }, findBalance);
  return withData(query, useModels(query.data ?? undefined, toUserFund));
};

/** One currency's balance, fetched only when a job or `refetch` asks for it; nothing before that. */
export const useFund = (currencyId: number, accountType: AccountTypeName = AccountType.MAIN) => {
  const query = useQuery({
    queryKey: [GET_FUND_QUERY_KEY, currencyId, accountType],
    queryFn: () => fetchFund(currencyId, accountType),
    enabled: false,
  });
  const record = query.data?.data?.fund;
  // Who has never held a currency has none of it, and not none of another.
  const balance = useMemo(() => ({ ...record, currencyId }), [record, currencyId]);
  const fund = useModels(balance, (held) => new UserFund(held));
  return withData(query, query.data?.data && fund);
};

/** How often the same balance is asked for at most. */
const FRESH_FUND_GAP = 5_000;

/**
 * The main account's balance of one currency, null while it is not known. It is asked for when the
 * currency changes and by `refresh`; 0 stands for no currency.
 */
export const useFreshFund = (currencyId: number) => {
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const { data, isLoading, refetch } = useFund(currencyId);
  const last = useRef({ currencyId: 0, at: 0 });

  const refresh = useCallback(() => {
    const isFresh =
      last.current.currencyId === currencyId &&
      Math.abs(Date.now() - last.current.at) < FRESH_FUND_GAP;
    if (!isLoggedIn || !currencyId || isFresh) return;
    last.current = { currencyId, at: Date.now() };
    void refetch();
  }, [isLoggedIn, currencyId, refetch]);

  useEffect(refresh, [refresh]);
  return { data: isLoggedIn ? (data ?? null) : null, loading: isLoading, refresh };
};
