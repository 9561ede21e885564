/*
 * Checks how edits of an amount field turn into a text, an amount and, if unclear, a list of
 * possible readings. The cases never call the parser directly: they build the whole text and caret
 * that an input would report and pass them to `editMoneyText`. `type` feeds each result into the
 * next key, so a case also covers the states in between, while `replace` swaps a whole text in
 * with one edit.
 */
import { type Edit, editMoneyText, type MoneyText, moneyTextOf, shownText } from './moneyText';

const EMPTY = moneyTextOf('');

/** Types the keys one by one at the end of the displayed text; "<" is Backspace. */
const type = (keys: string, decimals: number, commaIsPoint = false) => {
  let field = EMPTY;
  for (const key of keys) {
    // Keys act on the displayed text, separators included, as in a real field. After "1250" a
    // Backspace therefore edits "1,250".
    const text = key === '<' ? shownText(field).slice(0, -1) : shownText(field) + key;
    // 'whole' has no effect here: an edit that adds a single character counts as typed. Without
    // `start`, the edit looks like one from a phone.
    const edit: Edit = { text, caret: text.length, arrival: 'whole' };
    field = editMoneyText(field, edit, decimals, commaIsPoint).next;
  }
  return field;
};

/**
 * The selection starts at 0 and covers the "7", so the text replaces it. If the "7" is still there
 * afterwards, the field has refused the text.
 */
const replace = (text: string, decimals: number, arrival: Edit['arrival']) =>
  editMoneyText(moneyTextOf('7'), { text, caret: text.length, start: 0, arrival }, decimals).next;

const ASKS = 'asks';
/**
 * An empty list is truthy too, so "asks" covers texts without any possible meaning as well as
 * those with several.
 */
const amountOf = (field: MoneyText) => (field.readings ? ASKS : field.amount);

// "1,25" has two digits behind the comma: too many for 0 or 1 decimals, but 1.25 with 2. The three
// in "1,250" could be a group, so it is 1250 without decimals and a question with them.
test.each([
  // The typed text, then the amount with 0, 1, 2 and 8 decimals.
  ['12,5', ASKS, '12.5', '12.5', '12.5'],
  ['۱۲/۵', ASKS, '12.5', '12.5', '12.5'],
  ['۱۲،۵', ASKS, '12.5', '12.5', '12.5'],
  ['1,25', ASKS, ASKS, '1.25', '1.25'],
  ['1,250', '1250', ASKS, ASKS, ASKS],
  ['۱/۲۵۰', '1250', ASKS, ASKS, ASKS],
  ['1,2505', ASKS, ASKS, ASKS, '1.2505'],
  ['0,125', ASKS, ASKS, ASKS, '0.125'],
  ['01,250', '1250', ASKS, ASKS, ASKS],
  ['1,250,000', '1250000', '1250000', '1250000', '1250000'],
  ['۱/۲۵۰/۰۰۰', '1250000', '1250000', '1250000', '1250000'],
  ['۱٬۲۵۰', '1250', '1250', '1250', '1250'],
  ['3,386.6', '3386', '3386.6', '3386.6', '3386.6'],
  ['۳٬۳۸۶٫۶', '3386', '3386.6', '3386.6', '3386.6'],
  ['۱٬۲۵۰,۵', ASKS, '1250.5', '1250.5', '1250.5'],
  ['1,250,5', ASKS, ASKS, ASKS, ASKS],
  ['1,250/500', ASKS, ASKS, ASKS, ASKS],
  ['1.250.000', ASKS, ASKS, ASKS, ASKS],
  ['1.250,5', ASKS, ASKS, ASKS, ASKS],
  ['۱٬۲۵', ASKS, ASKS, ASKS, ASKS],
  ['۱٬۲۵۰۰', ASKS, ASKS, ASKS, ASKS],
  ['0,125,000', ASKS, ASKS, ASKS, ASKS],
  ['1234567.891', '1234567', '1234567.8', '1234567.89', '1234567.891'],
  [',5', ASKS, '0.5', '0.5', '0.5'],
  ['.5', '0', '0.5', '0.5', '0.5'],
  ['0012', '12', '12', '12', '12'],
  ['.,43', ASKS, ASKS, ASKS, ASKS],
])('"%s", typed key by key or put there at once', (text, ...amounts) => {
  const decimals = [0, 1, 2, 8];
  expect(decimals.map((count) => amountOf(type(text, count)))).toEqual(amounts);
  // This takes another path than typing: a clear number becomes plain digits before it is added,
  // while typed separators stay and are read again with each key.
  expect(decimals.map((count) => amountOf(replace(text, count, 'whole')))).toEqual(amounts);
});

