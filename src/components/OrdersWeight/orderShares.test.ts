/*
 * Checks the labels of `orderShares`. The buyers' share is rounded up and the sellers get the
 * rest, so 33.2 of 100 gives 34 and 66.
 */
import { orderShares } from './orderShares';

/**
 * Builds rows with just `totalPrice`, the one field that `orderShares` reads.
 */
const side = (...totals: number[]) => totals.map((totalPrice) => ({ totalPrice }));

test.each([
  ['an even book', side(0.1, 0.2), side(0.3), 50, 50],
  ['part of a percent counts for the buyers', side(0.2), side(99.8), 1, 99],
  ['a share between two numbers', side(33.2), side(66.8), 34, 66],
  ['no sellers', side(5), side(), 100, 0],
  ['no buyers', side(), side(5), 0, 100],
  ['totals that are not known', side(0), side(0), 50, 50],
  ['rows after the hundredth', side(...Array(100).fill(1), 900), side(100), 50, 50],
])('%s', (_name, buyOrders, sellOrders, buyLabel, sellLabel) => {
  expect(orderShares(buyOrders, sellOrders)).toMatchObject({ buyLabel, sellLabel });
});
