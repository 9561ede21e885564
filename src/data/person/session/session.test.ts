/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { restartApp } from '#/platform/appControl';
import { secureStore } from '#/platform/secureStore';
import { AuthChapar } from '#/services/auth/authChapar';
import { NotificationsChapar } from '#/services/notifications/notificationsChapar';
import { AccountSlice } from '#/state/account';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { rootReducer } from '#/state/rootReducer';
import { MMKVStorage } from '#/state/storages';
import { store } from '#/state/store';
import { UserSelectors, UserSlice } from '#/state/user';
import {
  TwoFaStatusStorageModel,
  UserAccountsStorageModal,
  UserStorageModel,
} from '#/state/userRecords';
import { WebSession } from '#/state/webSession';
import { renderHook } from '#/testing/renderHook';
import { setToastHost } from '#/utils/toastHost';
import type { Disturbance } from '../../../../sandbox/interference';
import type { Sandbox } from '../../../../sandbox/server';
import { navigationRef } from '../../ui/navigationRef';
import { PinCodeStorageModal, usePinCode } from './pinCode';
import { UserTokenStorageModal } from './userTokens';
import { useUserLoad } from './useUserLoad';

// Replaced so that a requested restart can be counted while the test goes on in the same process.
jest.mock('#/platform/appControl', () => ({ restartApp: jest.fn(), exitApp: jest.fn() }));

const { exchange } = globalThis as unknown as { exchange: Sandbox };
const state = () => store.getState();

const personOf = (key: string) => {
  const person = exchange.state.people.find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  return person;
};

/**
 * Takes the password step only. The token is neither stored nor put into the state here, because
 * that is the part of the sign-in under test.
 */
const tokenOf = async (key: string) => {
  const { email, password } = personOf(key);
  const { data } = await AuthChapar.loginWithPass({ email, password: password ?? '' });
  if (!data) throw new Error('No token');
  return data.userToken;
};

/**
 * With this status `twoFaCheck` signs in at once: the first factor is enabled and passed, and
 * `isGAuthEnable` asks for no second one.
 */
const CONFIRMED = {
  isTwoFaEnable: true,
  isTwoFaOk: true,
  isGAuthEnable: false,
  isGAuthOk: false,
  isApproved: true,
};

/**
 * Drawn once and shared by all tests, so each test has to leave nobody signed in.
 */
const session = renderHook(useUserLoad);
const dispatched = jest.fn();

/** The last route that the app opened, with its parameters. */
const wentTo = () => dispatched.mock.lastCall?.[0].payload;

/**
 * The username is separate from the person, so that a test can sign in one person under another
 * spelling or identifier. Without `isAdding`, `setupNewUser` skips its check for a duplicate
 * account.
 */
const signIn = async (key: string, username = personOf(key).cellNumber, isAdding = false) => {
  const token = await tokenOf(key);
  await session.run(() => session.current().twoFaCheck(token, username, isAdding));
};

/** The user data that a start restores before the server has responded. */
const knownAtStart = async () => {
  // Empties the user slice alone. The current user in the preferences and the stored records stay,
  // as they would after a restart.
  store.dispatch(UserSlice.setInitial());
  let known = state().User;
  await session.run(async () => {
    await session.current().setup();
    // Read inside the callback, as soon as `setup` resolves. Once `run` has ended, responses of
    // the exchange could already be in the state.
    known = state().User;
  });
  return known;
};

/**
 * Without other settings a matching request is refused with status 500 up to 99 times, so that
 * repeated attempts fail as well.
 */
const disturb = (disturbance: Pick<Disturbance, 'path'> & Partial<Disturbance>) =>
  exchange.interference.disturbances.push({
    action: 'refuse',
    times: 99,
    seconds: 0,
    httpStatus: 500,
    description: { en: '', fa: '' },
    ...disturbance,
  });

/** Registers the device for the current user's push messages. */
const registerDevice = async () => {
  // The registration is kept on both sides, by the exchange and as an id in the state, so a test
  // can tell whether leaving an account also removes it from the exchange.
  const { data } = await NotificationsChapar.setUserFirebaseToken({ token: 'device' });
  if (!data) throw new Error('No registration');
  store.dispatch(AccountSlice.setFirebaseTokenId(data.id));
};
/** The registered devices. The exchange deletes one only with the token of its user. */
const devices = () =>
  new Map(exchange.state.domainStates.get('pushTokens') as Map<number, number> | undefined);

