import { createSelector } from '@reduxjs/toolkit';
import type { LastTradeRecord, PairFinancial } from '#/services/core/types';
import type { LeveragePairConfig } from '#/services/isolatedMargin/types';
import type { DictionaryState } from '#/state/dictionary';
import type { RootState } from '#/state/rootReducer';
import { DEFAULT_CURRENCY } from './currency';
import { pairsIdSelector } from './marketLists';
import { DEFAULT_PAIR } from './pair';

const field =
  <K extends keyof DictionaryState>(name: K) =>
  (state: RootState) =>
    state.Dictionary[name];

type Id = number | null | undefined;

/** Selects a record by id. The fallback is created once per selector, so its identity is stable. */
const recordSelector =
  <T, F>(records: (state: RootState) => Record<number, T>, fallback: (id: Id) => F) =>
  (id: Id) => {
    const missing = fallback(id);
    return (state: RootState): T | F => (id && records(state)[id]) || missing;
  };

export const NO_STATISTICS: PairFinancial = {
  baseVolume: 0,
  changePercent: 0,
  close: 0,
  highest: 0,
  lowest: 0,
  open: 0,
  quoteVolume: 0,
};

const NO_LEVERAGE: Pick<LeveragePairConfig, 'maxLeverage' | 'liquidationRatio'> &
  Partial<LeveragePairConfig> = { maxLeverage: 0, liquidationRatio: 0 };

const leverageConfigSelector = field('leveragePairs');

/**
 * Selectors of the market dictionary. Those that take an id create a new selector on each call,
 * which components have to memoize.
 */
export const DictionarySelectors = {
  pairsSelector: field('pairs'),
  pairsOHLCSelector: field('pairsFinancial'),
  lastTradesSelector: field('lastTrades'),
  /** The lists from which the value of a balance is calculated. */
  valuationSelector: createSelector(
    [field('lastTrades'), field('pairs'), field('currencies')],
    (...lists) => lists,
  ),
  currenciesSelector: field('currencies'),
  zonesSelector: field('zones'),
  allowedTransferIdsSelector: field('allowedTransferIds'),
  allowedTradingPairsSelector: field('allowedTradingPairs'),
  maxLeverageSelector: field('maxLeverage'),
  userConfig: field('userConfig'),
  leverageConfigSelector,
  isLeveragePair: (state: RootState) => (pairId: number) =>
    Boolean(state.Dictionary.leveragePairs[pairId]),
  pairLeverageConfigSelector: recordSelector(leverageConfigSelector, () => NO_LEVERAGE),
  pairSelector: recordSelector(field('pairs'), () => DEFAULT_PAIR),
  currencySelector: recordSelector(field('currencies'), () => DEFAULT_CURRENCY),
  pairOHLCSelector: recordSelector(field('pairsFinancial'), () => NO_STATISTICS),
  pairLastTradeSelector: recordSelector(
    field('lastTrades'),
    (pairId): LastTradeRecord => ({ amount: 0, pairId: pairId ?? 0, price: 0, type: 'BUY' }),
  ),
  pairsIdSelector,
};
