/*
 * Runs a refresh function and reports through `refreshing` whether it is still pending.
 */
import { useCallback, useState } from 'react';
import { useLatest } from './timing';

export const usePullToRefresh = ({ refreshFn }: { refreshFn: () => Promise<unknown> }) => {
  const [refreshing, setRefreshing] = useState(false);
  const latest = useLatest(refreshFn);
  const onRefresh = useCallback(async () => {
    setRefreshing(true);
    // A rejection still reaches the caller, but the flag is reset first.
    try {
      await latest.current();
    } finally {
      setRefreshing(false);
    }
  }, [latest]);
  return { refreshing, onRefresh };
};
