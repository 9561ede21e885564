/*
 * Runs the update rules against the app's own store, with the native module replaced by a fake.
 * `offer` builds a response whose `meta` signature fits, the tests pass it through `policy` or
 * `CodePushFunctions`, and then read the outcome from the store, the mocks and `shown`. The store
 * outlives a test, so `beforeEach` must put back the cache and the state 'stale', without which
 * `onDataUpdate` downloads nothing.
 */
import { SVCodePushModule } from '#/platform/updateModule';
import type { CodePushResponse } from '#/services/codePush/types';
import { CacheSlice } from '#/state/cache';
import { CodePushSlice } from '#/state/codePush';
import { store } from '#/state/store';
import { DeviceFunction } from '#/utils/deviceFunction';
import { setToastHost, type ToastEntry } from '#/utils/toastHost';
import { CodePushBundleFunctions } from './codePushModule';
import { CodePushFunctions } from './nativeUpdate';
import { updatePolicy as policy } from './useCodePush';

/** A phone's native side, which can install bundles. A signature is simply the signed text. */
jest.mock('#/platform/updateModule', () => ({
  SVCodePushModule: {
    available: true,
    downloadBundle: async (url: string) => url,
    // The fake download returns its url as the path, so url 'new' with version 2 is verified only
    // by the signature 'new 2'.
    verifyBundle: async (path: string, signature: string, _key: string, version: number) =>
      signature === `${path} ${version}`,
    verifyUpdate: async (meta: unknown, signature: string) => signature === JSON.stringify(meta),
    wasTried: (signature: string) => signature === 'dropped',
    setBundle: jest.fn(async () => undefined),
    reloadBundle: jest.fn(async () => undefined),
  },
}));

const setBundle = jest.mocked(SVCodePushModule.setBundle);
const openLink = jest.spyOn(DeviceFunction, 'openLink').mockResolvedValue(true);
const shown: ToastEntry[] = [];

/**
 * Signs whatever `meta` it is given. A test that spreads another `meta` over the result keeps the
 * old signature, and so gets a response that fails the check.
 */
const offer = (fields: Partial<CodePushResponse>): CodePushResponse => {
  const meta = fields.meta ?? {};
  return {
    type: 'native_update',
    changelogs: [],
    openInAppUpdate: false,
    latestNativeVersion: '4.0',
    meta_signature: JSON.stringify(meta),
    ...fields,
    meta,
  };
};

/**
 * A time without a zone is read as local time, which is also what the calendar days are counted
 * in.
 */
const at = (text: string) => jest.setSystemTime(new Date(text));

beforeEach(() => {
  // These three stay real, so that async work queued through them goes on while the clock stands
  // still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Clears the recorded calls but keeps the implementations, so `openLink` still opens nothing.
  jest.clearAllMocks();
  shown.length = 0;
  setToastHost({ show: (entry) => shown.push(entry) });
  store.dispatch(CacheSlice.setInitial());
  store.dispatch(CodePushSlice.setState('stale'));
});
afterEach(() => jest.useRealTimers());

test('only a script that is signed is set for the next start', async () => {
  const meta = { bundle_url: 'new', latest_js_version: 2 };
  const fields = { type: 'js_update', bundle_signature: 'new 2', meta };
  const update = offer(fields);

  // The `meta` is valid here, so the download starts; the bundle then fails its own check for
  // version 2. The state stays 'downloading' until `onRefetching(false)`, which is why the manual
  // check returns false.
  await policy.onDataUpdate({ ...update, bundle_signature: 'new 1' });
  expect(setBundle).not.toHaveBeenCalled();
  expect(store.getState().CodePush.state).toBe('downloading');
  expect(policy.onManuallyCheckUpdateMiddleware()).toBe(false);

  policy.onRefetching(false);
  // The signature belongs to the former `meta`, so this ends in `validateMeta`, before the state
  // changes.
  await policy.onDataUpdate({ ...update, meta: { ...meta, bundle_url: 'changed on the way' } });
  const old = { ...meta, latest_js_version: '1' };
  // All three get past `validateMeta` and stop in `offeredScript`: no type, a version that is not
  // newer, and a bundle already tried. The 3 in `latestJsVersion` lies outside `meta` and does not
  // count.
  for (const nothing of [{ type: '' }, { meta: old }, { bundle_signature: 'dropped' }]) {
    await policy.onDataUpdate(offer({ ...fields, ...nothing, latestJsVersion: 3 }));
  }
  expect(store.getState().CodePush.state).toBe('stale');

  setBundle.mockRejectedValueOnce(new Error('disk full'));
  await policy.onDataUpdate(update);
  expect(store.getState().CodePush.state).toBe('downloading');

  policy.onRefetching(false);
  // Had `bundleUrl` been used, the text to sign would be 'unsigned 2' and the check would fail.
  // The two calls of `setBundle` are the rejected one above and this one.
  await policy.onDataUpdate({ ...update, bundleUrl: 'unsigned' });
  expect(setBundle).toHaveBeenCalledTimes(2);
  expect(store.getState().CodePush.state).toBe('waiting');
  expect(shown.at(-1)?.text2).toBeTruthy();

  // The rejection is used up by the first call, so only the second gets as far as the restart.
  setBundle.mockRejectedValueOnce(new Error('disk full'));
  const restart = jest.spyOn(DeviceFunction, 'restart').mockImplementation(() => {});
  await CodePushBundleFunctions.checkForUpdatesWithUrl('new', 'new 2', 2);
  expect(restart).not.toHaveBeenCalled();
  await CodePushBundleFunctions.checkForUpdatesWithUrl('new', 'new 2', 2);
  expect(restart).toHaveBeenCalledTimes(1);
});