beforeAll(() => session.draw());
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // `setupNewUser` then skips `popToTop`, so the last dispatched action is the one that opens a
  // screen.
  jest.spyOn(navigationRef, 'canGoBack').mockReturnValue(false);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(dispatched);
  jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {});
});
afterEach(async () => {
  // With `true` all accounts and the pin are forgotten, not just the current user.
  await session.run(() => session.current().removeUser(true));
  // A refusal that is good for 99 requests would otherwise reach into the next test.
  exchange.interference.disturbances.length = 0;
  // Lets counts such as `toHaveBeenCalledTimes(1)` start from zero in the next test.
  jest.clearAllMocks();
  jest.restoreAllMocks();
});

// Runs first: `guest` has to be the data of a device on which nobody has signed in yet.
test('a sign-out leaves what a new guest has, and the next user starts like the first one', async () => {
  // The spy replaces nothing, so records are still written. Its calls supply the keys that
  // `userData` reads back later.
  const setItem = jest.spyOn(secureStore, 'setItem');
  const userData = async () => {
    // The app calls this after it has deleted the cookie of the web pages.
    WebSession.forget();
    const records = Object.entries(localStorage);
    // Pairs each key with the text it has now, not the text once written: a record deleted since
    // then yields an empty text and is filtered out below.
    for (const [key, , names] of setItem.mock.calls) {
      records.push([key, (await secureStore.getItem(key, names)) ?? '']);
    }
    // The persisted state is left out because `state()` is compared anyway. A record that holds
    // only `[]` or `{}` counts as absent, so an emptied list equals one that was never written.
    const isUsers = ([key, text]: [string, string]) =>
      !/^persisted|USER_SID|user-token/.test(key) && !/^(\[]|{})?$/.test(text);
    // Slices of the device are blanked, since they may differ between two moments. Records are
    // compared by name and as a set, because the spy lists a key once for each write.
    return {
      ...{ ...state(), App: null, CodePush: null, Dictionary: null },
      devices: devices(),
      queries: queryClient.getQueriesData({ predicate: (query) => Boolean(query.state.data) }),
      records: new Set(records.filter(isUsers).map(([key]) => key)),
    };
  };
  /** Fills all fields that may hold a user's data, also those of new slices, and signs in. */
  const signInWithData = async () => {
    // Matches slices as well as fields: the first four names are whole slices, the others are
    // single fields inside slices that do get filled.
    const ofDevice = /^(App|CodePush|Dictionary|Prefs|userIP|nativeUpdateFirstSeen|lastSeen)$/;
    const full: Record<string, object> = { ...state() };
    for (const [name, slice] of Object.entries(full)) {
      if (ofDevice.test(name)) continue;
      // A slice `{ a: null, b: [] }` becomes `{ a: 'old', b: 'old' }`, so a field added later
      // takes part in the comparison without a change here.
      const fields = Object.keys(slice).filter((field) => !ofDevice.test(field));
      full[name] = { ...slice, ...Object.fromEntries(fields.map((field) => [field, 'old'])) };
    }
    // `replaceReducer` dispatches an action of its own, so a reducer that ignores its input puts
    // the filled state into the store. The real reducer then carries on from that state.
    store.replaceReducer(() => full as never);
    store.replaceReducer(rootReducer);
    // Fields that a sign-in does not set keep `old`, and show up in the comparison unless leaving
    // the account resets them.
    await signIn('verified');
    await registerDevice();
    store.dispatch(PrefsSlice.setFavMarkets([11]));
    queryClient.setQueryData(['balance'], 1);
    MMKVStorage.setItem(LOCAL_STORAGE_KEYS.NETWORK_LOGS, ['request']);
    WebSession.begin();
  };
  /** Signs in without `isAdding`. The exchange refuses this token, so no data is loaded. */
  const signInAsNext = () =>
    session.run(() => {
      // The status is handed over directly, because `twoFaCheck` could not get one from the
      // exchange with this token.
      const token = { token: 'unknown', refreshToken: '' };
      return session.current().setupNewUser('next', token, false, undefined, CONFIRMED);
    });

  const guest = await userData();
  await signInWithData();
  await session.run(() => session.current().removeUser());
  expect(await userData()).toEqual(guest);

  await signInAsNext();
  // This is what the next user has after a proper sign-out. Further down the same user follows a
  // signed-in one directly, so the change of account alone has to clear as much.
  const first = await userData();
  await session.run(() => session.current().removeUser());
  await signInWithData();
  await signInAsNext();
  expect(await userData()).toEqual(first);
});

