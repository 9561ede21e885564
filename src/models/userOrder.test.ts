/*
 * Tests the texts and numbers of an order. Each case changes a few fields of one executed sell
 * order, so the expected values can be traced back to that record.
 */
import type { OrderRecord } from '#/services/user/types';
import { UserOrder, type UserOrderRecord } from './userOrder';

const RECORD: OrderRecord = {
  id: 7,
  pairId: 11,
  side: 'SELL',
  orderType: 'LIMIT',
  createdAtMS: 1_700_000_000_000,
  status: 'EXECUTED',
  amount: 1,
  price: 1234.56789,
  stopPrice: 0,
  limitPrice: 0,
  stopLimitPrice: 0,
  executedPrice: 1.5,
  filled: 2,
  commission: 0.000123,
  accountId: 0,
  netReceived: 0,
  isMargin: false,
  percent: 33.339,
  totalPayment: 1999.999,
  amountQuote: 77.777,
};

const order = (changes: Partial<UserOrderRecord>) => new UserOrder({ ...RECORD, ...changes });

test('amounts are cut, never rounded, and a commission keeps its first digits', () => {
  expect(order({}).priceStr(2)).toBe('1,234.56');
  // The precision of 2 counts from the first non-zero decimal, which keeps the 1 and the 2 of
  // 0.000123.
  expect(order({}).commissionStr(2)).toBe('0.00012');
  expect(order({ filled: 0.25 }).leftOverStr(2)).toBe('0.75');
  // In binary floating point 0.3 - 0.1 is slightly below 0.2 and would be cut to 0.19.
  expect(order({ amount: 0.3, filled: 0.1 }).leftOverStr(2)).toBe('0.20');
});

// Each case reads another source: amountQuote, totalPayment, or filled times executedPrice, here 2
// * 1.5.
test.each<[string, Partial<UserOrderRecord>, string]>([
  ['open', { status: 'OPEN' }, '77.77'],
  ['bought', { side: 'BUY' }, '1,999.99'],
  ['sold', {}, '3.00'],
  ['of no side', { side: undefined }, '--'],
])('the total of an order that is %s', (_name, changes, total) => {
  expect(order(changes).totalStr(2)).toBe(total);
});

test('the filled share comes from the server, and from the amounts on margin', () => {
  expect(order({}).percentStr()).toBe(33.33);
  expect(order({ percent: undefined }).percentStr()).toBe(0);
  // On margin the record's 33.339 is ignored, and 1 of 3 gives 33.33. In the next case 0 of 0
  // gives 0.
  expect(order({ isMargin: true, filled: 1, amount: 3 }).percentStr()).toBe(33.33);
  expect(order({ isMargin: true, filled: 0, amount: 0 }).percentStr()).toBe(0);
});

test('an order survives the way through a route as a plain record', () => {
  const sent = order({ reason: { fa: 'موجودی کافی نیست' } });
  const record = JSON.parse(JSON.stringify(sent.getInterface()));
  expect(new UserOrder(record)).toEqual(sent);
  // The reason had no English text, so the model's placeholder '-' travels along.
  expect(new UserOrder(record).reason).toMatchObject({ fa: 'موجودی کافی نیست', en: '-' });
});
