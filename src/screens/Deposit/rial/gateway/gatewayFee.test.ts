/*
 * Checks the fee and the credited amount around both fee limits.
 */
import { addComma } from '#/utils/numberUtils';
import { calculateRialDepositCommission, receivedAmount } from './gatewayFee';

test.each([
  [0, 0, '0'],
  [1, 1200, '0'],
  [6_000_000, 1200, '5,998,800'],
  [6_000_001, 1200.0002, '5,998,800'],
  [12_345_678, 2469.1356, '12,343,208'],
  [199_999_999, 39_999.9998, '199,959,999'],
  [250_000_000, 40_000, '249,960,000'],
])('of %i rials the bank keeps %f, and %s arrive', (amount, fee, received) => {
  expect(calculateRialDepositCommission(amount)).toBe(fee);
  // Decimals are dropped, not rounded: 5,998,800.9998 reads 5,998,800. A payment of 1 is less than
  // its fee and gives 0.
  expect(addComma(receivedAmount(amount, amount), { precision: 0 })).toBe(received);
  expect(receivedAmount(amount, amount + 1)).toBe(0);
});
