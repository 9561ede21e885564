/*
 * Checks how a list refetches and which row stays locked after each outcome of a cancel request:
 * done, refused, or no reply. The service and the refetch are mocked, and the refetch notes
 * whether it was started silently.
 */
import { isStartedSilently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { UserChapar } from '#/services/user/userChapar';
import { renderHook } from '#/testing/renderHook';
import { useCancelInList } from './useCancelOrder';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`. The arrow function reads this one at the first call, when it has been
 * assigned.
 */
const mockRefetch = jest.fn();
jest.mock('../requests/invalidate', () => ({ refetchMoney: () => mockRefetch() }));

test.each<[string, ChaparResult<never>, string[]]>([
  ['cancels', { success: true }, ['refetched']],
  ['refuses to cancel', { success: false, message: 'No longer open' }, ['refetched silently']],
  // All lists in use have been refetched by then.
  ['may have cancelled', { success: false, noReply: 'nothing', mayBeDone: true }, []],
])('the list of an order that the exchange %s', async (_name, result, refetches) => {
  // Must come before the hook renders, since `useCancelOrder` reads `UserChapar.cancelOrder` at
  // that time.
  jest.spyOn(UserChapar, 'cancelOrder').mockResolvedValue(result);
  const orders = [{ id: 1 }];
  const sent: string[] = [];
  mockRefetch.mockImplementation(() =>
    sent.push(isStartedSilently() ? 'refetched silently' : 'refetched'),
  );
  const hook = renderHook(() => useCancelInList(orders));
  await hook.draw();
  // Buttons ignore presses until their row has stood still.
  const now = Date.now();
  // Moves the clock on by a second after the row was drawn, so that the press counts.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 1000);
  await hook.run(() => hook.current().cancel(1));
  expect(sent).toEqual(refetches);
  // Only a confirmed cancellation keeps the row locked. After a refusal or a lost reply the user
  // can press again.
  expect(hook.current().cancelled.has(1)).toBe(result.success);
  jest.restoreAllMocks();
  await hook.unmount();
});
