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

/** An async action that never rejects: errors are logged, and the result is undefined. */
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

/**
 * Drops the response if the user has signed out or changed account since the request: it must not
 * be stored for the next user.
 */
export const askForUser = async <T>(
  ask: () => Promise<ChaparResult<T>>,
): Promise<ChaparResult<T>> => {
  const token = getState().User.userToken?.token;
  const result = await ask();
  return getState().User.userToken?.token === token && !restartIfUserChanged()
    ? result
    : { success: false };
};
