import { useFocusEffect } from '@react-navigation/native';
import { focusManager, onlineManager } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useLatest } from '#/data/ui/timing';
import { afterInteractions } from '#/platform/scheduler';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';

export interface IntervalOptions {
  /** False leaves every run to the owner. */
  isFocused?: boolean;
  /** Repeats by itself. */
  autoRefetch?: boolean;
  /** Seconds. */
  interval?: number;
}

const SHORTEST_GAP = 5_000;
/** Timers come early and late: only one that follows close upon another run is left out. */
const SHORTEST_GAP_OF_TIMER = SHORTEST_GAP / 2;
const DEFAULTS: IntervalOptions = { isFocused: true, autoRefetch: false, interval: 40 };
/** For owners that name an interval but have none. */
const INTERVAL_OF_NONE = 30;

type Service = () => unknown;

/** Runs a refresh at most every 5 seconds, on demand or repeatedly, and by itself for signed-in users. */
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
          // In the background nobody sees the figures, so they need no refresh.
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

/** Refreshes what a screen shows of the user while it is in front: at once and then repeatedly. */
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
      // What could not be loaded while the line was down does not wait for the next turn.
      const stopListening = onlineManager.subscribe((isOnline) => {
        if (isOnline) latestService.current();
      });
      // Nor does what changed behind the app's back, like a payment in the bank's page.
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
