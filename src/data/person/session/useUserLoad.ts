/*
 * Gives components one set of session functions, bound to a shared step that removes this device's
 * push registration. That step is handed to the functions that sign in, switch, end or remove an
 * account, and they decide when to run it. On request, the hook also starts the session setup once
 * it is mounted.
 */
import { useEffect, useMemo, useRef } from 'react';
import type { TwoFaStatusRecord, UserToken } from '#/services/auth/types';
import { getState } from '#/state/access';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { Logger } from '#/utils/logger';
import { useDeleteFirebaseToken } from '../pushToken';
import { changeUser, endSession, removeSpecificUser, removeUser } from './accounts';
import { readTokenFromStorage, setup } from './restore';
import { type SignInKind, setupNewUser, twoFaCheck } from './signIn';

/** In milliseconds: the longest time that signing out waits for the server. */
const TIMEOUT = 5000;

/** Functions to sign in and out, and to switch between the accounts on this device. */
export const useUserLoad = (setupOnMount = false) => {
  const currentUser = useAppSelector(PrefsSelectors.currentUserSelector);
  const { mutateAsync: deleteRegistration } = useDeleteFirebaseToken();
  // Keeps the value from the first render, so a later change of the argument neither starts the
  // setup nor repeats it.
  const isWanted = useRef(setupOnMount).current;

  useEffect(() => {
    if (isWanted) void setup();
  }, [isWanted]);

  const session = useMemo(() => {
    const forgetDevice = async () => {
      // Read from the store at the moment of the call, so the memoized functions never hold an
      // outdated id. Without an id there is nothing to delete.
      const id = getState().Account.firebaseTokenId;
      if (!id) return;
      try {
        const timeout = new Promise((resolve) => setTimeout(resolve, TIMEOUT));
        // The timeout resolves rather than rejects, so after 5 s the caller simply goes on, while
        // the request itself is not cancelled. A failure before that is logged below and doesn't
        // reach the caller either.
        await Promise.race([deleteRegistration({ id }), timeout]);
      } catch (error) {
        Logger.log({ fileName: 'useUserLoad', description: 'forgetDevice', log: error });
      }
    };
    return {
      readTokenFromStorage,
      setup,
      removeSpecificUser,
      twoFaCheck: (token: UserToken, username: string, isAdding?: boolean, kind?: SignInKind) =>
        twoFaCheck(forgetDevice, token, username, isAdding, kind),
      setupNewUser: (
        username: string,
        token: UserToken,
        isAdding?: boolean,
        kind?: SignInKind,
        twoFaStatus?: TwoFaStatusRecord,
      ) => setupNewUser(forgetDevice, username, token, isAdding, kind, twoFaStatus),
      changeUser: (username: string) => changeUser(forgetDevice, username),
      endSession: () => endSession(forgetDevice),
      removeUser: (all?: boolean, callback?: () => void) => removeUser(forgetDevice, all, callback),
    };
  }, [deleteRegistration]);

  return { currentUser, ...session };
};