test('a token goes through the second factors of its account first', async () => {
  const { cellNumber } = personOf('authenticator');
  await signIn('authenticator', cellNumber, true);
  expect(wentTo()).toMatchObject({
    name: 'LOGIN_SIGNUP_GA',
    params: { username: cellNumber, isAddingNewAccount: true },
  });
  await signIn('sms');
  expect(wentTo()).toMatchObject({ name: 'LOGIN_SIGNUP_OTP', params: { type: 'two-fa' } });
  // `twoFaCheck` falls back to 0 if no code could be sent, so a positive time shows that one was.
  expect(wentTo().params.expireTime).toBeGreaterThan(0);
  // Until the factors are passed, the token travels only in the parameters of the screen.
  expect(state().Prefs.currentUser).toBeNull();
});

test('accounts stay apart: one is added, none twice, and a switch shows nothing of the last', async () => {
  const [first, second] = [personOf('verified'), personOf('margin')];
  await signIn('verified');
  expect(wentTo()).toMatchObject({ name: 'MAIN_TAB' });
  expect(state().User.user?.sId).toBe(first.sId);

  // Writes the number in Persian digits with a space after the fourth, so `0912` becomes `۰۹۱۲`.
  // The duplicate must be found although the text differs from the stored one.
  const typed = first.cellNumber.replace(/\d/g, (digit) => '۰۱۲۳۴۵۶۷۸۹'[Number(digit)] ?? '');
  await signIn('verified', `${typed.slice(0, 4)} ${typed.slice(4)}`, true);
  expect(state().Prefs.currentUser).toBe(first.cellNumber);

  // One person under two names: first the email, then the number without `isAdding`, which skips
  // the duplicate check. The later sign-in must replace the earlier, leaving two accounts in the
  // list and no token under the email.
  await signIn('margin', second.email, true);
  await signIn('margin', second.cellNumber);
  expect(state().User.user?.sId).toBe(second.sId);
  expect(Object.keys((await UserAccountsStorageModal.read()) ?? {})).toHaveLength(2);
  expect(await UserTokenStorageModal.readOne(second.email)).toBeNull();

  await registerDevice();
  // With these requests refused, any user data seen after the switch could only have been left
  // over from the former account.
  for (const path of ['personal_info', 'kyc_status', '2fa_status']) disturb({ path });
  await session.run(() => session.current().changeUser(first.cellNumber));
  // The registration has to be deleted while the token of the account being left is still in use;
  // the token of the next account could not do it.
  expect(devices()).toEqual(new Map());
  expect(restartApp).toHaveBeenCalledTimes(1);
  expect(state().Prefs.currentUser).toBe(first.cellNumber);
  expect(state().User.user).toBeNull();
  expect(await UserStorageModel.read()).toBeNull();
});

test('whoever has signed in is no guest when the next answers are lost, nor after a restart', async () => {
  const isLoggedIn = () => UserSelectors.userIsLoggedInSelector(state());
  // A call that brings its own token, as in `twoFaCheck`, succeeds, and one without fails. The
  // status in the state must therefore survive a failed reload.
  jest.spyOn(AuthChapar, 'twoFaStatus').mockImplementation(async (fresh) => {
    if (!fresh) return { success: false };
    return { success: true, data: { twoFaStatus: CONFIRMED } };
  });
  await signIn('verified');
  expect(isLoggedIn()).toBe(true);

  const known = await knownAtStart();
  expect(isLoggedIn()).toBe(true);
  expect(known.user?.sId).toBe(personOf('verified').sId);
  expect(known.kycStatus?.statusId).toBe(personOf('verified').kycLevel);

  // A second factor that was added after the sign-in.
  await TwoFaStatusStorageModel.write({ ...CONFIRMED, isGAuthEnable: true, isGAuthOk: true });
  // The token record still holds the status from the sign-in, with `isGAuthEnable` false. The
  // newer separate record has to win over it.
  expect((await knownAtStart()).twoFaStatus?.isGAuthEnable).toBe(true);
  jest.mocked(AuthChapar.twoFaStatus).mockRestore();
});

