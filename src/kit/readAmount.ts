import { withoutMarks } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';
import { toEnDigits } from '#/utils/numberUtils';

const INTEGER_DIGITS = 12;

/** "1,250.5", whose commas can be nothing but separators. */
const GROUPED = /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;
const PLAIN = /^\d*\.?\d*$/;
/** "12,5" and "0,125", but not "1,250" or "1234,567". */
const COMMA_FOR_POINT = /^(0\d*,\d*|\d*,(?!\d{3}$)\d*)$/;

const plainDigits = (number: string): string | undefined => {
  if (GROUPED.test(number)) return number.replace(/,/g, '');
  if (PLAIN.test(number)) return number;
  return COMMA_FOR_POINT.test(number) ? number.replace(',', '.') : undefined;
};

/** "1e-7", as spreadsheets and scripts write small amounts, in plain digits. */
const spellOut = (text: string): string =>
  text.replace(/\d+(\.\d+)?e[+-]?\d+/gi, (number) => toPlainText(Number(number)));

/**
 * Within the limits of the field. Nothing when it has a second point or too many digits: to leave
 * some out would make another amount of it.
 */
const withinLimits = (plain: string, precision: number): string | undefined => {
  const [integer = '', fraction, ...more] = plain.split('.');
  const digits = integer.replace(/^0+(?=\d)/, '');
  if (more.length || digits.length > INTEGER_DIGITS) return undefined;
  return fraction === undefined ? digits : `${digits || '0'}.${fraction.slice(0, precision)}`;
};

/**
 * The amount in a text that arrives at once, such as "1,250.5 USDT". Nothing when there is none, or
 * when it could be read in two ways.
 */
