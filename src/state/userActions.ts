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
import { askForUser, createAppAsyncAction, createLoadAction } from './asyncAction';
import { PrefsSlice } from './prefs';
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
  writing.catch((error) => Logger.log({ fileName: 'SecureStorage', log: error }));
};

/** Resolves with true if the accounts have been loaded. */
const getAccountsAction = createLoadAction(
  typeOf('getAccounts'),
  'getAccountsAction',
  async ({ dispatch, getState }) => {
    const { data } = await askForUser(WalletChapar.getAccounts);
    if (!data?.accounts) return false;
    const accounts = Object.values(data.accounts);
    const firstId = (type: AccountType) =>
      accounts.find(({ accountType }) => accountType === type)?.id ?? null;
    const mainId = firstId(AccountType.MAIN);
    const marginId = firstId(AccountType.CROSS_MARGIN);

    const held = getState().Account;
    if (held.mainAccountId !== mainId) dispatch(AccountSlice.setMainAccountId(mainId));
    if (held.marginAccountId !== marginId) {
      dispatch(AccountSlice.setMarginAccountId(marginId));
      dispatch(AccountSlice.setIsMarginUser(marginId !== null));
    }
    return true;
  },
);

/** The only action here that can end as rejected: callers await it and ignore its outcome. */
const getBetaServiceAction = createAppAsyncAction<void, string>(
  typeOf('getBetaService'),
  async (sId, { dispatch }) => {
    const { data } = await askForUser(() => CoreChapar.getBetaService({ sId }));
    if (!data) return;
    dispatch(AccountSlice.setBetaService(data.betaServices));
    if (data.betaServices.subAccount) await dispatch(getAccountsAction());
  },
);

const getFavoriteMarketsAction = createLoadAction(
  typeOf('getFavMarkets'),
  'getFavoriteMarketsAction',
  async ({ dispatch, getState }) => {
    const { data } = await askForUser(CoreChapar.getFavMarkets);
    if (data?.favorites && !equal(data.favorites, getState().Prefs.favMarkets)) {
      dispatch(PrefsSlice.setFavMarkets(data.favorites));
    }
  },
);

/**
 * Loads data of the signed-in user. A changed record is stored in the slice first and then, without
 * waiting, in the secure store; an unchanged record is not stored again.
 */
export const UserActions = {
  getAccountsAction,
  getBetaServiceAction,
  getFavoriteMarketsAction,

  getKYCStatusAction: createLoadAction(
    typeOf('getKYCStatus'),
    'getKYCStatusAction',
    async ({ dispatch, getState }) => {
      const { data } = await askForUser(KYCChapar.getKYCStatus);
      if (data?.kyc && !equal(data.kyc, getState().User.kycStatus)) {
        dispatch(UserSlice.setKYCStatus(data.kyc));
        keep(KYCStatusStorageModel.write(data.kyc));
      }
      return data;
    },
  ),

  getTwoFaStatusAction: createLoadAction(
    typeOf('getTwoFaStatus'),
    'getTwoFaStatusAction',
    async ({ dispatch, getState }) => {
      const { data } = await askForUser(() => AuthChapar.twoFaStatus());
      if (!data?.twoFaStatus || equal(data.twoFaStatus, getState().User.twoFaStatus)) {
        return undefined;
      }
      dispatch(UserSlice.setTwoFaStatus(data.twoFaStatus));
      keep(TwoFaStatusStorageModel.write(data.twoFaStatus));
      return data;
    },
  ),

  getPersonalInfoAction: createLoadAction(
    typeOf('getPersonalInfo'),
    'getPersonalInfoAction',
    async ({ dispatch, getState }) => {
      const { data } = await askForUser(KYCChapar.getPersonalInfo);
      if (data?.user) {
        UserSIdStorage.write(data.user.sId);
        if (!equal(data.user, getState().User.user)) {
          dispatch(UserSlice.setUser(data.user));
          keep(UserStorageModel.write(data.user));
        }
        await dispatch(getBetaServiceAction(data.user.sId));
      }
      return data;
    },
  ),

  /** Toggles the star before the request. If that fails, the favourites are loaded again. */
  toggleFavoriteMarketAction: createLoadAction(
    typeOf('getFavMarkets'),
    'toggleFavoriteMarketAction',
    async ({ dispatch, getState }, pairId: number) => {
      dispatch(PrefsSlice.toggleFavMarket(pairId));
      if (!getState().User.userToken?.token) return;
      const { success } = await askForUser(() => CoreChapar.toggleFavMarket({ marketId: pairId }));
      if (!success) await dispatch(getFavoriteMarketsAction());
    },
  ),

  getUserCommissionLevelAction: createLoadAction(
    typeOf('getUserCommissionLevel'),
    'Fund/getUserCommissionLevelAction',
    async ({ dispatch }) => {
      const [level, turnOver] = await Promise.all([
        askForUser(FundChapar.getUserCommission),
        askForUser(UserChapar.getTurnOver),
      ]);
      if (!level.data || !turnOver.data) throw new Error('Fetching Failed');
      dispatch(
        UserSlice.setUserCommissionLevel({
          turnOver: turnOver.data.turnOver,
          ...level.data.commission,
        }),
      );
    },
  ),

  getUserCommissionFeesAction: createLoadAction(
    typeOf('getUserCommissionFees'),
    'Trade/getUserCommissionFeesAction',
    async ({ dispatch }) => {
      const { data: fees } = await askForUser(UserChapar.getCommissionFee);
      if (fees) dispatch(UserSlice.setUserCommissionFees(fees));
      return fees;
    },
  ),
};