test('a list that hangs holds up no sign-in, and completes it when it arrives', async () => {
  // Keeps the real timer, which both the replacement and the wait further down need. Only the
  // 10,000 ms of `LONGEST_WAIT` are cut, to 100 ms; other timers keep their time.
  const { setTimeout: start } = globalThis;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((work: () => void, time?: number) =>
      start(work, time === 10_000 ? 100 : time)) as typeof setTimeout);
  // 1.5 seconds are far more than the shortened wait, so the sign-in goes on before this answer
  // arrives.
  disturb({ path: 'kyc_status', action: 'delay', times: 1, seconds: 1.5 });
  const { cellNumber, sId } = personOf('new');
  const sIdInList = async () => (await UserAccountsStorageModal.read())?.[cellNumber]?.user.sId;

  const token = await tokenOf('new');
  await session.run(() => session.current().twoFaCheck(token, cellNumber, false, 'REGISTER'));
  expect(wentTo()).toMatchObject({ name: 'MAIN_TAB' });
  // The account is listed at once, with its `sId` still open, so that it can be found even if the
  // data never arrives.
  expect(await sIdInList()).toBe('');
  expect(navigationRef.navigate).not.toHaveBeenCalled();

  // The delay began during the sign-in, so 1,500 ms from here outlast the rest of it as well as
  // the 500 ms of `VERIFICATION_DELAY`.
  await session.run(() => new Promise((resolve) => start(resolve, 1_500)));
  expect(await sIdInList()).toBe(sId);
  expect(navigationRef.navigate).toHaveBeenCalledWith('AUTHENTICATION', {});
  jest.mocked(setTimeout).mockRestore();
});

test('a refused status is displayed although the request before it was lost', async () => {
  const shown: string[] = [];
  setToastHost({ show: ({ text1 }) => shown.push(text1) });
  // The first failure is temporary, so the request is repeated; the second is final. `twoFaCheck`
  // reports only the last one, which makes one message and not two.
  const status = jest
    .spyOn(AuthChapar, 'twoFaStatus')
    .mockResolvedValueOnce({ success: false, noReply: 'nothing', isTemporary: true })
    .mockResolvedValueOnce({ success: false, message: 'Blocked' });
  await signIn('verified');
  status.mockRestore();
  // The host was set by hand, so restoring the mocks in `afterEach` would not remove it.
  setToastHost(null);
  expect(shown).toEqual(['Blocked']);
});

test('the launch lock guards who is left on the device, and goes with the last', async () => {
  const { cellNumber } = personOf('verified');
  await signIn('verified');
  await signIn('margin', undefined, true);
  // Written directly to the store, which leaves the preference alone, so it has to be switched on
  // separately.
  await PinCodeStorageModal.write('0123');
  store.dispatch(PrefsSlice.togglePinCode());

  const restart = jest.fn();
  // Signs out `margin`, the current account. `verified` remains with its token, and therefore the
  // pin has to remain too.
  await session.run(() => session.current().removeUser(false, restart));
  expect(restart).toHaveBeenCalledTimes(1);
  expect(state().User).toMatchObject({ user: null, userToken: null });
  expect(state().Prefs).toMatchObject({ currentUser: null, pinCode: true });
  expect(await PinCodeStorageModal.read()).toBe('0123');
  expect(await UserTokenStorageModal.readOne(cellNumber)).not.toBeNull();

  // Accounts that could not be removed stay behind the lock.
  const resists = jest.spyOn(secureStore, 'deleteItem').mockRejectedValue(new Error('locked'));
  await session.run(() => session.current().removeUser(true));
  resists.mockRestore();
  expect(state().Prefs.pinCode).toBe(true);
  expect(await PinCodeStorageModal.read()).toBe('0123');

  // No user is signed in now, but a forgotten pin must still remove all accounts.
  await session.run(() => session.current().removeUser(true));
  expect(state().Prefs.pinCode).toBe(false);
  expect(await PinCodeStorageModal.read()).toBeNull();
  expect(await UserTokenStorageModal.readOne(cellNumber)).toBeNull();
  expect(await UserAccountsStorageModal.read()).toBeNull();
});

test('a refused token does not end the session that another tab has started since', async () => {
  const { cellNumber } = personOf('verified');
  await signIn('verified');
  // Written to the store only, as another tab would do it, while the state keeps the older token.
  // The refusal concerns the older one, so the stored record must survive.
  const newer = { username: cellNumber, token: 'newer', refreshToken: '' };
  await UserTokenStorageModal.write(newer);
  await session.run(() => session.current().endSession());
  expect(restartApp).toHaveBeenCalledTimes(1);
  expect(await UserTokenStorageModal.readOne(cellNumber)).toEqual(newer);
});

