import { withoutMarks } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';

const INTEGER_DIGITS = 12;

/** How several characters were entered at once: from the clipboard, or otherwise (autofill). */
export type Arrival = 'pasted' | 'whole';

export type AmountReading = {
  /** Latin digits with at most one point, possibly at the end. Empty if ambiguous or unreadable. */
  amount: string;
  /** Possible meanings of an ambiguous text that the field can hold; undefined if it is clear. */
  readings?: string[];
};

const unclear = (readings: string[] = []): AmountReading => ({ amount: '', readings });

/** Writes out exponents, as spreadsheets use them: "1e-7" becomes "0.0000001". */
const spellOut = (text: string): string =>
  text.replace(/\d+(\.\d+)?e[+-]?\d+/gi, (number) => toPlainText(Number(number)));

/** Matches from the first digit to the last, without the words around them. */
const NUMBER = /(?:(?:^|\s)[.,،/٬]+|\.)?\d(?:.*\d)?/s;

export const numberIn = (text: string): string | undefined =>
  NUMBER.exec(spellOut(withoutMarks(text)))?.[0].trim();

/** Groups of three digits with one kind of separator, such as "1,250,000" or "1,250.5". */
const GROUPED = /^[1-9]\d*([,،/])\d{3}(\1\d{3})*(\.\d*)?$/;

/**
 * Reads the amount in a text with Latin digits. "." is the decimal point and "٬" separates
 * thousands; ",", "،" and "/" can mean either, so an ambiguous text has no amount. Returns
 * undefined if the field can't hold the typed text.
 */
export const readAmount = (
  text: string,
  decimals: number,
  arrival: Arrival | 'typed',
): AmountReading | undefined => {
  const number = text.replace(/٬(?=\d{3}(?!\d))/g, '');

  const take = (plain: string): AmountReading | undefined => {
    const [integer = '', fraction] = plain.split('.');
    if (integer.replace(/^0+/, '').length > INTEGER_DIGITS)
      return arrival === 'typed' ? undefined : unclear();
    if (fraction === undefined) return { amount: integer };
    // Without decimals, a typed point stays visible to explain why further digits are ignored.
    if (decimals === 0 && arrival !== 'typed') return { amount: integer || '0' };
    return { amount: `${integer}.${fraction.slice(0, decimals)}` };
  };

  if (/^\d*\.?\d*$/.test(number)) return take(number);

  const [, integer = '', sign, behind = ''] = /^(\d*)([,،/])(\d*)$/.exec(number) ?? [];
  if (sign === undefined) {
    return GROUPED.test(number) ? take(number.replace(/[,،/]/g, '')) : unclear();
  }
  const decimal = `${integer}.${behind}`;
  if (behind.length !== 3 || !/[1-9]/.test(integer)) {
    return behind.length > decimals ? unclear() : take(decimal);
  }
  const whole = integer + behind;
  const isCopiedGroup = arrival === 'pasted' && sign !== '/' && integer.length <= 3;
  if (decimals === 0 || isCopiedGroup) return take(whole);
  const isHeld = behind.replace(/0+$/, '').length <= decimals;
  return unclear(isHeld ? [whole, decimal.slice(0, integer.length + 1 + decimals)] : [whole]);
};
