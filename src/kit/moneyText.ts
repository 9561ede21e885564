import { toEnDigits } from '#/utils/numberUtils';
import { formatCurrencyTextInputValue, toAmount } from './money';
import { type AmountReading, type Arrival, readAmount } from './readAmount';

/** Stands in a held text for what nobody typed: the separators that the field draws itself. */
const OWN = '\uE000';

/** What a money field holds, and what it comes to. */
export type MoneyText = AmountReading & { text: string };

export type TextRange = { start: number; end: number };

export const EVERYTHING: TextRange = { start: 0, end: Number.POSITIVE_INFINITY };

export type Edit = {
  /** The whole text after it. */
  text: string;
  /** What of the former text was selected, where that is known. */
  selected?: TextRange;
  /** How several characters came, if they did. */
  arrival: Arrival;
};

/** A text that stands in the field, and the same as it is held, character for character. */
export type StandingText = { shown: string; held: string };

/** Where the device itself writes "1,5", its keypad has no other point than the comma. */
const COMMA_IS_POINT = (1.5).toLocaleString().includes(',');

const typedPart = (held: string): string => held.replaceAll(OWN, '');

const grouped = (amount: string): string =>
  formatCurrencyTextInputValue(amount).replaceAll(',', OWN);

export const moneyTextOf = (amount: string): MoneyText => ({ text: grouped(amount), amount });

export const standingText = ({ text }: MoneyText): StandingText => ({
  shown: text.replaceAll(OWN, ','),
  held: text,
});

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

const compare = ({ shown, held }: StandingText, { text, selected }: Edit) => {
  const isKnown = selected !== undefined && isReplaced(shown, text, selected);
  const { start, end } = isKnown ? selected : changedRange(shown, text);
  const before = held.slice(0, start);
  const added = text.slice(start, text.length - shown.length + end);
  const removed = held.slice(start, end);
  // Whoever deletes backwards over a separator means the digit before it.
  const isStep = !isKnown && added === '' && removed === OWN;
  return {
    before: isStep ? before.slice(0, -1) + OWN : before,
    added,
    after: held.slice(end),
    size: added.length + removed.length,
  };
};

/** What the field holds after an edit. Nothing when the edit can't be taken. */
export const editMoneyText = (
  field: MoneyText,
  edit: Edit,
  decimals: number,
  {
    underway,
    commaIsPoint = COMMA_IS_POINT,
  }: {
    /** What the last edit left: phones go on from there while the grouped text is on its way. */
    underway?: StandingText;
    commaIsPoint?: boolean;
  } = {},
): { next: MoneyText; underway: StandingText } | undefined => {
  const shown = toEnDigits(edit.text);
  const standing = compare(standingText(field), { ...edit, text: shown });
  const other = underway && underway.shown !== shown && compare(underway, { ...edit, text: shown });
  const { before, after, ...closest } = other && other.size < standing.size ? other : standing;
  const added = closest.added === ',' && commaIsPoint ? '.' : closest.added;
  const arrival = added.length > 1 ? edit.arrival : 'typed';
  if (arrival === 'typed' && /[^\d.,،/٫٬]/.test(added)) return undefined;

  const held = before + added + after;
  const text = typedPart(held);
  const reading = readAmount(text, decimals, arrival);
  // What deleting leaves stands there in any case.
  if (!reading && added !== '') return undefined;
  const { amount, readings } = reading ?? { amount: '', readings: [] };
  // A typed sign may still turn out to mean something else, unless a point has settled it.
  const isTyped = arrival === 'typed';
  const isOpen = readings || (isTyped && /^[^.٫]*[,،/٬][^.٫]*$/.test(text));
  const settled = grouped(isTyped ? amount : toAmount(amount));
  return {
    next: { text: isOpen ? text : settled, amount: toAmount(amount), readings },
    underway: { shown, held },
  };
};
