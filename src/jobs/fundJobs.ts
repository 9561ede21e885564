import { useFocusEffect } from '@react-navigation/native';
import { focusManager, useIsFetching } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { EMPTY_STRING, RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { GET_FUND_QUERY_KEY, GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { useSearchPairById } from '#/data/markets/pairs';
import { useFund, useFunds, usePureFunds, useUserFunds } from '#/data/money/funds';
import { WalletFunctions } from '#/data/money/walletFigures';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';
import { nanToUndefined } from '#/utils/numberUtils';
import { type IntervalOptions, useCacheInterval, useFocusCacheInterval } from './cacheInterval';

interface AccountOptions extends IntervalOptions {
  /** Defaults to the main account. */
  accountType?: AccountType | `${AccountType}`;
}

/** Unlike the other jobs, covers all accounts if no type is given. */
export const useFocusFundsJob = ({
  accountType,
  mainSort,
  ...options
}: AccountOptions & { mainSort?: boolean } = {}) => {
  const { refetch, ...query } = useFunds({ accountType, mainSort });
  const queryKey = [GET_FUNDS_QUERY_KEY, accountType];
  return { ...query, ...useFocusCacheInterval(refetch, { ...options, queryKey }) };
};

type UserFundsOptions = NonNullable<Parameters<typeof useUserFunds>[0]>['options'];

export const useFocusUserFundsJob = ({
  accountType = AccountType.MAIN,
  options: listOptions,
  ...options
}: AccountOptions & { options?: UserFundsOptions } = {}) => {
  const { refetch, ...query } = useUserFunds({ accountType, options: listOptions });
  const queryKey = [GET_FUNDS_QUERY_KEY, accountType];
  return { ...query, ...useFocusCacheInterval(refetch, { ...options, queryKey }) };
};

/** The value of all the user's accounts in rial, minus debts. */
export const useFocusRialEqJob = (options?: IntervalOptions) => {
  const { data, isPending, isError, refetch } = usePureFunds();
  useFocusCacheInterval(refetch, { ...options, queryKey: [GET_FUNDS_QUERY_KEY, undefined] });
  const prices = useAppSelector(DictionarySelectors.valuationSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the calculation reads the last prices from the store
  const rialEq = useMemo(() => WalletFunctions.calcUserFundDetailTotalRialEq(data), [data, prices]);
  return { rialEq, isLoading: isPending, isError };
};

export const useFocusFundJob = (
  currencyId: number,
  { accountType = AccountType.MAIN, ...options }: AccountOptions = {},
) => {
  const query = useFund(currencyId, accountType);
  const queryKey = [GET_FUND_QUERY_KEY, currencyId, accountType];
  return { ...query, ...useFocusCacheInterval(query.refetch, { ...options, queryKey }) };
};

/**
 * The main account's balance of one currency, null while unknown. It is fetched when the currency
 * changes, when the user returns to the app, and by `refresh`; a `currencyId` of 0 means that no
 * currency is chosen.
 */
export const useFreshFund = (currencyId: number) => {
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const { data, isLoading } = useFund(currencyId);
  const queryKey = [GET_FUND_QUERY_KEY, currencyId, AccountType.MAIN];
  // React Query's `refetch` would reuse a first request from before the user left the app.
  const { service } = useCacheInterval(() => QueryFunctions.refetchQuery(queryKey), {
    queryKey,
    isFocused: false,
  });
  const refresh = useCallback(() => {
    if (isLoggedIn && currencyId) service();
  }, [isLoggedIn, currencyId, service]);

  useEffect(refresh, [refresh]);
  // The user may have paid in money in the bank's app.
  useFocusEffect(
    useCallback(
      () =>
        focusManager.subscribe((isInFront) => {
          if (isInFront) refresh();
        }),
      [refresh],
    ),
  );
  return { data: isLoggedIn ? (data ?? null) : null, loading: isLoading, refresh };
};

/** In milliseconds: how long the balance from before an order may still be used for figures. */
const NEW_BALANCE_DELAY = 1_000;

/** True once the request for the balance after an order has been running for a second. */
const useIsNewBalanceLate = (currencyId: number, accountType: string = AccountType.MAIN) => {
  const isRequested =
    useIsFetching({
      queryKey: [GET_FUND_QUERY_KEY, currencyId, accountType],
      // An order invalidates the balance until the next response; a regular refetch doesn't.
      predicate: ({ state }) => state.isInvalidated,
    }) > 0;
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isRequested) return;
    const timer = setTimeout(() => setIsLate(true), NEW_BALANCE_DELAY);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isRequested]);
  return isRequested && isLate;
};

export const useFocusAvailableFundJob = (currencyId: number, options?: AccountOptions) => {
  const { data: fund, isLoading, isError, service, refetch } = useFocusFundJob(currencyId, options);
  // After a failed request, the last balance may be older than the user's last order.
  const shown = isError ? undefined : fund;
  const isNewBalanceLate = useIsNewBalanceLate(currencyId, options?.accountType);
  return {
    fundService: service,
    /** Refetches at once, without the 5-second limit of `fundService`. */
    fundRefetch: refetch,
    /** Undefined while unknown. */
    availableFund: nanToUndefined(fund?.available),
    /** For figures that are displayed: also undefined while it may be outdated. */
    shownFund: isNewBalanceLate ? undefined : nanToUndefined(shown?.available),
    availableFundStr: isLoading ? '' : (shown?.availableStr() ?? EMPTY_STRING),
  };
};

/** The balances of a market's two currencies, base first, without those that aren't loaded yet. */
export const useFocusPairFundJob = (pairId: number, options?: AccountOptions) => {
  const pair = useSearchPairById(pairId);
  const base = useFocusFundJob(pair?.baseCurrency.currencyId ?? TETHER_CURRENCY_ID, options);
  const quote = useFocusFundJob(pair?.quoteCurrency.currencyId ?? RIAL_CURRENCY_ID, options);
  return useMemo(
    () => [base.data, quote.data].filter((fund) => fund !== undefined),
    [base.data, quote.data],
  );
};

interface PairCurrencies {
  baseCurrencyId: number;
  quoteCurrencyId: number;
}

export const useFocusAvailablePairFundJob = ({
  baseCurrencyId,
  quoteCurrencyId,
  ...options
}: AccountOptions & PairCurrencies) => {
  const base = useFocusFundJob(baseCurrencyId, options);
  const quote = useFocusFundJob(quoteCurrencyId, options);
  return {
    /** Undefined while unknown. */
    baseFund: nanToUndefined(base.data?.available),
    baseFundStr: base.data?.availableStr() ?? '',
    quoteFund: nanToUndefined(quote.data?.available),
    quoteFundStr: quote.data?.availableStr() ?? '',
    baseService: base.service,
    quoteService: quote.service,
    fundService: () => {
      base.service();
      quote.service();
    },
  };
};
