/*
 * Tests the numbering, repeating and dropping of requests in `createUserLoadAction` against the
 * real store. `setUp` builds a new action whose requests stay open until the test answers them by
 * index, so responses can arrive late, in the wrong order or not at all. Fake timers let the
 * pauses between repeats pass at once. The signed-in token in the store is shared by the tests and
 * set again before each one.
 */
import { focusManager } from '@tanstack/react-query';
import { isStartedSilently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { createUserLoadAction } from './asyncAction';
import { store } from './store';
import { UserSlice } from './user';

const LOST: ChaparResult<never> = { success: false, noReply: 'nothing', isTemporary: true };
const MINUTE = 60_000;

/** An action whose requests the test answers one by one. `asked` tells which ones were silent. */
const setUp = () => {
  const asked: boolean[] = [];
  const answers: ((result: ChaparResult<string>) => void)[] = [];
  const stored: string[] = [];
  const ask = () => {
    // Read while the request is being started, because silence is a property of the call that
    // starts it.
    asked.push(isStartedSilently());
    return new Promise<ChaparResult<string>>((resolve) => answers.push(resolve));
  };
  const action = createUserLoadAction('User/test', 'test', ask, (data: string) => {
    stored.push(data);
    return data;
  });
  // `index` counts requests from 0 in the order they were sent, whereas the action numbers them
  // from 1. Advancing by 0 ms runs the pending promise callbacks, so storing and any immediate
  // follow-up request are done when this resolves.
  const answer = async (index: number, result: string | ChaparResult<string>) => {
    answers[index]?.(typeof result === 'string' ? { success: true, data: result } : result);
    await jest.advanceTimersByTimeAsync(0);
  };
  return { action, asked, answer, stored };
};

beforeEach(() => {
  jest.useFakeTimers();
  // Lost requests are repeated only in a session with a token, and the sign-out case below removes
  // it.
  store.dispatch(UserSlice.setUserToken({ token: 'first', refreshToken: '' }));
});
afterEach(() => {
  focusManager.setFocused(undefined);
  jest.useRealTimers();
});

test('a lost response is requested again, silently and ever more rarely, until one arrives', async () => {
  const { action, asked, answer, stored } = setUp();
  void store.dispatch(action());
  for (const pause of [2_000, 4_000, 8_000, 16_000, 30_000, 30_000]) {
    const count = asked.length;
    await answer(count - 1, LOST);
    // One millisecond before the pause ends nothing may have been sent; the next millisecond must
    // bring exactly one request.
    await jest.advanceTimersByTimeAsync(pause - 1);
    expect(asked).toHaveLength(count);
    await jest.advanceTimersByTimeAsync(1);
    expect(asked).toHaveLength(count + 1);
  }
  expect(asked.slice(0, 3)).toEqual([false, true, true]);
  await answer(6, 'data');
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(stored).toEqual(['data']);
  expect(asked).toHaveLength(7);

  // The next failure starts with a short pause again.
  void store.dispatch(action());
  // The success of request 7 has reset the pause from 30 to 2 seconds, so the ninth request
  // follows this loss after 2 seconds.
  await answer(7, LOST);
  await jest.advanceTimersByTimeAsync(2_000);
  expect(asked).toHaveLength(9);
});

// The last column is the number of requests expected after a minute. It is 2 for the newer
// request, which the test sends itself and never answers.
test.each([
  ['a refusal', { success: false }, () => {}, 1],
  ['a sign-out', LOST, () => store.dispatch(UserSlice.setInitial()), 1],
  ['a newer request', LOST, (again: () => void) => again(), 2],
  ['the background', LOST, () => focusManager.setFocused(false), 1],
])('%s stops the repeats', async (_name, result, stop, count) => {
  const { action, asked, answer } = setUp();
  void store.dispatch(action());
  await answer(0, result);
  stop(() => void store.dispatch(action()));
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(asked).toHaveLength(count);
});

test('returning to the app resumes the repeats', async () => {
  const { action, asked, answer } = setUp();
  void store.dispatch(action());
  await answer(0, LOST);
  focusManager.setFocused(false);
  // The pause of 2 seconds runs out in the background, so on return the repeat is sent without a
  // further wait.
  await jest.advanceTimersByTimeAsync(MINUTE);
  focusManager.setFocused(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(asked).toHaveLength(2);
});

test('a late response does not replace a newer one', async () => {
  const { action, answer, stored } = setUp();
  void store.dispatch(action());
  void store.dispatch(action());
  await answer(1, 'new');
  await answer(0, 'old');
  expect(stored).toEqual(['new']);
});

test('a newer request that was lost is repeated although a late response has arrived', async () => {
  const { action, answer, stored } = setUp();
  void store.dispatch(action());
  void store.dispatch(action());
  // Request 2 is now marked as failed. The late success of request 1 is stored but doesn't clear
  // that mark, as 1 is not greater than 2, so the repeat still goes out.
  await answer(1, LOST);
  await answer(0, 'old');
  await jest.advanceTimersByTimeAsync(2_000);
  await answer(2, 'new');
  expect(stored).toEqual(['old', 'new']);
});

test("a response from before the user's change is dropped, and its caller gets the next one", async () => {
  const { action, asked, answer, stored } = setUp();
  const early = store.dispatch(action()).unwrap();
  // Marks request 1 as outdated and sends request 2, whose promise then also settles `early`.
  void store.dispatch(action.afterChange());
  await answer(0, 'before');
  await answer(1, 'after');
  expect(await early).toBe('after');
  expect(stored).toEqual(['after']);

  // Without a newer request, another one is sent.
  const next = store.dispatch(action()).unwrap();
  // Request 3 is both the newest and outdated, so its response triggers request 4 instead of being
  // stored.
  action.outdate();
  await answer(2, 'before');
  expect(asked).toHaveLength(4);
  await answer(3, 'latest');
  expect(await next).toBe('latest');
});
