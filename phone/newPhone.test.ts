/*
 * Checks what the app does with its lock settings when the secure store yields no password. An
 * empty store resets them, while one that can't be read leaves the lock in place. `mockIsLocked`
 * chooses between the two, and the settings carry over from one start to the next.
 */
import { startApp } from './app';

let mockIsLocked = false;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async () => {
    if (mockIsLocked) throw new Error('User interaction is not allowed');
    return null;
  },
  setItemAsync: async () => {},
  deleteItemAsync: async () => {},
}));

test('a backup on a new phone brings no lock that nobody can open; one that may be opened stays', async () => {
  const first = await startApp();
  await first.screen.findByTestId('tab-HOME');
  const { store } = require('#/state/store');
  const { PrefsSlice } = require('#/state/prefs');
  const { act } = require('@testing-library/react-native/pure');
  await act(async () => {
    store.dispatch(PrefsSlice.setCurrentUser('09120000002'));
    store.dispatch(PrefsSlice.togglePinCode());
    store.dispatch(PrefsSlice.toggleBiometric());
  });

  // This start has to come before the readable one, which clears the settings and would leave no
  // lock to check.
  mockIsLocked = true;
  const unreadable = await startApp();
  await unreadable.button('1');
  expect(unreadable.screen.queryByTestId('tab-HOME')).toBeNull();

  mockIsLocked = false;
  const next = await startApp();
  await next.screen.findByTestId('tab-HOME');
  expect(require('#/state/store').store.getState().Prefs).toMatchObject({
    currentUser: null,
    pinCode: false,
    biometric: false,
  });
});
