/*
 * Keeps timers steady across renders: the hooks read their newest callback from a ref made by
 * `useLatest`, so a render with a new function neither restarts a timer nor leaves it calling an
 * old one. The interval follows a running state, whose effect owns the timer. The countdown
 * instead chains timeouts, each planned by the one before, and corrects itself by the clock when
 * one fires late.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { throttle } from '#/utils/throttle';

const SECOND = 1000;
const COMPLETE_DELAY = 200;

/** A ref that always holds the value of the latest render. */
export const useLatest = <Value>(value: Value): { readonly current: Value } => {
  const latest = useRef(value);
  latest.current = value;
  return latest;
};

/**
 * Calls `callback` at once and then every `seconds`. `start` does nothing if the last call is less
 * than one interval ago; `resume` always starts.
 */
export const useInterval = (callback: () => void, seconds = 1000, autoStart = true) => {
  const [running, setRunning] = useState(autoStart);
  const latest = useLatest(callback);
  const lastCall = useRef<number | undefined>(undefined);
  const period = seconds * SECOND;

  // A changed `period` runs this effect anew, which calls back at once and starts a new interval.
  useEffect(() => {
    if (!running) return;
    const call = () => {
      lastCall.current = Date.now();
      latest.current();
    };
    call();
    const timer = setInterval(call, period);
    return () => clearInterval(timer);
  }, [running, period, latest]);

  return useMemo(
    () => ({
      start: () => {
        const last = lastCall.current;
        // Strictly more than one period must have passed: with 10 s, a start exactly 10,000 ms
        // after the last call is ignored.
        if (last === undefined || Date.now() - last > period) setRunning(true);
      },
      pause: () => setRunning(false),
      resume: () => setRunning(true),
    }),
    [period],
  );
};

const twoDigits = (value: number): string => String(value).padStart(2, '0');

type CountdownOptions = {
  /** In seconds. */
  timer: number;
  autoStart?: boolean;
  resetAfterComplete?: boolean;
  onComplete?: () => void;
};

/** A countdown that `startCountdown` restarts from the beginning; unmounting stops it. */
export const useCountdownTimer = ({
  timer,
  autoStart = true,
  resetAfterComplete,
  onComplete,
}: CountdownOptions) => {
  const [remaining, setRemaining] = useState(timer);
  const latest = useLatest({ timer, resetAfterComplete, onComplete });
  // Mirrors `remaining` for `tick`, whose closure would otherwise see the value of an old render.
  const left = useRef(timer);
  const ticker = useRef<ReturnType<typeof setTimeout>>(undefined);

  const setLeft = useCallback((seconds: number) => {
    left.current = seconds;
    setRemaining(seconds);
  }, []);

  const startCountdown = useCallback(() => {
    const complete = () => {
      latest.current.onComplete?.();
      if (latest.current.resetAfterComplete) setLeft(latest.current.timer);
    };
    let due = 0;
    const tickIn = (time: number) => {
      due = Date.now() + time;
      ticker.current = setTimeout(tick, time);
    };
    const tick = () => {
      if (left.current > 0) {
        // Phones delay timers while the app is in the background.
        const late = Math.max(0, Date.now() - due);
        // With 110 left and a tick 40,600 ms late, this gives 110 - 1 - 40 = 69, and the next tick
        // comes after 400 ms, back in step with the clock.
        setLeft(Math.max(0, left.current - 1 - Math.floor(late / SECOND)));
        tickIn(SECOND - (late % SECOND));
      } else {
        ticker.current = setTimeout(complete, COMPLETE_DELAY);
      }
    };
    // Without this, a restart would leave two chains of ticks running, both counting down `left`.
    clearTimeout(ticker.current);
    setLeft(latest.current.timer);
    tickIn(SECOND);
  }, [latest, setLeft]);

  // A new `timer` changes the time left but starts no ticks; a running chain goes on from the new
  // value.
  useEffect(() => setLeft(timer), [timer, setLeft]);
  useEffect(() => {
    if (autoStart) startCountdown();
  }, [autoStart, startCountdown]);
  useEffect(() => () => clearTimeout(ticker.current), []);

  const seconds = remaining % 60;
  const minutesStr = twoDigits(Math.floor(remaining / 60));
  const secondsStr = twoDigits(seconds);
  return {
    minutesStr,
    secondsStr,
    seconds,
    timeStr: `${minutesStr}:${secondsStr}`,
    startCountdown,
  };
};

export const useThrottle = <Args extends unknown[]>(
  callback: (...args: Args) => void,
  wait: number,
) => {
  const latest = useLatest(callback);
  // The throttled function stays the same while `wait` does, so a render with a new callback
  // doesn't begin a new throttle.
  const throttled = useMemo(
    () => throttle((...args: Args) => latest.current(...args), wait),
    [latest, wait],
  );
  useEffect(() => throttled.cancel, [throttled]);
  return throttled;
};
