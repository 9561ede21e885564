/*
 * Drives the retry loop with fake timers through a hang, a wake-up without a connection and a late
 * success.
 */
import type { ChaparResult } from '#/services/chapar/types';
import { readWithRetries } from './readWithRetries';

test('a phone that wakes before its connection is back sends the last repeat later', async () => {
  jest.useFakeTimers();
  let isConnected = false;
  const read = jest
    .fn(
      async (): Promise<ChaparResult> =>
        isConnected ? { success: true } : { success: false, isTemporary: true },
    )
    .mockReturnValueOnce(new Promise(() => {}));
  const result = readWithRetries(read);
  await jest.advanceTimersByTimeAsync(0);
  // Timers stand still while a phone sleeps, and all fire together when it wakes.
  jest.runOnlyPendingTimers();
  // The second request fails at once, but its 3.5-second timer still decides when the third goes
  // out: 2 s is too early, 4 s is enough.
  await jest.advanceTimersByTimeAsync(2_000);
  expect(read).toHaveBeenCalledTimes(2);
  isConnected = true;
  await jest.advanceTimersByTimeAsync(2_000);
  expect(await result).toEqual({ success: true });
  jest.useRealTimers();
});
