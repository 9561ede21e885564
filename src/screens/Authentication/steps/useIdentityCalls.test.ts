/*
 * Checks that phone numbers match with or without a country code: "+989371112233" and
 * "09371112233" both end in 9371112233.
 */
import { isSamePhoneNumber } from './useIdentityCalls';

test.each([
  ['09371112233', true],
  ['+989371112233', true],
  ['00989371112233', true],
  ['09374445566', false],
  ['', false],
])('the account number %p is the number 09371112233: %p', (cellNumber, isSame) => {
  expect(isSamePhoneNumber(cellNumber, '09371112233')).toBe(isSame);
});

// Equal empty strings must fail, because ten digits are required.
test('two unknown numbers are not the same', () => {
  expect(isSamePhoneNumber('', '')).toBe(false);
});