test('whoever could not be listed is so before making room for another', async () => {
  // Taken before the spy is installed, so that the replacement can call the real function without
  // calling itself.
  const { setItem } = secureStore;
  const resists = jest.spyOn(secureStore, 'setItem').mockImplementation(async (key, ...rest) => {
    if (key === 'user-accounts') throw new Error('locked');
    await setItem(key, ...rest);
  });
  await signIn('verified');
  resists.mockRestore();
  // The token of `verified` is stored but its name is missing from the list. It has to be added
  // before this sign-in replaces the current user, the only other place that names it.
  await signIn('margin', undefined, true);
  expect(Object.keys((await UserAccountsStorageModal.read()) ?? {}).sort()).toEqual(
    [personOf('verified').cellNumber, personOf('margin').cellNumber].sort(),
  );
});

test('on a device that keeps nothing, whoever signs in stays until the app is closed', async () => {
  const full = new Error('full');
  // Neither writing nor deleting works during the sign-in, so the session can live only in memory.
  const resists = (['setItem', 'deleteItem'] as const).map((change) =>
    jest.spyOn(secureStore, change).mockRejectedValue(full),
  );
  await signIn('verified');
  for (const one of resists) one.mockRestore();
  expect(wentTo()).toMatchObject({ name: 'MAIN_TAB' });
  expect(UserSelectors.userIsLoggedInSelector(state())).toBe(true);
});

test('a device that is full after the sign-in does not show the last person as the next', async () => {
  await signIn('verified');
  const full = new Error('full');
  const { setItem } = secureStore;
  // Accounts and tokens can still be written, so `margin` is properly signed in. The other records
  // of `verified` can be neither deleted nor overwritten and stay behind.
  const resists = [
    jest.spyOn(secureStore, 'deleteItem').mockRejectedValue(full),
    jest.spyOn(secureStore, 'setItem').mockImplementation(async (key, ...rest) => {
      if (!/^user-(accounts|token)/.test(key)) throw full;
      await setItem(key, ...rest);
    }),
  ];
  await signIn('margin', undefined, true);
  for (const one of resists) one.mockRestore();
  // Confirms the premise: the former user's record is still on the device. Without it the checks
  // below would prove nothing.
  expect((await UserStorageModel.read())?.sId).toBe(personOf('verified').sId);

  const shown = new Set<string | undefined>();
  // Looks at the state after each dispatch, because a wrong user shown for just a moment would be
  // missed by a check at the end.
  const stop = store.subscribe(() => shown.add(state().User.user?.sId));
  const known = await knownAtStart();
  stop();
  expect([...shown]).not.toContain(personOf('verified').sId);
  expect(known.kycStatus).toBeNull();
});

test('a forgotten pin opens the lock only when whoever it guarded is forgotten', async () => {
  await signIn('verified');
  await PinCodeStorageModal.write('1234');
  store.dispatch(PrefsSlice.togglePinCode());
  const seen = new Set<string | null>();
  const stop = store.subscribe(() => {
    // Notes who is the current user whenever the pin preference is off. Anything but null would
    // mean an open lock with the user still there.
    if (!state().Prefs.pinCode) seen.add(state().Prefs.currentUser);
  });
  await session.run(() => session.current().removeUser(true));
  stop();
  // Exactly one null also proves that the preference was switched off at all; an empty set would
  // fail.
  expect([...seen]).toEqual([null]);
});

test('records that the device cannot read for a moment open no lock and are not written over', async () => {
  await signIn('verified');
  const account = Object.values((await UserAccountsStorageModal.read()) ?? {})[0];
  if (!account) throw new Error('No account is stored');
  const { isLockGone } = usePinCode();
  // The baseline: both preferences are off and no pin is stored, so the failed read alone explains
  // the different answer below.
  expect(await isLockGone()).toBe(true);
  // Fails a single read. `isStored` then rejects instead of reporting that there is no pin, and
  // `isLockGone` turns the rejection into false.
  const read = jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('locked'));
  expect(await isLockGone()).toBe(false);
  read.mockRejectedValueOnce(new Error('locked'));
  // If the failed read passed for an empty list, `other` would be written alone and the existing
  // account would be lost.
  await expect(
    UserAccountsStorageModal.writeOne({ ...account, username: 'other' }),
  ).rejects.toThrow('locked');
  expect(Object.keys((await UserAccountsStorageModal.read()) ?? {})).toEqual([account.username]);
});
