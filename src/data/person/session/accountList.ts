import { inTurn } from '#/platform/turns';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { restartIfUserChanged } from '#/state/persistence';
import { type UserAccountRecord, UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { type UserTokenRecord, UserTokenStorageModal } from './userTokens';

/** The entry of somebody whom the exchange has not described yet: by its empty `sId` it is known. */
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

/** Lets somebody onto the device. Whoever has a token is listed, so the name comes first. */
export const admit = async (session: UserTokenRecord): Promise<void> => {
  const enter = async () => {
    await UserAccountsStorageModal.writeOne(newAccount(session.username));
    await UserTokenStorageModal.write(session);
  };
  await inTurn(enter)
    // Another tab may stand still in its turn.
    .catch(enter)
    // Whoever can't be listed is signed in all the same, and the next start tries again.
    .catch(() => UserTokenStorageModal.write(session))
    // A device that keeps nothing has them until the app is closed.
    .catch((error) => Logger.log({ fileName: 'accountList', description: 'admit', log: error }));
};

type UserData = { user?: PersonalInfo; kycStatus?: KYCStatusRecord };

/** Fills in who has signed in. Whoever did so by phone number before and now by e-mail is listed once. */
export const describeAccount = async (
  username: string,
  { user, kycStatus }: UserData,
): Promise<void> => {
  if (!user?.sId || !kycStatus) return;
  const isNew = (accounts: Record<string, UserAccountRecord> | null) =>
    accounts?.[username]?.user.sId === '';
  try {
    if (!isNew(await UserAccountsStorageModal.read())) return;
    await inTurn(async () => {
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
    Logger.log({ fileName: 'accountList', description: 'describeAccount', log: error });
  }
};
