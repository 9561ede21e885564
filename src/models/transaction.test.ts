/*
 * Tests the deposit and withdrawal models against the real store. The first test depends on its
 * order: it builds a deposit while the dictionary has no currencies, fills the dictionary, and
 * reads the same object again. The other tests cover the status checks and the way of a record
 * through JSON.
 */
import { BTC_CURRENCY_ID, RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { CurrencyRecord } from '#/services/core/types';
import type { DepositRecord, WithdrawRecord } from '#/services/fund/types';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { formatDate } from '#/utils/dateUtils';
import { Deposit, Withdraw } from './transaction';

const currency = (currencyId: number, en: string, symbol: string, precision: number) =>
  ({ currencyId, name: { en, fa: en }, symbol, precision }) as CurrencyRecord;

/**
 * Fields that both record types share. createdAtMS holds seconds here: 1,700,000,000 is
 * 2023-11-14T22:13:20Z, the moment that the first test expects.
 */
const SHARED = {
  id: 7,
  address: 'bc1q',
  amount: 1234.567891,
  currencyId: BTC_CURRENCY_ID,
  txid: null,
  link: null,
  createdAtMS: 1_700_000_000,
};
const deposit: DepositRecord = {
  ...SHARED,
  type: 'deposit',
  txid: 'abc',
  network: 'Bitcoin',
  tag: null,
  confirm: 1,
};
const withdraw: WithdrawRecord = {
  ...SHARED,
  type: 'withdraw',
  hasTag: false,
  verificationStatus: { verified: false },
  networkId: 101,
  networkName: 'Bitcoin',
  status: { en: 'In progress', fa: 'در حال انجام' },
  statusId: 1,
  canBeCanceled: true,
  isCreated: true,
  verifiable: true,
  createdAt: '2023-11-14T22:13:20Z',
};

test('texts follow the dictionary, also one that arrives later', () => {
  store.dispatch(PrefsSlice.changeAppLang('EN'));
  // Must be created before the currencies are dispatched. Until then the lookup yields a fallback
  // currency with an empty name and no decimals, hence '1,234'.
  const coin = new Deposit(deposit);
  expect([coin.currencyName(), coin.amountStr()]).toEqual(['', '1,234']);

  store.dispatch(
    DictionarySlice.setCurrencies({
      [BTC_CURRENCY_ID]: currency(BTC_CURRENCY_ID, 'Bitcoin', 'btc', 4),
      [RIAL_CURRENCY_ID]: currency(RIAL_CURRENCY_ID, 'Rial', 'irr', 0),
    }),
  );
  const rial = new Deposit({ ...deposit, currencyId: RIAL_CURRENCY_ID });
  // The same object now finds its currency. 1234.567891 is cut to 4 decimals; rounding would give
  // 1,234.5679.
  expect([coin.currencyName(), coin.amountStr()]).toEqual(['Bitcoin (BTC)', '1,234.5678']);
  expect([rial.currencyName(), rial.amountStr()]).toEqual(['Rial', '1,234']);
  expect(coin.createdAtNewStr()).toBe(formatDate('2023-11-14T22:13:20Z', 'YYYY/MM/DD - HH:mm'));
});

// The states are success, error and executing, in this order. Status 2 stands for the ids that
// match none of them.
test.each([
  [1, [false, false, true]],
  [2, [false, false, false]],
  [6, [true, false, false]],
  [7, [false, true, false]],
  [8, [false, true, false]],
])('a withdrawal of status %i', (statusId, states) => {
  const record = new Withdraw({ ...withdraw, statusId });
  expect([record.isSuccess(), record.isError(), record.isExecuting()]).toEqual(states);
});

test('only the number 1 confirms a deposit', () => {
  // The check uses strict equality, so the text '1' is not converted to a number.
  const isSuccess = (confirm: string | number) => new Deposit({ ...deposit, confirm }).isSuccess();
  expect([1, '1', 0, 2].map(isSuccess)).toEqual([true, false, false, false]);
});

test('a record comes through a route as it went in', () => {
  const sent = [new Deposit(deposit), new Withdraw(withdraw)] as const;
  // JSON drops methods and undefined values, so equality afterwards shows that getInterface()
  // returns all that the constructors need.
  const [first, second] = JSON.parse(JSON.stringify(sent.map((one) => one.getInterface())));
  expect([new Deposit(first), new Withdraw(second)]).toEqual(sent);
});
