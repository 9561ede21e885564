import type { TwoFaStatusRecord } from '#/services/auth/types';
import { dispatch, getState } from '#/state/access';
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
import { allDone } from '#/utils/allDone';
import { describeAccount } from './accountList';

/**
 * What the server last said of the user, so that the first screen knows them. Without the state of their
 * second factors they would look like a guest, so the one of their sign-in stands in for it.
 */
export const restoreUserData = async (
  username: string,
  signInStatus: TwoFaStatusRecord | null = null,
) => {
  const [accounts, user, kycStatus, twoFaStatus] = await Promise.all([
    UserAccountsStorageModal.read(),
    UserStorageModel.read(),
    KYCStatusStorageModel.read(),
    TwoFaStatusStorageModel.read(),
  ]);
  // A device that was full may still hold the last person's.
  const areTheirs = user !== null && user.sId === accounts?.[username]?.user.sId;
  dispatch(UserSlice.setUser(areTheirs ? user : null));
  dispatch(UserSlice.setKYCStatus(areTheirs ? kycStatus : null));
  dispatch(UserSlice.setTwoFaStatus((areTheirs && twoFaStatus) || signInStatus));
};

/** Each load reports its own failure and then brings nothing. */
export const loadUserData = async () => {
  const username = getState().Prefs.currentUser;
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
  const data = { kycStatus: kyc?.kyc, user: personal?.user };
  if (username) await describeAccount(username, data);
  return data;
};

/** There is one of each for the whole device: the next account must not find them. */
const RECORDS = [UserStorageModel, KYCStatusStorageModel, TwoFaStatusStorageModel];

export const deleteUserRecords = async (): Promise<void> => {
  await allDone(RECORDS.map((record) => record.delete()));
};

export const hasUserRecords = async (): Promise<boolean> => {
  const found = await Promise.all(RECORDS.map((record) => record.read()));
  return found.some(Boolean);
};
