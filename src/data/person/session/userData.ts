import type { TwoFaStatusRecord } from '#/services/auth/types';
import { dispatch } from '#/state/access';
import { CacheActions } from '#/state/cacheActions';
import { DictionaryActions } from '#/state/dictionaryActions';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';
import {
  KYCStatusStorageModel,
  TwoFaStatusStorageModel,
  UserAccountsStorageModal,
  UserStorageModel,
} from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { UserTokenStorageModal } from './userTokens';

/**
 * What the server last said of the user, so that the first screen knows them. Without the state of their
 * second factors they would look like a guest, so the one of their sign-in stands in for it.
 */
export const restoreUserData = async (signInStatus: TwoFaStatusRecord | null = null) => {
  const [user, kycStatus, twoFaStatus] = await Promise.all([
    UserStorageModel.read(),
    KYCStatusStorageModel.read(),
    TwoFaStatusStorageModel.read(),
  ]);
  dispatch(UserSlice.setUser(user));
  dispatch(UserSlice.setKYCStatus(kycStatus));
  dispatch(UserSlice.setTwoFaStatus(twoFaStatus ?? signInStatus));
};

/** Each load reports its own failure and then brings nothing. */
export const loadUserData = async () => {
  const [, kyc, personal] = await Promise.all([
    dispatch(UserActions.getTwoFaStatusAction()).unwrap(),
    dispatch(UserActions.getKYCStatusAction()).unwrap(),
    dispatch(UserActions.getPersonalInfoAction()).unwrap(),
    dispatch(UserActions.getFavoriteMarketsAction()),
    dispatch(UserActions.getUserCommissionFeesAction()),
    dispatch(CacheActions.getPreferenceFlagsAction()),
    dispatch(DictionaryActions.getUserConfigAction()),
    dispatch(CacheActions.getFavActionsAction()),
  ]);
  return { kycStatus: kyc?.kyc, user: personal?.user };
};

type UserData = Awaited<ReturnType<typeof loadUserData>>;

/** Keeps the account for switching back to it, once it is known whose it is. */
export const listAccount = async (
  username: string,
  { user, kycStatus }: UserData,
): Promise<void> => {
  if (!user || !kycStatus) return;
  try {
    const formerNames = await UserAccountsStorageModal.writeOne({ username, user, kycStatus });
    await Promise.all(formerNames.map((name) => UserTokenStorageModal.deleteOne(name)));
  } catch (error) {
    // The person is signed in all the same; only the list of accounts lacks them.
    Logger.log({ fileName: 'useUserLoad', description: 'listAccount', log: error });
  }
};

/** There is one record of each for the whole device: the next account must not find them. */
export const deleteUserRecords = async (): Promise<void> => {
  const records = [UserStorageModel, KYCStatusStorageModel, TwoFaStatusStorageModel];
  // One that resists must not keep the others.
  const outcomes = await Promise.allSettled(records.map((record) => record.delete()));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) throw failure.reason;
};
