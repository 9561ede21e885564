/*
 * Loads the signed-in user's data from the services into the slices and, for some records, the
 * secure store. The loads defined here hand a request and a handler to `createUserLoadAction`; the
 * handler dispatches what is new, and its return value is what the caller gets. Personal info
 * starts a chain: it loads the beta services, which load the accounts if sub-accounts are open.
 */
import equal from 'fast-deep-equal';
import { AccountType } from '#/constants/enums';
import { REDUCERS_NAMES } from '#/constants/keys';
import { AuthChapar } from '#/services/auth/authChapar';
import { CoreChapar } from '#/services/core/coreChapar';
import { FundChapar } from '#/services/fund/fundChapar';
import { KYCChapar } from '#/services/kyc/kycChapar';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { Logger } from '#/utils/logger';
import { AccountSlice } from './account';
import { createUserLoadAction } from './asyncAction';
import { getFavoriteMarketsAction, toggleFavoriteMarketAction } from './favoriteMarkets';
import { UserSlice } from './user';
import {
  KYCStatusStorageModel,
  TwoFaStatusStorageModel,
  UserSIdStorage,
  UserStorageModel,
} from './userRecords';

const typeOf = (shortName: string) => `${REDUCERS_NAMES.USER_REDUCER_NAME}/${shortName}`;

/** The slice already holds the record, so a failed write is only logged. */
const keep = (writing: Promise<void>) => {
  // Nobody awaits the write, so without this a failure would become an unhandled rejection.
  writing.catch((error) => Logger.log({ fileName: 'SecureStorage', log: error }));
};

/** Resolves with true if the accounts have been loaded. */
const getAccountsAction = createUserLoadAction(
  typeOf('getAccounts'),
  'getAccountsAction',
  () => WalletChapar.getAccounts(),
  (data, { dispatch, getState }) => {
    // A response without accounts leaves the held ids alone, whereas an empty map goes on and sets
    // both to null.
    if (!data.accounts) return false;
    const accounts = Object.values(data.accounts);
    // Accounts 4 (CROSS_MARGIN) and 5 (MAIN) give the main id 5 and the margin id 4. A type that
    // doesn't occur gives null.
    const firstId = (type: AccountType) =>
      accounts.find(({ accountType }) => accountType === type)?.id ?? null;
    const mainId = firstId(AccountType.MAIN);
    const marginId = firstId(AccountType.CROSS_MARGIN);

    const held = getState().Account;
    if (held.mainAccountId !== mainId) dispatch(AccountSlice.setMainAccountId(mainId));
    // The flag is derived from the id and changes only along with it: when the id goes from 4 to
    // null, the flag becomes false.
    if (held.marginAccountId !== marginId) {
      dispatch(AccountSlice.setMarginAccountId(marginId));
      dispatch(AccountSlice.setIsMarginUser(marginId !== null));
    }
    return true;
  },
);

const getBetaServiceAction = createUserLoadAction(
  typeOf('getBetaService'),
  'getBetaServiceAction',
  (sId: string) => CoreChapar.getBetaService({ sId }),
  async ({ betaServices }, { dispatch }) => {
    dispatch(AccountSlice.setBetaService(betaServices));
    // Awaited, so that whoever waits for this action finds the account ids in place.
    if (betaServices.subAccount) await dispatch(getAccountsAction());
  },
);

/** The commission level consists of two records, which are only stored together. */
const getCommissionLevel = async () => {
  const [level, turnOver] = await Promise.all([
    FundChapar.getUserCommission(),
    UserChapar.getTurnOver(),
  ]);
  // Passes on the response that lacks its data, so the caller sees that failure. If both lack it,
  // the one of the level is reported.
  if (!level.data) return { ...level, data: undefined };
  if (!turnOver.data) return { ...turnOver, data: undefined };
  return { success: true, data: { turnOver: turnOver.data.turnOver, ...level.data.commission } };
};

/**
 * Loads data of the signed-in user. A changed record is stored in the slice first and then, without
 * waiting, in the secure store; an unchanged record is not stored again.
 */
export const UserActions = {
  getAccountsAction,
  getBetaServiceAction,
  getFavoriteMarketsAction,
  toggleFavoriteMarketAction,

  getKYCStatusAction: createUserLoadAction(
    typeOf('getKYCStatus'),
    'getKYCStatusAction',
    () => KYCChapar.getKYCStatus(),
    (data, { dispatch, getState }) => {
      // Compares by content, because a new response is a new object even if nothing has changed.
      if (data.kyc && !equal(data.kyc, getState().User.kycStatus)) {
        dispatch(UserSlice.setKYCStatus(data.kyc));
        keep(KYCStatusStorageModel.write(data.kyc));
      }
      // Returned for an unchanged record too, unlike in the two-factor action below.
      return data;
    },
  ),

  /** Resolves with the status only if it has changed. */
  getTwoFaStatusAction: createUserLoadAction(
    typeOf('getTwoFaStatus'),
    'getTwoFaStatusAction',
    () => AuthChapar.twoFaStatus(),
    (data, { dispatch, getState }) => {
      // A missing status and an unchanged one look the same to the caller: both give undefined.
      if (!data.twoFaStatus || equal(data.twoFaStatus, getState().User.twoFaStatus)) {
        return undefined;
      }
      dispatch(UserSlice.setTwoFaStatus(data.twoFaStatus));
      keep(TwoFaStatusStorageModel.write(data.twoFaStatus));
      return data;
    },
  ),

  getPersonalInfoAction: createUserLoadAction(
    typeOf('getPersonalInfo'),
    'getPersonalInfoAction',
    () => KYCChapar.getPersonalInfo(),
    async (data, { dispatch, getState }) => {
      if (data.user) {
        // Written even if the user is unchanged, as the id has its own storage: this refills the
        // native copy that `endMessages` has emptied.
        UserSIdStorage.write(data.user.sId);
        if (!equal(data.user, getState().User.user)) {
          dispatch(UserSlice.setUser(data.user));
          keep(UserStorageModel.write(data.user));
        }
        // Outside the comparison above, so an unchanged user gets the beta services and accounts
        // refreshed too.
        await dispatch(getBetaServiceAction(data.user.sId));
      }
      return data;
    },
  ),

  getUserCommissionLevelAction: createUserLoadAction(
    typeOf('getUserCommissionLevel'),
    'Fund/getUserCommissionLevelAction',
    getCommissionLevel,
    (level, { dispatch }) => {
      // Returns nothing, so the level has to be read from the slice. It isn't kept in the secure
      // store either: after a restart it is null until loaded again.
      dispatch(UserSlice.setUserCommissionLevel(level));
    },
  ),

  getUserCommissionFeesAction: createUserLoadAction(
    typeOf('getUserCommissionFees'),
    'Trade/getUserCommissionFeesAction',
    () => UserChapar.getCommissionFee(),
    (fees, { dispatch }) => {
      dispatch(UserSlice.setUserCommissionFees(fees));
      return fees;
    },
  ),
};
