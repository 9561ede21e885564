import { createAsyncThunk } from '@reduxjs/toolkit';
import type { ChaparResult } from '#/services/chapar/types';
import { Logger } from '#/utils/logger';
import { type AppDispatch, getState } from './access';
import { restartIfUserChanged } from './persistence';
import type { RootState } from './rootReducer';

export const createAppAsyncAction = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();

interface StoreApi {
  dispatch: AppDispatch;
  getState: () => RootState;
}

/** An asynchronous action that never fails towards its caller: what goes wrong is logged. */
export const createLoadAction = <TResult = void, TArg = void>(
  type: string,
  fileName: string,
  work: (store: StoreApi, arg: TArg) => Promise<TResult>,
) =>
  createAppAsyncAction<TResult | undefined, TArg>(type, async (arg, store) => {
    try {
      return await work(store, arg);
    } catch (error) {
      Logger.log({ fileName, log: error });
      return undefined;
    }
  });

/** An answer that arrives after its asker has signed out or switched is no longer theirs to store. */
export const askForUser = async <T>(
  ask: () => Promise<ChaparResult<T>>,
): Promise<ChaparResult<T>> => {
  const token = getState().User.userToken?.token;
  const result = await ask();
  return getState().User.userToken?.token === token && !restartIfUserChanged()
    ? result
    : { success: false };
};
