/*
 * Checks the log's delayed write, its masking and its one-hour limit on fake timers. Each test
 * starts with two stored entries, of which only `/a` is young enough to survive the next write.
 */
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { MMKVStorage } from '#/state/storages';
import { NetworkLogStorage } from './networkLog';

const HOUR = 3_600_000;
const urls = () => NetworkLogStorage.read().map(({ url }) => url);

beforeEach(() => {
  jest.useFakeTimers();
  const entry = (url: string, age: number) => ({ method: 'GET', url, timestamp: Date.now() - age });
  // An age of exactly 3,600,000 ms is still kept: `/old` exceeds it by one.
  MMKVStorage.setItem(LOCAL_STORAGE_KEYS.NETWORK_LOGS, [entry('/old', HOUR + 1), entry('/a', 1)]);
});
afterEach(() => jest.useRealTimers());

test('after a start, one write deletes old entries and adds the first requests', () => {
  const write = jest.spyOn(MMKVStorage, 'setItem');
  NetworkLogStorage.dropOld();
  NetworkLogStorage.write([{ method: 'GET', url: '/b' }]);
  jest.runAllTimers();
  expect(write).toHaveBeenCalledTimes(1);
  expect(urls()).toEqual(['/a', '/b']);
});

test('secrets are masked in all parts of a stored request', () => {
  const request = (token: string) => ({
    url: `/b?token=${token}`,
    requestBody: { token },
    responseBody: { token },
  });
  NetworkLogStorage.write([{ method: 'POST', ...request('secret') }]);
  // Reading stores the waiting entries at once, so no timer has to run here.
  expect(NetworkLogStorage.read().at(-1)).toMatchObject(request('***'));
});

test('old entries are not shown even before that write', () => {
  NetworkLogStorage.dropOld();
  expect(urls()).toEqual(['/a']);
});
