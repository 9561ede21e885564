import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useLatest } from '#/data/ui/timing';

/** Resets the form when its tab gains focus again, unless `keepForm` was called before. */
export const useReturns = (startAnew: () => void) => {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  const isKept = useRef(false);
  const latest = useLatest(startAnew);

  useEffect(() => {
    if (!isFocused) {
      wasLeft.current = true;
    } else if (wasLeft.current) {
      wasLeft.current = false;
      if (!isKept.current) latest.current();
      isKept.current = false;
    }
  }, [isFocused, latest]);

  const keepForm = () => {
    isKept.current = true;
  };
  return { isFocused, keepForm };
};
