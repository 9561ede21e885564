import type { TwoFaStatusRecord, UserToken } from '#/services/auth/types';
import { AbstractStorage, SecureStorage } from '#/state/secureStorage';

export interface UserTokenRecord extends UserToken {
  username: string;
  /** The kind of a sign-in by one-time code; currently not stored. */
  otpType?: string;
  /** The status at sign-in, so that the app can start signed in before the server responds. */
  twoFaStatus?: TwoFaStatusRecord;
}

const keyOf = (username: string) => `user-token-${username}`;

/** The session of each account on this device, one secure entry per account. */
class UserTokenStorage extends AbstractStorage {
  write(record: UserTokenRecord) {
    return SecureStorage.setItem(keyOf(record.username), record);
  }

  async readOne(username: string) {
    const text = await SecureStorage.getItem(keyOf(username));
    return this.convertRead(text, true) as UserTokenRecord | null;
  }

  /** Rejects if the device cannot read the record. */
  async hasOne(username: string) {
    return Boolean(this.convertRead(await SecureStorage.readItem(keyOf(username)), true));
  }

  deleteOne(username: string) {
    return SecureStorage.deleteItem(keyOf(username));
  }
}

export const UserTokenStorageModal = new UserTokenStorage();
