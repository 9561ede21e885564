import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import {
  CODE_PUSH_INTERVAL,
  CODE_PUSH_IS_ENABLE,
  CURRENCIES_INTERVAL,
  JS_VERSION,
  LAST_TRADES_INTERVAL,
  NATIVE_VERSION,
  PAIRS_INTERVAL,
} from '#/constants/env';
import { useCurrenciesData, useLastTradesData, usePairsData } from '#/data/markets/marketData';
import { useCodePushQuery } from '#/data/person/pushToken';
import { useLatest } from '#/data/ui/timing';
import { afterNextFrame } from '#/platform/scheduler';
import type { CodePushResponse } from '#/services/codePush/types';
import { AccountSelectors } from '#/state/account';
import { DictionaryActions } from '#/state/dictionaryActions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';

/**
 * Runs `work` on mount and then every `seconds` while the app is in the foreground. A run that was
 * missed in the background or offline is made up for on return.
 */
const useRepeated = (name: string, seconds: number, work: () => void) => {
  // eslint-disable-next-line @tanstack/query/exhaustive-deps -- the query is only a timer
  useQuery({
    queryKey: [name],
    queryFn: () => {
      afterNextFrame(work);
      return null;
    },
    refetchInterval: seconds * 1000,
    staleTime: seconds * 1000,
    refetchOnWindowFocus: true,
    refetchOnReconnect: 'always',
  });
};

export const usePairsJob = () => useRepeated('pairs-ohlc', PAIRS_INTERVAL, usePairsData().getData);

export const useCurrenciesJob = () =>
  useRepeated('currencies', CURRENCIES_INTERVAL, useCurrenciesData().getData);

export const useLastTradesJob = () =>
  useRepeated('last-trades', LAST_TRADES_INTERVAL, useLastTradesData().getData);

const FIRST_RETRY = 5_000;
const LONGEST_PAUSE = 300_000;
const UNTIL_IT_HAS_COME = {
  staleTime: Number.POSITIVE_INFINITY,
  retry: true,
  retryDelay: (tries: number) => Math.min(FIRST_RETRY * 2 ** tries, LONGEST_PAUSE),
};

/**
 * Loads the leverage limits at start-up and after each sign-in, and retries until they are loaded.
 * Guests request the limits of isolated margin in a query of their own: a refusal is not retried,
 * and a failure does not repeat the request for the highest leverage.
 */
export const useLeverageJob = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  useQuery({
    queryKey: ['leverage', isLoggedIn],
    queryFn: async () => {
      const [highest, pairs] = await Promise.all([
        dispatch(DictionaryActions.getMaxLeverageAction()).unwrap(),
        isLoggedIn && dispatch(DictionaryActions.getLeveragePairsAction()).unwrap(),
      ]);
      if (!highest || (pairs && Object.keys(pairs).length === 0)) {
        throw new Error('The leverage limits have not come');
      }
      return null;
    },
    ...UNTIL_IT_HAS_COME,
  });
  useQuery({
    queryKey: ['guest-leverage', isLoggedIn],
    queryFn: async () => {
      await dispatch(DictionaryActions.getGuestLeveragePairsAction()).unwrap();
      return null;
    },
    enabled: !isLoggedIn,
    ...UNTIL_IT_HAS_COME,
  });
};

/** Loads the pairs and currencies that are allowed for margin, if the user has a margin account. */
export const useMarginListsJob = () => {
  const dispatch = useAppDispatch();
  const marginAccountId = useAppSelector(AccountSelectors.marginAccountIdSelector);
  useQuery({
    queryKey: ['margin-lists', marginAccountId],
    queryFn: async () => {
      const lists = await Promise.all([
        dispatch(DictionaryActions.getAllowedTransferIdsAction()).unwrap(),
        dispatch(DictionaryActions.getAllowedTradingPairsAction()).unwrap(),
      ]);
      if (lists.includes(undefined)) throw new Error('The margin lists have not come');
      return null;
    },
    enabled: marginAccountId !== null,
    ...UNTIL_IT_HAS_COME,
  });
};

interface UpdatePolicy {
  onRefetching: (isRefetching: boolean) => void;
  onDataUpdate: (update?: CodePushResponse) => void;
}

/** Checks for updates periodically and passes the responses to `policy`. */
export const useCodePushJob = (policy: UpdatePolicy) => {
  const latest = useLatest(policy);
  const { data, isRefetching } = useCodePushQuery({
    enabled: CODE_PUSH_IS_ENABLE,
    jsVersion: JS_VERSION,
    nativeVersion: NATIVE_VERSION,
    refetchInterval: CODE_PUSH_INTERVAL * 1000,
  });
  useEffect(() => {
    latest.current.onRefetching(isRefetching);
  }, [isRefetching, latest]);
  useEffect(() => {
    latest.current.onDataUpdate(data);
  }, [data, latest]);
};
