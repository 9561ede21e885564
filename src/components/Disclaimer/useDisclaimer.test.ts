/** @jest-environment ./src/testing/exchangeEnvironment.ts */
import { AuthChapar } from '#/services/auth/authChapar';
import type { PreferenceFlagKey } from '#/services/user/types';
import { AccountSlice } from '#/state/account';
import { CacheSlice } from '#/state/cache';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';
import { renderHook } from '#/testing/renderHook';
import type { Sandbox } from '../../../sandbox/server';
import { useDisclaimer } from './useDisclaimer';

/**
 * Shared by all tests and cleared after each one, so that the counted calls belong to the current
 * test.
 */
const onDeny = jest.fn();
// The hook runs here without a navigator, so the focus is fixed. If it were false, the effect in
// the hook would return at once and no sheet would open.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// An empty object is enough: each sheet gets `onDeny`, so the hook never reaches `canGoBack`.
jest.mock('#/data/ui/navigation', () => ({ useAppNavigation: () => ({}) }));

const { exchange } = globalThis as unknown as { exchange: Sandbox };

/**
 * Signs in through the real login service and fills the store with the person's data. It returns a
 * function and not a number, because the margin accounts must be counted after the consent, not at
 * sign-in.
 */
const signIn = async (key: string) => {
  const person = exchange.state.people.find((one) => one.key === key);
  const { data } = await AuthChapar.loginWithPass({
    email: person?.email ?? '',
    password: person?.password ?? '',
  });
  store.dispatch(UserSlice.setUserToken(data?.userToken ?? null));
  await store.dispatch(UserActions.getTwoFaStatusAction());
  await store.dispatch(UserActions.getPersonalInfoAction());
  return () =>
    [...exchange.state.accounts.values()].filter(
      ({ personId, type }) => personId === person?.id && type === 'CROSS_MARGIN',
    ).length;
};

/**
 * Makes the server refuse one request to this path with status 400. `times: 1` lets a later
 * attempt succeed.
 */
const refuse = (path: string) =>
  exchange.interference.disturbances.push({
    path,
    action: 'refuse',
    times: 1,
    seconds: 0,
    httpStatus: 400,
    description: { en: '', fa: '' },
  });

const drawn: { unmount: () => Promise<void> }[] = [];
/**
 * The sheet is registered before it is drawn, so that it is unmounted even if drawing fails.
 */
const ask = async (product: PreferenceFlagKey) => {
  const sheet = renderHook(() => useDisclaimer({ product, onDeny }));
  drawn.push(sheet);
  await sheet.draw();
  return sheet;
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
// `splice(0)` hands over the sheets and empties the list in one step. They are unmounted before
// the store is reset, as the reset would otherwise run their effects again.
afterEach(async () => {
  for (const sheet of drawn.splice(0)) await sheet.unmount();
  for (const slice of [UserSlice, AccountSlice, CacheSlice]) store.dispatch(slice.setInitial());
  exchange.interference.disturbances.length = 0;
  onDeny.mockClear();
});

test('guests are asked nothing', async () => {
  expect((await ask('cross-margin')).current().open).toBe(false);
});

// The last column counts only `CROSS_MARGIN` accounts, so `spot-grid` expects 0 although it does
// create a sub-account user.
test.each([
  ['verified', 'cross-margin', 1],
  ['bots', 'isolated-margin', 1],
  ['cards', 'spot-grid', 0],
  ['margin', 'cross-margin', 1],
] as const)('%s, who accepts %s, has %i margin accounts', async (key, product, count) => {
  const marginAccounts = await signIn(key);
  const sheet = await ask(product);
  expect(sheet.current().open).toBe(true);

  await sheet.run(() => sheet.current().onConfirm());
  expect(sheet.current().open).toBe(false);
  expect(onDeny).not.toHaveBeenCalled();
  expect(marginAccounts()).toBe(count);
  expect(store.getState().Account.isMarginUser).toBe(count === 1);
  expect(store.getState().Account.betaService?.subAccount).toBe(true);
  // The consent is read back from the server in the background.
  const isKnown = () => store.getState().Cache.preferenceFlags[product];
  // Gives the background request up to 50 rounds and stops as soon as the flag arrives. If it
  // never does, the next line fails.
  for (let i = 0; i < 50 && !isKnown(); i++) await sheet.run(() => {});
  expect(isKnown()).toBe(true);
});

test('a margin account that was refused comes with the next visit', async () => {
  const marginAccounts = await signIn('new');
  refuse('wallet/api/v1/users/accounts');
  const sheet = await ask('cross-margin');
  await sheet.run(() => sheet.current().onConfirm());
  // The second visit mounts a new hook whose `hasJustAccepted` is false, so its effect creates the
  // account that is missing.
  await ask('cross-margin');
  expect(marginAccounts()).toBe(1);
});

test('a consent that could not be saved can still be refused', async () => {
  await signIn('new');
  const sheet = await ask('martingale');
  // Set up after the sheet is drawn, so that no request made while drawing can use up the single
  // refusal.
  refuse('user/settings');
  await sheet.run(() => sheet.current().onConfirm());
  expect(store.getState().Cache.preferenceFlags.martingale).toBeFalsy();

  // `onClose` does nothing while `isConfirmed` is true, so the call to `onDeny` proves that the
  // failed save has reset it.
  await sheet.run(() => sheet.current().onClose());
  expect(sheet.current().open).toBe(false);
  expect(onDeny).toHaveBeenCalledTimes(1);
});
