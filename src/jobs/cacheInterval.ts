import { useFocusEffect } from '@react-navigation/native';
import { focusManager, onlineManager } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useLatest } from '#/data/ui/timing';
import { afterInteractions } from '#/platform/scheduler';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';

export interface IntervalOptions {
  /** If false, nothing runs by itself: the caller starts each refresh. */
  isFocused?: boolean;
  /** Repeats the refresh every `interval`; `useFocusCacheInterval` does so without it. */
  autoRefetch?: boolean;
  /** In seconds. */
  interval?: number;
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
 * Limits `service` to one call every 5 seconds. For signed-in users it is called on mount and, with
 * `autoRefetch`, repeatedly; the returned functions call it on demand.
 */
export const useCacheInterval = (service: Service, options: IntervalOptions = {}) => {
  const { isFocused, autoRefetch, interval } = { ...DEFAULTS, ...options };
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const latest = useLatest({ service, period: (interval || INTERVAL_OF_NONE) * 1000 });
  const lastRun = useRef<number>(undefined);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const runner = useMemo(() => {
    const run = (shortestGap: number) => {
      const now = Date.now();
      // A clock that was set back must not stop the refreshes.
      if (lastRun.current !== undefined && Math.abs(now - lastRun.current) < shortestGap) return;
      lastRun.current = now;
      latest.current.service();
    };
    return {
      service: () => run(SHORTEST_GAP),
      setServiceInterval: () => {
        timer.current ??= setInterval(() => {
          // No refresh is needed while the app is in the background.
          if (focusManager.isFocused()) run(SHORTEST_GAP_OF_TIMER);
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

/** Refreshes user data while the screen is focused: at once and then repeatedly. */
export const useFocusCacheInterval = (service: Service, options: IntervalOptions = {}) => {
  const runner = useCacheInterval(service, { ...options, isFocused: false });
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  const isWanted = isLoggedIn && options.isFocused !== false;
  const latestService = useLatest(service);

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
