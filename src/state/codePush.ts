/*
 * Holds the progress and the data of a code update in the store. Each setter replaces one field
 * and leaves the others alone, so whoever dispatches must keep progress, version and response
 * consistent with each other. The reducers accept any order of progress values.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { CodePushResponse } from '#/services/codePush/types';

/**
 * Idle, checking for an update, downloading its bundle, or waiting for the restart that applies it.
 */
export type CodePushProgress = 'stale' | 'loading' | 'downloading' | 'waiting';

export interface CodePushState {
  state: CodePushProgress;
  /** Whether the response to the first update check since launch has been processed. */
  initialized: boolean;
  version: string;
  codePushResponse: CodePushResponse | null;
}

const initialState: CodePushState = {
  state: 'stale',
  initialized: false,
  version: '',
  codePushResponse: null,
};

/**
 * Ties the payload type to the field: `setter('initialized')` accepts only a boolean,
 * `setter('state')` only a `CodePushProgress`.
 */
const setter =
  <K extends keyof CodePushState>(field: K) =>
  (state: CodePushState, { payload }: PayloadAction<CodePushState[K]>) => {
    state[field] = payload;
  };

const slice = createSlice({
  name: REDUCERS_NAMES.CODE_PUSH_REDUCER_NAME,
  initialState,
  reducers: {
    setState: setter('state'),
    setVersion: setter('version'),
    setCodePushResponse: setter('codePushResponse'),
    setInitialized: setter('initialized'),
  },
});

export const CodePushSlice = slice.actions;
export const codePushReducer = slice.reducer;

/**
 * The selectors need just this key, so they work with any state that contains it and don't depend
 * on the root reducer.
 */
type Root = { CodePush: CodePushState };

export const CodePushSelectors = {
  codePushStateSelector: (state: Root) => state.CodePush.state,
  codePushInitializedSelector: (state: Root) => state.CodePush.initialized,
  codePushVersionSelector: (state: Root) => state.CodePush.version,
  codePushResponseSelector: (state: Root) => state.CodePush.codePushResponse,
};
