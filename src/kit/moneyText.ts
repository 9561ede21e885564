import { toEnDigits } from '#/utils/numberUtils';
import { formatCurrencyTextInputValue, toAmount } from './money';
import { type AmountReading, type Arrival, numberIn, readAmount } from './readAmount';

/** What a money field holds, and what it comes to. */
export type MoneyText = AmountReading & {
  /** Without the separators that the field draws. */
  text: string;
  /** What the last edit left in the field: phones go on from there until ours is drawn. */
  edited?: string;
  /** What undoing the last edit brings back. */
  former?: MoneyText;
};

export type Edit = {
  /** The whole text after it. */
  text: string;
  /** Where the caret stands after it. */
  caret: number;
  /** Where what was selected began, if anything was. */
  start?: number;
  /** The same if the caret had just been put to the selection's end, by a tap or by the phone. */
  leftStart?: number;
  /** The key deletes what follows the caret. */
  isForward?: boolean;
  /** How several characters came, if they did. */
  arrival: Arrival;
  /** The browser went through its own history, which knows nothing of what was drawn. */
  history?: 'undo' | 'redo';
};

/** Where the device itself writes "1,5", its keypad has no other point than the comma. */
const COMMA_IS_POINT = (1.5).toLocaleString().includes(',');

export const moneyTextOf = (amount: string): MoneyText => ({ text: amount, amount });

/** The text as it stands in the field: separators are drawn into plain numbers only. */
export const shownText = ({ text }: MoneyText): string =>
  /^\d*\.?\d*$/.test(text) ? formatCurrencyTextInputValue(text) : text;

/** How much of a text stands before a place in another form of it, which has more characters. */
const placeIn = (text: string, longer: string, place: number): number => {
  if (place === longer.length) return text.length;
  let count = 0;
  for (const character of longer.slice(0, place)) if (character === text[count]) count += 1;
  return count;
};

/** The place in the field right behind as many characters of its text. */
const shownPlace = (field: MoneyText, place: number): number => {
  const shown = shownText(field);
  let end = 0;
  for (let count = 0; count < place; end += 1) if (shown[end] === field.text[count]) count += 1;
  return end;
};

/**
 * What an edit did to the field's text, if it was made to `former`: `added` stands in the place of what
 * stood from `from` to `to`. Behind the caret all is as before, so the change ends there; it begins where
 * the selection began or, without one, where the two texts begin to differ. With "|" for the caret and
 * "[ ]" for what was selected:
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
  // Whoever deletes a drawn separator means the digit beyond it.
  if (added === '' && removed === ',' && from === to) {
    if (edit.isForward) to += 1;
    else from = Math.max(0, from - 1);
  }
  return { from, to, added, isKey: added.length + removed.length <= 1 };
};

/**
 * An edit is made to what is drawn, or, when keys come faster than the drawing, to what the last one left.
 * While "1,000" waits to be drawn, a phone still has "1000", and a 5 makes it "10005": compared with the
 * drawn text that is "0005" for ",000", compared with `edited` it is one key, and so that is what happened.
 */
const latestChange = (field: MoneyText, edit: Edit) => {
  const shown = shownText(field);
  const change = changeOf(field, shown, edit, edit.start);
  if (change.isKey || edit.start !== undefined) return change;
  if (edit.leftStart !== undefined) return changeOf(field, shown, edit, edit.leftStart);
  const onEdited = changeOf(field, field.edited ?? shown, edit);
  return onEdited.isKey ? onEdited : change;
};

/** What comes into the text. Nothing when the field has no use for it. */
const newPart = (
  added: string,
  decimals: number,
  arrival: Arrival | 'typed',
  commaIsPoint: boolean,
) => {
  if (arrival !== 'typed') {
    const number = numberIn(added);
    // What is clear by itself means the same beside other digits.
    return number && (readAmount(number, decimals, arrival)?.amount || number);
  }
  if (/[^\d.,،/٬]/.test(added)) return undefined;
  return added === ',' && commaIsPoint ? '.' : added;
};

/** What the field holds after an edit, and the caret's place in it. */
export const editMoneyText = (
  field: MoneyText,
  edit: Edit,
  decimals: number,
  commaIsPoint = COMMA_IS_POINT,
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
  // What was pasted has been read; a comma beside it may be a typed one.
  const rest = arrival === 'typed' ? arrival : 'whole';
  const reading = part === undefined ? undefined : readAmount(text, decimals, rest);
  // What deleting leaves stands there in any case.
  if (!reading && added !== '') {
    return { next: { ...field, edited }, caret: shownPlace(field, to), isTaken: false };
  }
  const { amount, readings } = reading ?? { amount: '', readings: [] };
  // A typed sign may still turn out to mean something else, unless a point has settled it.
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
