/*
 * Checks how server levels become order book rows, using one small book whose sides both run from
 * the highest price to the lowest. The tests cover the filter for tiny amounts, the marking of the
 * user's own orders, the reuse of previous rows and the accumulated depth. Reuse is checked with
 * `toBe`, because object identity is what matters there.
 */
import type { ServerOrderbook, ServerOrderbookRow } from '#/services/core/types';
import { type OpenOrder, OrderbookFunctions } from './orderbook';

const { generatePureList, bestPrices, calcCumulative } = OrderbookFunctions;

/** The server's own `isForCurrentUser` flag is always true here, to prove that it is ignored. */
const level = (price: number, amount: number, percent = 60): ServerOrderbookRow => [
  String(price),
  amount,
  price * amount,
  true,
  null,
  percent,
];

/**
 * At 4 decimals both 0.00004 and 0.00009 become 0. The second would round up to 0.0001, so it also
 * shows that digits are cut off, not rounded.
 */
const BOOK: ServerOrderbook = {
  buys: [level(99, 0.00004), level(98, 2), level(97, 1)],
  sells: [level(103, 4), level(102, 1), level(101, 3), level(100, 0.00009)],
};

test('levels too small to trade are left out, also for the best prices', () => {
  const prices = (precision: number) => {
    const { buys, sells } = generatePureList(precision, BOOK);
    return [buys, sells].map((rows) => rows.map(({ price }) => price));
  };
  expect(prices(4)).toEqual([
    [98, 97],
    [103, 102, 101],
  ]);
  // With 5 decimals 0.00004 counts as an amount, so 99 returns.
  expect(prices(5)[0]).toEqual([99, 98, 97]);
  expect(bestPrices(4, BOOK)).toEqual({ BUY: 101, SELL: 98 });
  expect(bestPrices(4, { buys: BOOK.buys })).toEqual({ BUY: 0, SELL: 98 });
});

test('only an open order of this market, side and price marks a level', () => {
  const order: OpenOrder = { status: 'OPEN', price: 102, side: 'SELL', pairId: 11 };
  const marked = (...openOrders: OpenOrder[]) => {
    const { buys, sells } = generatePureList(4, BOOK, 11, openOrders);
    return [...buys, ...sells].filter((row) => row.isForCurrentUser).map(({ price }) => price);
  };
  expect(marked(order, order)).toEqual([102]);
  // Each order differs from the matching one in a single field, so every condition is tested
  // alone.
  expect(
    marked(
      { ...order, pairId: 12 },
      { ...order, side: 'BUY' },
      { ...order, price: 102.1 },
      { ...order, status: 'EXECUTED' },
    ),
  ).toEqual([]);
});

test('a publication replaces the rows that changed and no others', () => {
  const before = generatePureList(4, BOOK);
  // The JSON copy has equal values but new objects, so the array can only be kept by comparing
  // values.
  const same = generatePureList(4, JSON.parse(JSON.stringify(BOOK)), 11, [], before);
  expect(same.buys).toBe(before.buys);

  // 104 is new, 102 has a changed amount, and 101 appears twice.
  const sells = [level(104, 1), level(103, 4), level(102, 1.5), level(101, 3), level(101, 3)];
  const after = generatePureList(4, { ...BOOK, sells }, 11, [], before).sells;
  expect(after[1]).toBe(before.sells[0]);
  // The changed row is a new object but keeps its id.
  expect(after[2]).toMatchObject({ amount: 1.5, id: before.sells[1]?.id });
  expect(after[3]).toBe(before.sells[2]);
  // Only the first 101 may take over the old row; the second needs an id of its own, or two rows
  // would share one.
  expect(new Set(after.map(({ id }) => id)).size).toBe(5);
});

test('depth grows from the last row on', () => {
  const { sells } = generatePureList(4, BOOK);
  // At 102 the total is 303 + 102 = 405, and 405 / 4 = 101.25 is floored to 101. The percentages
  // 60 + 60 are capped at 100.
  expect(calcCumulative(sells).map(({ price, cumulative }) => [price, cumulative])).toEqual([
    [101, { amount: 3, percent: 60, avePrice: 101 }],
    [102, { amount: 4, percent: 100, avePrice: 101 }],
    [103, { amount: 8, percent: 100, avePrice: 102 }],
  ]);
});
