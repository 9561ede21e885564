import { useCallback, useRef } from 'react';
import { useLatest } from '../ui/timing';

/** Until the work is done, another press does not start it again, and resolves with nothing. */
export const useOneAtATime = <Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
) => {
  const latest = useLatest(work);
  const isUnderWay = useRef(false);
  return useCallback(
    async (...args: Args): Promise<Result | undefined> => {
      if (isUnderWay.current) return undefined;
      isUnderWay.current = true;
      try {
        return await latest.current(...args);
      } finally {
        isUnderWay.current = false;
      }
    },
    [latest],
  );
};
