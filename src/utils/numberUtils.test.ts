/*
 * Checks the number helpers with tables of inputs and exact texts, so any change in cutting,
 * grouping or placeholders shows up as a string difference. A small word table takes the place of
 * the translations, and a key it lacks comes back unchanged.
 */
import {
  type AddCommaOptions,
  abstractValue,
  addComma,
  convertNumberToText,
  priceText,
  toEnNumber,
} from './numberUtils';

// NaN returns before the unit is added, so its row has no IRR. With skipLeadingZeros, precision
// counts from the first digit that is not zero, so 0.000123 keeps 12.
it.each<[value: number | string | undefined, options: AddCommaOptions, text: string]>([
  [undefined, {}, '-'],
  ['', {}, ''],
  [0, {}, '0'],
  [0, { precision: 2 }, '0.00'],
  [1234567.891, { precision: 2 }, '1,234,567.89'],
  [-1234.5, { precision: 2 }, '-1,234.50'],
  [-1234.5, { precision: 2, negativeStandard: true }, '(1,234.50)'],
  ['1,234.5', {}, '1,234.5'],
  ['۱۲۳۴۵', {}, '۱۲,۳۴۵'],
  [0.000123, { precision: 2, skipLeadingZeros: true }, '0.00012'],
  [1e-7, { precision: 8 }, '0.00000000'],
  [1e-7, {}, '0.0000001'],
  ['1E-7', {}, '0.0000001'],
  [Number.NaN, { precision: 2, postFixChar: 'IRR' }, '--'],
  [0.12345678, {}, '0.12345678'],
  [1500, { precision: 0, postFixChar: 'IRR' }, '1,500 IRR'],
])('shows %p with %p as "%s"', (value, options, text) => {
  expect(addComma(value, options)).toBe(text);
});

const WORDS: Record<string, string> = {
  'numberText.equal': 'Equals',
  'numberText.and': 'and',
  'numberText.toman': 'Toman',
  'numberText.1': 'Thousands',
  'numberText.2': 'Millions',
  'numberText.3': 'Billions',
  rial: 'Rial',
};

// 12345670 rials are 1234567 tomans, split into 1, 234 and 567. The last group has no scale word,
// which leaves two blanks before Toman. Groups of zero are dropped.
it.each([
  [0, ''],
  [9, 'Equals 9 Rial'],
  [15, 'Equals 1  Toman'],
  [12345670, 'Equals 1 Millions and 234 Thousands and 567  Toman'],
  [10000000, 'Equals 1 Millions Toman'],
  [20000050, 'Equals 2 Millions and 5  Toman'],
  [1e12, 'Equals 100 Billions Toman'],
  [123e14, 'Equals 1230000 Billions Toman'],
])('tells %p rials as "%s"', (rials, words) => {
  expect(convertNumberToText(rials, (key) => WORDS[key] ?? key)).toBe(words);
});

it('shows prices that are too little to be an amount', () => {
  const prices = [0.00000042, 0, 1234.567, null, undefined].map((price) => priceText(price, 8));
  expect(prices).toEqual(['0.00000042', '0.00000000', '1,234.56700000', '-', '-']);
});

it('reads digits of any script', () => {
  expect(toEnNumber(' ۰۹۱۲ ٣٤٥ ')).toBe('0912 345');
});

it('shortens the labels of axes', () => {
  // The scale is chosen before rounding, so 999.999 stays without K. Negative values lie below
  // every threshold and are never shortened.
  const labels = [0, 999.999, 1000, 1234, 1500000, -5000].map(abstractValue);
  expect(labels).toEqual(['0', '1000.00', '1.0K', '1.2K', '1.5M', '-5000.00']);
});
