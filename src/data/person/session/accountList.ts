import { withAccountsLock } from '#/platform/accountsLock';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { restartIfUserChanged } from '#/state/persistence';
import { type UserAccountRecord, UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { type UserTokenRecord, UserTokenStorageModal } from './userTokens';

/** The list entry of a user whose data isn't loaded yet, marked by an empty `sId`. */
export const newAccount = (username: string): UserAccountRecord => {
  const isEmail = username.includes('@');
  return {
    username,
    user: {
      name: username,
      birthday: '',
      sId: '',
      email: isEmail ? username : '',
      nationalCode: '',
      cellNumber: isEmail ? '' : username,
      fullAddress: '',
      city: '',
      emailVerify: false,
      portfolioActivated: false,
      isLegal: false,
    },
    kycStatus: {
      verifyEmailOrPhone: false,
      verifyPhone: false,
      verifyPersonalInfo: false,
      ownerOfPhone: false,
      verifyIdentityImage: false,
      completedKYC: false,
      videoUploaded: false,
      statusId: 0,
      foreignerSelfieImage: false,
      isForeigner: false,
      isRejected: false,
      pending: false,
      previousKYC: false,
    },
  };
};

/**
 * Stores a new session. The account is listed before its token is written, so that no token exists
 * without an entry.
 */
export const storeSession = async (session: UserTokenRecord): Promise<void> => {
  const enter = async () => {
    await UserAccountsStorageModal.writeOne(newAccount(session.username));
    await UserTokenStorageModal.write(session);
  };
  await withAccountsLock(enter)
    // Another browser tab may hold the lock for too long: write without it.
    .catch(enter)
    // If the list can't be written, the token is stored alone, and the next start lists the
    // account.
    .catch(() => UserTokenStorageModal.write(session))
    // If nothing can be stored, the user is signed in until the app is closed.
    .catch((error) =>
      Logger.log({ fileName: 'accountList', description: 'storeSession', log: error }),
    );
};

type UserData = { user?: PersonalInfo; kycStatus?: KYCStatusRecord };

/**
 * Fills in the entry of a new account. An older entry of the same user, such as one with the phone
 * number instead of the e-mail address, is removed.
 */
export const fillInNewAccount = async (
  username: string,
  { user, kycStatus }: UserData,
): Promise<void> => {
  if (!user?.sId || !kycStatus) return;
  const isNew = (accounts: Record<string, UserAccountRecord> | null) =>
    accounts?.[username]?.user.sId === '';
  try {
    if (!isNew(await UserAccountsStorageModal.read())) return;
    await withAccountsLock(async () => {
      const accounts = await UserAccountsStorageModal.readForChange();
      if (!isNew(accounts) || restartIfUserChanged()) return;
      for (const other of Object.values(accounts)) {
        if (other.user.sId !== user.sId) continue;
        await UserTokenStorageModal.deleteOne(other.username);
        await UserAccountsStorageModal.deleteOne(other.username);
      }
      await UserAccountsStorageModal.writeOne({ username, user, kycStatus });
    });
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'accountList', description: 'fillInNewAccount', log: error });
  }
};
