const NAMES = ['COOKIE_KEY', 'CAPTCHA_SITE_KEY', 'UPDATE_VERIFY_KEY'];

afterEach(() => {
  jest.restoreAllMocks();
  for (const name of ['EXCHANGE_ORIGIN', ...NAMES]) delete process.env[`EXPO_PUBLIC_${name}`];
});

test.each<[string, string | undefined, string[], string[]]>([
  ['the sandbox on this computer', undefined, [], []],
  ['the sandbox as a phone reaches it', 'http://192.168.1.5:8080', [], []],
  ['an exchange that sets its origin only', 'https://exchange.test', [], NAMES],
  ['an exchange with a key of its own', 'https://exchange.test', ['COOKIE_KEY'], NAMES.slice(1)],
])('%s', (_, origin, given, missing) => {
  if (origin) process.env.EXPO_PUBLIC_EXCHANGE_ORIGIN = origin;
  for (const name of given) process.env[`EXPO_PUBLIC_${name}`] = 'ab'.repeat(16);
  const print = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.isolateModules(() => {
    const settings: typeof import('./settings') = require('./settings');
    settings.checkSettings();
    expect(Boolean(settings.CAPTCHA.siteKey)).toBe(!missing.includes('CAPTCHA_SITE_KEY'));
  });
  const said = print.mock.calls.flat().join();
  expect(NAMES.filter((name) => said.includes(name))).toEqual(missing);
});
