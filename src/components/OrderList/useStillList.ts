import { useCallback, useEffect, useRef } from 'react';

/** Long enough for the second press of a double tap to miss. */
const SETTLING_MS = 500;

/**
 * For buttons in rows that slide when the list changes: takes one press at a time, and none while
 * another row may have come to lie under the finger.
 */
export const useStillList = (list: readonly unknown[]) => {
  const isBusy = useRef(false);
  const changedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list is what moves the rows
  useEffect(() => {
    changedAt.current = Date.now();
  }, [list]);

  return useCallback(async (act: () => Promise<unknown>) => {
    if (isBusy.current || Date.now() - changedAt.current < SETTLING_MS) return;
    isBusy.current = true;
    try {
      await act();
    } finally {
      isBusy.current = false;
    }
  }, []);
};
