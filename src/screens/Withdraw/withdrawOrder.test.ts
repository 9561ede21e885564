/*
 * Runs form values through the steps of a withdrawal and compares the results with fixed tables.
 * The first group builds orders from typed text, an address book entry, a currency and a network,
 * and looks at what would be sent, displayed and hashed. The tables after it cover fees, the order
 * of amount errors and the reading of the response. The builders at the top supply defaults, so a
 * row names just what it varies.
 */
import { GOLD_WITHDRAW_ADDRESS } from '#/constants/withdraw';
import type { CreditCard } from '#/models/creditCard';
import '#/state/store';
import { Currency, DEFAULT_CURRENCY } from '#/models/currency';
import { Network } from '#/models/network';
import type { UserFund } from '#/models/userFund';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { memoOf, NO_DESTINATION, withAddress, withMemo } from './destination';
import { readRequestAnswer, type WithdrawRequestAnswer } from './withdrawData';
import { calculateRialCommission, receiveAmount, withdrawFee } from './withdrawFigures';
import { WITHDRAW_FORM, type WithdrawForm, withdrawTypeOf } from './withdrawForm';
import { digestOf, orderAmountStr, withdrawOrder } from './withdrawOrder';
import { amountRules } from './withdrawRules';

const currency = (currencyId: number, precision: number) =>
  new Currency({ ...DEFAULT_CURRENCY, currencyId, precision, symbol: 'x' });

/**
 * The limits return in the tables below: a minimum of 2, a maximum of 100 and a fee of 1. `rest`
 * is spread last, so a test can override a single property, such as `hasTag`.
 */
const network = (rest: Partial<Network> = {}) =>
  new Network({
    networkId: 7,
    currencyId: 9,
    typeId: 3,
    name: 'n',
    deposit: true,
    withdraw: true,
    depositSuspended: false,
    withdrawSuspended: false,
    withdrawMin: 2,
    withdrawMax: 100,
    depositMin: 0,
    withdrawFee: 1,
    hasTag: true,
    ...rest,
  });

/**
 * A card makes the order a rial one; otherwise the id of `coin` decides between crypto and gold.
 * Passing undefined for `coin` or `on` selects its default, which lets a test reach the later
 * parameters.
 */
const order = (
  values: Partial<WithdrawForm>,
  coin = currency(9, 2),
  on = network(),
  isWhitelistOn = true,
) =>
  withdrawOrder({
    isWhitelistOn,
    type: withdrawTypeOf(values.card ? 'rial' : 'cryptocurrency', coin.currencyId),
    currency: coin,
    network: on,
    values: { ...WITHDRAW_FORM, ...values },
  });

const RECORD: AddressRecord = {
  id: 5,
  address: 'T1',
  tag: '12',
  title: 'mine',
  currencyId: null,
  networkTypeId: 3,
  networkName: 'n',
  type: AddressTypeEnum.WHITELIST,
};
const SAVED = withAddress(NO_DESTINATION, 'T1', RECORD);

describe('what is sent', () => {
  // With precision 2, 12.345 is cut to 12.34, not rounded. A memo of 13 or an empty one differs
  // from the saved tag 12, so the id of the entry is dropped. The card row returns before the
  // typed address and memo are read.
  test.each([
    // Persian digits, and more decimals than the currency has
    [
      { amount: '۱۲.۳۴۵', address: ' T۱ ', memo: '۱۲' },
      { amount: 12.34, address: 'T1', memo: '12' },
    ],
    [
      { amount: '1', address: 'T1' },
      { memo: undefined, savedAddress: undefined },
    ],
    [SAVED, { savedAddress: { id: 5, isWhitelisted: true }, memo: '12' }],
    // The displayed memo is the one that is sent.
    [
      { ...SAVED, memo: '13' },
      { savedAddress: undefined, memo: '13' },
    ],
    [
      { address: '\u200eT 1\nx', memo: ' a b\n' },
      { address: 'T1x', memo: 'a b' },
    ],
    [
      { ...SAVED, memo: '' },
      { savedAddress: undefined, memo: undefined },
    ],
    [{ card: { sheba: '0612' } as CreditCard, address: 'T1', memo: '1' }, { address: '0612' }],
  ])('%j', (values, sent) => expect(order(values)).toMatchObject(sent));

  test.each([
    ['', RECORD, '12', false],
    ['12', RECORD, '12', false],
    // The memos differ: the user has to choose one.
    ['13', RECORD, '13', true],
    ['13', { ...RECORD, tag: null }, '13', false],
    ['13', null, '13', false],
  ])('a typed memo "%s" stays when an address comes after it', (memo, saved, shown, isMemoOpen) => {
    const now = withAddress({ ...NO_DESTINATION, memo }, 'T1', saved);
    expect([memoOf(now), now.isMemoOpen]).toEqual([shown, isMemoOpen]);
  });

  test('the memo of a saved address goes with it, unless it was typed too', () => {
    expect(memoOf(withAddress(SAVED, 'T2', null))).toBe('');
    expect(memoOf(withAddress(SAVED, 'T2', { ...RECORD, tag: '99' }))).toBe('99');
    // The text equals the saved tag 12, but `withMemo` makes it count as typed, so it survives the
    // change of address.
    expect(memoOf(withAddress(withMemo(SAVED, '12'), 'T2', null))).toBe('12');
  });

  test('a saved address that its number can not reach is sent as a typed one', () => {
    const other = withAddress(NO_DESTINATION, 'T1', { ...RECORD, currencyId: 4 });
    expect(order(other).savedAddress).toBeUndefined();
    expect(order(SAVED, undefined, undefined, false).savedAddress).toBeUndefined();
  });

  test('a network without memos gets none, and bullion goes to its own place', () => {
    const plain = network({ hasTag: false });
    expect(order({ address: 'T1', memo: '1' }, currency(9, 2), plain).memo).toBeUndefined();
    const silver = order({ ...SAVED, amount: '3000' }, currency(463, 0));
    expect(silver).toMatchObject({ type: 'gold', address: GOLD_WITHDRAW_ADDRESS, amount: 3000 });
    expect(silver.savedAddress).toBeUndefined();
  });

  test('the smallest amounts are shown in the digits that are sent', () => {
    // As a string, the number 0.00000021 would be 2.1e-7, so the display goes through plain text
    // with 8 decimals.
    expect(orderAmountStr(order({ amount: '0.00000021' }, currency(1, 8)))).toBe('0.00000021');
    expect(orderAmountStr(order({ amount: '1234.5' }))).toBe('1,234.50');
  });

  test('another memo, network or amount makes another order', () => {
    const target = (values: Partial<WithdrawForm>, on = network()) =>
      digestOf(order({ ...SAVED, amount: '5', ...values }, undefined, on));
    const first = target({});
    expect(target({ amount: '۵.۰' })).toEqual(first);
    expect(target({ memo: '1' })).not.toEqual(first);
    expect(target({ amount: '6' })).not.toEqual(first);
    expect(target({}, network({ networkId: 8 }))).not.toEqual(first);
  });
});

