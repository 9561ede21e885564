/*
 * Checks which amount of one transaction each kind of list shows. The amounts are negative and
 * have extra decimals, so a kept sign or rounding instead of cutting shows up.
 */
import { AccountTransaction, type TransactionKind } from './accountTransaction';

const transaction = new AccountTransaction({
  id: 1,
  currencyId: 9,
  txId: '',
  txType: '',
  createdAt: '2026-03-20T10:00:00Z',
  updatedAt: '2026-03-20T10:00:00Z',
  total: '-1005.129',
  debt: '-7.0199',
  interest: '-0.12012',
  phase: 'COMMIT',
  balanceAction: 'REMOVE',
});

// TRANSFER: -1005.129 minus -7.0199 is -998.1091, which is cut to 998.10; rounding would give
// 998.11.
test.each<[TransactionKind | undefined, string]>([
  ['INTEREST_ADD', '-0.12012'],
  ['DEBT', '6.89'],
  ['DEBT_REPAY', '7.0199'],
  ['TRANSFER', '998.10'],
  [undefined, '1,005.12'],
])('amount in a list of %s', (kind, amount) => {
  expect(transaction.amountStr(2, kind)).toBe(amount);
});
