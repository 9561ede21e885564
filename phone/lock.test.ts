/*
 * Takes the whole app through its lock screen with a simulated fingerprint sensor, first without a
 * pin and then with one. `mockFinger` decides how the sensor answers the next request. The steps
 * build on what earlier ones have stored: sign in, switch biometrics on, then start the app again,
 * so their order matters.
 */
import common from '#/locales/fa/common';
import security from '#/locales/fa/security';
import { startApp } from './app';

const FINGER_KEY = 'باز کردن با اثر انگشت یا چهره';

let mockFinger: 'owner' | 'stranger' | 'unread' = 'owner';
/** The phone's fingerprint sensor. The stranger knows the pin of the phone, but not the app's. */
jest.mock('expo-local-authentication', () => {
  const library = jest.requireActual('expo-local-authentication');
  return {
    ...library,
    getEnrolledLevelAsync: async () => library.SecurityLevel.BIOMETRIC_STRONG,
    supportedAuthenticationTypesAsync: async () => [library.AuthenticationType.FINGERPRINT],
    authenticateAsync: async ({ disableDeviceFallback = false }) => {
      if (mockFinger === 'unread') throw new Error('The sensor has failed');
      // With the fallback allowed, the stranger succeeds by means of the phone's pin. The app
      // therefore has to ask with `disableDeviceFallback: true`; if it leaves this out, the
      // default of false lets the stranger in.
      return mockFinger === 'owner' || !disableDeviceFallback
        ? { success: true }
        : { success: false, error: 'authentication_failed' };
    },
  };
});

const startAndTryFingers = async ({ hasPin }: { hasPin: boolean }) => {
  const { screen, press, button } = await startApp();
  // The stranger has to come first, as the owner's finger opens the lock and leaves nothing to
  // try.
  mockFinger = 'stranger';
  await press(button(FINGER_KEY));
  await screen.findByText(security.wrongPassCode);
  expect(screen.queryByTestId('tab-HOME')).toBeNull();
  // With a pin there is a keypad, recognised by its key 1. Without one the masked number is shown,
  // where 09120000002 becomes 0912***0002.
  expect(screen.queryAllByRole('button', { name: '1' })).toHaveLength(hasPin ? 1 : 0);
  expect(screen.queryAllByText('0912***0002')).toHaveLength(hasPin ? 0 : 1);

  mockFinger = 'owner';
  await press(button(FINGER_KEY));
  await screen.findByTestId('tab-HOME');
};

test("the owner's finger opens the lock and a stranger's doesn't, alone or beside a pin", async () => {
  const { screen, press, button, signIn } = await startApp();
  await signIn('09120000002');
  await press(screen.findByTestId('tab-PROFILE'));
  await press(button('امنیت'));
  // Only the owner's press moves the switch.
  for (mockFinger of ['unread', 'stranger', 'owner'] as const) {
    // If just one of the first two presses counted, the owner's press would switch biometrics off
    // again and no checked switch would be found.
    await press(screen.findByRole('switch', { name: security.biometric }));
  }
  await screen.findByRole('switch', { name: security.biometric, checked: true });
  await startAndTryFingers({ hasPin: false });

  await require('#/data/person/session/pinCode').PinCodeStorageModal.write('1357');
  await startAndTryFingers({ hasPin: true });

  // Whoever has forgotten the pin may not be the owner, so the saved password is removed.
  const locked = await startApp();
  await locked.press(locked.button(security.forgotPin));
  await locked.press(locked.button(common.buttons.confirm));
  await locked.screen.findByTestId('tab-HOME');
  const { CredentialManager } = require('#/platform/credentials');
  expect(await CredentialManager.getSavedPassword()).toBeNull();
});
