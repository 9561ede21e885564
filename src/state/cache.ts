import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { QuickActionEnum } from '#/constants/enums';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { PreferenceFlags } from '#/services/user/types';

export interface CacheState {
  /** `date` is when the offered native version was first seen, in milliseconds. */
  nativeUpdateFirstSeen: { version: string; date: number } | null;
  /** When the sheet of the native update was last shown, in milliseconds. */
  lastSeen: number | null;
  preferenceFlags: PreferenceFlags;
  favActions: QuickActionEnum[];
}

const initialState: CacheState = {
  nativeUpdateFirstSeen: null,
  lastSeen: null,
  preferenceFlags: {
    'cross-margin': false,
    'isolated-margin': false,
    'spot-grid': false,
    'spot-trade': false,
    'crypto-deposit-withdraw': false,
    'rial-deposit-withdraw': false,
    ai: false,
    favoriteAddress: false,
    martingale: false,
    rebalance: false,
    whitelist: false,
  },
  favActions: [],
};

const setter =
  <K extends keyof CacheState>(field: K) =>
  (state: CacheState, { payload }: PayloadAction<CacheState[K]>) => {
    state[field] = payload;
  };

const slice = createSlice({
  name: REDUCERS_NAMES.CACHE_REDUCER_NAME,
  initialState,
  reducers: {
    setNativeUpdateFirstSeen: setter('nativeUpdateFirstSeen'),
    setLastSeen: setter('lastSeen'),
    setPreferenceFlags: setter('preferenceFlags'),
    setFavActions: setter('favActions'),
    setInitial: () => initialState,
    /** Unlike `setInitial`, keeps when updates were seen, which has nothing to do with the user. */
    forgetUser: ({ nativeUpdateFirstSeen, lastSeen }) => ({
      ...initialState,
      nativeUpdateFirstSeen,
      lastSeen,
    }),
  },
});

export const CacheSlice = slice.actions;
export const cacheReducer = slice.reducer;

type Root = { Cache: CacheState };

export const CacheSelectors = {
  cacheNativeUpdateFirstSeenSelector: (state: Root) => state.Cache.nativeUpdateFirstSeen,
  preferenceFlags: (state: Root) => state.Cache.preferenceFlags,
  favActions: (state: Root) => state.Cache.favActions,
};
