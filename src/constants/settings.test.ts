/**
 * Loads the settings anew under different environment variables and checks which keys and hosts
 * are reported. Each row gives variables without their EXPO_PUBLIC_ prefix, then the keys expected
 * to be missing and the hosts expected to be unencrypted. The constants are computed on import, so
 * the variables must be set before the isolated module is required.
 */
const KEYS = ['COOKIE_KEY', 'CAPTCHA_SITE_KEY', 'UPDATE_VERIFY_KEY'];
const KEY = 'ab'.repeat(16);
const PHONE_SANDBOX = { EXCHANGE_ORIGIN: 'http://192.168.1.5:8080' };
const EXCHANGE = { EXCHANGE_ORIGIN: 'https://exchange.test' };

const environment = process.env;
afterEach(() => {
  jest.restoreAllMocks();
  process.env = environment;
});

test.each<[string, Record<string, string>, string[], string[]]>([
  ['the sandbox on this computer', {}, [], []],
  ['the sandbox as a phone reaches it', PHONE_SANDBOX, [], []],
  [
    'the sandbox beside a real service of others',
    { ...PHONE_SANDBOX, LIVE_CHAT_HOST: 'https://chat.test' },
    [],
    [],
  ],
  ['an exchange that sets its origin only', EXCHANGE, KEYS, []],
  ['an exchange with a key of its own', { ...EXCHANGE, COOKIE_KEY: KEY }, KEYS.slice(1), []],
  ['an API without https', { ...EXCHANGE, API_HOST: 'http://api.test' }, KEYS, ['api']],
  ['a line without wss', { ...EXCHANGE, WEBSOCKET_HOST: 'ws://line.test' }, KEYS, ['websocket']],
])('%s', (_, given, missing, plain) => {
  // The row's variables go into a copy, so putting the saved object back undoes them.
  process.env = { ...environment };
  for (const [name, value] of Object.entries(given)) process.env[`EXPO_PUBLIC_${name}`] = value;
  const print = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.isolateModules(() => {
    const settings: typeof import('./settings') = require('./settings');
    settings.checkSettings();
    expect(Boolean(settings.CAPTCHA.siteKey)).toBe(!missing.includes('CAPTCHA_SITE_KEY'));
  });
  const said = print.mock.calls.flat().join();
  expect(KEYS.filter((name) => said.includes(name))).toEqual(missing);
  // A malformed host would be matched here too, so an empty list also rules that out.
  expect([...said.matchAll(/host "(\w+)"/g)].map(([, name]) => name)).toEqual(plain);
});
