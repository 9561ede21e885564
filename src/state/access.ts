import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;

interface OpenStore {
  getState: () => RootState;
  dispatch: AppDispatch;
}

let openStore: OpenStore | undefined;
let waiting: (() => void)[] = [];

export const setOpenStore = (store: OpenStore) => {
  openStore = store;
  const ready = waiting;
  waiting = [];
  for (const work of ready) work();
};

/** For set-up code that may load before the store does: runs at once, or when the store opens. */
export const whenStoreOpens = (work: () => void) => {
  if (openStore) work();
  else waiting.push(work);
};

/**
 * The store for code that no component runs, such as models and the steps of the start. Ask for it in
 * functions only: while modules load it may not be open yet.
 */
const theStore = () => {
  if (!openStore) throw new Error('The store is not open yet: load "#/state/store" first');
  return openStore;
};

export const getState = () => theStore().getState();

export const dispatch = ((action: UnknownAction) => theStore().dispatch(action)) as AppDispatch;
