import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { AppBannerConfig } from '#/services/app/types';

export interface AppState {
  /** The start-up phase is still running. */
  coreLoading: boolean;
  /** The overlay is up. It is not counted: the first request to end takes it down. */
  appLoading: boolean;
  /** The launch lock has not been opened yet. */
  appLock: boolean;
  appBanner: AppBannerConfig | null;
  appLoadingMessage?: string;
}

const initialState: AppState = {
  coreLoading: true,
  appLoading: false,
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
      if (message) state.appLoadingMessage = message;
      state.appLoading = true;
    },
    turnOffAppLoading(state) {
      delete state.appLoadingMessage;
      state.appLoading = false;
    },
    toggleAppLock(state) {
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
