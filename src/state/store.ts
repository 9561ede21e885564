/*
 * Builds the Redux store from the root reducer and the state saved on the device, then gives the
 * rest of the app access to it. The saved state goes in at creation, and persisting starts last,
 * on the finished store.
 */
import { configureStore } from '@reduxjs/toolkit';
import { inject } from '#/utils/injected';
import { setOpenStore } from './access';
import { AppSlice } from './app';
import { restoreState, startPersisting } from './persistence';
import { rootReducer } from './rootReducer';

export const store = configureStore({
  reducer: rootReducer,
  preloadedState: restoreState(rootReducer(undefined, { type: 'start' })),
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }),
  devTools: false,
});

setOpenStore(store);

// Functions instead of values, so that each call reads the current state, for example after a
// change of language.
inject({
  language: () => store.getState().Prefs.appLang,
  hasHaptics: () => store.getState().Prefs.hapticFeedback,
  isLoading: () => store.getState().App.appLoading,
  watchLoading: store.subscribe,
  setLoading: (isOn, message) => {
    store.dispatch(isOn ? AppSlice.turnOnAppLoading(message) : AppSlice.turnOffAppLoading());
  },
  token: () => store.getState().User.userToken?.token,
  person: () => store.getState().User.user,
  precisionOf: (currencyId) => store.getState().Dictionary.currencies[currencyId]?.precision,
});

export const persistor = startPersisting(store);
