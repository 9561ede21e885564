import { useEffect, useMemo } from 'react';
import { useLatest } from '../ui/timing';

/** In milliseconds: the minimum time between two refreshes. */
const REFRESH_EVERY = 1_000;
/** In milliseconds: how long a refresh waits for the one before. */
const TIMEOUT = 15_000;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Calls `refresh` at once, or when the refresh before has ended; calls in between are merged. If
 * each refresh replaced the one before, no response would ever be used when responses take longer
 * than the time between two refreshes.
 */
export const useRefreshInTurn = (refresh: () => Promise<unknown>, subject?: string) => {
  const latest = useLatest(refresh);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new subject doesn't wait for the former one's response
  const turns = useMemo(() => {
    let isRunning = false;
    let isWanted = false;
    const run = async () => {
      isWanted = true;
      if (isRunning) return;
      isRunning = true;
      while (isWanted) {
        isWanted = false;
        const refreshed = Promise.allSettled([latest.current(), pause(REFRESH_EVERY)]);
        await Promise.race([refreshed, pause(TIMEOUT)]);
      }
      isRunning = false;
    };
    const cancel = () => {
      isWanted = false;
    };
    return { run, cancel };
  }, [latest, subject]);
  useEffect(() => turns.cancel, [turns]);
  return turns.run;
};
