/*
 * Checks how typed text becomes an amount and how an amount is grouped.
 */
import { formatCurrencyTextInputValue, toAmount } from './money';

test('a point that waits for its digits is no part of the amount', () => {
  expect(toAmount('12.')).toBe('12');
});

// A trailing point stays visible, while a second point and what follows it are dropped.
test.each([
  ['1234567.5', '1,234,567.5'],
  ['123456', '123,456'],
  ['12.', '12.'],
  ['1.2.3', '1.2'],
  [undefined, ''],
])('%s is shown as %s', (amount, shown) => {
  expect(formatCurrencyTextInputValue(amount)).toBe(shown);
});
