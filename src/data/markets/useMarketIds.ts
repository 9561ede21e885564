/*
 * Turns the filters and sorting of a market list into the ids to show, read from the store. The
 * selector is rebuilt when an input changes, and the comparison of lists decides whether a store
 * update reaches the component.
 */
import { useMemo } from 'react';
import { type HeldBalance, type MarketsListInput, pairsIdSelector } from '#/models/marketLists';
import { useAppSelector } from '#/state/hooks';

interface MarketIdsOptions
  extends Pick<
    MarketsListInput,
    'marketSort' | 'searchedKey' | 'tab' | 'selectedZone' | 'marketQuote' | 'favsOnTop'
  > {
  balances?: readonly HeldBalance[];
  numberToShow?: number | null;
  showLeveragePairs?: boolean;
  showMarginPairs?: boolean;
}

/**
 * The length check is needed because every looks only at the ids of a: [1] would otherwise equal
 * [1, 2].
 */
const isSameList = (a: readonly number[], b: readonly number[]) =>
  a.length === b.length && a.every((id, index) => id === b[index]);

/** Ids of the markets in a list. Re-renders the component only if the ids or their order change. */
export const useMarketIds = ({
  marketSort,
  searchedKey,
  tab,
  selectedZone,
  marketQuote,
  favsOnTop,
  balances,
  numberToShow,
  showLeveragePairs,
  showMarginPairs,
}: MarketIdsOptions) => {
  // Inputs are compared by reference, so a caller that passes a new balances array on each render
  // gets a new selector each time.
  const selector = useMemo(
    () =>
      pairsIdSelector(
        { marketSort, searchedKey, tab, selectedZone, marketQuote, favsOnTop },
        balances,
        numberToShow,
        showLeveragePairs,
        showMarginPairs,
      ),
    [
      marketSort,
      searchedKey,
      tab,
      selectedZone,
      marketQuote,
      favsOnTop,
      balances,
      numberToShow,
      showLeveragePairs,
      showMarginPairs,
    ],
  );
  return useAppSelector(selector, isSameList);
};
