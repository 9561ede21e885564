/*
 * Tests withdrawal fees, the texts of bank cards and the masked user id. Each builder fills in a
 * complete record, so a test names just the fields that matter to it.
 */
import '#/state/store';
import type { Network as NetworkRecord } from '#/services/transaction/types';
import { CreditCard } from './creditCard';
import { Network } from './network';
import { User } from './user';

const network = (change: Partial<NetworkRecord> = {}) =>
  new Network({
    networkId: 1,
    typeId: 1,
    currencyId: 1,
    deposit: true,
    withdraw: true,
    name: 'TRC20',
    withdrawMin: 1,
    withdrawMax: 100,
    depositMin: 1,
    withdrawFee: 2,
    hasTag: false,
    withdrawSuspended: false,
    depositSuspended: false,
    ...change,
  });

// A fee of 2 is due for each started block of 100: 100 is one block, 100.5 is two and costs 4. An
// empty amount costs one fee, but '0' costs nothing.
test.each([
  ['50', 2],
  ['100', 2],
  ['100.5', 4],
  ['200', 4],
  ['0', 0],
  ['', 2],
])('the fee of withdrawing %p in blocks of 100', (amount, fee) => {
  expect(network().calculateFee(amount)).toBe(fee);
  // Without a maximum there are no blocks and the fee is flat, even for '0'. The text
  // '0.0000000000' is truthy, so it has to be compared as a number to count as zero.
  for (const withdrawMax of [null, undefined, 0, '0.0000000000']) {
    expect(network({ withdrawMax }).calculateFee(amount)).toBe(2);
  }
});

// In binary floating point 3 * 0.1 is 0.30000000000000004, which toBe(0.3) would reject.
test('blocks are counted as decimals', () => {
  expect(network({ withdrawMax: 0.1, withdrawFee: 0.1 }).calculateFee('0.3')).toBe(0.3);
});

const card = (change: Partial<CreditCard>) =>
  new CreditCard({
    cardId: 1,
    bankName: '',
    sheba: '',
    cardNumber: '',
    createdAtMs: 0,
    statusId: 1,
    cardStatus: 1,
    shebaStatus: 1,
    showStatus: 1,
    type: 3,
    ...change,
  });

test.each([
  [{ cardNumber: '6104331234567890' }, 'ملت', '6104-3312-3456-7890', '-'],
  // `BANKS` has two card prefixes for the bank code 54.
  [{ sheba: '120540102680020817909002' }, 'پارسیان', '--', 'IR120540102680020817909002'],
  [{ sheba: 'v-77', type: 4 }, '--', '--', 'v-77'],
  [{}, '--', '--', '-'],
])('a card with %p', (change, bank, number, iban) => {
  const shown = card(change);
  expect([shown.bankNameBaseOnLang, shown.cardNumberStr('-'), shown.shebaStr()]).toEqual([
    bank,
    number,
    iban,
  ]);
});

// The phone number takes precedence when both are given; with neither, the result is empty.
test.each([
  ['09121234567', 'a@b.c', '0912***4567'],
  ['', 'someone@mail.ir', 'so***@mail.ir'],
  ['', '', ''],
])('the user with phone %p and address %p is shown as %p', (cellNumber, email, text) => {
  const user = new User({ cellNumber, email } as User);
  expect(user.userSecureId()).toBe(text);
});
