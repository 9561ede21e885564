/*
 * Chooses, orders and limits the markets of a list, and offers the result as a memoized selector
 * of pair ids. `pairsIdSelector` takes the data from the store, narrows the pairs to leverage or
 * margin ones on request and calls `createMarketsList`. There, a tab picks the markets by its own
 * rules; without one, the steps are zone, quote currency, sort, search and limit. Held amounts are
 * joined to the pairs along the way, so that they can be sorted on.
 */
import { createSelector } from '@reduxjs/toolkit';
import { MarketsTabEnum } from '#/constants/enums';
import {
  ALL_ZONE_ID,
  ASSETS_ZONE_ID,
  FAV_ZONE_ID,
  NEWS_ZONE_ID,
  RIAL_CURRENCY_ID,
} from '#/constants/identifiers';
import type { LastTradeRecord, PairFinancial, PairRecord, ZoneRecord } from '#/services/core/types';
import type { RootState } from '#/state/rootReducer';
import { FundFunctions, SearchingFunctions } from './currencyLookup';
import { type MarketEntry, type MarketSortType, SortingFunctions } from './sorting';

export interface HeldBalance {
  currencyId: number;
  total: number;
}

/**
 * Only `pairs` is required. When a tab applies, `selectedZone`, `searchedKey` and `favsOnTop` have
 * no effect.
 */
export interface MarketsListInput {
  pairs: readonly PairRecord[];
  favMarkets?: readonly number[];
  userAssets?: readonly HeldBalance[];
  tab?: MarketsTabEnum | null;
  zones?: readonly ZoneRecord[];
  lastTrades?: Record<number, LastTradeRecord>;
  /** Statistics of the last 24 hours. */
  ohlc?: Record<number, PairFinancial>;
  numberToShow?: number | null;
  /** Id of a server zone, or of a built-in one such as `FAV_ZONE_ID`. */
  selectedZone?: number | null;
  marketQuote?: number | null;
  searchedKey?: string;
  marketSort?: MarketSortType | null;
  favsOnTop?: boolean;
}

const { sortMarkets } = SortingFunctions;

/**
 * A count of 0 means no limit, as null does. Without a limit the same array is returned, not a
 * copy.
 */
const cut = <T>(list: readonly T[], count?: number | null) => (count ? list.slice(0, count) : list);

/**
 * Joins amounts to pairs by base currency and drops pairs whose base is not listed. A currency
 * with two markets yields two entries. A total of 0 is kept, hence the test for `undefined`; if a
 * currency is listed twice, its last total counts.
 */
const withAssets = (
  pairs: readonly PairRecord[],
  userAssets: readonly HeldBalance[],
): MarketEntry[] => {
  const totals = new Map(userAssets.map(({ currencyId, total }) => [currencyId, total]));
  return pairs.flatMap((pair) => {
    const userAsset = totals.get(pair.baseCurrency.currencyId);
    return userAsset === undefined ? [] : [{ ...pair, userAsset }];
  });
};

/**
 * Keeps the order of `pairs`, not the order in which the user arranged the favourites.
 */
const favourites = (pairs: readonly PairRecord[], favMarkets: readonly number[]) =>
  pairs.filter(({ pairId }) => favMarkets.includes(pairId));

/**
 * Generic so that entries from `withAssets` keep their `userAsset`.
 */
const quotedIn = <T extends PairRecord>(pairs: readonly T[], currencyId: number) =>
  pairs.filter(({ quoteCurrency }) => quoteCurrency.currencyId === currencyId);

/**
 * ASSETS and FAVORITE follow `marketSort`, while NEW, GAINERS, LOSERS and VOLUME have a fixed
 * order that decides which markets survive a later cut. Only ASSETS reads `marketQuote`, with rial
 * as its default.
 */
export const createMarketsListBasedOnTab = ({
  tab,
  pairs,
  marketSort,
  lastTrades,
  ohlc,
  favMarkets = [],
  userAssets = [],
  marketQuote,
}: MarketsListInput): MarketEntry[] => {
  const sort = (list: readonly MarketEntry[], by?: MarketSortType | null) =>
    sortMarkets(by, list, ohlc, lastTrades);

  switch (tab) {
    case MarketsTabEnum.ASSETS:
      return sort(
        quotedIn(withAssets(pairs, userAssets), marketQuote ?? RIAL_CURRENCY_ID),
        marketSort,
      );
    case MarketsTabEnum.NEW:
      return sort(quotedIn(pairs, RIAL_CURRENCY_ID), 'ID_DOWN');
    case MarketsTabEnum.FAVORITE:
      return sort(favourites(pairs, favMarkets), marketSort);
    case MarketsTabEnum.GAINERS:
      return sort(pairs, 'CHANGE_DOWN');
    case MarketsTabEnum.LOSERS:
      return sort(pairs, 'CHANGE_UP');
    case MarketsTabEnum.VOLUME:
      return sort(pairs, 'VOL_DOWN');
    default:
      return [...pairs];
  }
};

