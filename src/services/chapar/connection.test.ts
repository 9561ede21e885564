/*
 * Checks how `isReachable` decides while `onlineManager` reports no connection, using fake timers
 * and a replaced `fetch`. Whether a server has responded is module state that both tests share, so
 * each ends by going online: the next switch to offline then clears it.
 */
import { onlineManager } from '@tanstack/react-query';
import { isReachable } from './connection';

test('on a connection that needs 11 s for each response, the second change is sent', async () => {
  jest.useFakeTimers();
  const send = jest.fn(() => new Promise((resolve) => setTimeout(resolve, 11_000)));
  globalThis.fetch = send as unknown as typeof fetch;
  onlineManager.setOnline(false);
  const first = isReachable('https://exchange.test/api/x');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await first).toBe(false);
  await jest.advanceTimersByTimeAsync(1_000);
  // The reply came at 11 s, after the first call had given up at 10 s. It still counted, so no
  // second request is needed.
  expect(await isReachable('https://exchange.test/api/x')).toBe(true);
  expect(send).toHaveBeenCalledTimes(1);

  // Another report of a lost connection.
  onlineManager.setOnline(true);
  onlineManager.setOnline(false);
  send.mockRejectedValue(new TypeError('Failed to fetch'));
  expect(await isReachable('https://exchange.test/api/x')).toBe(false);
  onlineManager.setOnline(true);
  jest.useRealTimers();
});

test('a response that arrives a minute later, in the background of a phone, sends no change', async () => {
  jest.useFakeTimers();
  let respond = () => {};
  globalThis.fetch = (() => new Promise<void>((resolve) => (respond = resolve))) as never;
  onlineManager.setOnline(false);
  const change = isReachable('https://exchange.test/api/x');
  // The clock goes on, but no timer fires.
  jest.setSystemTime(Date.now() + 60_000);
  // 60 s exceed the limit of twice 10 s, so this change is refused, yet the response counts for
  // the next one.
  respond();
  expect(await change).toBe(false);
  expect(await isReachable('https://exchange.test/api/x')).toBe(true);
  onlineManager.setOnline(true);
  jest.useRealTimers();
});
