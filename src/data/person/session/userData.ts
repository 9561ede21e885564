import type { TwoFaStatusRecord } from '#/services/auth/types';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { dispatch, getState, subscribe } from '#/state/access';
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
import { settleAllOrThrow } from '#/utils/settleAllOrThrow';
import { fillInNewAccount } from './accountList';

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

/**
 * Resolves as soon as the user's personal data and verification status are both loaded, which may
 * be long after `loadUserData`. Never resolves if the user signs out before.
 */
export const whenUserDataLoaded = () =>
  new Promise<{ user: PersonalInfo; kycStatus: KYCStatusRecord }>((resolve) => {
    const token = getState().User.userToken?.token;
    const check = () => {
      const { userToken, user, kycStatus } = getState().User;
      const isSignedIn = userToken?.token === token;
      if (isSignedIn && !(user && kycStatus)) return;
      stop();
      if (isSignedIn && user && kycStatus) resolve({ user, kycStatus });
    };
    const stop = subscribe(check);
    check();
  });

/** Waits for the first responses only: failed requests are repeated later. */
export const loadUserData = async (): Promise<void> => {
  const username = getState().Prefs.currentUser;
  const describing = whenUserDataLoaded().then(async (data) => {
    if (username) await fillInNewAccount(username, data);
  });
  await Promise.all([
    dispatch(UserActions.getTwoFaStatusAction()),
    dispatch(UserActions.getKYCStatusAction()),
    dispatch(UserActions.getPersonalInfoAction()),
    dispatch(UserActions.getFavoriteMarketsAction()),
    dispatch(UserActions.getUserCommissionFeesAction()),
    dispatch(CacheActions.getPreferenceFlagsAction()),
    dispatch(DictionaryActions.getUserConfigAction()),
    dispatch(CacheActions.getFavActionsAction()),
  ]);
  const { user, kycStatus } = getState().User;
  if (user && kycStatus) await describing;
};

/** All accounts on the device share these, so they are deleted before the next account is used. */
const RECORDS = [UserStorageModel, KYCStatusStorageModel, TwoFaStatusStorageModel];

export const deleteUserRecords = async (): Promise<void> => {
  await settleAllOrThrow(RECORDS.map((record) => record.delete()));
};

export const hasUserRecords = async (): Promise<boolean> => {
  const found = await Promise.all(RECORDS.map((record) => record.read()));
  return found.some(Boolean);
};