// A remainder of 0 adds no fee, not even the least one. For 10,000,000 the rate gives 10,000,
// which is raised to 40,000; for 100,000,000 it gives 100,000, which is capped at 95,000. One rial
// above a full transfer costs 95,000 for the first transfer and 40,000 for the second.
test.each([
  [0, 0],
  [10_000_000, 40_000],
  [50_000_000, 50_000],
  [100_000_000, 95_000],
  [1_000_095_000, 95_000],
  [1_000_095_001, 135_000],
  [2_000_190_000, 190_000],
])('%d rials cost %d', (amount, fee) => expect(calculateRialCommission(amount)).toBe(fee));

test.each([
  ['', 1, '0'],
  ['0.5', 1, '0'],
  ['100', 1, '99.00'],
  ['۱۰۰.۵', 2, '98.50'],
])('of "%s" a network takes %d and %s arrives', (amount, fee, received) => {
  expect(withdrawFee('crypto', amount, network())).toBe(fee);
  expect(receiveAmount(amount, fee, 2)).toBe(received);
});

test.each([
  ['', 9, 'infoEmptyHint'],
  ['15000', 439, 'infoEmptyHint'],
  ['20000', 439, undefined],
  ['50.01', 9, 'notEnoughFunds'],
  // Truncated to the currency's decimals, the amount doesn't exceed the balance.
  ['50.001', 9, undefined],
  ['1.99', 9, 'minWithdrawAmountError'],
  ['0', 9, 'minWithdrawAmountError'],
  ['3', 9, 'eatenByFee'],
  ['3.01', 9, undefined],
])('the amount "%s" of currency %d: %s', (amount, currencyId, error) => {
  const isCoin = currencyId === 9;
  const fund = { available: isCoin ? 50 : 90_000 } as UserFund;
  const limits = {
    currency: currency(currencyId, isCoin ? 2 : 0),
    network: network(),
    feeOf: () => 3,
  };
  // All rules run, and the first string in their order is the error; a satisfied rule returns
  // something else. So 0 gives the minimum error, although the fee would eat it too.
  const firstError = (rules: ReturnType<typeof amountRules>) =>
    Object.values(rules)
      .map((rule) => rule(amount))
      .find((result) => typeof result === 'string');
  expect(firstError(amountRules({ ...limits, fund }))).toBe(error);
  // No such error while the balance is unknown.
  if (error === 'notEnoughFunds') {
    expect(firstError(amountRules({ ...limits, fund: null }))).toBeUndefined();
  }
});

test.each([
  [{ withdrawId: 7, smsVerification: true }, true],
  [{ withdrawId: 7, smsVerification: false }, true],
  [{ withdrawId: 7 }, false],
  [{ smsVerification: false }, true],
  [{ smsVerification: true }, false],
  [undefined, false],
])('an accepted request that answers %j is understood: %s', (data, isUnderstood) => {
  // The cast lets the rows leave out fields that the type demands. Missing data is read as an
  // empty object, so it ends as an unknown outcome instead of throwing.
  const result = readRequestAnswer({ success: true, data: data as WithdrawRequestAnswer });
  expect(result).toMatchObject(isUnderstood ? { success: true } : { mayBeDone: true });
});
