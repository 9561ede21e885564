import { Platform } from 'react-native';
import { startApp } from './app';

const mockLink = jest.fn();
jest.mock('react-native/Libraries/Linking/Linking', () => ({
  __esModule: true,
  default: {
    getInitialURL: async () => mockLink(),
    addEventListener: () => ({ remove: () => {} }),
  },
}));

type OpenApp = Pick<Awaited<ReturnType<typeof startApp>>, 'screen' | 'wait'>;

const shownPage = async ({ screen, wait }: OpenApp) => {
  await screen.findByTestId('tab-HOME');
  await wait(1500);
  return screen.queryByTestId('order-price') ? 'market' : 'home';
};

test('the link that opened the app is followed once, however often the script starts anew', async () => {
  mockLink.mockReturnValue('https://exchange.example/app/markets/2');
  const restart = () => {
    const { restartApp } = require('#/platform/appControl');
    Object.assign(Object(globalThis).expo, { reloadAppAsync: async () => {} });
    restartApp();
  };
  const start = async () => shownPage(await startApp());
  // As on a first start, which restarts to set the writing direction before a screen is rendered.
  restart();
  expect(await start()).toBe('market');
  restart();
  expect(await start()).toBe('home');
  restart();
  expect(await start()).toBe('home');
  // The user opens the app with the link again.
  expect(await start()).toBe('market');
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid(
  'each link that opens the app again after a back press has left it is followed',
  async () => {
    mockLink.mockReturnValue('https://exchange.example/app/markets/2');
    const app = await startApp();
    expect(await shownPage(app)).toBe('market');
    // Android recreates the activity, for example when the user has changed the font size.
    expect(await shownPage(await app.reopen())).toBe('home');

    const { constants } = require('react-native').Platform;
    constants.Version = 31;
    for (const market of [2, 11]) {
      require('#/platform/appControl').exitApp();
      mockLink.mockReturnValue(`https://exchange.example/app/markets/${market}`);
      expect(await shownPage(await app.reopen())).toBe('market');
    }

    // Android 11 keeps the activity after a back press, and may recreate it later.
    constants.Version = 30;
    require('#/platform/appControl').exitApp();
    expect(await shownPage(await app.reopen())).toBe('home');
  },
);
