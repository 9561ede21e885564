/*
 * Runs random edits through `editMoneyText` and compares each accepted result with a plain field
 * without commas. A round picks a selection and a key, applies the key to the shown text and
 * passes the outcome on as an edit. The field carries over between rounds, so edits build on each
 * other, and the seed makes a failure repeatable.
 */
import { editMoneyText, moneyTextOf, shownText } from './moneyText';

type Selected = { text: string; start: number; end: number };

/** What a plain text field does when a key is pressed or a text is pasted. */
const press = ({ text, start, end }: Selected, key: string) => {
  const isDeleted = key === 'Backspace' || key === 'Delete';
  // Without a selection, Backspace reaches one character back and Delete one ahead; with one, both
  // remove just the selection.
  const from = key === 'Backspace' && start === end ? Math.max(0, start - 1) : start;
  const to = key === 'Delete' && start === end ? end + 1 : end;
  const before = text.slice(0, from) + (isDeleted ? '' : key);
  return { text: before + text.slice(to), caret: before.length };
};

const plain = (shown: string) => shown.replaceAll(',', '');

/** Seeded pseudo-random numbers below 1, the same in every run. */
const numbersFrom = (seed: number) => {
  let last = seed;
  return () => {
    // A seed of 0 would stay 0 forever, hence the `decimals + 1` below.
    last = (last * 48271) % 2147483647;
    return last / 2147483647;
  };
};

const EDITS = 5000;
const KEYS = [...'0123456789..', 'Backspace', 'Backspace', 'Delete', '00', '1,250', '7.5'];

test.each([0, 1, 2, 8])('a field with %i decimals is edited like a plain one', (decimals) => {
  const random = numbersFrom(decimals + 1);
  const below = (count: number) => Math.floor(random() * count);
  let field = moneyTextOf('');
  for (let count = 0; count < EDITS; count += 1) {
    if (below(12) === 0) field = moneyTextOf(String(below(10 ** below(10))));
    const text = shownText(field);
    const end = below(text.length + 1);
    const start = below(2) === 0 ? below(end + 1) : end;
    const key = KEYS[below(KEYS.length)] ?? '';

    const edit = press({ text, start, end }, key);
    const isForward = key === 'Delete';
    const result = editMoneyText(
      field,
      { ...edit, start, isForward, arrival: 'pasted' },
      decimals,
      false,
    );
    // Dropping the commas converts positions in the shown text to positions in `field.text`: 5 in
    // "1,234" becomes 4.
    const [before, selected] = [text.slice(0, start), text.slice(0, end)].map(plain);
    const expected = press(
      { text: field.text, start: before?.length ?? 0, end: selected?.length ?? 0 },
      decimals === 0 && key === '7.5' ? '7' : plain(key),
    );
    // Kept even if the edit was not taken, when only the comparison is skipped.
    field = result.next;
    if (!result.isTaken) continue;

    const [integer = '', fraction, ...more] = expected.text.split('.');
    const isHeld = integer.replace(/^0+/, '').length <= 12 && more.length === 0;
    // The names of the deleting keys are longer than one character too; their final "e" keeps them
    // from counting as pasted text.
    const isWhole = decimals === 0 && key.length > 1 && !key.endsWith('e');
    const cut = isWhole ? integer || '0' : `${integer}.${fraction?.slice(0, decimals)}`;
    const left = isHeld && fraction !== undefined ? cut : expected.text;
    const caret = plain(shownText(field).slice(0, result.caret)).length;
    // Cutting decimals can leave the text shorter than the expected caret, which then belongs at
    // its end.
    if (field.text !== left || caret !== Math.min(expected.caret, left.length)) {
      throw new Error(`${text}, from ${start} to ${end}, ${key}: ${field.text}, not ${left}`);
    }
  }
});
