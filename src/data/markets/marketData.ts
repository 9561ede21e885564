import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { afterInteractions } from '#/platform/scheduler';
import { dispatch, getState } from '#/state/access';
import { DictionaryActions } from '#/state/dictionaryActions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/rootReducer';
import { UserSelectors } from '#/state/user';

/*
 * These hooks refresh parts of the dictionary, which all screens share. `afterInteractions` lets
 * touches and animations finish first.
 */

/** `getData` refreshes the 24-hour statistics of all markets. */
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

/** False until the markets have been loaded. Later starts restore them from the device. */
export const useKnowsMarkets = () => useAppSelector(knowsMarkets);

/** Fetches the markets for a list that would be empty without them. */
export const useFetchMissingMarkets = () => {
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
  leveragePairs: () =>
    UserSelectors.userIsLoggedInSelector(getState())
      ? dispatch(DictionaryActions.getLeveragePairsAction())
      : dispatch(DictionaryActions.getGuestLeveragePairsAction()),
};
export type MarginList = keyof typeof MARGIN_LISTS;

const knowsMarginList = ({ Dictionary }: RootState, name: MarginList): boolean =>
  Object.keys(Dictionary[name]).length > 0;

/**
 * Returns `name` until that list has been loaded. An empty list counts as not loaded, because the
 * server always allows something for margin.
 */
export const useMissingMarginList = (name?: MarginList): MarginList | undefined =>
  useAppSelector((state) => (name && !knowsMarginList(state, name) ? name : undefined));

/** Fetches a margin list for a picker that would be empty without it. */
export const useFetchMissingMarginList = (name: MarginList) =>
  useQuery({
    queryKey: ['first-margin-list', name],
    queryFn: async () => {
      await MARGIN_LISTS[name]();
      if (!knowsMarginList(getState(), name)) throw new Error(`${name} could not be loaded`);
      return null;
    },
    gcTime: 0,
  });
