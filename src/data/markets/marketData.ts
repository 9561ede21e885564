import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { afterInteractions } from '#/platform/scheduler';
import { getState } from '#/state/access';
import { DictionaryActions } from '#/state/dictionaryActions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/rootReducer';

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

const knowsMarkets = ({ Dictionary }: RootState): boolean => {
  for (const _ in Dictionary.pairs) return true;
  return false;
};

/** False only on a device that has never reached the exchange. */
export const useKnowsMarkets = () => useAppSelector(knowsMarkets);

/** Asks for the markets on behalf of a list that can't show any without them. */
export const useFirstMarkets = () => {
  const dispatch = useAppDispatch();
  return useQuery({
    queryKey: ['first-markets'],
    queryFn: async () => {
      await dispatch(DictionaryActions.getPairsAction());
      if (!knowsMarkets(getState())) throw new Error('The markets could not be loaded');
      return null;
    },
    gcTime: 0,
  });
};
