jest.mock('#/constants/settings', () => ({
  ...jest.requireActual('#/constants/settings'),
  CRASH_REPORT_DSN: 'https://key@reports.example/1',
}));

test('the native half of the crash reports notes no addresses, which may hold a phone number', () => {
  const { NativeModules } = require('react-native');
  const initNativeSdk = jest.fn(async () => true);
  const nothing = async () => null;
  NativeModules.RNSentry = new Proxy(
    {},
    { get: (_, name) => (name === 'initNativeSdk' ? initNativeSdk : nothing) },
  );
  require('#/utils/crashReporting').initSentry();
  expect(initNativeSdk).toHaveBeenCalledWith(
    expect.objectContaining({ enableNetworkBreadcrumbs: false }),
  );
});
