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
import { useLatest } from '#/data/device/timing';
import { useCurrenciesData, useLastTradesData, usePairsData } from '#/data/markets/marketData';
import { useCodePushQuery } from '#/data/person/pushToken';
import { afterNextFrame } from '#/platform/scheduler';
import type { CodePushResponse } from '#/services/codePush/types';

/**
 * Runs at once and then every `seconds`, as long as its owner lives and the app is in front. A run that
 * was missed behind other apps or in a tunnel is made up for on return.
 */
const useRepeated = (name: string, seconds: number, work: () => void) => {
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

interface UpdatePolicy {
  onRefetching: (isRefetching: boolean) => void;
  onDataUpdate: (update?: CodePushResponse) => void;
}

/** Asks for updates; the app's policy says what becomes of the answers. */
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