// Only pasting settles "1,250" as a group, and only with one to three digits before the comma, not
// all zeros, and no "/". Words around the number are dropped, but everything between the first
// digit and the last counts, so "5 USDT\nor 6" can't be read.
test.each([
  ['1,250', 2, '1250'],
  ['۱،۲۵۰', 2, '1250'],
  ['1/250', 2, ASKS],
  ['1234,567', 3, ASKS],
  ['0,125', 2, ASKS],
  ['1,250.5 USDT', 2, '1250.5'],
  ['مبلغ: ۱٬۲۵۰٫۷۵ تومان', 1, '1250.7'],
  ['مبلغ،1250', 2, '1250'],
  ['12.5, then', 2, '12.5'],
  ['\u2066۱۲\u200f٫۵\u2069', 2, '12.5'],
  ['1e-7 BTC', 8, '0.0000001'],
  ['1 250', 2, ASKS],
  ['5 USDT\nor 6', 2, ASKS],
  ['1234567890123', 0, ASKS],
  ['', 2, ''],
  // A text without an amount leaves the previous amount unchanged.
  ['USDT', 2, '7'],
])('"%s", pasted with %i decimals, is %s', (text, decimals, amount) => {
  expect(amountOf(replace(text, decimals, 'pasted'))).toBe(amount);
});

test.each([
  ['1,250', 2, ['1250', '1.25']],
  ['1,255', 2, ['1255']],
  ['1,250', 8, ['1250', '1.250']],
  ['1,2505', 2, []],
  ['12,5', 0, []],
])('"%s" with %i decimals could be %j', (text, decimals, readings) => {
  expect(type(text, decimals).readings).toEqual(readings);
});

// Unreadable texts such as "1,250,000," must stay, or "1,250,000,000" could never be typed. A 13th
// digit is refused instead, though leading zeros don't count towards the 12.
test.each([
  ['12,', 2, '12,', '12'],
  ['1250,5', 2, '1250,5', '1250.5'],
  ['1250.', 2, '1,250.', '1250'],
  ['1250.5.', 2, '1250.5.', ''],
  ['12.5', 0, '12.', '12'],
  ['1,250<', 2, '1,25', '1.25'],
  ['1,250<<<<', 2, '1', '1'],
  ['1,250,000,', 2, '1,250,000,', ''],
  ['1,250,000,000', 2, '1,250,000,000', '1250000000'],
  ['3,386.6', 0, '3,386.', '3386'],
  ['x', 2, '', ''],
  ['1234567890123', 2, '123,456,789,012', '123456789012'],
  ['0123456789012', 2, '0,123,456,789,012', '123456789012'],
])('typing %s with %i decimals shows %s', (keys, decimals, shown, amount) => {
  const field = type(keys, decimals);
  expect([shownText(field), field.amount]).toEqual([shown, amount]);
});

test.each([
  ['12,5', 2, '12.5'],
  ['1250.9', 0, '1,250'],
  ['1 250', 2, '1 250'],
])('where %s is pasted with %i decimals stands %s', (text, decimals, shown) => {
  const field = replace(text, decimals, 'pasted');
  expect(shownText(field)).toBe(shown);
});

// The first comma becomes a point, so "1,250" is 1.250, cut to 1.25. The next one adds a second
// point, which leaves no amount.
test.each([
  ['1,250', '1.25'],
  ['1250,50', '1250.50'],
  ['1,250,000', ''],
])('where the keypad has no point but the comma, %s is %s', (keys, amount) => {
  expect(type(keys, 2, true).amount).toBe(amount);
});

test('whether a typed comma is the point depends on how the device writes numbers', () => {
  jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValueOnce('1,5');
  const edit: Edit = { text: '1,', caret: 2, arrival: 'whole' };
  // Without the last argument the device's own format decides, which the mock sets to "1,5" for
  // one call.
  expect(editMoneyText(moneyTextOf('1'), edit, 2).next.text).toBe('1.');
});

test('a text that is too long for the field can be shortened', () => {
  const field = replace('12345678901234', 0, 'pasted');
  const edit: Edit = { text: '12,345,678,901,23', caret: 17, arrival: 'whole' };
  // 13 digits are still one too many, yet the deletion is accepted with an empty amount. A typed
  // digit would be refused here.
  const { next } = editMoneyText(field, edit, 0);
  expect([shownText(next), next.readings]).toEqual(['1,234,567,890,123', []]);
});

test('digits that are pasted behind a typed comma leave it unclear', () => {
  const edit: Edit = { text: '1,250', caret: 5, start: 2, arrival: 'pasted' };
  // The pasted part is only "250". Read as a pasted text, the joined "1,250" would silently become
  // 1250.
  expect(editMoneyText(type('1,', 2), edit, 2).next.readings).toEqual(['1250', '1.25']);
});

test('undoing brings back what stood there, not what a browser joins to the drawn text', () => {
  const edit: Edit = { text: '1,2347', caret: 6, arrival: 'whole' };
  // The text of the edit is ignored: undo returns the state before the "4", and redo leaves the
  // field as it is.
  const undone = editMoneyText(type('1234', 8), { ...edit, history: 'undo' }, 8).next;
  const redone = editMoneyText(undone, { ...edit, history: 'redo' }, 8).next;
  expect([undone, redone].map(({ amount }) => amount)).toEqual(['123', '123']);
});
