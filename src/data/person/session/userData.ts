import type { TwoFaStatusRecord } from '#/services/auth/types';
import { dispatch, getState } from '#/state/access';
import { CacheActions } from '#/state/cacheActions';
import { DictionaryActions } from '#/state/dictionaryActions';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';
import {
  KYCStatusStorageModel,
  TwoFaStatusStorageModel,
  UserStorageModel,
} from '#/state/userRecords';
import { allDone } from '#/utils/allDone';
import { describeAccount } from './accountList';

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
