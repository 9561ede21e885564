/*
 * Checks the balance hooks and the figures of `UserFund` against the real store and query cache,
 * with only the service calls replaced by spies. Each test queues the answers of the endpoints,
 * draws a hook, and then changes the store or the cache to see what the hook shows next. Store and
 * cache are shared by the tests, so `beforeEach` resets them and installs a signed-in user, three
 * currencies and their prices.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { UserFund } from '#/models/userFund';
import { FundChapar } from '#/services/fund/fundChapar';
import type { UserFundBalance } from '#/services/wallet/types';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { QueryFunctions } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { renderHook } from '#/testing/renderHook';
import { useFund, useFunds, useMainFundsId } from './funds';

// `useFund` registers a focus effect, which would need a navigation screen around the hook. Here
// it does nothing.
jest.mock('@react-navigation/native', () => ({ useFocusEffect: () => {} }));

const BTC = 1;
const PRICE = 1000;

const currency = (currencyId: number, precision: number) =>
  currencyRecord({ currencyId, precision });

const rialPair = (pairId: number, currencyId: number) =>
  pairRecord({
    pairId,
    baseCurrency: { currencyId, precision: 4, symbol: { en: '', fa: '' } },
    quoteCurrency: { currencyId: RIAL_CURRENCY_ID, precision: 0, symbol: { en: '', fa: '' } },
  });

const balance = (currencyId: number, total: number, debt = 0): UserFundBalance => ({
  currencyId,
  total,
  debt,
  available: total,
  inOrder: 0,
  interest: 0,
  accountId: null,
});

/**
 * The list endpoints of both services return this shape, so one helper serves for the summary and
 * for the wallet.
 */
const answer = (balances: UserFundBalance[]) => ({
  success: true,
  data: { funds: [{ accountType: 'MAIN', id: 0, name: '', balances }] },
});

const getFunds = jest.spyOn(FundChapar, 'getFunds') as jest.SpyInstance;
const getSingleFund = jest.spyOn(FundChapar, 'getSingleFund') as jest.SpyInstance;
const getWalletFunds = jest.spyOn(WalletChapar, 'getUserFundsDetails') as jest.SpyInstance;

beforeEach(() => {
  jest.resetAllMocks();
  // Balances stay fresh for ten seconds, so a cached answer of the previous test would be used in
  // place of a new request.
  QueryFunctions.queryClientManger.clear();
  store.dispatch(AccountSlice.setInitial());
  // The list hooks send no request without a token.
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(
    DictionarySlice.setCurrencies({
      [BTC]: currency(BTC, 4),
      [RIAL_CURRENCY_ID]: currency(RIAL_CURRENCY_ID, 0),
      [TETHER_CURRENCY_ID]: currency(TETHER_CURRENCY_ID, 2),
    }),
  );
  store.dispatch(
    DictionarySlice.setPairs({ 1: rialPair(1, BTC), 11: rialPair(11, TETHER_CURRENCY_ID) }),
  );
  // One BTC is worth 1000 rials and one tether 30, so one BTC is about 33.33 tethers.
  store.dispatch(
    DictionarySlice.setLastTrades({
      1: { pairId: 1, price: PRICE, amount: 1, type: 'BUY' },
      11: { pairId: 11, price: 30, amount: 1, type: 'BUY' },
    }),
  );
});

test('a lost request never turns a balance into zero', async () => {
  // The first answer fills the cache, and the second one makes the refetch fail. React Query then
  // keeps the data of the last success beside the error.
  getFunds.mockResolvedValueOnce(answer([balance(BTC, 2)])).mockResolvedValueOnce({
    success: false,
  });
  const hook = renderHook(() => useMainFundsId(BTC));
  await hook.draw();
  expect(hook.current().data.total).toBe(2);
  await hook.run(() => hook.current().refetch());
  expect(getFunds).toHaveBeenCalledTimes(2);
  expect(hook.current()).toMatchObject({ isError: true, data: { total: 2 } });
  await hook.unmount();
});

test('balances that arrive before the dictionary are cut to the right decimals once it is there', async () => {
  store.dispatch(DictionarySlice.setCurrencies({}));
  getFunds.mockResolvedValue(answer([balance(BTC, 0.5)]));
  const hook = renderHook(() => useMainFundsId(BTC));
  await hook.draw();
  // The response stays the same object, so only the changed currencies can make `useModels` build
  // the fund again.
  await hook.run(() => store.dispatch(DictionarySlice.setCurrencies({ [BTC]: currency(BTC, 4) })));
  expect(hook.current().data.total).toBe(0.5);
  await hook.unmount();
});

test('nothing of the last user is shown to the next one, nor fetched with their token', async () => {
  getFunds.mockResolvedValue(answer([balance(BTC, 2)]));
  const hook = renderHook(() => useMainFundsId(BTC));
  await hook.draw();
  // The token is still in the store, so the sign-in check would allow a new request. The count of
  // one shows that removing the queries doesn't start it.
  await hook.run(() => QueryFunctions.removeQueries());
  // Zero is the total of the default fund, which stands in when no balance is found.
  expect(hook.current().data.total).toBe(0);
  expect(getFunds).toHaveBeenCalledTimes(1);
  await hook.unmount();
});

