import {
  type Edit,
  EVERYTHING,
  editMoneyText,
  type MoneyText,
  moneyTextOf,
  standingText,
} from './moneyText';

const EMPTY = moneyTextOf('');
const shownIn = (field: MoneyText) => standingText(field).shown;

/** Types as somebody does: each key goes to the end of what the field shows by then; "<" deletes. */
const type = (keys: string, decimals: number, commaIsPoint = false) => {
  let field = EMPTY;
  for (const key of keys) {
    const text = key === '<' ? shownIn(field).slice(0, -1) : shownIn(field) + key;
    const edit: Edit = { text, arrival: 'whole' };
    field = editMoneyText(field, edit, decimals, { commaIsPoint })?.next ?? field;
  }
  return field;
};

const replace = (former: string, text: string, decimals: number, arrival: Edit['arrival']) =>
  editMoneyText(moneyTextOf(former), { text, selected: EVERYTHING, arrival }, decimals)?.next;

const ASKS = 'asks';
const amountOf = (field?: MoneyText) => (field?.readings ? ASKS : field?.amount);

test.each([
  // The amount with 0, 1, 2 and 8 decimals.
  ['12,5', ASKS, '12.5', '12.5', '12.5'],
  ['۱۲/۵', ASKS, '12.5', '12.5', '12.5'],
  ['۱۲،۵', ASKS, '12.5', '12.5', '12.5'],
  ['1,25', ASKS, ASKS, '1.25', '1.25'],
  ['1,250', '1250', ASKS, ASKS, ASKS],
  ['۱/۲۵۰', '1250', ASKS, ASKS, ASKS],
  ['1,2505', ASKS, ASKS, ASKS, '1.2505'],
  ['0,125', ASKS, ASKS, ASKS, '0.125'],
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
])('"%s", typed key by key or put there at once', (text, ...amounts) => {
  const decimals = [0, 1, 2, 8];
  expect(decimals.map((count) => amountOf(type(text, count)))).toEqual(amounts);
  expect(decimals.map((count) => amountOf(replace('7', text, count, 'whole')))).toEqual(amounts);
});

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
  // There is no amount in it, so the former one stays.
  ['USDT', 2, undefined],
])('"%s", pasted with %i decimals, is %s', (text, decimals, amount) => {
  expect(amountOf(replace('7', text, decimals, 'pasted'))).toBe(amount);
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
  expect([shownIn(field), field.amount]).toEqual([shown, amount]);
});

test.each([
  ['12,5', 2, '12.5'],
  ['1250.9', 0, '1,250'],
  ['1 250', 2, '1 250'],
])('where %s is pasted with %i decimals stands %s', (text, decimals, shown) => {
  const field = replace('7', text, decimals, 'pasted');
  expect(field && shownIn(field)).toBe(shown);
});

test.each([
  ['1,250', '1.25'],
  ['1250,50', '1250.50'],
  ['1,250,000', ''],
])('where the keypad has no point but the comma, %s is %s', (keys, amount) => {
  expect(type(keys, 2, true).amount).toBe(amount);
});

test.each([
  ['a digit goes from the end', '1250', '1,25', '125'],
  ['a digit goes from the middle', '1234567', '1,34,567', '134567'],
  ['the separator before the caret goes', '1234567', '1,234567', '123567'],
  ['a digit comes into the middle', '1234567', '1,9234,567', '19234567'],
  ['several digits arrive within', '1250', '1,00250', '100250'],
  ['a digit takes the place of a separator', '1250', '15250', '15250'],
  ['a comma comes behind', '3385', '3,385,', '3385'],
  ['everything goes', '1250', '', ''],
])('%s', (_, former, text, amount) => {
  const edit: Edit = { text, arrival: 'pasted' };
  expect(editMoneyText(moneyTextOf(former), edit, 2)?.next.amount).toBe(amount);
});

test('what was selected tells a pasted amount from a deleted end', () => {
  const edit: Edit = { text: '1,5', arrival: 'pasted' };
  const amountAfter = (selected: Edit['selected']) =>
    editMoneyText(moneyTextOf('1500'), { ...edit, selected }, 2)?.next.amount;
  expect(amountAfter({ start: 0, end: 5 })).toBe('1.5');
  expect(amountAfter({ start: 3, end: 5 })).toBe('15');
  expect(amountAfter(undefined)).toBe('15');
  // It was another selection.
  expect(amountAfter({ start: 0, end: 1 })).toBe('15');
  const rest: Edit = { text: '1', selected: { start: 1, end: 2 }, arrival: 'pasted' };
  expect(editMoneyText(moneyTextOf('111'), rest, 2)?.next.amount).toBe('1');
});

test('the key that deletes forwards passes a separator', () => {
  const edit: Edit = { text: '1250', selected: { start: 1, end: 2 }, arrival: 'whole' };
  expect(editMoneyText(moneyTextOf('1250'), edit, 2)?.next.amount).toBe('1250');
});

test('a text that is too long for the field can be shortened', () => {
  const field = replace('', '12345678901234', 0, 'pasted') ?? EMPTY;
  const shorter = editMoneyText(field, { text: '1234567890123', arrival: 'whole' }, 0)?.next;
  expect(shorter && [shownIn(shorter), shorter.readings]).toEqual(['1234567890123', []]);
});

test('a digit typed before zeros makes one number with them', () => {
  const rest = editMoneyText(moneyTextOf('1050000'), { text: ',050,000', arrival: 'whole' }, 0);
  expect(rest?.next.amount).toBe('50000');
  const text = `2${rest && shownIn(rest.next)}`;
  expect(rest && editMoneyText(rest.next, { text, arrival: 'whole' }, 0)?.next.amount).toBe(
    '2050000',
  );
});

test.each([
  ['digits', '1234', ['1,2345', '1,23456', '1,234567'], '1234567'],
  ['a separator is deleted', '1234567', ['1234,567', '19234,567'], '9234567'],
  ['a comma', '1234567', ['1,234,567,', '1,234,567,2', '1,234,567,25'], '1234567.25'],
])(
  'phones go on from their own text while the grouped one is on its way: %s',
  (_, from, texts, amount) => {
    let last: ReturnType<typeof editMoneyText>;
    for (const text of texts) {
      const edit: Edit = { text, arrival: 'pasted' };
      last = editMoneyText(last?.next ?? moneyTextOf(from), edit, 2, { underway: last?.underway });
    }
    expect(last?.next.amount).toBe(amount);
  },
);

test('a separator that was just drawn can be deleted', () => {
  const typed = editMoneyText(moneyTextOf('125'), { text: '1250', arrival: 'pasted' }, 0);
  const edit: Edit = { text: '1250', arrival: 'pasted' };
  const next = typed && editMoneyText(typed.next, edit, 0, { underway: typed.underway });
  expect(next?.next.amount).toBe('250');
});
