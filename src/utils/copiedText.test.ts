/*
 * Checks that addresses lose blanks and unseen marks everywhere, memos only at their ends, and
 * that null becomes empty text.
 */
import { cleanAddress, trimWithEnDigits } from './copiedText';

test.each([
  ['\u200eTNew Address\r\nNew\u202c ', 'TNewAddressNew', 'TNew Address\r\nNew'],
  ['\u2066۱۲ ۳\u2069\n', '123', '12 3'],
  [' \u200f\n', '', ''],
  [null, '', ''],
])('%j is the address "%s" and the memo "%s"', (text, address, memo) => {
  expect(cleanAddress(text)).toBe(address);
  expect(trimWithEnDigits(text)).toBe(memo);
});
