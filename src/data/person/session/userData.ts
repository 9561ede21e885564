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
 * Restores the last known user data, so that the first screen can show it. Without the status of
 * the second factors the user would count as signed out, so the status at sign-in is the fallback.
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
  // If the storage was full, these records may still be the former user's.
  const areTheirs = user !== null && user.sId === accounts?.[username]?.user.sId;
  dispatch(UserSlice.setUser(areTheirs ? user : null));
  dispatch(UserSlice.setKYCStatus(areTheirs ? kycStatus : null));
  dispatch(UserSlice.setTwoFaStatus((areTheirs && twoFaStatus) || signInStatus));
};

/** Failed requests are logged, and their data is undefined. */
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

/** All accounts on the device share these, so they are deleted before the next account is used. */
const RECORDS = [UserStorageModel, KYCStatusStorageModel, TwoFaStatusStorageModel];

export const deleteUserRecords = async (): Promise<void> => {
  await allDone(RECORDS.map((record) => record.delete()));
};

export const hasUserRecords = async (): Promise<boolean> => {
  const found = await Promise.all(RECORDS.map((record) => record.read()));
  return found.some(Boolean);
};