export const readWholeAmount = (text: string, precision: number): string | undefined => {
  const latin = spellOut(toEnDigits(withoutMarks(text)))
    .replace(/٫/g, '.')
    .replace(/(\d)\/(?=\d|$)/g, '$1.')
    .replace(/[٬،]/g, ',');
  const found = /[.,]?\d[\d.,]*/.exec(latin);
  if (!found) return undefined;
  // "1 250" and "1'250" are one number to some and two to others.
  if (/^['’\s]+\d/.test(latin.slice(found.index + found[0].length))) return undefined;
  // The comma of the sentence around it.
  const plain = plainDigits(found[0].replace(/([.,].*),$/, '$1'));
  return plain === undefined ? undefined : withinLimits(plain, precision);
};

/** A text that a field has held, and the same with "." for its point and "," for all that is none. */
export type HeldText = {
  text: string;
  meaning: string;
  /** The point was typed as a comma, which could still turn out to be a separator. */
  isCommaPoint?: boolean;
};
export type TextRange = { start: number; end: number };

/** What of the former text was replaced, as far as the two texts tell. */
const changedRange = (former: string, text: string): TextRange => {
  const shorter = Math.min(former.length, text.length);
  let start = 0;
  while (start < shorter && former[start] === text[start]) start += 1;
  let kept = 0;
  while (kept < shorter - start && former.at(-1 - kept) === text.at(-1 - kept)) kept += 1;
  return { start, end: former.length - kept };
};

const isReplaced = (former: string, text: string, { start, end }: TextRange): boolean =>
  text.length >= start + former.length - end &&
  text.startsWith(former.slice(0, start)) &&
  text.endsWith(former.slice(end));

/** Some decimal pads offer a comma instead of a point; whole units have no use for one. */
const meaningOf = (key: string, precision: number): string =>
  /[.٫/]/.test(key) || (precision > 0 && /[,٬،]/.test(key)) ? '.' : ',';

const withoutSeparators = (meaning: string): string => meaning.replace(/,/g, '');

/** Where the device itself writes "1,5", a typed comma is the point and nothing else. */
const COMMA_IS_POINT = (1.5).toLocaleString().includes(',');

/** "1,250" is 1250 to one and 1.25 to another; "1,2505" is clear where so many decimals are known. */
const isUnclear = (typed: string, precision: number): boolean => {
  const decimals = /^[1-9]\d*,(\d{3,})$/.exec(typed)?.[1]?.length ?? 0;
  return decimals === 3 || decimals > precision;
};

type Change = {
  text: string;
  precision: number;
  shown: string;
  /** What is shown has been typed, and could be read in two ways. */
  isShownUnclear?: boolean;
  /** What was typed last: phones go on from there while the grouped form is still on its way. */
  typed?: HeldText;
  /** What of the shown text was selected, where that is known. */
  selected?: TextRange;
};

type ReadChange = {
  amount: string;
  typed: HeldText;
  /** What was typed, while it could be read in two ways: there is no amount then. */
  unclear?: string;
};

const unclearChange = (text: string): ReadChange => ({
  amount: '',
  typed: { text, meaning: text },
  unclear: text,
});

/** More digits, a second separator or a point can make clear what was not. */
const readUnclear = (text: string, precision: number): ReadChange => {
  const typed = text.replace(/[٬،]/g, ',');
  const amount = isUnclear(typed, precision) ? undefined : readWholeAmount(typed, precision);
  if (amount === undefined && /\d/.test(typed)) return unclearChange(typed);
  const isCommaPoint = /^\d*,\d*$/.test(typed);
  return { amount: amount ?? '', typed: { text: typed, meaning: amount ?? '', isCommaPoint } };
};

/** Whether the shown point is still the one that was typed. */
const wasCommaPoint = ({ shown, typed }: Change): boolean =>
  typed?.isCommaPoint === true &&
  withoutSeparators(shown).startsWith(withoutSeparators(typed.meaning).replace(/\..*/, '.'));

/**
 * An amount after a change: Latin digits and at most one point, which may still wait for its digits.
 * Nothing when the change can't be taken.
 */
export const readChange = (change: Change): ReadChange | undefined => {
  const { precision, shown } = change;
  const text = toEnDigits(change.text);
  if (change.isShownUnclear) return readUnclear(text, precision);
  const selected =
    change.selected && isReplaced(shown, text, change.selected) ? change.selected : undefined;
  let former: HeldText = { text: shown, meaning: shown };
  let range = selected ?? changedRange(shown, text);
  if (change.typed && !selected) {
    const other = changedRange(change.typed.text, text);
    if (other.end - other.start < range.end - range.start) {
      former = change.typed;
      range = other;
    }
  }
  const added = text.slice(range.start, text.length - (former.text.length - range.end));
  const removed = former.text.slice(range.start, range.end);
  // Whoever deletes backwards over a separator means the digit before it.
  const isStep = !selected && added === '' && removed === ',';
  const before = former.meaning.slice(0, isStep ? range.start - 1 : range.start);
  const after = former.meaning.slice(range.end);

  if (added.length > 1 && /\D/.test(added)) {
    const kept = [before, after].map(withoutSeparators);
    const amount = readWholeAmount(kept.join(added), precision);
    return amount === undefined ? undefined : { amount, typed: { text: amount, meaning: amount } };
  }
  const addedMeaning = added.replace(/\D/, (key) => meaningOf(key, precision));
  const meaning = `${before}${addedMeaning}${after}`;
  const plain = withoutSeparators(meaning);
  const amount = withinLimits(plain, precision);
  if (amount === undefined) return undefined;
  const isCommaPoint =
    !COMMA_IS_POINT && (addedMeaning === '.' ? !/[.٫/]/.test(added) : wasCommaPoint(change));
  const asTyped = plain.replace('.', ',');
  if (isCommaPoint && isUnclear(asTyped, precision)) return unclearChange(asTyped);
  // A "1,5" that is pasted over "1,250" looks like a 5 that was typed over its end.
  const canBeWhole = !selected && added !== '' && removed !== '';
  const whole = canBeWhole ? readWholeAmount(text, precision) : undefined;
  if (whole !== undefined && whole !== amount) return undefined;
  return { amount, typed: { text: isStep ? meaning : text, meaning, isCommaPoint } };
};
