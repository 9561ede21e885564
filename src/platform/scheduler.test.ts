/*
 * Checks with fake timers that work given to `afterInteractions` runs once, at the idle callback
 * or at the limit of 500 ms, whichever comes first, and not at all once it is called off.
 */
import { afterInteractions } from './scheduler';

/**
 * Lies beyond the 2000 ms that each case plays through, so the event doesn't happen.
 */
const NEVER = 60_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { when: 'the app falls idle first', idleAt: 20, calledOffAt: NEVER, runs: [20] },
  { when: 'the app falls idle too late', idleAt: 800, calledOffAt: NEVER, runs: [500] },
  { when: 'the app never falls idle', idleAt: NEVER, calledOffAt: NEVER, runs: [500] },
  { when: 'it is called off before both', idleAt: 20, calledOffAt: 10, runs: [] },
])('waiting work runs at $runs ms when $when', ({ idleAt, calledOffAt, runs }) => {
  // As on phones, `requestIdleCallback` ignores its `timeout` option.
  Object.assign(globalThis, {
    requestIdleCallback: (callback: () => void) => setTimeout(callback, idleAt),
    cancelIdleCallback: clearTimeout,
  });
  const start = Date.now();
  const ranAt: number[] = [];
  const callOff = afterInteractions(() => ranAt.push(Date.now() - start));
  setTimeout(callOff, calledOffAt);
  // Goes well past the limit, so that a second run would show up in `ranAt`.
  jest.advanceTimersByTime(2000);
  expect(ranAt).toEqual(runs);
});
