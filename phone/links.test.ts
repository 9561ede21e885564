import { startApp } from './app';

const mockLink = jest.fn();
jest.mock('react-native/Libraries/Linking/Linking', () => ({
  __esModule: true,
  default: {
    getInitialURL: async () => mockLink(),
    addEventListener: () => ({ remove: () => {} }),
  },
}));

test('the link that opened the app is followed once, however often the script starts anew', async () => {
  mockLink.mockReturnValue('https://exchange.example/app/markets/2');
  const restart = () => {
    const { restartApp } = require('#/platform/appControl');
    Object.assign(Object(globalThis).expo, { reloadAppAsync: async () => {} });
    restartApp();
  };
  const start = async () => {
    const { screen, wait } = await startApp();
    await screen.findByTestId('tab-HOME');
    await wait(1500);
    return screen.queryByTestId('order-price') ? 'market' : 'home';
  };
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
