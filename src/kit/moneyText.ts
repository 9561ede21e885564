import { toEnDigits } from '#/utils/numberUtils';
import { formatCurrencyTextInputValue, toAmount } from './money';
import { type AmountReading, type Arrival, numberIn, readAmount } from './readAmount';

/** State of an amount field: its text and the amount read from it. */
export type MoneyText = AmountReading & {
  /** The text without the thousands separators, which are only added for display. */
  text: string;
  /** The phone's own text after the last edit. Further edits apply to it until `text` renders. */
  edited?: string;
  /** State that undo restores. */
  former?: MoneyText;
};

export type Edit = {
  /** The whole text after the edit. */
  text: string;
  /** Caret position after the edit. */
  caret: number;
  /**
   * Start of the selection before the edit. If nothing was selected, browsers report the caret
   * position, and phones nothing.
   */
  start?: number;
  /**
   * Start of the last selection if the caret has just moved to its end: by a tap, or by Android,
   * which does that before it replaces a selection.
   */
  leftStart?: number;
  /** True for the Delete key, which removes what follows the caret. */
  isForward?: boolean;
  /** How the new text was entered, if it has several characters. */
  arrival: Arrival;
  /** Set for undo and redo in a browser, whose own history lacks the texts that the app has set. */
  history?: 'undo' | 'redo';
};

/**
 * If the device writes 1.5 as "1,5", its number pad has a comma and no point. Not a constant, because
 * the first number formatting in a page takes 10 to 20 ms and would delay the start.
 */
const deviceUsesComma = () => (1.5).toLocaleString().includes(',');

export const moneyTextOf = (amount: string): MoneyText => ({ text: amount, amount });

/** The displayed text. Thousands separators are only added to plain numbers. */
export const shownText = ({ text }: MoneyText): string =>
  /^\d*\.?\d*$/.test(text) ? formatCurrencyTextInputValue(text) : text;

/** Converts a position in `longer` to one in `text`, which lacks some of its characters. */
const placeIn = (text: string, longer: string, place: number): number => {
  if (place === longer.length) return text.length;
  let count = 0;
  for (const character of longer.slice(0, place)) if (character === text[count]) count += 1;
  return count;
};

/** Converts a position in the field's text to the same place in the displayed text. */
const shownPlace = (field: MoneyText, place: number): number => {
  const shown = shownText(field);
  let end = 0;
  for (let count = 0; count < place; end += 1) if (shown[end] === field.text[count]) count += 1;
  return end;
};

/**
 * Calculates how an edit of the text `former` changes the field's text: `added` replaces the
 * characters from `from` to `to`. The text after the caret is unchanged, so the change ends at the
 * caret. It starts where the selection started or, without one, where the texts begin to differ.
 * In the examples "|" is the caret and "[ ]" the selection:
 *
 *   former     after the edit   field.text   from, to, added
 *   1,2|34     1,25|34          1234         2, 2, "5"
 *   1[2,3]45   19|45            12345        1, 3, "9"
 *   1,|234     1|234            1234         0, 1, "" (only a separator was deleted)
 */
const changeOf = (field: MoneyText, former: string, edit: Edit, selectionStart = edit.caret) => {
  const behind = edit.text.slice(edit.caret);
  const isKept = former.endsWith(behind);
  const end = former.length - (isKept ? behind.length : 0);
  let start = isKept ? Math.min(selectionStart, edit.caret, end) : 0;
  while (!edit.text.startsWith(former.slice(0, start))) start -= 1;
  const added = edit.text.slice(start, isKept ? edit.caret : undefined);
  const removed = former.slice(start, end);

  let from = placeIn(field.text, former, start);
  let to = placeIn(field.text, former, end);
  // Deleting a displayed separator deletes the digit next to it.
  if (added === '' && removed === ',' && from === to) {
    if (edit.isForward) to += 1;
    else from = Math.max(0, from - 1);
  }
  return { from, to, added, isKey: added.length + removed.length <= 1 };
};

/**
 * An edit applies to the displayed text or, if the field has not rendered since the previous edit,
 * to the text which that one left (`edited`). Example: while "1,000" waits to be rendered, a phone
 * still has "1000", and a 5 makes it "10005". The comparison that yields a single key is right.
 */
const latestChange = (field: MoneyText, edit: Edit) => {
  const shown = shownText(field);
  const change = changeOf(field, shown, edit, edit.start);
  if (change.isKey || edit.start !== undefined) return change;
  if (edit.leftStart !== undefined) return changeOf(field, shown, edit, edit.leftStart);
  const onEdited = changeOf(field, field.edited ?? shown, edit);
  return onEdited.isKey ? onEdited : change;
};

/** The characters that an edit adds to the text; undefined if the field can't accept them. */
const newPart = (
  added: string,
  decimals: number,
  arrival: Arrival | 'typed',
  commaIsPoint?: boolean,
) => {
  if (arrival !== 'typed') {
    const number = numberIn(added);
    // An unambiguous number is added in plain digits: digits around it can't change its meaning.
    return number && (readAmount(number, decimals, arrival)?.amount || number);
  }
  if (/[^\d.,،/٬]/.test(added)) return undefined;
  return added === ',' && (commaIsPoint ?? deviceUsesComma()) ? '.' : added;
};

/** Applies an edit. `caret` is a position in the displayed text. */
export const editMoneyText = (
  field: MoneyText,
  edit: Edit,
  decimals: number,
  commaIsPoint?: boolean,
): { next: MoneyText; caret: number; isTaken: boolean } => {
  if (edit.history) {
    const next = { ...((edit.history === 'undo' && field.former) || field) };
    return { next, caret: shownText(next).length, isTaken: true };
  }
  const edited = toEnDigits(edit.text).replaceAll('٫', '.');
  const { from, to, added } = latestChange(field, { ...edit, text: edited });
  const arrival = added.length > 1 ? edit.arrival : 'typed';
  const part = newPart(added, decimals, arrival, commaIsPoint);
  const before = field.text.slice(0, from) + part;
  const text = before + field.text.slice(to);
  // Not "pasted": that part is in plain digits by now, and a comma next to it may have been typed.
  const rest = arrival === 'typed' ? arrival : 'whole';
  const reading = part === undefined ? undefined : readAmount(text, decimals, rest);
  // Deleting is always possible, even if the remaining text can't be read.
  if (!reading && added !== '') {
    return { next: { ...field, edited }, caret: shownPlace(field, to), isTaken: false };
  }
  const { amount, readings } = reading ?? { amount: '', readings: [] };
  // A typed separator stays, because more digits can change its meaning; after a point they can't.
  const isOpen = readings || (arrival === 'typed' && /^[^.]*[,،/٬][^.]*$/.test(text));
  const next = {
    text: isOpen ? text : amount,
    amount: toAmount(amount),
    readings,
    edited,
    former: field,
  };
  return { next, caret: shownPlace(next, placeIn(next.text, text, before.length)), isTaken: true };
};
