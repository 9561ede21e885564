import { useMemo } from 'react';
import { afterInteractions } from '#/platform/scheduler';
import { DictionaryActions } from '#/state/dictionaryActions';
import { useAppDispatch } from '#/state/hooks';

/*
 * Each refreshes one part of the dictionary that all screens share. A touch or an animation goes first.
 */

/** Statistics of the last 24 hours of all markets. */
export const usePairsData = () => {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      getData: () => {
        afterInteractions(() => void dispatch(DictionaryActions.getPairsOHLCAction()));
      },
    }),
    [dispatch],
  );
};

export const useCurrenciesData = () => {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      getData: () => {
        afterInteractions(() => {
          void dispatch(DictionaryActions.getCurrenciesAction());
          void dispatch(DictionaryActions.getPairsAction());
        });
      },
    }),
    [dispatch],
  );
};

export const useLastTradesData = () => {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({ getData: () => void dispatch(DictionaryActions.getLastTradesAction()) }),
    [dispatch],
  );
};
