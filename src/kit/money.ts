import { toPlainText } from '#/utils/mathLib';
import { toEnNumber } from '#/utils/numberUtils';

const INTEGER_DIGITS = 12;

/** "," between every three digits of the integer part; the fraction stays as it is. */
export const formatCurrencyTextInputValue = (text?: string | null): string => {
  if (!text) return '';
  const [integer = '', fraction] = text.split('.');
  const grouped = integer.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
};

/**
 * Points of Persian keyboards, and the comma that some decimal pads offer instead of a point. A comma
 * that was left at the end when digits were deleted is none.
 */
const withPoints = (text: string, before: string): string =>
  toEnNumber(text).replace(text.length > before.length ? /[٫]|,$/g : /٫/g, '.');

/** "1e-7", as spreadsheets and scripts write small amounts, in plain digits. */
const spellOut = (text: string): string =>
  text.replace(/\d+(\.\d+)?e[+-]?\d+/gi, (number) => toPlainText(Number(number)));

/**
 * What an amount becomes while it is typed: Latin digits and at most one point, within its limits.
 * `before` is what the field showed.
 */
export const readTypedAmount = (text: string, precision: number, before = ''): string => {
  const [integer = '', ...fractions] = spellOut(withPoints(text, before))
    .replace(/[^\d.]/g, '')
    .split('.');
  const digits = integer.replace(/^0+(?=\d)/, '').slice(0, INTEGER_DIGITS);
  if (precision <= 0 || !fractions.length) return digits;
  return `${digits || '0'}.${fractions.join('').slice(0, precision)}`;
};

/**
 * The amount in a pasted text such as "1,250.5 USDT". Nothing when there is no number, or one too
 * long to be held: cutting its digits would make another amount of it.
 */
export const readPastedAmount = (text: string, precision: number): string | undefined => {
  const number = /\d[\d,٬]*(\.\d+)?/.exec(spellOut(toEnNumber(text).replace(/٫/g, '.')))?.[0];
  if (!number) return undefined;
  const plain = number.replace(/[,٬]/g, '');
  const isTooLong = (plain.split('.')[0] ?? '').replace(/^0+/, '').length > INTEGER_DIGITS;
  return isTooLong ? undefined : toAmount(readTypedAmount(plain, precision));
};

/** The plain number text of a typed amount, which may still end in its point. */
export const toAmount = (typed: string): string => typed.replace(/\.$/, '');

/** Callers may hold numbers; "1e-7" is no text to type in. */
export const amountText = (value?: string | number | null): string => {
  if (typeof value === 'number') return Number.isFinite(value) ? toPlainText(value) : '';
  return value ?? '';
};

/** The typed text as an amount: Latin digits, no leading zero, the fraction cut to its limit. */
export const cleanCurrencyText = (text: string, precision: number): string => {
  const digits = toEnNumber(text).replace(/[^\d.]/g, '');
  if (digits === '.') return '0.';
  const fraction = digits.split('.')[1] ?? '';
  const amount = /^0[^.]/.test(digits) ? digits.slice(1) : digits;
  return fraction.length > precision ? amount.slice(0, -1) : amount;
};
