/** @jest-environment node */
import { MAIN } from './paths';
import { createSandbox } from './server';

type Sandbox = Awaited<ReturnType<typeof createSandbox>>;

let sandbox: Sandbox;
beforeEach(async () => {
  // Each test gets its own sandbox, so changes made through the doors do not leak into the next
  // one.
  sandbox = await createSandbox({ quiet: true });
});
afterEach(() => sandbox.close());

/**
 * `inject` hands the request to the app without a network connection, which also lets a test
 * choose the caller's address.
 */
const send = async (
  method: 'GET' | 'POST',
  url: string,
  payload?: object,
  remoteAddress?: string,
) => (await sandbox.app.inject({ method, url, payload, remoteAddress })).statusCode;

test('a reset takes back what the doors have changed', async () => {
  const { market, realtime } = sandbox.app.sandbox;
  const beat = jest.spyOn(market, 'beat');
  // Makes order book 11 look watched although no client is connected.
  jest.spyOn(realtime, 'channels').mockReturnValue(['orderbook:11']);
  // Counts only beats whose second argument is 0.6, which sets them apart from other calls of the
  // same method.
  const watchedBeats = () =>
    beat.mock.calls.filter(([, tradeChance]) => tradeChance === 0.6).length;

  // One beat in 100 seconds, far slower than the wait at the end, so a beat seen there shows that
  // the tempo was taken back.
  await send('POST', '/sandbox/tempo', { perSecond: 0.01 });
  await send('POST', '/sandbox/line', { seconds: 100 });
  // Nine times, so the disturbance would still be in force after the single call below if the
  // reset kept it.
  await send('POST', '/sandbox/answers', { path: '/ping', action: 'gateway', times: 9 });
  expect(await send('GET', `${MAIN}/ping`)).toBe(504);
  expect(realtime.isCut()).toBe(true);

  await send('POST', '/sandbox/reset');
  expect(await send('GET', `${MAIN}/ping`)).toBe(200);
  expect(realtime.isCut()).toBe(false);
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(watchedBeats()).toBeGreaterThan(0);
});

test('others in the network reach the exchange, but not its doors', async () => {
  const phone = '192.168.1.20';
  expect(await send('GET', `${MAIN}/ping`, undefined, phone)).toBe(200);
  // Includes a doubled and a trailing slash, because other spellings of a door must be refused
  // too.
  for (const door of ['/sandbox/people', '//sandbox/people/', '/sandbox/feedback', '/sandbox']) {
    expect(await send('GET', door, undefined, phone)).toBe(403);
    // The local address in its IPv6-mapped form, which has to count as local.
    expect(await send('GET', door, undefined, '::ffff:127.0.0.1')).toBe(200);
  }
  expect(await send('POST', '/sandbox/reset', {}, phone)).toBe(403);
});