test('a new installed version is urged by calendar days and then forced', () => {
  // The response must be stored first, because the check reads it from the store.
  const see = (answer: CodePushResponse) => {
    store.dispatch(CodePushSlice.setCodePushResponse(answer));
    CodePushFunctions.checkNativeUpdateFirstSeen();
  };
  const answer = offer({ nativeDeadlineDays: 3, warningStartDayCount: 1, reminderInHour: 2 });
  // Ten minutes before midnight, so that calendar days and spans of 24 hours give different
  // results below.
  at('2026-03-01T23:50');
  see(answer);
  expect(policy.shouldShowUpdateModal()).toBe(true);
  policy.setLastSeen();

  // Warnings start on the 3rd, as 1 < 3 - 1. Reminders need two full days since `setLastSeen`,
  // reached at 23:50 on the 3rd. Force needs a day later than 1 + 3, so the 4th is still free and
  // the 5th is not.
  const days: [string, { warns: boolean; shows: boolean; forces: boolean }][] = [
    ['2026-03-02T23:55', { warns: false, shows: false, forces: false }],
    ['2026-03-03T00:05', { warns: true, shows: false, forces: false }],
    ['2026-03-03T23:55', { warns: true, shows: true, forces: false }],
    ['2026-03-04T23:55', { warns: true, shows: true, forces: false }],
    ['2026-03-05T00:05', { warns: true, shows: true, forces: true }],
  ];
  for (const [time, expected] of days) {
    at(time);
    // Start-up continues without a slow response; the days counted so far must stay.
    store.dispatch(CodePushSlice.setCodePushResponse(null));
    CodePushFunctions.checkNativeUpdateFirstSeen();
    see(answer);
    expect([
      time,
      {
        warns: policy.updateModalIsInWarningMode(),
        shows: policy.shouldShowUpdateModal(),
        forces: policy.isForceUpdate(answer),
      },
    ]).toEqual([time, expected]);
  }

  // Another version starts the count afresh and clears `lastSeen`, so the modal is due at once but
  // not forced.
  see({ ...answer, latestNativeVersion: '5.0' });
  expect(policy.isForceUpdate(store.getState().CodePush.codePushResponse)).toBe(false);
  expect(policy.shouldShowUpdateModal()).toBe(true);
  see(offer({ type: '' }));
  expect(store.getState().Cache).toMatchObject({ nativeUpdateFirstSeen: null, lastSeen: null });
});

test('an answer that nobody has signed leads nowhere', async () => {
  const unsigned = offer({ type: '', nativeForce: true, downloadUrl: 'https://evil.test' });
  expect(await policy.validateMeta(unsigned)).toBe(true);
  expect(policy.isForceUpdate(unsigned)).toBe(false);
  await policy.openDownloadLink(unsigned);
  expect(openLink).not.toHaveBeenCalled();

  const signed = { meta: { download_url: 'https://good.test' }, downloadUrl: 'https://evil.test' };
  await policy.openDownloadLink(offer(signed));
  expect(openLink).toHaveBeenLastCalledWith('https://good.test');
  // An address that is not http or https throws inside `openDownloadLink`, which logs it, so the
  // count stays at 1.
  await policy.openDownloadLink(offer({ meta: { download_url: 'intent://odd' } }));
  expect(openLink).toHaveBeenCalledTimes(1);
  await policy.openDownloadLink(offer({ downloadUrl: 'https://evil.test' }));
  expect(openLink).toHaveBeenLastCalledWith(expect.stringMatching(/\/store\/app\/com\.sorvena/));
});
