import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { replaceEqualDeep } from '@tanstack/react-query';
import equal from 'fast-deep-equal';
import { SMALL_ASSETS_AMOUNT } from '#/constants/identifiers';
import { REDUCERS_NAMES } from '#/constants/keys';
import type {
  CurrencyRecord,
  LastTradeRecord,
  PairFinancial,
  PairRecord,
  UserConfigRecord,
  ZoneRecord,
} from '#/services/core/types';
import type { LeveragePairConfig } from '#/services/isolatedMargin/types';

/** Reference data from the server. The selectors are `DictionarySelectors`. */
export interface DictionaryState {
  pairs: Record<number, PairRecord>;
  /** When `pairsFinancial` was last stored, in milliseconds. */
  pairsPrevFetchTime: number | null;
  currencies: Record<number, CurrencyRecord>;
  zones: ZoneRecord[];
  lastTrades: Record<number, LastTradeRecord>;
  pairsFinancial: Record<number, PairFinancial>;
  /** Pairs open to cross-margin trading. */
  allowedTradingPairs: number[];
  /** Currencies that the cross-margin account may hold. */
  allowedTransferIds: number[];
  maxLeverage: number | null;
  /** Pairs open to isolated margin. */
  leveragePairs: Record<number, LeveragePairConfig>;
  userConfig: UserConfigRecord;
}

const initialState: DictionaryState = {
  pairs: {},
  pairsPrevFetchTime: null,
  currencies: {},
  zones: [],
  lastTrades: {},
  pairsFinancial: {},
  allowedTradingPairs: [],
  allowedTransferIds: [],
  maxLeverage: null,
  leveragePairs: {},
  userConfig: { order: { limitation: { rial: SMALL_ASSETS_AMOUNT, tether: 1 } } },
};

/**
 * Freezes a value and all objects in it. Immer would do that after the reducer, but takes three times
 * as long for the thousands of objects in these lists.
 */
const deepFreeze = <T>(value: T): T => {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value;
  Object.values(value).forEach(deepFreeze);
  return Object.freeze(value);
};

/**
 * Replaces a field, but keeps the objects of unchanged records: after a refresh of all prices only
 * components with a new price re-render.
 */
const store = <K extends keyof DictionaryState>(
  state: DictionaryState,
  field: K,
  value: DictionaryState[K] | undefined,
) => {
  // The state restored at start-up is not frozen. Immer would freeze all lists in it, which takes
  // longer than the comparison, but skips them if the state itself is frozen.
  const former = Object.freeze(original(state))?.[field];
  const next = value ?? initialState[field];
  // After a restart, most lists equal the stored ones. `equal` finds that out without copying them.
  if (!equal(former, next)) state[field] = deepFreeze(replaceEqualDeep(former, next));
};

const setter =
  <K extends keyof DictionaryState>(field: K) =>
  (state: DictionaryState, { payload }: PayloadAction<DictionaryState[K] | undefined>) =>
    store(state, field, payload);

const slice = createSlice({
  name: REDUCERS_NAMES.DICTIONARY_REDUCER_NAME,
  initialState,
  reducers: {
    setPairs: setter('pairs'),
    setCurrencies: setter('currencies'),
    setZones: setter('zones'),
    setLastTrades: setter('lastTrades'),
    setLastTrade(state, { payload }: PayloadAction<{ pairId: number; trade?: LastTradeRecord }>) {
      state.lastTrades[payload.pairId] = payload.trade ?? ({} as LastTradeRecord);
    },
    setPairsFinancial(
      state,
      { payload }: PayloadAction<DictionaryState['pairsFinancial'] | undefined>,
    ) {
      store(state, 'pairsFinancial', payload);
      state.pairsPrevFetchTime = Date.now();
    },
    setPairsPrevFetchTime: setter('pairsPrevFetchTime'),
    setUserConfig: setter('userConfig'),
    setMaxLeverage: setter('maxLeverage'),
    setAllowedTransferIds: setter('allowedTransferIds'),
    setAllowedTradingPairs: setter('allowedTradingPairs'),
    setLeveragePairs: setter('leveragePairs'),
  },
});

export const DictionarySlice = slice.actions;
export const dictionaryReducer = slice.reducer;
