import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { CredentialManager } from '#/platform/credentials';
import { isKeyValueStoreLasting } from '#/platform/keyValueStore';
import { secureStore } from '#/platform/secureStore';
import { getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { MMKVStorage } from '#/state/storages';
import { UserAccountsStorageModal, UserSIdStorage } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { PinCodeStorageModal } from './pinCode';
import { deleteUserRecords } from './userData';
import { UserTokenStorageModal } from './userTokens';

const { INSTALL_MARK } = LOCAL_STORAGE_KEYS;
/** The mark while the records of a former owner still have to be deleted. */
const PENDING = 'pending';

const deleteSecureRecords = async (): Promise<void> => {
  const usernames = Object.keys(await UserAccountsStorageModal.readForChange());
  await Promise.all([
    ...usernames.map((username) => UserTokenStorageModal.deleteOne(username)),
    deleteUserRecords(),
    PinCodeStorageModal.delete(),
    CredentialManager.remove(),
  ]);
  // Deleted last, because it lists the user names of the other records.
  await UserAccountsStorageModal.delete();
};

/** True if someone has signed in since the key-value store was last empty. */
const hasBeenSignedIn = () => Boolean(getState().Prefs.currentUser || UserSIdStorage.read());

const setMark = () => MMKVStorage.setString(INSTALL_MARK, String(Date.now()));

/**
 * The secure store can outlast the key-value store: on phones when the app is deleted, in browsers
 * when another page of the origin clears the local storage. The next start then deletes the
 * accounts, tokens and credentials in the secure store: the device may have a new owner.
 */
export const forgetFormerOwner = async (): Promise<void> => {
  // Awaited first: another tab may set the mark, and its user sign in, while the store opens.
  const isSecureStoreLasting = await secureStore.isLasting();
  const mark = MMKVStorage.getString(INSTALL_MARK);
  if (!isKeyValueStoreLasting || (mark && mark !== PENDING)) return;
  // The state may be older than the storage: another page can clear it while the app starts.
  if (restartIfUserChanged()) return;
  // Earlier versions set no mark in browsers: their users keep their accounts.
  if (!mark && hasBeenSignedIn()) {
    setMark();
    return;
  }
  // Stays until the records are deleted, even if someone signs in before.
  MMKVStorage.setString(INSTALL_MARK, PENDING);
  if (!isSecureStoreLasting) return;
  try {
    await deleteSecureRecords();
    setMark();
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'forgetFormerOwner', log: error });
  }
};
