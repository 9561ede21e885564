/*
 * Checks that presses on one column go through descending, ascending and unsorted, and that
 * another column's sort does not carry over.
 */
import type { MarketSortKey, MarketSortType } from '#/models/sorting';
import { nextSort } from './MarketsSortRow';

test.each<[MarketSortKey, MarketSortType | null, MarketSortType | null]>([
  ['PRICE', null, 'PRICE_DOWN'],
  ['PRICE', 'PRICE_DOWN', 'PRICE_UP'],
  ['PRICE', 'PRICE_UP', null],
  ['NAME_FA', 'CHANGE_UP', 'NAME_FA_DOWN'],
])('a press on %s while %s sorts gives %s', (key, value, next) => {
  expect(nextSort(key, value)).toBe(next);
});
