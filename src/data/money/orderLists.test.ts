/*
 * Checks which statuses remain selected after cancelled orders are hidden or shown again,
 * including the fallback when no spot status would be left.
 */
import type { OrderFilterParams } from '#/constants/routes';
import { ALL_STATUSES, toggleCancelled } from './orderLists';

type Statuses = OrderFilterParams['orderStatus'];
const OTHERS = ALL_STATUSES.filter((status) => status !== 'CANCELED');

// Without "CANCELED", the fourth case keeps only "FAILED" and "PENDING", which the spot filter
// doesn't offer, so the fallback applies.
test.each<[Statuses, Statuses]>([
  [ALL_STATUSES, OTHERS],
  [[], OTHERS],
  [['CANCELED'], OTHERS],
  [['CANCELED', 'FAILED', 'PENDING'], OTHERS],
  [['OPEN'], ['OPEN', 'CANCELED']],
])('from %j a press on "Hide Cancels" leads to %j', (orderStatus, listed) => {
  expect(toggleCancelled({ orderStatus })).toEqual(listed);
});
