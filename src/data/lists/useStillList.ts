import { useCallback, useEffect, useRef } from 'react';

/** Long enough for the second press of a double tap to miss. */
const SETTLING_MS = 500;

/**
 * For buttons in rows that slide when the list changes: takes one press at a time, and none while
 * another row may have come to lie under the finger.
 */
export const useStillList = (list: readonly { id: number | string }[]) => {
  const rows = list.map(({ id }) => id).join();
  const isBusy = useRef(false);
  const changedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows move when others come or go
  useEffect(() => {
    changedAt.current = Date.now();
  }, [rows]);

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
