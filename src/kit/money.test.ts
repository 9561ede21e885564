import {
  cleanCurrencyText,
  formatCurrencyTextInputValue,
  readPastedAmount,
  readTypedAmount,
  toAmount,
} from './money';

test.each([
  ['1,2345', 2, '12345'],
  ['1234567890123', 0, '123456789012'],
  ['1,234.567', 2, '1234.56'],
  ['12.5', 0, '12'],
  ['.', 2, '0.'],
  ['1,234,', 2, '1234.'],
  ['۱۲٫۵', 2, '12.5'],
  ['0012', 0, '12'],
  ['0.05', 3, '0.05'],
  ['2.5e-7', 8, '0.00000025'],
  ['', 2, ''],
])('typing %s with %i decimals gives %s', (typed, precision, amount) => {
  expect(readTypedAmount(typed, precision)).toBe(amount);
});

test('a comma is a point only when it was just typed', () => {
  expect(readTypedAmount('3,', 2, '3,385')).toBe('3');
  expect(readTypedAmount('3,385,', 2, '3,385')).toBe('3385.');
});

test('a point that waits for its digits is no part of the amount', () => {
  expect(toAmount('12.')).toBe('12');
});

test.each([
  ['1,250.5 USDT', 2, '1250.5'],
  ['مبلغ: ۱٬۲۵۰٫۷۵ تومان', 1, '1250.7'],
  ['1250.9', 0, '1250'],
  ['1e-7 BTC', 8, '0.0000001'],
  ['USDT', 2, undefined],
  ['', 2, undefined],
  ['1234567890123', 0, undefined],
])('pasting %s with %i decimals gives %s', (copied, precision, amount) => {
  expect(readPastedAmount(copied, precision)).toBe(amount);
});

test.each([
  ['1234567.5', '1,234,567.5'],
  ['123456', '123,456'],
  ['12.', '12.'],
  ['1.2.3', '1.2'],
  [undefined, ''],
])('%s is shown as %s', (amount, shown) => {
  expect(formatCurrencyTextInputValue(amount)).toBe(shown);
});

test.each([
  ['.', '0.'],
  ['05', '5'],
  ['0.5', '0.5'],
  ['1,234.567', '1234.56'],
  ['۱۲', '12'],
])('the plain money field cleans %s to %s', (typed, amount) => {
  expect(cleanCurrencyText(typed, 2)).toBe(amount);
});
