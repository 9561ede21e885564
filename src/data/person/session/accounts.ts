import { CredentialManager } from '#/platform/credentials';
import { afterInteractions } from '#/platform/scheduler';
import { inTurn } from '#/platform/turns';
import { dispatch, getState } from '#/state/access';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { UserAccountsStorageModal, UserSIdStorage } from '#/state/userRecords';
import { allDone } from '#/utils/allDone';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { forgetCurrentUser, forgetPerson } from './forgetPerson';
import { PinCodeStorageModal, showPinCode } from './pinCode';
import { setup } from './restore';
import { changeSession } from './sessionChange';
import { settleAccounts } from './settleAccounts';
import { UserTokenStorageModal } from './userTokens';

/** Takes this device's push registration back, under the token that is in place now. */
export type ForgetDevice = () => Promise<void>;

/** Clears the way for another account; this one stays on the device, and so has to be listed. */
export const leaveAccount = async (forgetDevice: ForgetDevice): Promise<void> => {
  await settleAccounts();
  await forgetDevice();
  await forgetPerson();
};

export const changeUser = (forgetDevice: ForgetDevice, username: string): Promise<void> =>
  changeSession(async () => {
    if (!(await UserTokenStorageModal.readOne(username))) {
      await settleAccounts();
      return;
    }
    try {
      await leaveAccount(forgetDevice);
      dispatch(PrefsSlice.setCurrentUser(username));
      // From here on push messages are for them, whether the exchange can be reached or not.
      const account = (await UserAccountsStorageModal.read())?.[username];
      if (account) UserSIdStorage.write(account.user.sId);
      await setup(username, true);
    } catch (error) {
      // The new start brings back whoever is current now.
      Logger.log({ fileName: 'useUserLoad', description: 'changeUser', log: error });
    }
    DeviceFunction.restart();
  });

/** Everybody leaves the device, and the lock with them. */
const removeAll = async (): Promise<void> => {
  const { currentUser } = getState().Prefs;
  const names = Object.keys((await UserAccountsStorageModal.read()) ?? {});
  const leaving = new Set(currentUser ? [...names, currentUser] : names);
  await allDone([
    ...[...leaving].map((name) => UserTokenStorageModal.deleteOne(name)),
    // Whoever has forgotten the pin may be somebody else: no password waits for them.
    CredentialManager.remove(),
  ]);
  // Not read before: a record that has become unreadable must not lock anybody out.
  await UserAccountsStorageModal.delete();
  await PinCodeStorageModal.delete();
};

const signOut = async (forgetDevice: ForgetDevice, all: boolean): Promise<void> => {
  const { currentUser } = getState().Prefs;
  // Somebody who has forgotten the lock's code may have signed out of the current account before.
  if (!currentUser && !all) return;

  await forgetDevice();
  try {
    try {
      // First, so that the next start ends what is cut short here: without a token nobody is signed in.
      if (all) await inTurn(removeAll).catch(removeAll);
      else if (currentUser) await UserTokenStorageModal.deleteOne(currentUser);
    } finally {
      // Also when the device keeps a token: nothing of them stays on the screen.
      await forgetCurrentUser();
    }
    // Only once everybody has gone: a lock opens as soon as its tab hears of it.
    if (all) showPinCode(false);
  } finally {
    await settleAccounts();
    // What is on the screen now is a guest's and starts over.
    void queryClient.refetchQueries({ type: 'active' });
  }
  AppUtils.showSnackbar({ messageKey: 'messages.logout', variant: 'success' });
};

/** Signs the current account out, or every one on the device. `callback` runs in any case. */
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
 * The exchange takes the token of this tab no more. If the person has signed in anew in another tab, that
 * session is theirs to keep, and this tab joins it.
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

/** Forgets an account that is not the current one. */
export const removeSpecificUser = async (username: string): Promise<void> => {
  await UserTokenStorageModal.deleteOne(username);
  await settleAccounts();
};
