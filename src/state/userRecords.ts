import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import type { TwoFaStatusRecord } from '#/services/auth/types';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { AbstractStorage, SecureStorage } from './secureStorage';
import { SharedPrefs } from './sharedPrefs';
import { AbstractKeyValueStorage, MMKVStorage } from './storages';

class SecureRecord<T> extends AbstractStorage {
  constructor(protected storageName: string) {
    super();
  }

  write(record: T) {
    return SecureStorage.setItem(this.storageName, JSON.stringify(record));
  }

  async read() {
    return this.convertRead(await SecureStorage.getItem(this.storageName), true) as T | null;
  }

  delete() {
    return SecureStorage.deleteItem(this.storageName);
  }
}

/** Copies of the signed-in user's data, so that the app can start before the server responds. */
export const KYCStatusStorageModel = new SecureRecord<KYCStatusRecord>('user-kyc-status');
export const TwoFaStatusStorageModel = new SecureRecord<TwoFaStatusRecord>('two-fa-status');
export const UserStorageModel = new SecureRecord<PersonalInfo>('user');

export interface UserAccountRecord {
  /** What the user has signed in with: a phone number or an e-mail address. */
  username: string;
  user: PersonalInfo;
  kycStatus: KYCStatusRecord;
}

/**
 * All accounts on this device by user name, without their tokens. Changes must run one at a time.
 */
class UserAccountsRecord extends SecureRecord<Record<string, UserAccountRecord>> {
  /**
   * Read before a change. Rejects if the device cannot read the record: starting from an empty one
   * would delete the stored accounts.
   */
  async readForChange(): Promise<Record<string, UserAccountRecord>> {
    const text = await SecureStorage.readItem(this.storageName);
    return (this.convertRead(text, true) as Record<string, UserAccountRecord> | null) ?? {};
  }

  async writeOne(account: UserAccountRecord) {
    await this.write({ ...(await this.readForChange()), [account.username]: account });
  }

  async deleteOne(username: string) {
    const { [username]: _, ...others } = await this.readForChange();
    await this.write(others);
  }
}

export const UserAccountsStorageModal = new UserAccountsRecord('user-accounts');

/**
 * The id of the last signed-in user, unencrypted because push messages are matched against it in
 * the background. It stays after signing out; the native side's copy is cleared then.
 */
class UserSIdStorageModel extends AbstractKeyValueStorage<string> {
  protected storageName = LOCAL_STORAGE_KEYS.USER_SID;

  write(sId: string) {
    void SharedPrefs.setItem(this.storageName, sId);
    MMKVStorage.setString(this.storageName, sId);
  }

  read() {
    return MMKVStorage.getString(this.storageName);
  }

  /** Stops the push messages that the native side shows in the background. */
  endMessages() {
    void SharedPrefs.setItem(this.storageName, '');
  }

  delete() {
    throw new Error('Method not implemented.');
  }
}

export const UserSIdStorage = new UserSIdStorageModel();
