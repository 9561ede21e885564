import { useFocusEffect } from '@react-navigation/native';
import { focusManager, hashKey, onlineManager, type QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useLatest } from '#/data/ui/timing';
import { afterInteractions } from '#/platform/scheduler';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';

export interface IntervalOptions {
  /** If false, nothing runs by itself: the caller starts each refresh. */
  isFocused?: boolean;
  /** Repeats the refresh every `interval`; `useFocusCacheInterval` does so without it. */
  autoRefetch?: boolean;
  /** In seconds. */
  interval?: number;
}

interface JobOptions extends IntervalOptions {
  /** The query that `service` refetches. */
  queryKey: QueryKey;
}

const SHORTEST_GAP = 5_000;
/**
 * Timers fire early or late, so they get a shorter minimum: an interval of 5 seconds must not skip
 * a refresh.
 */
const SHORTEST_GAP_OF_TIMER = SHORTEST_GAP / 2;
const DEFAULTS: IntervalOptions = { isFocused: true, autoRefetch: false, interval: 40 };
/** In seconds, for an `interval` of 0 or undefined; if it is left out, `DEFAULTS` applies. */
const INTERVAL_OF_NONE = 30;

type Service = () => unknown;

/**
 * Limits `service` to one call every 5 seconds, unless `queryKey` has changed since, or an action has
 * changed the data. For signed-in users `service` is called on mount and, with `autoRefetch`,
 * repeatedly; the returned functions call it on demand.
 */
export const useCacheInterval = (service: Service, options: JobOptions) => {
  const { queryKey, isFocused, autoRefetch, interval } = { ...DEFAULTS, ...options };
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const key = hashKey(queryKey);
  const latest = useLatest({ service, key, period: (interval || INTERVAL_OF_NONE) * 1000 });
  const lastRun = useRef<{ key: string; at: number }>(undefined);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const runner = useMemo(() => {
    const start = (shortestGap: number) => {
      const run = { key: latest.current.key, at: Date.now() };
      const last = lastRun.current;
      // A clock that was set back must not stop the refreshes.
      const isRecent = last?.key === run.key && Math.abs(run.at - last.at) < shortestGap;
      if (isRecent && !QueryFunctions.isOutdated(run.key)) return;
      lastRun.current = run;
      latest.current.service();
    };
    return {
      service: () => start(SHORTEST_GAP),
      setServiceInterval: () => {
        timer.current ??= setInterval(() => {
          // No refresh is needed while the app is in the background.
          if (focusManager.isFocused()) start(SHORTEST_GAP_OF_TIMER);
        }, latest.current.period);
      },
      clearServiceInterval: () => {
        clearInterval(timer.current);
        timer.current = undefined;
      },
    };
  }, [latest]);

  useEffect(() => {
    if (isLoggedIn && isFocused) {
      runner.service();
      if (autoRefetch) runner.setServiceInterval();
    }
    return runner.clearServiceInterval;
  }, [isLoggedIn, isFocused, autoRefetch, runner]);

  return runner;
};

/**
 * Refreshes user data while the screen is focused: at once, then repeatedly, and whenever the query
 * changes.
 */
export const useFocusCacheInterval = (service: Service, options: JobOptions) => {
  const runner = useCacheInterval(service, { ...options, isFocused: false });
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const isWanted = isLoggedIn && options.isFocused !== false;
  const latestService = useLatest(service);
  const key = hashKey(options.queryKey);
  const shownKey = useRef(key);

  useFocusEffect(
    useCallback(() => {
      if (!isWanted) return;
      // The data of a market that was just selected is requested before running interactions end.
      if (shownKey.current !== key) runner.service();
      shownKey.current = key;
      return QueryFunctions.display(key);
    }, [isWanted, key, runner]),
  );

  useFocusEffect(
    useCallback(() => {
      if (!isWanted) return;
      const callOff = afterInteractions(() => {
        runner.service();
        runner.setServiceInterval();
      });
      // Requests that failed while offline are repeated on reconnect, not only at the next
      // interval.
      const stopListening = onlineManager.subscribe((isOnline) => {
        if (isOnline) latestService.current();
      });
      // Data may have changed while the app was in the background, e.g. by a payment on the bank's
      // page.
      const stopWatching = focusManager.subscribe((isInFront) => {
        if (isInFront) runner.service();
      });
      return () => {
        callOff();
        stopListening();
        stopWatching();
        runner.clearServiceInterval();
      };
    }, [isWanted, runner, latestService]),
  );

  return { service: runner.service };
};