const inZone = ({
  pairs,
  selectedZone,
  favMarkets = [],
  userAssets = [],
  zones = [],
}: MarketsListInput): readonly MarketEntry[] => {
  // The built-in ids are compared first, so a server zone with one of these ids would not be
  // reached.
  if (selectedZone === ALL_ZONE_ID) return pairs;
  if (selectedZone === FAV_ZONE_ID) return favourites(pairs, favMarkets);
  if (selectedZone === ASSETS_ZONE_ID) {
    return withAssets(
      pairs,
      userAssets.filter(({ total }) => total > 0),
    );
  }
  const zone = zones.find(({ id }) => id === selectedZone);
  // An unknown id shows every market and not an empty list. The news zone also ends here unless
  // the server lists a zone with its id; what sets it apart is the sort in `createMarketsList`.
  if (!zone) return pairs;
  // The zone only decides membership; the order stays that of `pairs`.
  const ids = new Set(zone.pairs);
  return pairs.filter(({ pairId }) => ids.has(pairId));
};

/** The markets of a list, in display order. */
export const createMarketsList = (input: MarketsListInput): readonly MarketEntry[] => {
  const { tab, numberToShow, marketSort, ohlc, lastTrades, selectedZone, marketQuote } = input;

  if (tab) {
    // Cut first: the user's sort reorders the top gainers, but must not choose other markets.
    const shown = cut(createMarketsListBasedOnTab(input), numberToShow);
    return marketSort ? sortMarkets(marketSort, shown, ohlc, lastTrades) : shown;
  }

  const candidates = inZone(input);
  // A chosen sort takes precedence over the news zone's newest-first order.
  const sorted = sortMarkets(
    marketSort ?? (selectedZone === NEWS_ZONE_ID ? 'ID_DOWN' : null),
    marketQuote ? quotedIn(candidates, marketQuote) : candidates,
    ohlc,
    lastTrades,
    input.favsOnTop,
    input.favMarkets,
  );
  // The limit comes after the search. Cutting first would search only the leading markets and miss
  // matches further down.
  return cut(SearchingFunctions.searchInMarkets(input.searchedKey ?? '', sorted), numberToShow);
};

const NO_BALANCES: readonly HeldBalance[] = [];

/**
 * Creates a memoized selector of the pair ids in a market list. Each selector has its own cache, so
 * keep it between renders.
 */
export const pairsIdSelector = (
  options: Partial<MarketsListInput>,
  balances: readonly HeldBalance[] = NO_BALANCES,
  numberToShow?: number | null,
  showLeveragePairs = false,
  showMarginPairs = false,
) =>
  createSelector(
    [
      (state: RootState) => state.Dictionary.pairs,
      (state: RootState) => state.Dictionary.zones,
      (state: RootState) => state.Dictionary.lastTrades,
      (state: RootState) => state.Dictionary.pairsFinancial,
      (state: RootState) => state.Dictionary.leveragePairs,
      (state: RootState) => state.Dictionary.allowedTradingPairs,
      (state: RootState) => state.Prefs.favMarkets,
      // Recomputes the list when the language changes: a search also matches localized symbols.
      (state: RootState) => state.Prefs.appLang,
    ],
    (pairs, zones, lastTrades, ohlc, leveragePairs, allowedTradingPairs, favMarkets) => {
      // Integer-like keys are enumerated in ascending order, so the candidates start out sorted by
      // pair id.
      let candidates = Object.values(pairs);
      // Leverage wins if both flags are set. A pair with no leverage entry, or with a maximum of
      // 0, is dropped.
      if (showLeveragePairs) {
        candidates = candidates.filter(({ pairId }) => leveragePairs[pairId]?.maxLeverage);
      } else if (showMarginPairs) {
        const allowed = new Set(allowedTradingPairs);
        candidates = candidates.filter(({ pairId }) => allowed.has(pairId));
      }
      // `options` is spread last, so a key in it replaces the value from the store, even when it
      // is explicitly undefined. `balances` is fixed when the selector is created, so changed
      // balances need a new selector. Holdings worth 0 rials are removed first, such as 5 units of
      // a currency without a market.
      return createMarketsList({
        pairs: candidates,
        favMarkets,
        userAssets: balances.filter(
          ({ currencyId, total }) => FundFunctions.calcRialEq({ currencyId, total }) > 0,
        ),
        zones,
        lastTrades,
        ohlc,
        numberToShow,
        ...options,
      }).map(({ pairId }) => pairId);
    },
  );
