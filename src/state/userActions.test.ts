/*
 * Runs the user actions against the real store, with mocked service calls and a secure store that
 * is a `Map` in memory. A test prepares the responses, dispatches an action and checks the slices,
 * the stored records or both. The reset and sign-in before each test give the actions a session to
 * load for.
 */
import { secureStore } from '#/platform/secureStore';
import { CoreChapar } from '#/services/core/coreChapar';
import { FundChapar } from '#/services/fund/fundChapar';
import { KYCChapar } from '#/services/kyc/kycChapar';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { store } from './store';
import { UserSlice } from './user';
import { UserActions } from './userActions';
import { KYCStatusStorageModel, UserSIdStorage, UserStorageModel } from './userRecords';

jest.mock('#/platform/secureStore', () => {
  // Created inside the factory, because Jest moves the mock above the imports. Its entries stay
  // from one test to the next: `clearAllMocks` forgets only the recorded calls.
  const entries = new Map<string, string>();
  return {
    secureStore: {
      getItem: jest.fn(async (key: string) => entries.get(key) ?? null),
      setItem: jest.fn(async (key: string, text: string) => void entries.set(key, text)),
      deleteItem: jest.fn(async (key: string) => void entries.delete(key)),
    },
  };
});

/** Mocks the response of one service call; `data` holds only what the test needs. */
const answer = <T extends object>(service: T, call: keyof T, data?: unknown) =>
  (jest.spyOn(service, call as never) as unknown as jest.SpyInstance).mockResolvedValue(
    data === undefined ? { success: false } : { success: true, data },
  );

const signIn = (token: string) =>
  store.dispatch(UserSlice.setUserToken({ token, refreshToken: '' }));

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Empties the user slice except for the IP address. The other slices keep what earlier tests
  // have put there.
  store.dispatch(UserSlice.setInitial());
  signIn('first');
});

test('a record is stored and written down once, and handed back each time', async () => {
  const kyc = { statusId: 2, pending: false };
  answer(KYCChapar, 'getKYCStatus', { kyc });
  await store.dispatch(UserActions.getKYCStatusAction());
  const held = store.getState().User.kycStatus;
  const again = await store.dispatch(UserActions.getKYCStatusAction()).unwrap();

  expect(again).toEqual({ kyc });
  expect(store.getState().User.kycStatus).toBe(held);
  // One write for two loads: the second response equals the record in the slice, so it isn't
  // stored again.
  expect(secureStore.setItem).toHaveBeenCalledTimes(1);
  // The action doesn't wait for its write, but the mock sets the entry during the call, so the
  // text is already there.
  expect(await KYCStatusStorageModel.read()).toEqual(kyc);
});

test('an answer that comes after its user has left is not kept for the next one', async () => {
  const call = answer(KYCChapar, 'getPersonalInfo', { user: { sId: 'first-user' } });
  // Changes the token while the request is under way: the response belongs to the session 'first'
  // but arrives in 'second'.
  call.mockImplementation(async () => {
    signIn('second');
    return { success: true, data: { user: { sId: 'first-user' } } };
  });
  await store.dispatch(UserActions.getPersonalInfoAction());
  expect(store.getState().User.user).toBeNull();
  // Relies on no earlier test having stored a 'user' record, since the entries aren't emptied in
  // between.
  expect(await UserStorageModel.read()).toBeNull();
  expect(UserSIdStorage.read()).toBeNull();
});

test('personal info brings the open features and the accounts of the user with it', async () => {
  answer(KYCChapar, 'getPersonalInfo', { user: { sId: 'sid' } });
  answer(CoreChapar, 'getBetaService', { betaServices: { subAccount: true } });
  // Requested only because `subAccount` is true above. The margin account comes first in the map,
  // so the ids must be chosen by type and not by position.
  answer(WalletChapar, 'getAccounts', {
    accounts: {
      4: { id: 4, accountType: 'CROSS_MARGIN' },
      5: { id: 5, accountType: 'MAIN' },
    },
  });
  await store.dispatch(UserActions.getPersonalInfoAction());
  expect(store.getState().Account).toMatchObject({
    betaService: { subAccount: true },
    mainAccountId: 5,
    marginAccountId: 4,
    isMarginUser: true,
  });

  // Without a margin account in the response, the held id 4 must give way to null and take the
  // flag with it.
  answer(WalletChapar, 'getAccounts', { accounts: { 5: { id: 5, accountType: 'MAIN' } } });
  await store.dispatch(UserActions.getAccountsAction());
  expect(store.getState().Account).toMatchObject({ marginAccountId: null, isMarginUser: false });
});

test('half a commission level is none', async () => {
  answer(FundChapar, 'getUserCommission', { commission: { isLastLevel: false } });
  // No data means `success: false`, so only the turnover is missing here.
  answer(UserChapar, 'getTurnOver');
  await store.dispatch(UserActions.getUserCommissionLevelAction());
  expect(store.getState().User.userCommissionLevel).toBeNull();
});

test('a stored record that cannot be read counts as none', async () => {
  await secureStore.setItem('user', '{"sId":', { keychainName: '', sharedPreferencesName: '' });
  expect(await UserStorageModel.read()).toBeNull();
  // Here the device itself refuses the read. `SecureStorage.getItem` turns that into null, while
  // `readItem` would pass the error on.
  jest.mocked(secureStore.getItem).mockRejectedValueOnce(new Error('locked'));
  expect(await UserStorageModel.read()).toBeNull();
});

test('a guest stars a market without a call', async () => {
  // Takes away the token from `beforeEach`, which leaves a guest.
  store.dispatch(UserSlice.setInitial());
  const toggle = answer(CoreChapar, 'toggleFavMarket', {});
  await store.dispatch(UserActions.toggleFavoriteMarketAction(11));
  expect(store.getState().Prefs.favMarkets).toEqual([11]);
  expect(toggle).not.toHaveBeenCalled();
});
