import { withAccountsLock } from '#/platform/accountsLock';
import { CredentialManager } from '#/platform/credentials';
import { afterInteractions } from '#/platform/scheduler';
import { dispatch, getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { UserAccountsStorageModal, UserSIdStorage } from '#/state/userRecords';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { settleAllOrThrow } from '#/utils/settleAllOrThrow';
import { forgetCurrentUser, forgetPerson } from './forgetPerson';
import { PinCodeStorageModal, setPinCodePreference } from './pinCode';
import { setup } from './restore';
import { changeSession, userDataTimeout } from './sessionChange';
import { settleAccounts } from './settleAccounts';
import { UserTokenStorageModal } from './userTokens';

/** Deletes this device's push registration; needs the token of the user who is leaving. */
export type ForgetDevice = () => Promise<void>;

/**
 * Clears the current user's data for another account. The account stays on the device, so
 * `settleAccounts` makes sure that it is listed.
 */
export const leaveAccount = async (forgetDevice: ForgetDevice): Promise<void> => {
  await settleAccounts();
  await forgetDevice();
  await forgetPerson();
};

export const changeUser = (forgetDevice: ForgetDevice, username: string): Promise<void> =>
  changeSession(async () => {
    const waited = userDataTimeout();
    if (!(await UserTokenStorageModal.readOne(username))) {
      await settleAccounts();
      return;
    }
    try {
      await leaveAccount(forgetDevice);
      dispatch(PrefsSlice.setCurrentUser(username));
      // Push messages are matched against this id, so it is set even if the server can't be
      // reached.
      const account = (await UserAccountsStorageModal.read())?.[username];
      if (account && !restartIfUserChanged()) UserSIdStorage.write(account.user.sId);
      await Promise.race([setup(username, true), waited]);
    } catch (error) {
      // No more to do after an error: the restart below restores the stored current user.
      Logger.log({ fileName: 'useUserLoad', description: 'changeUser', log: error });
    }
    DeviceFunction.restart();
  });

/** Deletes all accounts on the device, and the pin. */
const removeAll = async (): Promise<void> => {
  const { currentUser } = getState().Prefs;
  const names = Object.keys((await UserAccountsStorageModal.read()) ?? {});
  const leaving = new Set(currentUser ? [...names, currentUser] : names);
  await settleAllOrThrow([
    ...[...leaving].map((name) => UserTokenStorageModal.deleteOne(name)),
    // Saved credentials go too: the person who resets a forgotten pin may not be the owner.
    CredentialManager.remove(),
  ]);
  // Deleted without being read: an unreadable record must not lock the user out for good.
  await UserAccountsStorageModal.delete();
  await PinCodeStorageModal.delete();
};

const signOut = async (forgetDevice: ForgetDevice, all: boolean): Promise<void> => {
  const { currentUser } = getState().Prefs;
  // With `all`, accounts are removed even if none is current: the user may have signed out before.
  if (!currentUser && !all) return;

  await forgetDevice();
  try {
    try {
      // Tokens go first: if the app is closed now, the next start removes what belongs to no token.
      if (all) await withAccountsLock(removeAll).catch(removeAll);
      else if (currentUser) await UserTokenStorageModal.deleteOne(currentUser);
    } finally {
      // Even if the token could not be deleted, nothing of the user may stay on the screen.
      await forgetCurrentUser();
    }
    // Only after the accounts are gone: the lock screens of other tabs open on this change.
    if (all) setPinCodePreference(false);
  } finally {
    await settleAccounts();
    // Refetches what is displayed, now for an unauthenticated user.
    void queryClient.refetchQueries({ type: 'active' });
  }
  AppUtils.showSnackbar({ messageKey: 'messages.logout', variant: 'success' });
};

/**
 * Signs out of the current account, or of all accounts on the device. `callback` is always called.
 */
export const removeUser = (
  forgetDevice: ForgetDevice,
  all = false,
  callback?: () => void,
): Promise<void> =>
  changeSession(async () => {
    await AppUtils.withOverlay(async () => {
      await new Promise<void>((resolve) => {
        afterInteractions(resolve);
      });
      try {
        await signOut(forgetDevice, all);
      } catch (error) {
        Logger.log({ fileName: 'useUserLoad', description: 'removeUser', log: error });
      }
    });
    callback?.();
  });

/**
 * Called when the server rejects this tab's token. If the user has signed in again in another tab,
 * this tab restarts with that session; otherwise the user is signed out.
 */
export const endSession = (forgetDevice: ForgetDevice): Promise<void> =>
  changeSession(async () => {
    const { Prefs, User } = getState();
    const stored = Prefs.currentUser
      ? await UserTokenStorageModal.readOne(Prefs.currentUser)
      : null;
    if (stored && stored.token !== User.userToken?.token) DeviceFunction.restart();
    else await removeUser(forgetDevice, false, DeviceFunction.restart);
  });

/** Removes an account other than the current one. */
export const removeSpecificUser = async (username: string): Promise<void> => {
  await UserTokenStorageModal.deleteOne(username);
  await settleAccounts();
};
