import type { TwoFaStatusRecord, UserToken } from '#/services/auth/types';
import { AbstractStorage, SecureStorage } from '#/state/secureStorage';

export interface UserTokenRecord extends UserToken {
  username: string;
  /** After a sign-in by one-time code. */
  otpType?: string;
  /** As the exchange told it at the sign-in: who comes back is known without another answer. */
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

  /** Rejects while the device cannot say. */
  async hasOne(username: string) {
    return Boolean(this.convertRead(await SecureStorage.readItem(keyOf(username)), true));
  }

  deleteOne(username: string) {
    return SecureStorage.deleteItem(keyOf(username));
  }
}

export const UserTokenStorageModal = new UserTokenStorage();
