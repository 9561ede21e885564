import { CredentialManager } from '#/platform/credentials';
import { afterInteractions } from '#/platform/scheduler';
import { dispatch, getState } from '#/state/access';
import { CacheSlice } from '#/state/cache';
import { storedUser } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { UserAccountsStorageModal, UserSIdStorage } from '#/state/userRecords';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { forgetPerson } from './forgetPerson';
import { dropLaunchLock, PinCodeStorageModal } from './pinCode';
import { setup } from './restore';
import { changeSession } from './sessionChange';
import { UserTokenStorageModal } from './userTokens';

/** Takes this device's push registration back, under the token that is in place now. */
export type ForgetDevice = () => Promise<void>;

/** Clears the way for another account; this one stays on the device. */
export const leaveAccount = async (forgetDevice: ForgetDevice): Promise<void> => {
  await forgetDevice();
  await forgetPerson();
};

/**
 * The lock guards whoever is on the device, so it goes with the last of them. While the device cannot
 * say who is there it stays: better a lock too many than an open door.
 */
const isNobodyStored = async (): Promise<boolean> =>
  Object.keys(await UserAccountsStorageModal.readForChange()).length === 0;

const dropLockOfNobody = async () => {
  if (!getState().Prefs.currentUser && (await isNobodyStored())) await dropLaunchLock();
};

/**
 * For the start of the app. A stored pin means locked, whatever the preferences say: another tab may have
 * set it, or taken it away with the last account, and written them in its own way.
 */
export const restoreLaunchLock = async (): Promise<void> => {
  const { pinCode } = getState().Prefs;
  try {
    const isStored = await PinCodeStorageModal.isStored();
    if (isStored && !pinCode) dispatch(PrefsSlice.togglePinCode());
    if (!isStored && pinCode) await dropLockOfNobody();
  } catch (error) {
    Logger.log({ fileName: 'restoreLaunchLock', log: error });
  }
};

export const changeUser = (forgetDevice: ForgetDevice, username: string): Promise<void> =>
  changeSession(async () => {
    if (!(await UserTokenStorageModal.readOne(username))) {
      await UserAccountsStorageModal.deleteOne(username);
      await dropLockOfNobody();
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

/** Resolves to false when somebody is left for the lock to guard. */
const deletePinOfNobody = async (): Promise<boolean> => {
  if (!(await isNobodyStored())) return false;
  await PinCodeStorageModal.delete();
  return true;
};

const signOut = async (forgetDevice: ForgetDevice, all: boolean): Promise<void> => {
  const username = getState().Prefs.currentUser;
  // Somebody who has forgotten the lock's code may have signed out of the current account before.
  if (!username && !all) return;
  if (username && !all && storedUser() !== username) {
    // Another tab has let somebody else in since, who stays.
    await removeSpecificUser(username);
    DeviceFunction.restart();
    return;
  }

  await forgetDevice();
  const stored = all ? Object.keys((await UserAccountsStorageModal.read()) ?? {}) : [];
  const leaving = new Set([...(username ? [username] : []), ...stored]);

  // One record that resists must not keep the others.
  const outcomes: PromiseSettledResult<unknown>[] = [
    ...(await Promise.allSettled([
      forgetPerson(),
      ...[...leaving].map((name) => UserTokenStorageModal.deleteOne(name)),
    ])),
    ...(await Promise.allSettled([
      all ? UserAccountsStorageModal.delete() : UserAccountsStorageModal.deleteOne(username ?? ''),
      // Whoever has forgotten the pin may be somebody else: no password waits for them.
      ...(all ? [CredentialManager.remove()] : []),
    ])),
  ];
  const [lock] = await Promise.allSettled([deletePinOfNobody()]);
  outcomes.push(lock);

  // Last, since other tabs start over as soon as they hear of it: nothing may be left to find by then.
  dispatch(CacheSlice.setInitial());
  dispatch(PrefsSlice.setInitial({ keepLock: lock.status === 'rejected' || !lock.value }));
  // What is on the screen now is a guest's and starts over.
  void queryClient.refetchQueries({ type: 'active' });

  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) throw failure.reason;
  if (leaving.size > 0)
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
  await Promise.all([
    UserTokenStorageModal.deleteOne(username),
    UserAccountsStorageModal.deleteOne(username),
  ]);
  await dropLockOfNobody();
};
