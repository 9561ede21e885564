/*
 * Checks how the store saves and restores its state, by loading the store modules several times
 * over one shared `localStorage`. Each `startApp` call yields a separate store with its own
 * memory. Two calls therefore act as a restart or, if the first copy is used again, as two browser
 * tabs. Fake timers hold back whatever the modules have scheduled until a test runs them.
 */
import { restartApp } from '#/platform/appControl';
import type { LastTradeRecord } from '#/services/core/types';

jest.mock('#/platform/appControl', () => ({ restartApp: jest.fn() }));

type StoreModule = typeof import('./store');
type Slices = typeof import('./prefs') &
  typeof import('./dictionary') &
  typeof import('./app') &
  typeof import('./account');

/** Loads the store's modules again, as an app restart does; stored data stays. */
const startApp = () => {
  let app: StoreModule & Slices;
  // The callback gets an empty module registry, so the first `require` of a module runs it anew,
  // and the later ones in the same callback share it.
  jest.isolateModules(() => {
    app = {
      ...require('./prefs'),
      ...require('./dictionary'),
      ...require('./app'),
      ...require('./account'),
      ...require('./store'),
    };
  });
  // @ts-expect-error isolateModules runs its callback synchronously
  return app;
};

/**
 * Tests plant and inspect raw text here, so this must equal the key under which the store writes.
 * Its first part is the name given to `createKeyValueStore`.
 */
const STORED_AT = 'persisted\\storage';

const trade = (pairId: number, price: number): LastTradeRecord => ({
  pairId,
  price,
  amount: 1,
  type: 'BUY',
});

