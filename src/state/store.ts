import { configureStore } from '@reduxjs/toolkit';
import { setOpenStore } from './access';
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

export const persistor = startPersisting(store);
