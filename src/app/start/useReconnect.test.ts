/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { focusManager, onlineManager } from '@tanstack/react-query';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { UserSIdStorage } from '#/state/userRecords';
import { eventually, exchange, personOf } from '#/testing/openScreens';
import { openSession } from '#/testing/openSession';
import { renderHook } from '#/testing/renderHook';
import { useReconnect } from './useReconnect';

/**
 * The `mock` prefix is required: Jest hoists `jest.mock` above the imports and rejects factories
 * that use other outer variables.
 */
const mockSetup = jest.fn();
// The other loaders import font files.
jest.mock('./loaders', () => ({ useCoreLoad: () => ({ setup: mockSetup }) }));

test('the requests of the start are repeated on reconnect, for a hidden app on its return', async () => {
  const hook = renderHook(useReconnect);
  await hook.draw();
  const reconnect = () => {
    // Going offline first matters, because `onlineManager` notifies its listeners only when the
    // value changes.
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  };
  await hook.run(reconnect);
  expect(mockSetup).toHaveBeenCalledTimes(1);

  focusManager.setFocused(false);
  await hook.run(reconnect);
  // A second reconnect while hidden must not add up: the count stays at 1 here and becomes 2, not
  // 3, on the return.
  await hook.run(reconnect);
  expect(mockSetup).toHaveBeenCalledTimes(1);
  openSession(exchange, 'verified', 'token');
  // The token is set while the app is hidden, so the return has to load this user's data too.
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  await hook.run(() => focusManager.setFocused(true));
  expect(mockSetup).toHaveBeenCalledTimes(2);
  // Matches anything but null and undefined, so the four user fields only have to be filled.
  const loaded = expect.anything();
  await eventually(() =>
    expect(store.getState()).toMatchObject({
      User: { user: loaded, kycStatus: loaded, twoFaStatus: loaded, userCommissionFees: loaded },
      Cache: { preferenceFlags: { 'spot-trade': true } },
      Prefs: { favMarkets: [11, 2] },
    }),
  );
  // The app ignores push messages for other users.
  expect(UserSIdStorage.read()).toBe(personOf('verified').sId);
  await hook.unmount();
});
