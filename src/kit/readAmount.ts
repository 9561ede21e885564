import { withoutMarks } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';
import { toEnDigits } from '#/utils/numberUtils';

const INTEGER_DIGITS = 12;

/** How a text came into the field: key by key, from the clipboard, or at once in another way. */
export type Arrival = 'typed' | 'pasted' | 'whole';

export type AmountReading = {
  /** Latin digits and at most one point, which may still wait for its digits; empty while unclear. */
  amount: string;
  /** What an unclear text could mean, as far as the field can hold it. */
  readings?: string[];
};

const unclear = (readings: string[] = []): AmountReading => ({ amount: '', readings });

/** "1e-7", as spreadsheets and scripts write small amounts, in plain digits. */
const spellOut = (text: string): string =>
  text.replace(/\d+(\.\d+)?e[+-]?\d+/gi, (number) => toPlainText(Number(number)));

/** From the first digit to the last, without the words around them. */
const NUMBER = /(?:\.|(?<!\S)[,،/])?\d(?:.*\d)?/s;
/** A number that is being typed may go on after its last sign. */
const TYPED_NUMBER = new RegExp(`${NUMBER.source}[.,،/٬]*`, 's');

/** Thousands between signs of one kind: "1,250,000" or "1,250.5". */
const GROUPED = /^[1-9]\d*([,،/])\d{3}(\1\d{3})*(\.\d*)?$/;

/**
 * The amount in a text. "." and "٫" are the point and "٬" separates thousands; ",", "،" and "/" can
 * be either, and what could be one amount or another is none. Nothing when the field has no use for
 * the text.
 */
export const readAmount = (
  text: string,
  decimals: number,
  arrival: Arrival,
): AmountReading | undefined => {
  if (text === '') return { amount: '' };
  const isTyped = arrival === 'typed';
  const latin = spellOut(toEnDigits(withoutMarks(text))).replace(/٫/g, '.');
  const found = (isTyped ? TYPED_NUMBER : NUMBER).exec(latin)?.[0];
  if (found === undefined) return isTyped ? unclear() : undefined;
  const number = found.replace(/٬(?=\d{3}(?!\d))/g, '');

  const take = (plain: string): AmountReading | undefined => {
    const [integer = '', fraction] = plain.split('.');
    if (integer.replace(/^0+/, '').length > INTEGER_DIGITS) return isTyped ? undefined : unclear();
    return {
      amount: fraction === undefined ? integer : `${integer || '0'}.${fraction.slice(0, decimals)}`,
    };
  };

  if (/^\d*\.?\d*$/.test(number)) return take(number);

  const [, integer = '', sign, behind = ''] = /^(\d*)([,،/])(\d*)$/.exec(number) ?? [];
  if (sign === undefined) {
    return GROUPED.test(number) ? take(number.replace(/[,،/]/g, '')) : unclear();
  }
  const decimal = `${integer}.${behind}`;
  if (behind.length !== 3 || !/^[1-9]/.test(integer)) {
    return behind.length > decimals ? unclear() : take(decimal);
  }
  const whole = integer + behind;
  const isCopiedGroup = arrival === 'pasted' && sign !== '/' && integer.length <= 3;
  if (decimals === 0 || isCopiedGroup) return take(whole);
  const isHeld = behind.replace(/0+$/, '').length <= decimals;
  return unclear(isHeld ? [whole, decimal.slice(0, integer.length + 1 + decimals)] : [whole]);
};
