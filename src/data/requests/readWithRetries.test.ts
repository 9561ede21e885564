import { readWithRetries } from './readWithRetries';

test('a phone that slept since the first request waits for the response to the last one', async () => {
  jest.useFakeTimers();
  const read = jest
    .fn()
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValue({ success: true });
  const result = readWithRetries(read);
  await jest.advanceTimersByTimeAsync(0);
  expect(read).toHaveBeenCalledTimes(1);
  // Timers stand still while a phone sleeps, and all fire together when it wakes.
  jest.runOnlyPendingTimers();
  expect(await result).toEqual({ success: true });
  jest.useRealTimers();
});
