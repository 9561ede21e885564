import { useCallback, useRef } from 'react';
import { useLatest } from '../ui/timing';

/** Until the work is done, another press does not start it again. */
export const useOneAtATime = <Args extends unknown[]>(
  work: (...args: Args) => Promise<unknown>,
) => {
  const latest = useLatest(work);
  const isUnderWay = useRef(false);
  return useCallback(
    async (...args: Args) => {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      try {
        await latest.current(...args);
      } finally {
        isUnderWay.current = false;
      }
    },
    [latest],
  );
};
