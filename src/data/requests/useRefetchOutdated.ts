import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { QueryFunctions } from '#/state/queryClient';
import { useLatest } from '../ui/timing';

/**
 * For components that display cached data without refreshing it regularly: calls `refetch` when an
 * action has changed the data, as soon as the screen is focused.
 */
export const useRefetchOutdated = (
  queryHash: string,
  refetch: () => unknown,
  isDisplayed = true,
) => {
  const latest = useLatest(refetch);
  useFocusEffect(
    useCallback(() => {
      if (!isDisplayed) return;
      if (QueryFunctions.isOutdated(queryHash)) latest.current();
      return QueryFunctions.display(queryHash);
    }, [queryHash, isDisplayed, latest]),
  );
};
