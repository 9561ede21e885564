/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { AuthChapar } from '#/services/auth/authChapar';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import type { Sandbox } from '../../../../sandbox/server';
import { useMissingUserData } from './useMissingUserData';
import { loadUserData } from './userData';

const { exchange } = globalThis as unknown as { exchange: Sandbox };

// The losses are set up after the login and before the first load, so they hit the load that the
// hook must later make good.
test('ways to deposit and wallets whose answers were lost at the sign-in are asked for again', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const { setTimeout: realTimeout } = globalThis;
  // These are the hook's first two pauses: 5 s, then 2 × 5 s. They run at once here, while the
  // later ones of 20 s and 30 s keep their length, so the data has to arrive within two attempts.
  const isPause = (time?: number) => time === 5_000 || time === 10_000;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((work: () => void, time?: number) =>
      realTimeout(work, isPause(time) ? 0 : time)) as typeof setTimeout);

  const { data } = await AuthChapar.loginWithPass({
    email: 'margin@sandbox.test',
    password: 'Sandbox1!',
  });
  store.dispatch(UserSlice.setUserToken(data?.userToken ?? null));
  const lost = { times: 1, seconds: 0, httpStatus: 500, description: { en: '', fa: '' } };
  for (const path of ['betaTestService', 'users/accounts']) {
    exchange.interference.disturbances.push({ ...lost, path, action: 'gateway' });
  }
  await loadUserData();
  // Proves that the first load really lacked this answer; otherwise the hook would have nothing to
  // repeat and the test would show nothing.
  expect(store.getState().Account.betaService).toBeNull();

  const hook = renderHook(useMissingUserData);
  await hook.draw();
  const hasWallets = () => store.getState().Account.isMarginUser;
  // Polls up to 100 times at 50 ms, so about 5 s at most, and stops as soon as the wallets are
  // known.
  for (let i = 0; i < 100 && !hasWallets(); i++) {
    await hook.run(() => new Promise((resolve) => realTimeout(resolve, 50)));
  }
  expect(hasWallets()).toBe(true);
  expect(store.getState().Account.betaService?.ipgDeposit).toBe(true);
  await hook.unmount();
});
