import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { afterInteractions } from '#/platform/scheduler';
import { dispatch, getState } from '#/state/access';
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

const MARGIN_LISTS = {
  allowedTradingPairs: () => dispatch(DictionaryActions.getAllowedTradingPairsAction()),
  allowedTransferIds: () => dispatch(DictionaryActions.getAllowedTransferIdsAction()),
  leveragePairs: () => dispatch(DictionaryActions.getLeveragePairsAction()),
};
export type MarginList = keyof typeof MARGIN_LISTS;

const knowsMarginList = ({ Dictionary }: RootState, name: MarginList): boolean =>
  Object.keys(Dictionary[name]).length > 0;

/** The name, until that list has been read once: there is always something that margin allows. */
export const useUnreadMarginList = (name?: MarginList): MarginList | undefined =>
  useAppSelector((state) => (name && !knowsMarginList(state, name) ? name : undefined));

/** Asks for such a list on behalf of a picker that has nothing to offer without it. */
export const useFirstMarginList = (name: MarginList) =>
  useQuery({
    queryKey: ['first-margin-list', name],
    queryFn: async () => {
      await MARGIN_LISTS[name]();
      if (!knowsMarginList(getState(), name)) throw new Error(`${name} could not be loaded`);
      return null;
    },
    gcTime: 0,
  });
