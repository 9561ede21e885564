import { formatCurrencyTextInputValue } from './money';
import { readChange, readWholeAmount } from './readAmount';

test.each([
  ['1,250.5 USDT', 2, '1250.5'],
  ['مبلغ: ۱٬۲۵۰٫۷۵ تومان', 1, '1250.7'],
  ['۱۲/۵', 2, '12.5'],
  ['٣٫٢٥', 2, '3.25'],
  ['1,250/5', 2, '1250.5'],
  ['12,5', 2, '12.5'],
  ['۱۲،۵', 2, '12.5'],
  ['0,01', 2, '0.01'],
  ['0,125', 3, '0.125'],
  ['.5', 2, '0.5'],
  ['\u2066۱۲\u200f٫۵\u2069', 2, '12.5'],
  ['1,250', 2, '1250'],
  ['1,250,000', 0, '1250000'],
  ['1250.9', 0, '1250.'],
  ['1e-7 BTC', 8, '0.0000001'],
  // Each could be one amount or another.
  ['1234,567', 3, undefined],
  ['1.250.000', 2, undefined],
  ['1.250,5', 2, undefined],
  ['12,50,000', 2, undefined],
  ['2024/03/20', 2, undefined],
  ['1 250', 2, undefined],
  ['1234567890123', 0, undefined],
  ['USDT', 2, undefined],
  ['', 2, undefined],
])('a text that arrives at once: "%s" with %i decimals is %s', (text, precision, amount) => {
  expect(readWholeAmount(text, precision)).toBe(amount);
});

/** Types as somebody does: each key goes into what the field shows by then; "<" deletes. */
const type = (keys: string, precision: number) => {
  let last: ReturnType<typeof readChange>;
  for (const key of keys) {
    const shown = last?.unclear ?? formatCurrencyTextInputValue(last?.amount);
    const text = key === '<' ? shown.slice(0, -1) : shown + key;
    const isShownUnclear = last?.unclear !== undefined;
    last = readChange({ text, precision, shown, isShownUnclear, typed: last?.typed }) ?? last;
  }
  return last?.unclear ? `${last.unclear}?` : last?.amount;
};

test.each([
  ['1234567.891', 2, '1234567.89'],
  ['۱۲/۵', 2, '12.5'],
  ['۱۲٫۵', 2, '12.5'],
  ['12,5', 2, '12.5'],
  ['12.5.7', 2, '12.57'],
  ['.5', 2, '0.5'],
  ['0012', 0, '12'],
  // Whole units have no use for a point, and what follows one does not join them.
  ['12/5', 0, '12.'],
  ['1,250', 0, '1250'],
  ['1234567890123', 0, '123456789012'],
  // Nobody knows yet whether this is a separator typed by hand, so there is no amount.
  ['1,250', 2, '1,250?'],
  ['۱٬۲۵۰', 8, '1,250?'],
  ['1234,567', 2, '1234,567?'],
  ['1,2505', 2, '1,2505?'],
  ['1,2505', 8, '1.2505'],
  ['1,250,000', 2, '1250000'],
  ['12,345.67', 2, '12345.67'],
  ['1,250<', 2, '1.25'],
  ['1,250<0', 2, '1,250?'],
  ['1,250<<<<', 2, '1'],
  ['1.250', 3, '1.250'],
  ['0,125', 3, '0.125'],
])('typing %s with %i decimals gives %s', (keys, precision, amount) => {
  expect(type(keys, precision)).toBe(amount);
});

test.each([
  ['a digit goes from the end', '1,250', '1,25', '125'],
  ['a digit goes from the middle', '1,234,567', '1,34,567', '134567'],
  ['the separator before the caret goes', '1,234,567', '1,234567', '123567'],
  ['a digit comes into the middle', '1,234,567', '1,9234,567', '19234567'],
  ['several digits arrive within', '1,250', '1,00250', '100250'],
  ['a point comes into the middle', '1,250', '1,2.50', '12.5', 1],
  ['a comma on such a keyboard', '3,385', '3,385,', '3385.'],
  ['only its point is left', '3,385', '3,', '3'],
  ['another amount is pasted over it', '1,250', '12,5', '12.5'],
  ['everything goes', '1,250', '', ''],
])('%s', (_, shown, text, amount, precision = 2) => {
  expect(readChange({ text, precision: Number(precision), shown })?.amount).toBe(amount);
});

test('what was selected tells a pasted amount from a digit typed over the end of one', () => {
  const change = { text: '1,5', precision: 2, shown: '1,250' };
  expect(readChange({ ...change, selected: { start: 0, end: 5 } })?.amount).toBe('1.5');
  expect(readChange({ ...change, selected: { start: 2, end: 5 } })?.amount).toBe('15');
  expect(readChange(change)).toBeUndefined();
});

test('fast typing goes on from what was typed, not from its grouped form', () => {
  const first = readChange({ text: '1,2345', precision: 2, shown: '1,234' });
  const next = readChange({
    text: '1,23456',
    precision: 2,
    shown: '12,345',
    typed: first?.typed,
  });
  expect(next?.amount).toBe('123456');
});
