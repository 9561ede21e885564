import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import equal from 'fast-deep-equal';
import type { QuickActionEnum } from '#/constants/enums';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { PreferenceFlags } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { askForUser, createLoadAction } from './asyncAction';
import type { RootState } from './rootReducer';

export interface CacheState {
  /** When the native version now on offer was first seen, in milliseconds. */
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
    /** For the next account: what was seen of updates belongs to the device. */
    forgetUser: ({ nativeUpdateFirstSeen, lastSeen }) => ({
      ...initialState,
      nativeUpdateFirstSeen,
      lastSeen,
    }),
  },
});

export const CacheSlice = slice.actions;
export const cacheReducer = slice.reducer;

export const CacheSelectors = {
  cacheNativeUpdateFirstSeenSelector: (state: RootState) => state.Cache.nativeUpdateFirstSeen,
  preferenceFlags: (state: RootState) => state.Cache.preferenceFlags,
  favActions: (state: RootState) => state.Cache.favActions,
};

// Both belong to the user, and so do their types.
const { USER_REDUCER_NAME } = REDUCERS_NAMES;

export const CacheActions = {
  getPreferenceFlagsAction: createLoadAction(
    `${USER_REDUCER_NAME}/getPreferenceFlags`,
    'getPreferenceFlags',
    async ({ dispatch, getState }) => {
      const { data: flags } = await askForUser(UserChapar.getPreferenceFlagsService);
      if (!flags || equal(flags, getState().Cache.preferenceFlags)) return undefined;
      dispatch(CacheSlice.setPreferenceFlags(flags));
      return flags;
    },
  ),
  getFavActionsAction: createLoadAction(
    `${USER_REDUCER_NAME}/getFavActions`,
    'getFavActions',
    async ({ dispatch, getState }) => {
      const { data: actions } = await askForUser(UserChapar.getUserFavActionsService);
      if (!actions || equal(actions, getState().Cache.favActions)) return undefined;
      dispatch(CacheSlice.setFavActions(actions));
      return actions;
    },
  ),
};
