/*
 * Joins the slice reducers into the reducer of the whole store. The keys below must match those of
 * `RootState`, as selectors read `state.User` or `state.Prefs` by these names.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { type AccountState, accountReducer } from './account';
import { type AppState, appReducer } from './app';
import { type CacheState, cacheReducer } from './cache';
import { type CodePushState, codePushReducer } from './codePush';
import { type DictionaryState, dictionaryReducer } from './dictionary';
import { type PrefsState, prefsReducer } from './prefs';
import { type UserState, userReducer } from './user';

export interface RootState {
  App: AppState;
  Prefs: PrefsState;
  Dictionary: DictionaryState;
  User: UserState;
  Account: AccountState;
  CodePush: CodePushState;
  Cache: CacheState;
}

/**
 * A slice that ignores an action returns its old object; if all slices do, the root object stays
 * the same too.
 */
export const rootReducer: Reducer<RootState> = combineReducers({
  App: appReducer,
  Prefs: prefsReducer,
  Dictionary: dictionaryReducer,
  User: userReducer,
  Account: accountReducer,
  CodePush: codePushReducer,
  Cache: cacheReducer,
});
