import { StackActions } from '@react-navigation/native';
import type { RootRoute, RootStackParamList } from '#/constants/routes';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { AuthChapar } from '#/services/auth/authChapar';
import type { TwoFaStatusRecord, UserToken } from '#/services/auth/types';
import { silently } from '#/services/chapar/silently';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { dispatch, getState } from '#/state/access';
import { PrefsSlice } from '#/state/prefs';
import { QueryFunctions } from '#/state/queryClient';
import { UserSlice } from '#/state/user';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { AppUtils } from '#/utils/appUtils';
import { isSameIdentifier } from '#/utils/languageUtils';
import { Logger } from '#/utils/logger';
import { runAndShowFailure, showNoReply } from '../../requests/outcome';
import { readWithRetries } from '../../requests/readWithRetries';
import { navigationRef } from '../../ui/navigationRef';
import { storeSession } from './accountList';
import { type ForgetDevice, leaveAccount } from './accounts';
import { changeSession, userDataTimeout } from './sessionChange';
import { deleteUserRecords, loadUserData, whenUserDataLoaded } from './userData';

/** "LOGIN" or "REGISTER" after a one-time code, undefined after a password. */
export type SignInKind = string;

const VERIFICATION_DELAY = 500;

const replaceScreen = <Name extends RootRoute>(name: Name, params?: RootStackParamList[Name]) =>
  navigationRef.dispatch(StackActions.replace(name, params));

const isStored = async (username: string): Promise<boolean> =>
  Object.values((await UserAccountsStorageModal.read()) ?? {}).some(({ user }) =>
    [user.email, user.cellNumber].some((known) => isSameIdentifier(known ?? '', username)),
  );

/** Opens the identity verification for new users, and for companies until they are verified. */
const openVerification = (user: PersonalInfo, kycStatus: KYCStatusRecord, kind?: SignInKind) => {
  const isNew = kind === 'REGISTER';
  if (!user.isLegal) {
    if (isNew && !kycStatus.completedKYC) navigationRef.navigate('AUTHENTICATION', {});
  } else if (isNew) navigationRef.navigate('AUTHENTICATION_LEGAL');
  else if (user.legalStatus !== 'VERIFIED') navigationRef.navigate('AUTHENTICATION', {});
};

/** Resolves when no page covers the tabs: data that arrives late must not interrupt the user. */
const whenOnTabs = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      const routes = navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined;
      if (routes && routes.length > 1) return;
      stop();
      resolve();
    };
    const stop = navigationRef.addListener('state', check);
    check();
  });

/** Makes the account the current one. All its second factors must have been passed. */
export const setupNewUser = (
  forgetDevice: ForgetDevice,
  username: string,
  token: UserToken,
  isAdding = false,
  kind?: SignInKind,
  twoFaStatus?: TwoFaStatusRecord,
): Promise<void> =>
  changeSession(async () => {
    const waited = userDataTimeout();
    if (isAdding && (await isStored(username))) {
      AppUtils.showSnackbar({ messageKey: 'messages.duplicatedAccount', variant: 'error' });
      return;
    }
    // First, because this may wait for another tab: the former account must stay unchanged until
    // then.
    await storeSession({ ...token, username, twoFaStatus });
    try {
      // Not every caller sets `isAdding` when a user is already signed in.
      if (isAdding || getState().Prefs.currentUser) {
        await leaveAccount(forgetDevice);
      } else {
        QueryFunctions.removeQueries();
        await deleteUserRecords();
      }
    } catch (error) {
      // The sign-in continues even if the former user's records can't be deleted:
      // `restoreUserData` ignores records of another user.
      Logger.log({ fileName: 'signIn', description: 'setupNewUser', log: error });
    }
    dispatch(UserSlice.setUserToken(token));
    // Set before the request below responds: without a status the user would count as signed out.
    dispatch(UserSlice.setTwoFaStatus(twoFaStatus ?? null));
    dispatch(PrefsSlice.setCurrentUser(username));

    await Promise.race([loadUserData(), waited]);

    if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
    replaceScreen('MAIN_TAB');
    setTimeout(async () => {
      await whenUserDataLoaded();
      await whenOnTabs();
      const { userToken, user, kycStatus } = getState().User;
      if (userToken?.token !== token.token || !user || !kycStatus) return;
      openVerification(user, kycStatus, kind);
    }, VERIFICATION_DELAY);
    AppUtils.showSnackbar({ messageKey: 'messages.auth', variant: 'success' });
  });

/**
 * Opens the screens for the account's second factors, or signs in if none is left to pass. Resolves
 * with false if the exchange did not respond: the token is still good for another call then.
 */
export const twoFaCheck = async (
  forgetDevice: ForgetDevice,
  token: UserToken,
  username: string,
  isAdding = false,
  kind?: SignInKind,
): Promise<boolean> => {
  // `readWithRetries` displays no message of a repeated request, so the last failure is displayed
  // here.
  const answer = await readWithRetries(() =>
    silently(() => AuthChapar.twoFaStatus({ token: token.token })),
  );
  if (!answer.data) {
    const { message, noReply, isTemporary } = answer;
    if (message && !noReply) AppUtils.showSnackbar({ variant: 'error', message });
    else showNoReply(noReply);
    return !isTemporary;
  }

  const { twoFaStatus } = answer.data;
  const status = new TwoFaStatus(twoFaStatus);
  const params = { username, token, ...(isAdding && { isAddingNewAccount: true }) };
  if (status.isTwoFaConfirmed() && !status.isGAuthEnable) {
    await setupNewUser(forgetDevice, username, token, isAdding, kind, twoFaStatus);
  } else if (status.isTwoFaEnable && !status.isTwoFaOk) {
    const { data } = await runAndShowFailure(() => AuthChapar.sendTwoFaSMS(token), 'sendTwoFaSMS');
    const expireTime = data?.otp.expireTime ?? 0;
    replaceScreen('LOGIN_SIGNUP_OTP', { ...params, type: 'two-fa', expireTime });
  } else {
    replaceScreen('LOGIN_SIGNUP_GA', { ...params, twoFaStatus });
  }
  return true;
};
