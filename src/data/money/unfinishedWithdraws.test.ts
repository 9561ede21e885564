/*
 * Checks which unfinished withdrawals `leftAfter` keeps once a withdrawal list has been loaded.
 * Each case pairs a kept record with one look at the list, and the defaults of `record` and `look`
 * describe a look that is late enough, unfiltered and seen.
 */
import type { UnfinishedWithdraw } from '#/state/account';
import { leftAfter } from './unfinishedWithdraws';

const record = (rest: Partial<UnfinishedWithdraw> = {}): UnfinishedWithdraw => ({
  username: 'me',
  currencyId: 9,
  amount: 5,
  address: 'T1',
  since: 100,
  ...rest,
});
const doubt = record({ isInDoubt: true });
const waiting = record({ withdrawId: 7 });
const RIAL = 2;

/**
 * Maps withdrawal ids to whether they still wait: `{ 7: true }` lists withdrawal 7 as waiting. The
 * default `at` of 200 is later than the record's `since` of 100.
 */
const look = (statuses: Record<number, boolean> = {}, rest = {}) => ({
  list: Object.entries(statuses).map(([id, isWaiting]) => ({
    id: Number(id),
    isExecuting: () => isWaiting,
  })),
  at: 200,
  filter: {},
  isSeen: true,
  ...rest,
});

// An empty list ends a doubt only if it could have shown the withdrawal: an answer from 99
// predates the record's 100, and a filter for coin 4 leaves out coin 9. A listed withdrawal that
// has ended needs no such proof, nor to be seen.
test.each([
  ['a doubt, seen', doubt, look(), false],
  ['a doubt, loaded behind another page', doubt, look({}, { isSeen: false }), true],
  ['a doubt, and an older answer', doubt, look({}, { at: 99 }), true],
  ['a doubt, and rials', doubt, look({}, { filter: { currencyType: 'rial' } }), true],
  ['a doubt, and another coin', doubt, look({}, { filter: { currencyId: 4 } }), true],
  [
    'rials in doubt, and the list of rials',
    record({ isInDoubt: true, currencyId: RIAL }),
    look({}, { filter: { currencyType: 'rial' } }),
    false,
  ],
  ['one that waits', waiting, look({ 7: true }), true],
  ['one that has ended', waiting, look({ 7: false }, { isSeen: false }), false],
])('%s, stays: %s', (_, kept, seen, stays) => {
  expect(leftAfter([kept], seen)).toHaveLength(stays ? 1 : 0);
});

test('a doubt about the codes ends when the withdrawal is seen waiting for them', () => {
  // The record itself stays, because the codes are still to be entered; only the doubt is cleared.
  const [left] = leftAfter([{ ...waiting, isInDoubt: true }], look({ 7: true }));
  expect(left).toMatchObject({ withdrawId: 7, isInDoubt: false });
});
