// Loads the app's root module against a fake native crash reporter, then checks which options
// reached native code and what was passed to `wrap`.
jest.mock('#/constants/settings', () => ({
  ...jest.requireActual('#/constants/settings'),
  CRASH_REPORT_DSN: 'https://key@reports.example/1',
}));

test('crash reports contain touches, and no URLs recorded by native code, which may hold a phone number', () => {
  const { NativeModules } = require('react-native');
  const initNativeSdk = jest.fn(async () => true);
  const nothing = async () => null;
  // Any other method name yields a function that resolves to null, so the library can call
  // whatever it needs.
  NativeModules.RNSentry = new Proxy(
    {},
    { get: (_, name) => (name === 'initNativeSdk' ? initNativeSdk : nothing) },
  );
  // The spy must exist before `App` is loaded, because `wrap` runs while that module loads.
  const wrap = jest.spyOn(require('#/platform/crashReports').crashReports, 'wrap');
  const { App } = require('#/app/App');
  expect(initNativeSdk).toHaveBeenCalledWith(
    expect.objectContaining({ enableNetworkBreadcrumbs: false }),
  );
  // The component that records touches is around the app only if `init` was called before `wrap`.
  expect(wrap.mock.lastCall).not.toContain(App);
});
