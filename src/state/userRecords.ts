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

/** What the server last said about the signed-in user, so that the app opens with it. */
export const KYCStatusStorageModel = new SecureRecord<KYCStatusRecord>('user-kyc-status');
export const TwoFaStatusStorageModel = new SecureRecord<TwoFaStatusRecord>('two-fa-status');
export const UserStorageModel = new SecureRecord<PersonalInfo>('user');

export interface UserAccountRecord {
  /** What the user has signed in with: a phone number or an e-mail address. */
  username: string;
  user: PersonalInfo;
  kycStatus: KYCStatusRecord;
}

/** Every account on this device, by its user name; their tokens lie elsewhere. One change at a time. */
class UserAccountsRecord extends SecureRecord<Record<string, UserAccountRecord>> {
  /**
   * What a change starts from. Rejects while the device cannot read the record: accounts that are
   * only out of sight must not be written over.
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
 * Plain, because push messages are matched with it in the background; stays after signing out. The
 * native side, which shows them there, has a copy that doesn't.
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

  /** Whoever has left gets no more messages here. */
  endMessages() {
    void SharedPrefs.setItem(this.storageName, '');
  }

  delete() {
    throw new Error('Method not implemented.');
  }
}

export const UserSIdStorage = new UserSIdStorageModel();
