import Big from 'big.js';
import { MINIMUM_ACCEPTABLE_NUMBER } from '#/constants/identifiers';

type Operand = number | string;

const Decimal = Big();
Decimal.DP = 30;

/**
 * Returns 0 if the calculation fails. NaN stands for an unknown amount, and makes the result
 * unknown too.
 */
const calculate = (a: Operand, b: Operand, calculation: () => Big): number => {
  if (Number.isNaN(a) || Number.isNaN(b)) return Number.NaN;
  try {
    return calculation().toNumber();
  } catch {
    return 0;
  }
};

/**
 * Formats a number without an exponent: "0.0000001", not "1e-7". Digits after the given number of
 * `decimals` are cut off, not rounded.
 */
export const toPlainText = (value: number, decimals?: number): string =>
  Number.isFinite(value) ? new Decimal(value).toFixed(decimals, Big.roundDown) : String(value);

/** Parses decimal numbers only, without thousands separators or hexadecimal digits. */
const toNumber = (value: Operand | null | undefined): number => {
  if (typeof value === 'number') return value;
  return typeof value !== 'string' || /[a-df-z]/i.test(value) ? Number.NaN : Number(value);
};

const zero = (precision: number): string => (precision > 0 ? `0.${'0'.repeat(precision)}` : '0');

/** Calculates amounts of money as decimals, without binary rounding errors such as 0.1 + 0.2. */
export class MathLib {
  static add(a: Operand, b: Operand): number {
    return calculate(a, b, () => new Decimal(a).plus(b));
  }

  static sub(a: Operand, b: Operand): number {
    return calculate(a, b, () => new Decimal(a).minus(b));
  }

  static mul(a: Operand, b: Operand): number {
    return calculate(a, b, () => new Decimal(a).times(b));
  }

  static div(a: Operand, b: Operand): number {
    return calculate(a, b, () => new Decimal(a).div(b));
  }

  static min(a: number, b: number): number {
    return Math.min(a, b);
  }

  static max(a: number, b: number): number {
    return Math.max(a, b);
  }

  /**
   * Cuts the value to `precision` decimals and formats it without an exponent. With
   * `skipLeadingZeros` the decimals are counted after the zeros that follow the decimal point.
   */
  static applyPrecision(
    value: Operand | null | undefined,
    precision = 0,
    skipLeadingZeros = false,
  ): string {
    const number = toNumber(value);
    const magnitude = Math.abs(number);
    if (!Number.isFinite(magnitude) || magnitude < MINIMUM_ACCEPTABLE_NUMBER) {
      return zero(precision);
    }
    const [digits = '0', fraction = ''] = toPlainText(magnitude).split('.');
    const leadingZeros = skipLeadingZeros ? (/^0*/.exec(fraction)?.[0].length ?? 0) : 0;
    const decimals = precision + leadingZeros;
    const kept = fraction.slice(0, decimals).padEnd(decimals, '0');
    const text = kept ? `${digits}.${kept}` : digits;
    return number < 0 && /[1-9]/.test(text) ? `-${text}` : text;
  }

  /** Like `applyPrecision`, but returns a number, which is NaN for an unknown value. */
  static cut(value: Operand, precision = 0): number {
    return Number.isNaN(value) ? Number.NaN : Number(MathLib.applyPrecision(value, precision));
  }
}
