/*
 * Checks the wallet calculations against a small market kept in the real store. Currencies, pairs
 * and last prices are set once before the tests, and all tests share them, so a test that changes
 * them has to put them back. Expected values follow from the prices: 1000 rials for a BTC and 10
 * for a tether.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { SortingFunctions } from '#/models/sorting';
import { UserFundDetail } from '#/models/userFundDetail';
import type { CurrencyRecord, PairRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { WalletFunctions } from './walletFigures';

const BTC = 1;
/**
 * A currency without a pair, so it has no rial value however much of it is held.
 */
const UNPRICED = 7;

/**
 * Precision decides where amounts are cut: with 1 for BTC, 0.79 counts as 0.7.
 */
const currency = (precision: number) => ({ precision }) as CurrencyRecord;

/**
 * Each amount is a currency id, a total and an optional debt, which is 0 if left out.
 */
const account = (
  accountType: UserFundDetail['accountType'] | `${UserFundDetail['accountType']}`,
  ...amounts: [currencyId: number, total: number, debt?: number][]
) =>
  new UserFundDetail({
    accountType: accountType as UserFundDetail['accountType'],
    id: 9,
    name: accountType,
    balances: amounts.map(([currencyId, total, debt = 0]) => ({ currencyId, total, debt })),
  });

beforeAll(() => {
  const rial = { currencyId: RIAL_CURRENCY_ID };
  const market = (currencyId: number, pairId: number) =>
    ({ pairId, baseCurrency: { currencyId }, quoteCurrency: rial }) as PairRecord;
  store.dispatch(
    DictionarySlice.setCurrencies({
      [BTC]: currency(1),
      [RIAL_CURRENCY_ID]: currency(0),
      [UNPRICED]: currency(2),
      [TETHER_CURRENCY_ID]: currency(2),
    }),
  );
  // Keyed by pair id, as are the last trades below; the two must match for a price to be found.
  store.dispatch(
    DictionarySlice.setPairs({ 2: market(BTC, 2), 11: market(TETHER_CURRENCY_ID, 11) }),
  );
  store.dispatch(
    DictionarySlice.setLastTrades({
      2: { pairId: 2, price: 1000, amount: 1, type: 'BUY' },
      11: { pairId: 11, price: 10, amount: 1, type: 'BUY' },
    }),
  );
});

test('accounts of one type become one, the main one first, then by value', () => {
  const accounts = WalletFunctions.groupAndCombineBalances([
    account('BOT', [TETHER_CURRENCY_ID, 1]),
    account('CROSS_MARGIN', [BTC, 2]),
    account('MAIN', [RIAL_CURRENCY_ID, 5]),
    account('BOT', [TETHER_CURRENCY_ID, 2]),
  ]);
  // The ids are the places where the types first appeared (BOT 0, CROSS_MARGIN 1, MAIN 2), not
  // places in the sorted result. MAIN leads with only 5 rials, and the two BOT accounts give (1 +
  // 2) × 10 = 30.
  expect(accounts.map(({ accountType, id, total }) => [accountType, id, total])).toEqual([
    ['MAIN', 2, 5],
    ['CROSS_MARGIN', 1, 2000],
    ['BOT', 0, 30],
  ]);
});

// In the second case 0.79 is cut to 0.7, less 0.1 is 0.6, times 1000 is 600. Without the cut it
// would be 690.
test.each([
  ['rials owed', [RIAL_CURRENCY_ID, 1000, 1500], -500],
  ['cut before it is priced', [BTC, 0.79, 0.1], 600],
  ['no price', [UNPRICED, 5, 0], 0],
])('an account total: %s', (_name, [currencyId = 0, total = 0, debt = 0], expected) => {
  const balance = { currencyId, total, debt };
  expect(WalletFunctions.calcUserFundTotalRialEq([balance])).toBe(expected);
  expect(WalletFunctions.calcUserFundDetailTotalRialEq([{ balances: [balance] }])).toBe(expected);
});

// Plain floating point gives 0.7 + 0.1 = 0.7999999999999999, which would be cut to 0.7 and lose a
// tenth of a coin.
test('a currency is summed over all accounts without losing a unit', () => {
  const currencies = WalletFunctions.calcGroupByCurrencyId([
    account('MAIN', [TETHER_CURRENCY_ID, 9], [BTC, 0.7], [UNPRICED, 4]),
    account('CROSS_MARGIN', [RIAL_CURRENCY_ID, 0, 50], [BTC, 0.1]),
  ]);
  // Rial comes first although its value is the lowest, and the currency without a price is left
  // out because its value is 0.
  expect(currencies.map((one) => [one.currencyId, one.totalStr(), one.totalRialEqStr()])).toEqual([
    [RIAL_CURRENCY_ID, '(50)', '-50'],
    [BTC, '0.8', '800'],
    [TETHER_CURRENCY_ID, '9.00', '90'],
  ]);
  expect(currencies[1]?.totalByAccounts).toEqual({
    BOT: 0,
    CROSS_MARGIN: 0.1,
    MAIN: 0.7,
    ISOLATED_MARGIN: 0,
  });
});

// NaN stands for an amount that was not told. It must spread into the totals, since counting it as
// 0 would show a wrong sum as if it were complete.
test('a balance whose amount was not told is listed as unknown, and so is every total it is part of', () => {
  const unknown = account('MAIN', [TETHER_CURRENCY_ID, 9], [BTC, Number.NaN]);
  expect(WalletFunctions.calcUserFundDetailTotalRialEq([unknown])).toBeNaN();
  expect(unknown.totalStr()).toBe('--');
  const currencies = WalletFunctions.calcGroupByCurrencyId([unknown]);
  expect(currencies.map((one) => [one.currencyId, one.totalStr(), one.totalRialEqStr()])).toEqual([
    [TETHER_CURRENCY_ID, '9.00', '90'],
    [BTC, '--', '--'],
  ]);
  // Hiding small funds must not hide an unknown one, which may be large.
  const listed = SortingFunctions.sortWallet(unknown.balances, { hideSmallFunds: true });
  expect(listed.map(({ currencyId }) => currencyId)).toContain(BTC);
});

test('small balances with a debt or without a rial market stay listed once prices and markets are known', () => {
  const { pairs, lastTrades } = store.getState().Dictionary;
  const { balances } = account(
    'MAIN',
    [BTC, 2],
    [RIAL_CURRENCY_ID, 5],
    [TETHER_CURRENCY_ID, 0],
    [UNPRICED, 4],
    [UNPRICED, 0],
    [BTC, 3, 1],
  );
  const listed = () =>
    SortingFunctions.sortWallet(balances, { hideSmallFunds: true }).map((fund) => fund.totalStr());
  // With markets known but no prices, only the 4.00 without a rial market is certain to belong in
  // the list.
  store.dispatch(DictionarySlice.setLastTrades({}));
  expect(listed()).toEqual(['4.00']);
  // Without the markets, a currency that has none can't be told from one whose market is not
  // loaded yet, so nothing is listed.
  store.dispatch(DictionarySlice.setPairs({}));
  expect(listed()).toEqual([]);
  store.dispatch(DictionarySlice.setPairs(pairs));
  store.dispatch(DictionarySlice.setLastTrades(lastTrades));
  // The BTC balance of 3 is listed for its debt of 1. Its net worth of 2000 rials equals that of
  // the hidden balance of 2 BTC.
  expect(listed()).toEqual(['3.0', '4.00']);
});
