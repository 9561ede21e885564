import { useEffect, useRef } from 'react';
import { useOneAtATime } from './useOneAtATime';

/** Long enough for the second press of a double tap to miss. */
const SETTLING_MS = 500;

/**
 * For buttons in rows that slide when the list changes: takes one press at a time, and none while
 * another row may have come to lie under the finger.
 */
export const useStillList = (list: readonly { id: number | string }[]) => {
  const rows = list.map(({ id }) => id).join();
  const changedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows move when others come or go
  useEffect(() => {
    changedAt.current = Date.now();
  }, [rows]);

  return useOneAtATime(async (act: () => Promise<unknown>) => {
    if (Date.now() - changedAt.current >= SETTLING_MS) await act();
  });
};
