/*
 * Checks what happens to a position's close limit after an attempt to close it has failed or got
 * no answer. `beginClosing` is called before the limit changes, the test then writes the new limit
 * into the position as the exchange would, and `cleanUpLimit` has to restore the former one unless
 * the position is closing by that limit. A fake exchange reads and changes the same position
 * object, and fake timers let minutes pass at once.
 */
import { isStartedSilently } from '#/services/chapar/silently';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import type { IsolatedMarginPosition } from '#/services/isolatedMargin/types';
import { persistedMMKVStorage } from '#/state/storages';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { beginClosing, cleanUpLimit, resumeLimitCleanUps } from './limitCleanup';

type Position = Parameters<typeof beginClosing>[0];

/**
 * Longer than any test runs. It serves both as a delay in milliseconds and as a number of
 * refusals.
 */
const NEVER = 600_000;
const open = (botId: number, userClosePrice: number | null): Position => ({
  botId,
  userClosePrice,
  botStatus: 'ACTIVE',
});

/** An exchange with one position; it does not respond before `respondsAt`. */
const exchangeOf = (position: Position, { respondsAt = 0, refusals = 0 } = {}) => {
  // Fake timers also control `Date.now()`, so the silence ends as the test advances the clock.
  const start = Date.now();
  let left = refusals;
  const respond = <T>(data?: T) =>
    Date.now() - start < respondsAt
      ? { success: false, isTemporary: true as const }
      : { success: true, data };
  // Returns a copy, so a caller that keeps an answer doesn't see later changes of the position.
  jest
    .spyOn(IsolatedMarginChapar, 'getPosition')
    .mockImplementation(async () => respond({ ...position } as IsolatedMarginPosition));
  jest
    .spyOn(IsolatedMarginChapar, 'setPositionOptionalParameters')
    .mockImplementation(async ({ userClosePrice }) => {
      // A refusal would replace the message that the position may be closed all the same.
      if (!isStartedSilently()) throw new Error('The request can display a message');
      if (left > 0) {
        left -= 1;
        return { success: false };
      }
      // The limit changes before `respond` decides on the answer, so during the silence a change
      // can succeed although its caller is told that it failed.
      position.userClosePrice = userClosePrice;
      return respond();
    });
};

const signIn = (sId: string) => {
  store.dispatch(UserSlice.setUserToken({ token: sId, refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus({} as never));
  store.dispatch(UserSlice.setUser({ sId } as never));
};

beforeEach(() => {
  jest.useFakeTimers();
  // Keeps anything persisted by one test from reaching the next one.
  persistedMMKVStorage.clearAll();
  signIn('owner');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  { when: 'closing is refused', leaves: null },
  { when: 'closing is refused and there was a limit before', former: 90, leaves: 90 },
  { when: 'the close request is lost', isUnknown: true, leaves: null },
  {
    when: 'the exchange is silent for a minute',
    isUnknown: true,
    respondsAt: 60_000,
    leaves: null,
  },
  { when: 'the exchange first refuses to remove the limit', refusals: 2, leaves: null },
  { when: 'the exchange never removes the limit', refusals: NEVER, leaves: 100 },
  { when: 'the position is closing', isUnknown: true, closesAt: 0, leaves: 100 },
  { when: 'the close request arrives late', isUnknown: true, closesAt: 15_000, leaves: 100 },
  { when: 'another device has closed it', closesAt: 0, leaves: 100 },
  {
    when: 'a stop loss closes it',
    isUnknown: true,
    closesAt: 0,
    closedBy: 'STOP_LOSS',
    leaves: null,
  },
])('after a failed attempt to close at 100, the limit is $leaves if $when', async (row) => {
  const { former = null, isUnknown = false, closesAt = NEVER, closedBy, leaves } = row;
  const position = open(1, former);
  // Gets a copy taken before the limit becomes 100, so the attempt can know only the former limit.
  const attempt = await beginClosing({ ...position }, 100);
  position.userClosePrice = 100;
  exchangeOf(position, row);
  setTimeout(() => Object.assign(position, { botStatus: 'DELETING', closedBy }), closesAt);
  // Not awaited, because the clean-up waits for timers that move only when the test advances them.
  void cleanUpLimit(attempt, isUnknown);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(position.userClosePrice).toBe(leaves);
  // If the position doesn't close, the test's own timer for `closesAt` is still waiting and counts
  // as one. The clean-up itself must have no timer left, even when its requests were refused
  // throughout.
  expect(jest.getTimerCount()).toBe(closesAt === NEVER ? 1 : 0);
});

test('the limit stays for some seconds, for a close request that may still arrive', async () => {
  const position = open(3, null);
  exchangeOf(position);
  const attempt = await beginClosing({ ...position }, 100);
  position.userClosePrice = 100;
  void cleanUpLimit(attempt, true);
  // After 10 seconds the limit is still there, and after 20 it is gone, so the removal falls in
  // between.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(position.userClosePrice).toBe(100);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(position.userClosePrice).toBeNull();
});

test('a second attempt keeps its limit, and after its failure both limits are gone', async () => {
  const position = open(2, null);
  exchangeOf(position);
  const first = await beginClosing({ ...position }, 100);
  position.userClosePrice = 100;
  void cleanUpLimit(first, true);

  // The list was refetched in between, so the card has the limit of the first attempt.
  const second = await beginClosing({ ...position }, 110);
  position.userClosePrice = 110;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(position.userClosePrice).toBe(110);

  void cleanUpLimit(second, false);
  await jest.advanceTimersByTimeAsync(60_000);
  // Null and not 100: the second clean-up goes back to the state before both attempts.
  expect(position.userClosePrice).toBeNull();
});

test('a second attempt whose limit is never stored removes the limit of the first one', async () => {
  const position = open(5, null);
  exchangeOf(position);
  const first = await beginClosing({ ...position }, 100);
  position.userClosePrice = 100;
  void cleanUpLimit(first, true);
  await jest.advanceTimersByTimeAsync(2_000);

  const second = await beginClosing({ ...position }, 110);
  // The position still has 100, since 110 was never written to it. The clean-up must therefore
  // also recognise the limit of the earlier attempt.
  void cleanUpLimit(second, true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(position.userClosePrice).toBeNull();
});

test('after a restart, the limit stays for the close request, and is removed for its user', async () => {
  const position = open(4, null);
  exchangeOf(position);
  await beginClosing({ ...position }, 100);
  position.userClosePrice = 100;
  // Stands for the restart: `cleanUpLimit` is not called for this attempt, so the resumed clean-up
  // has to find it by itself.
  resumeLimitCleanUps();
  await jest.advanceTimersByTimeAsync(45_000);
  expect(position.userClosePrice).toBe(100);

  // A minute passes under another user without a change to the limit; only after the owner has
  // signed in again is it removed.
  signIn('another user');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(position.userClosePrice).toBe(100);

  signIn('owner');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(position.userClosePrice).toBeNull();
  expect(jest.getTimerCount()).toBe(0);
});
