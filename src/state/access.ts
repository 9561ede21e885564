import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;

interface OpenStore {
  getState: () => RootState;
  dispatch: AppDispatch;
  subscribe: (listener: () => void) => () => void;
}

let openStore: OpenStore | undefined;
let waiting: (() => void)[] = [];

export const setOpenStore = (store: OpenStore) => {
  openStore = store;
  const ready = waiting;
  waiting = [];
  for (const work of ready) work();
};

/** Runs `work` as soon as the store exists, for modules that may load before the store. */
export const whenStoreOpens = (work: () => void) => {
  if (openStore) work();
  else waiting.push(work);
};

/**
 * The store for code outside components, such as models and start-up steps. Call it in functions
 * only: while modules load, the store may not exist yet.
 */
const theStore = () => {
  if (!openStore) throw new Error('The store is not open yet: load "#/state/store" first');
  return openStore;
};

export const getState = () => theStore().getState();

export const subscribe = (listener: () => void) => theStore().subscribe(listener);

export const dispatch = ((action: UnknownAction) => theStore().dispatch(action)) as AppDispatch;
