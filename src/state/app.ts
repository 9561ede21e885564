/*
 * Keeps app-wide display state in Redux: start-up progress, the loading overlay, the lock and the
 * banner. Tasks that need the overlay dispatch `turnOnAppLoading` and later `turnOffAppLoading`
 * once each, and a shared count decides when it disappears.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { AppBannerConfig } from '#/services/app/types';

export interface AppState {
  /** True until start-up has finished. */
  coreLoading: boolean;
  /** Whether the loading overlay is shown. */
  appLoading: boolean;
  /** The number of running tasks that need the overlay. */
  appLoadingCount: number;
  /** True until the lock screen has been passed. */
  appLock: boolean;
  appBanner: AppBannerConfig | null;
  appLoadingMessage?: string;
}

const initialState: AppState = {
  coreLoading: true,
  appLoading: false,
  appLoadingCount: 0,
  appLock: true,
  appBanner: null,
};

const slice = createSlice({
  name: REDUCERS_NAMES.APP_REDUCER_NAME,
  initialState,
  reducers: {
    turnOffCoreLoading(state) {
      state.coreLoading = false;
    },
    turnOnAppLoading(state, { payload: message }: PayloadAction<string | undefined>) {
      // A task without a message leaves an earlier task's message in place.
      if (message) state.appLoadingMessage = message;
      state.appLoadingCount += 1;
      state.appLoading = true;
    },
    turnOffAppLoading(state) {
      // Two tasks raise the count to 2; the first to end leaves 1 and the overlay stays. The floor
      // of 0 absorbs a surplus call, since a count of -1 would hide the overlay too early later.
      state.appLoadingCount = Math.max(0, state.appLoadingCount - 1);
      if (state.appLoadingCount > 0) return;
      delete state.appLoadingMessage;
      state.appLoading = false;
    },
    toggleAppLock(state) {
      // Flips the lock rather than setting it, so dispatching this twice locks the app again.
      state.appLock = !state.appLock;
    },
    setAppBanner(state, { payload }: PayloadAction<AppBannerConfig>) {
      state.appBanner = payload;
    },
  },
});

export const AppSlice = slice.actions;
export const appReducer = slice.reducer;

type Root = { App: AppState };

export const AppSelectors = {
  appLoadingSelectors: (state: Root) => state.App.appLoading,
  coreLoadingSelectors: (state: Root) => state.App.coreLoading,
  appLockSelector: (state: Root) => state.App.appLock,
  appBannerSelector: (state: Root) => state.App.appBanner,
  appLoadingMessageSelector: (state: Root) => state.App.appLoadingMessage,
};
