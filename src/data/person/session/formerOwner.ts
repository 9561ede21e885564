import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { CredentialManager } from '#/platform/credentials';
import { OUTLIVES_APP } from '#/platform/secureStore';
import { dispatch, getState } from '#/state/access';
import { CacheSlice } from '#/state/cache';
import { PrefsSlice } from '#/state/prefs';
import { MMKVStorage } from '#/state/storages';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { forgetPerson } from './forgetPerson';
import { PinCodeStorageModal } from './pinCode';
import { deleteUserRecords } from './userData';
import { UserTokenStorageModal } from './userTokens';

const { INSTALL_MARK } = LOCAL_STORAGE_KEYS;

const deleteSecureRecords = async (): Promise<void> => {
  const usernames = Object.keys(await UserAccountsStorageModal.readForChange());
  await Promise.all([
    ...usernames.map((username) => UserTokenStorageModal.deleteOne(username)),
    deleteUserRecords(),
    PinCodeStorageModal.delete(),
    CredentialManager.remove(),
  ]);
  // Last, since it names the others.
  await UserAccountsStorageModal.delete();
};

/**
 * Preferences come to a new phone with its backup; pin, accounts and tokens never leave the old one.
 * Without them nobody is signed in, and no pin would open the lock.
 */
const forgetFormerPhone = async (): Promise<void> => {
  const { pinCode, biometric, currentUser } = getState().Prefs;
  if (!pinCode && !biometric && !currentUser) return;
  const found = await Promise.all([
    PinCodeStorageModal.isStored(),
    UserAccountsStorageModal.readForChange().then((accounts) => Object.keys(accounts).length > 0),
    currentUser !== null && UserTokenStorageModal.hasOne(currentUser),
  ]);
  if (found.includes(true)) return;
  await forgetPerson();
  dispatch(CacheSlice.setInitial());
  dispatch(PrefsSlice.setInitial());
};

/**
 * The first start of an install finds what an earlier one has left in the secure store: accounts,
 * tokens and a saved sign-in, without the pin that guarded them. None of it may be read.
 */
export const forgetFormerOwner = async (): Promise<void> => {
  if (!OUTLIVES_APP) return;
  try {
    if (!MMKVStorage.contains(INSTALL_MARK)) {
      await deleteSecureRecords();
      MMKVStorage.setString(INSTALL_MARK, String(Date.now()));
    }
    await forgetFormerPhone();
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'forgetFormerOwner', log: error });
  }
};
