import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { CredentialManager } from '#/platform/credentials';
import { OUTLIVES_APP } from '#/platform/secureStore';
import { MMKVStorage } from '#/state/storages';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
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
  // Deleted last, because it lists the user names of the other records.
  await UserAccountsStorageModal.delete();
};

/**
 * The secure store can outlast the app. The first start of an install deletes the accounts, tokens
 * and credentials that an earlier install left there: the phone may have a new owner.
 */
export const forgetFormerOwner = async (): Promise<void> => {
  if (!OUTLIVES_APP || MMKVStorage.contains(INSTALL_MARK)) return;
  try {
    await deleteSecureRecords();
    MMKVStorage.setString(INSTALL_MARK, String(Date.now()));
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'forgetFormerOwner', log: error });
  }
};
