import { EMPTY_STRING } from '#/constants/identifiers';
import { I18_NAMESPACES } from '#/constants/keys';
import { MathLib, toPlainText } from './mathLib';

/** Text that consists only of ASCII digits. */
export const NUMERAL_REGEX = /^[0-9]+$/;

/** Some servers write small amounts as "1E-7". */
const EXPONENT = /^[+-]?[\d.]+e[+-]?\d+$/i;

const ARABIC_ZERO = 0x660;
const PERSIAN_ZERO = 0x6f0;
/** Matches the digit before each group of three, in Latin, Arabic or Persian digits. */
const GROUP_START = /([0-9٠-٩۰-۹])(?=(?:[0-9٠-٩۰-۹]{3})+(?![0-9٠-٩۰-۹]))/g;

export type AddCommaOptions = {
  /** Unit that is displayed after the amount. */
  postFixChar?: string;
  precision?: number;
  /** Displays negative amounts in parentheses instead of with a minus sign. */
  negativeStandard?: boolean;
  skipLeadingZeros?: boolean;
};

type Amount = number | string | null | undefined;

/** The translation function of a screen. */
export type Translate = (key: string, options: { ns: string }) => string;

/** Converts NaN, which stands for an unknown amount, to undefined. */
export const nanToUndefined = (amount?: number): number | undefined =>
  Number.isNaN(amount) ? undefined : amount;

export const leverageText = (leverage?: number | null): string =>
  leverage ? `${leverage}X` : EMPTY_STRING;

export const percentText = (percent?: number): string =>
  nanToUndefined(percent) === undefined ? EMPTY_STRING : `${percent}%`;

/**
 * Formats an amount for display: cut to `precision`, with commas between groups of three digits.
 */
export const addComma = (
  value: Amount,
  { postFixChar, precision, negativeStandard, skipLeadingZeros }: AddCommaOptions = {},
): string => {
  if (value === null || value === undefined) return '-';
  if (Number.isNaN(value)) return EMPTY_STRING;
  const isNumber = typeof value === 'number' || EXPONENT.test(value);
  let text = isNumber ? toPlainText(Number(value)) : String(value);
  if (negativeStandard) text = toPlainText(Math.abs(Number(value)));
  if (precision !== undefined) text = MathLib.applyPrecision(text, precision, skipLeadingZeros);
  if (text === '') return '';

  const [digits = '', fraction] = text.split('.');
  const grouped = digits.replace(/,/g, '').replace(GROUP_START, '$1,');
  const amount = fraction ? `${grouped}.${fraction}` : grouped;
  const signed = negativeStandard && Number(value) < 0 ? `(${amount})` : amount;
  return postFixChar ? `${signed} ${postFixChar}` : signed;
};

/**
 * Formats a price with its market's decimals. Unlike an amount, a tiny price is not displayed as 0.
 */
export const priceText = (price: Amount, precision?: number): string =>
  price || price === 0
    ? addComma(precision === undefined ? price : toPlainText(Number(price), precision))
    : addComma(price);

/** Thousands, millions, billions; larger amounts are also given in billions. */
const HIGHEST_SCALE = 3;

/** Converts an amount in rials to words, in tomans. */
export const convertNumberToText = (amount: Amount, t: Translate): string => {
  const word = (key: string) => t(key, { ns: I18_NAMESPACES.COMMON });
  const rials = Number(amount);
  if (!rials) return '';
  const start = word('numberText.equal');
  if (rials < 10) return `${start} ${amount} ${word('rial')}`;

  const tomans = toPlainText(Math.floor(MathLib.div(rials, 10)));
  const groups = Array.from({ length: HIGHEST_SCALE + 1 }, (_, scale) => {
    const end = tomans.length - scale * 3;
    const from = scale === HIGHEST_SCALE ? 0 : Math.max(end - 3, 0);
    return { scale, value: Number(tomans.slice(from, Math.max(end, 0))) };
  })
    .filter(({ value }) => value > 0)
    .reverse()
    .map(({ scale, value }) => `${value} ${scale ? word(`numberText.${scale}`) : ''} `);
  return `${start} ${groups.join(`${word('numberText.and')} `)}${word('numberText.toman')}`;
};

/** Converts Persian and Arabic digits to Latin ones. */
export const toEnDigits = (text: string): string =>
  text
    .replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - ARABIC_ZERO))
    .replace(/[۰-۹]/g, (digit) => String(digit.charCodeAt(0) - PERSIAN_ZERO));

/** Like `toEnDigits`, but also trims the text. */
export const toEnNumber = (value: Amount): string => toEnDigits(String(value ?? '')).trim();

export const toFaNumber = (value: Amount): string =>
  String(value ?? '').replace(/[0-9]/g, (digit) =>
    String.fromCharCode(PERSIAN_ZERO + Number(digit)),
  );

/** Rounds, so use it for ratios only, not for amounts of money. */
export const toFixed = (value: number | string, digits?: number | null): number =>
  digits === null || digits === undefined ? Number(value) : Number(Number(value).toFixed(digits));

const SCALES = { B: 1e9, M: 1e6, K: 1e3 } as const;
export type ValueScale = keyof typeof SCALES | 'U';

export const checkValueScale = (value: number): ValueScale => {
  if (value >= SCALES.B) return 'B';
  if (value >= SCALES.M) return 'M';
  return value >= SCALES.K ? 'K' : 'U';
};

/** Short label for a chart's axis, such as "1.2K". */
export const abstractValue = (value: number): string => {
  if (!value) return String(value);
  const scale = checkValueScale(value);
  return scale === 'U' ? value.toFixed(2) : `${(value / SCALES[scale]).toFixed(1)}${scale}`;
};

export const normalize = (a: number, b: number): number => (a * 100) / b;

export const convertDecimalToHex = (value: number): string => `0x${value.toString(16)}`;

/** Cuts the text to four decimals, counted from the first that is not zero. */
export const floatPrice = (value: string): string =>
  /^[^.]*(?:\.0*\d{0,4})?/.exec(value)?.[0] ?? '';

export const NumberUtils = {
  addComma,
  convertNumberToText,
  toEnNumber,
  toFaNumber,
  toFixed,
  checkValueScale,
  abstractValue,
  normalize,
  convertDecimalToHex,
  floatPrice,
};