test('a guest is not asked for balances', async () => {
  store.dispatch(UserSlice.setInitial());
  const hook = renderHook(() => useFunds({ enabled: true }));
  await hook.draw();
  expect(getFunds).not.toHaveBeenCalled();
  expect(hook.current().data).toEqual([]);
  await hook.unmount();
});

test('separate accounts come from the wallet; one balance only when both accounts are known', async () => {
  store.dispatch(AccountSlice.setBetaService({ subAccount: true }));
  // The margin account's id stays unset. The list comes from the wallet all the same, but
  // `fetchFund` needs both ids for that and falls back to the summary endpoint.
  store.dispatch(AccountSlice.setMainAccountId(5));
  getWalletFunds.mockResolvedValue(answer([balance(BTC, 3)]));
  getSingleFund.mockResolvedValue({ success: true, data: { fund: balance(BTC, 4) } });
  const funds = renderHook(() => useFunds({ accountType: 'MAIN', enabled: true }));
  const fund = renderHook(() => useFund(BTC));
  await funds.draw();
  await fund.draw();
  // `useFund` is disabled, so drawing it sends nothing; the next line fetches by key, as a job
  // would.
  expect(getSingleFund).not.toHaveBeenCalled();
  await fund.run(() => QueryFunctions.fetchQuery(['fund', BTC, 'MAIN']));
  expect(funds.current().data[0]?.balances[0]?.total).toBe(3);
  expect(fund.current().data?.total).toBe(4);

  // For a currency never held, the summary endpoint returns an empty rial balance.
  getSingleFund.mockResolvedValue({ success: true, data: { fund: balance(2, 0) } });
  await fund.run(() => QueryFunctions.fetchQuery(['fund', BTC, 'MAIN']));
  expect(fund.current().data).toMatchObject({ currencyId: BTC, total: 0 });

  await fund.run(() => QueryFunctions.removeFundQuery(BTC, 'MAIN'));
  expect(fund.current().data).toBeUndefined();
  await funds.unmount();
  await fund.unmount();
});

test('the margin wallet never shows the balances of the main one', async () => {
  getFunds.mockResolvedValue(answer([balance(BTC, 2)]));
  getSingleFund.mockResolvedValue({ success: true, data: { fund: balance(BTC, 2) } });
  // An empty list from the wallet, while both summary endpoints would return 2 BTC. A request to
  // the wrong service would show up as a balance.
  getWalletFunds.mockResolvedValue({ success: true, data: { funds: [] } });
  const hook = renderHook(() => ({
    funds: useFunds({ accountType: 'CROSS_MARGIN', enabled: true }),
    fund: useFund(BTC, 'CROSS_MARGIN'),
  }));
  await hook.draw();
  await hook.run(() => hook.current().fund.refetch());
  expect(hook.current().funds.data).toEqual([]);
  // Without a margin account id, `fetchFund` resolves to a success without data. The query is
  // therefore no longer pending and has no error, but the balance stays undefined.
  expect(hook.current().fund).toMatchObject({ data: undefined, isPending: false, isError: false });
  await hook.unmount();
});

test('figures of a balance that owes more than it holds', () => {
  // Amounts are cut to the currency's four decimals, not rounded: 1.00009 becomes 1 and 2.23456
  // becomes 2.2345. The net asset is 1 - 2.2345 = -1.2345.
  const fund = new UserFund(balance(BTC, 1.00009, 2.23456));
  expect(fund).toMatchObject({ total: 1, debt: 2.2345, rialEq: 1000, tetherEq: 33.33 });
  expect(fund.pureAsset()).toBe(-1.2345);
  // -1.2345 × 1000 is -1234.5: the number is cut to -1234, while the text below is rounded to
  // 1,235 and has brackets for the minus sign. The tether text fits the cut number, as 1234 / 30
  // is 41.13.
  expect(fund.pureAssetRialEq()).toBe(-1234);
  expect(fund.pureAssetRialEqStr()).toBe('(1,235)');
  expect(fund.pureAssetUsdtEqStr()).toBe('(41.13)');
  expect(fund.debtRialEq()).toBe(2234);
  expect(fund.tetherEqStr(true)).toBe('33.33 USDT');

  // The same `fund` object is used again, which shows that its values follow the store's prices
  // after it was built. A missing price gives zero as a number and dashes as text.
  store.dispatch(DictionarySlice.setLastTrades({}));
  expect(fund.rialEq).toBe(0);
  expect([fund.tetherEqStr(true), fund.pureAssetUsdtEqStr()]).toEqual(['--', '--']);
  expect(new UserFund({ currencyId: 9, total: 5 }).pureAssetUsdtEqStr()).toBe('5.00');
  // An empty record counts as a rial balance of zero.
  expect(new UserFund({})).toMatchObject({ currencyId: RIAL_CURRENCY_ID, total: 0, debt: 0 });
});