beforeEach(() => {
  localStorage.clear();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('preferences and market data survive a restart, the state of one launch does not', () => {
  const first = startApp();
  first.store.dispatch(first.PrefsSlice.changeAppLang('EN'));
  first.store.dispatch(first.PrefsSlice.toggleOrderConfirmation('LIMIT'));
  first.store.dispatch(first.AccountSlice.setMainAccountId(7));
  first.store.dispatch(first.AppSlice.toggleAppLock());
  first.store.dispatch(first.AppSlice.turnOffCoreLoading());
  first.store.dispatch(first.DictionarySlice.setLastTrades({ 11: trade(11, 980_000) }));
  // Lets everything that the first launch has put off reach the storage before the restart.
  jest.runAllTimers();

  const state = startApp().store.getState();
  expect(state.Prefs).toMatchObject({
    appLang: 'EN',
    orderConfirmation: { LIMIT: false, MARKET: true },
  });
  expect(state.Account.mainAccountId).toBe(7);
  expect(state.Dictionary.lastTrades[11]?.price).toBe(980_000);
  // `coreLoading` was turned off before the restart and is true again, so it comes from the
  // initial state, whereas `appLock` comes from the storage.
  expect(state.App).toMatchObject({ appLock: true, coreLoading: true });
});

test('a preference is stored at once: the app may be restarted in the same breath', () => {
  const first = startApp();
  first.store.dispatch(first.PrefsSlice.changeAppTheme('DARK'));
  // No timer has run since the dispatch, so the theme must have been written during it.
  expect(startApp().store.getState().Prefs.appTheme).toBe('DARK');
});

test('two tabs write only their own changes: an old copy takes no lock off', () => {
  const first = startApp();
  first.store.dispatch(first.PrefsSlice.setCurrentUser('a@b.c'));
  // Resetting the settings signs nobody out.
  first.store.dispatch(first.PrefsSlice.resetSettings());
  const [old, other] = [startApp(), startApp()];
  other.store.dispatch(other.PrefsSlice.togglePinCode());
  other.store.dispatch(other.AccountSlice.setMainAccountId(7));
  // `old` was loaded before the PIN code was turned on. If it wrote its whole state now, `pinCode`
  // would fall back to false and the account id from 7 to null.
  old.store.dispatch(old.PrefsSlice.changeAppTheme('DARK'));
  other.store.dispatch(other.PrefsSlice.togglePrivacyMode());

  const { Prefs, Account } = startApp().store.getState();
  expect(Prefs).toMatchObject({
    currentUser: 'a@b.c',
    pinCode: true,
    appTheme: 'DARK',
    privacyMode: true,
  });
  expect(Account.mainAccountId).toBe(7);
});

test('a tab of somebody who has left starts anew and signs nobody out', () => {
  const [old, other] = [startApp(), startApp()];
  other.store.dispatch(other.PrefsSlice.setCurrentUser('a@b.c'));
  expect(restartApp).not.toHaveBeenCalled();
  old.store.dispatch(old.AccountSlice.setMainAccountId(7));
  old.store.dispatch(old.PrefsSlice.setInitial());
  expect(restartApp).toHaveBeenCalledTimes(1);

  const { Prefs, Account } = startApp().store.getState();
  expect([Prefs.currentUser, Account.mainAccountId]).toEqual(['a@b.c', null]);
});

// The last two columns are the expected theme and haptic flag. A missing field takes its default,
// and a slice that is no object is replaced by the defaults LIGHT and true, but a stored false
// must not be mistaken for a missing value.
test.each([
  ['a field that an older version did not know', { Prefs: { appTheme: 'DARK' } }, 'DARK', true],
  ['a broken slice', { Prefs: 'DARK' }, 'LIGHT', true],
  ['a stored opt-out', { Prefs: { hapticFeedback: false } }, 'LIGHT', false],
])('restores around %s', (_, stored, appTheme, hapticFeedback) => {
  localStorage.setItem(STORED_AT, JSON.stringify(stored));
  expect(startApp().store.getState().Prefs).toMatchObject({ appTheme, hapticFeedback });
});

test('an unreadable store starts like a new install', () => {
  // The text breaks off inside a key, so `JSON.parse` throws on it.
  localStorage.setItem(STORED_AT, '{"Prefs":{"appTh');
  expect(startApp().store.getState().Prefs.appTheme).toBe('LIGHT');
});

test('a refresh of all prices touches only the markets whose price changed', () => {
  const { store, DictionarySlice } = startApp();
  const refresh = (changed: number) =>
    store.dispatch(
      DictionarySlice.setLastTrades(
        Object.fromEntries(
          Array.from({ length: 500 }, (_, id) => [id, trade(id, id === changed ? 2 : 1)]),
        ),
      ),
    );
  // -1 matches no id, so all 500 markets start with price 1; the next call gives only market 42
  // price 2.
  refresh(-1);
  const before = store.getState().Dictionary.lastTrades;
  refresh(42);
  const after = store.getState().Dictionary.lastTrades;
  // Compares by identity: an unchanged market must keep its object, so that whatever selects it
  // sees no change.
  const touched = Object.keys(after).filter((id) => after[Number(id)] !== before[Number(id)]);
  expect(touched).toEqual(['42']);
  expect(Object.values(after).every(Object.isFrozen)).toBe(true);
  refresh(42);
  // With equal prices throughout, even the map must remain the same object.
  expect(store.getState().Dictionary.lastTrades).toBe(after);
});

test('signing out resets what belongs to the person and keeps what belongs to the device', () => {
  const { store, PrefsSlice } = startApp();
  for (const action of [
    PrefsSlice.changeAppTheme('DARK'),
    PrefsSlice.toggleOrderConfirmation('OCO'),
    PrefsSlice.setCurrentUser('a@b.c'),
    PrefsSlice.setFavMarkets([11]),
    PrefsSlice.togglePinCode(),
    PrefsSlice.setInitial(),
  ]) {
    store.dispatch(action);
  }
  expect(store.getState().Prefs).toMatchObject({
    appTheme: 'DARK',
    orderConfirmation: { OCO: false },
    currentUser: null,
    favMarkets: [],
    pinCode: true,
  });
});

test('addresses that a former version has kept are gone for good', () => {
  const Account = { mainAccountId: 7, unfinishedWithdraws: [{ address: 'T1' }] };
  localStorage.setItem(STORED_AT, JSON.stringify({ Account }));
  const { store, PrefsSlice } = startApp();
  // Gives the store a reason to write, so that the text checked below is its own and not the
  // planted one.
  store.dispatch(PrefsSlice.changeAppTheme('DARK'));
  expect(store.getState().Account.mainAccountId).toBe(7);
  expect(localStorage.getItem(STORED_AT)).not.toContain('T1');
});
