/*
 * Checks the points for both sides of the order book and the marker, then the cases with no rows
 * or no last price.
 */
import type { OrderbookRow } from '#/services/core/types';
import { depthSeries } from './depthSeries';

const levels = (...rows: [price: number, amount: number][]) =>
  rows.map(([price, amount]) => ({ price, amount, totalPrice: 0, percentage: 0 }) as OrderbookRow);

test('both sides are summed up from their best price outwards, below the marker', () => {
  // Both lists go in with the highest price first, so the best sell is the last one.
  const buys = levels([9, 1], [8, 4]);
  const sells = levels([12, 3], [11, 2], [10, 1]);
  // The sells add up to 1, 1 + 2 = 3 and 3 + 3 = 6. The marker is 1.2 * max(5, 6) = 7.2, compared
  // loosely because of floating-point rounding.
  expect(depthSeries(buys, sells, 9.5)).toEqual([
    { x: 9, y1: 1 },
    { x: 8, y1: 5 },
    { x: 10, y2: 1 },
    { x: 11, y2: 3 },
    { x: 12, y2: 6 },
    { x: 9.5, y3: expect.closeTo(7.2) },
  ]);
  // Other components use the same lists, so `depthSeries` must not change them.
  expect(buys.map(({ price }) => price)).toEqual([9, 8]);
});

test('without rows there is nothing to draw, without a last price no marker', () => {
  expect(depthSeries([], [], 9.5)).toEqual([]);
  expect(depthSeries([], levels([10, 1]), undefined)).toEqual([{ x: 10, y2: 1 }]);
});
