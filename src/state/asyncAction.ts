import { createAsyncThunk } from '@reduxjs/toolkit';
import { focusManager } from '@tanstack/react-query';
import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { Logger } from '#/utils/logger';
import { type AppDispatch, getState } from './access';
import { restartIfUserChanged } from './persistence';
import type { RootState } from './rootReducer';

export const createAppAsyncAction = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();

export interface StoreApi {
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

const currentToken = () => getState().User.userToken?.token;

/**
 * Drops the response if the user has signed out or changed account since the request: it must not
 * be stored for the next user.
 */
export const dropIfUserChanged = async <T>(
  ask: () => Promise<ChaparResult<T>>,
): Promise<ChaparResult<T>> => {
  const token = currentToken();
  const result = await ask();
  return currentToken() === token && !restartIfUserChanged() ? result : { success: false };
};

/** In milliseconds: the pauses before failed requests are repeated. Each is twice the last one. */
export const FIRST_PAUSE = 2_000;
export const LONGEST_PAUSE = 30_000;

/** Resolves at once while the app is in the foreground, otherwise when the user returns. */
export const whenInFront = () =>
  new Promise<void>((resolve) => {
    if (focusManager.isFocused()) {
      resolve();
      return;
    }
    const stop = focusManager.subscribe((isFocused) => {
      if (!isFocused) return;
      stop();
      resolve();
    });
  });

/** The requests of one action during one session. They are numbered from 1 on. */
interface Requests<TResult> {
  token?: string;
  sent: number;
  /** The newest request whose response has been stored. */
  stored: number;
  /** The newest request that was sent before the user changed the data. */
  outdated: number;
  newest?: Promise<TResult | undefined>;
  /** The request that will be repeated, 0 if there is none. */
  failed: number;
  pause: number;
}

const noRequests = <TResult>(token?: string): Requests<TResult> => ({
  token,
  sent: 0,
  stored: 0,
  outdated: 0,
  failed: 0,
  pause: FIRST_PAUSE,
});

/**
 * An action that loads data of the signed-in user with `ask` and stores it with `store`. Responses
 * that are older than the stored one are dropped. A request that fails temporarily is repeated
 * without messages until the data arrives or the user signs out; the action doesn't wait for that.
 */
export const createUserLoadAction = <TData, TResult = void, TArg = void>(
  type: string,
  fileName: string,
  ask: (arg: TArg) => Promise<ChaparResult<TData>>,
  store: (data: NonNullable<TData>, api: StoreApi) => TResult | Promise<TResult>,
) => {
  let requests = noRequests<TResult>();
  const ofSession = () => {
    const token = currentToken();
    if (requests.token !== token) requests = noRequests(token);
    return requests;
  };

  const send = (api: StoreApi, arg: TArg): Promise<TResult | undefined> => {
    const own = ofSession();
    own.sent += 1;
    own.newest = receive(own, own.sent, api, arg);
    return own.newest;
  };

  const receive = async (own: Requests<TResult>, number: number, api: StoreApi, arg: TArg) => {
    const { data, isTemporary } = await dropIfUserChanged(() => ask(arg));
    if (own !== ofSession()) return undefined;
    if (number <= own.outdated) return number < own.sent ? own.newest : send(api, arg);
    if (number < own.stored) return undefined;
    if (isTemporary) {
      // The outcome of a newer request decides whether there is anything to repeat.
      if (own.token && number === own.sent) void repeat(own, number, api, arg);
      return undefined;
    }
    if (number > own.failed) {
      own.failed = 0;
      own.pause = FIRST_PAUSE;
    }
    if (!data) return undefined;
    own.stored = number;
    return store(data, api);
  };

  const repeat = async (own: Requests<TResult>, number: number, api: StoreApi, arg: TArg) => {
    const { pause } = own;
    own.failed = number;
    own.pause = Math.min(2 * pause, LONGEST_PAUSE);
    await new Promise((resolve) => setTimeout(resolve, pause));
    await whenInFront();
    if (own !== ofSession() || own.failed !== number || own.sent !== number) return;
    try {
      await silently(() => send(api, arg));
    } catch (error) {
      Logger.log({ fileName, log: error });
    }
  };

  /** Drops the responses to all requests so far; whoever awaits one gets the next response. */
  const outdate = () => {
    const own = ofSession();
    own.outdated = own.sent;
  };

  const action = createLoadAction<TResult | undefined, TArg>(type, fileName, send);
  const afterChange = ((arg: TArg) => {
    outdate();
    return (action as (arg: TArg) => unknown)(arg);
  }) as typeof action;
  return Object.assign(action, {
    outdate,
    /** The same action, for when the user has changed the data: earlier requests are outdated. */
    afterChange,
  });
};
