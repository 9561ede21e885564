/*
 * Runs the app's session code on a simulated device and checks that actions, tabs and sudden
 * closings in varying orders leave the stored accounts, tokens and pin consistent. Each `Page`
 * loads its own copies of the app's modules over fakes that share the device's storage, so several
 * pages behave like browser tabs. A test begins with `newDevice`, which resets that shared state;
 * `check` then closes all pages, starts the app once more and tests the rules on what is stored.
 */
import { setImmediate } from 'node:timers';
import type { KeyValueStore } from '#/platform/keyValueStore';
import type { SecureStoreAccess } from '#/platform/secureStore';

/** More runs find rarer orders of events, e.g. SEED=7 RUNS=1000. */
const SEED = Number(process.env.SEED ?? 1);
const RUNS = Number(process.env.RUNS ?? 8);

let state = SEED;
/** Random numbers between 0 and 1; the same seed gives the same numbers. */
const dice = () => {
  // The product stays near 1e14 at most, below 2^53, so the arithmetic is exact. Seed 1 gives the
  // state 48,282 first, which is about 0.00002 as a result.
  state = (state * 48_271 + 11) % 2_147_483_647;
  return state / 2_147_483_647;
};
const pick = <T>(list: readonly T[]): T => list[Math.floor(dice() * list.length)] as T;
const pause = () => new Promise<void>((resolve) => setImmediate(resolve));
/**
 * Gives background work, such as restarts, 60 turns of the event loop. It doesn't wait for a
 * particular promise.
 */
const settled = async () => {
  for (let times = 0; times < 60; times++) await pause();
};

const [A, B] = ['09120000001', '09120000002'];
/** The `sId` of each user name. Two users also have an e-mail address. */
const PEOPLE = { [A]: 'S1', 'one@b.c': 'S1', [B]: 'S2', 'two@b.c': 'S2', '09120000003': 'S3' };
const sIdOf = (name = '') => PEOPLE[name];

/** These libraries keep no state of a page, and loading them again would take most of a start. */
const LIBRARIES = [
  'react',
  'react-dom',
  'react-native',
  'react-redux',
  '@reduxjs/toolkit',
  '@tanstack/react-query',
  'axios',
  'i18next',
  'react-i18next',
  'big.js',
  'dayjs',
  '@react-navigation/native',
].map((name) => [name, jest.requireActual(name)] as const);

/** State that outlives a page. */
let secrets: Map<string, string>;
let texts: Map<string, string>;
let pages: Page[];
/**
 * The tail of the queue for the lock that all pages share. A promise that never settles here acts
 * as a lock that is never released.
 */
let turn: Promise<unknown>;
/**
 * The key whose reading fails, while writes and deletions still work.
 */
let unreadable: string | undefined;
/** Writes that are left until the page that makes the last one is closed. */
let writesLeft: number;
/**
 * What the pages did, in order; returned with the faults so that a failed run can be followed.
 */
let trail: string[];
let faults: string[];

const newDevice = () => {
  secrets = new Map();
  texts = new Map();
  pages = [];
  turn = Promise.resolve();
  unreadable = undefined;
  writesLeft = Number.POSITIVE_INFINITY;
  trail = [];
  faults = [];
};

const tokens = () =>
  [...secrets.keys()].flatMap((key) => key.match(/^user-token-(.*)/)?.[1] ?? []).sort();
const listed = () => Object.keys(JSON.parse(secrets.get('user-accounts') ?? '{}')).sort();
const prefs = () => JSON.parse(texts.get('persisted\\storage') ?? '{}').Prefs ?? {};

/**
 * Uses `require` so that, inside `jest.isolateModules`, each page gets its own modules and thus
 * its own store.
 */
const loadApp = () => ({
  ...(require('./accounts') as typeof import('./accounts')),
  ...(require('./signIn') as typeof import('./signIn')),
  ...(require('./settleAccounts') as typeof import('./settleAccounts')),
  ...(require('./initialRouteName') as typeof import('./initialRouteName')),
  setup: (require('./restore') as typeof import('./restore')).setup,
  pin: (require('./pinCode') as typeof import('./pinCode')).usePinCode(),
});

/** One run of the app, in a tab of its own. */
class Page {
  isClosed = false;
  /**
   * True until the start or the latest action is over; the random test gives work only to pages
   * that aren't busy.
   */
  isBusy = true;
  private app!: ReturnType<typeof loadApp>;
  /**
   * Used instead of `secrets` while the vault is unopened, and lost with the page.
   */
  private inPage = new Map<string, string>();
  private listeners: [string, () => void][] = [];
  private end = () => {};
  /**
   * Resolves when the page closes. Storage calls of a closed page never return, so work that
   * awaits them is raced against this; otherwise the test would hang.
   */
  private over = new Promise<void>((resolve) => {
    this.end = resolve;
  });

  constructor(private vault: 'sound' | 'unopened' | 'failing' = 'sound') {
    pages.push(this);
    // Grants the lock in the order of the requests, across pages. Closing the holder releases it,
    // as in a browser, and a request whose page has closed meanwhile is skipped.
    const request = (_: string, run: () => Promise<void>) => {
      turn = turn.then(() => (this.isClosed ? undefined : Promise.race([run(), this.over])));
      return turn;
    };
    Object.defineProperty(navigator, 'locks', { value: { request }, configurable: true });
    // The fakes have to be registered before `loadApp`, because modules bind their dependencies
    // while loading.
    jest.isolateModules(() => {
      for (const [name, library] of LIBRARIES) jest.doMock(name, () => library);
      jest.doMock('#/platform/secureStore', () => ({ secureStore: this.secureStore }));
      jest.doMock('#/platform/keyValueStore', () => ({ createKeyValueStore: this.keyValueStore }));
      jest.doMock('#/platform/appControl', () => ({ restartApp: () => this.restart() }));
      jest.doMock('../../ui/navigationRef', () => ({
        navigationRef: {
          addListener: () => () => {},
          isReady: () => false,
          canGoBack: () => false,
          dispatch: () => {},
          navigate: () => {},
        },
      }));
      this.app = loadApp();
      const { store } = require('#/state/store');
      // The user is read before the wait, so an answer can arrive after the user has changed and
      // still belong to the previous one. About one answer in ten comes back empty.
      const answer = (data: (sId?: string) => object) => async () => {
        const name = store.getState().User.userToken?.token;
        await this.wait();
        return name && dice() > 0.1 ? { success: true, data: data(sIdOf(name)) } : {};
      };
      require('#/services/chapar/chapar').chapar.sendChapar = async () => ({ success: false });
      const { KYCChapar } = require('#/services/kyc/kycChapar');
      KYCChapar.getKYCStatus = answer(() => ({ kyc: { statusId: 2 } }));
      KYCChapar.getPersonalInfo = answer((sId) => ({ user: { sId } }));
    });
  }

  close() {
    this.isClosed = true;
    this.end();
  }

  /**
   * A page that is already closed doesn't restart, so a page has one successor at most. The
   * successor has the same vault.
   */
  private restart() {
    if (this.isClosed) return;
    this.close();
    setImmediate(() => void new Page(this.vault).start());
  }

  /** Waits a random time; for ever if the page is closed meanwhile. */
  private async wait() {
    // At most four turns: a draw of 0.6 gives 2.4, which takes three pauses.
    for (let times = dice() * 4; times > 0; times--) await pause();
    if (this.isClosed) await new Promise(() => {});
  }

  private async open(key: string) {
    await this.wait();
    if (this.vault === 'failing' || key === unreadable) throw new Error('broken');
    return this.vault === 'sound' ? secrets : this.inPage;
  }

  /**
   * Runs right after a change and before the caller learns of it, so a closing here falls between
   * the write and the code that follows.
   */
  private written(what: string) {
    trail.push(`${pages.indexOf(this)} ${what}`);
    const unlisted = tokens().filter((name) => !listed().includes(name));
    if (unlisted.length > 0) faults.push(`a token of somebody who is not listed: ${unlisted}`);
    // Without a limit the count stays infinite. With one, it passes zero once, so a limit closes a
    // single page.
    writesLeft -= 1;
    if (writesLeft === 0) this.close();
  }

  private secureStore: SecureStoreAccess = {
    getItem: async (key) => (await this.open(key)).get(key) ?? null,
    setItem: async (key, text) => {
      (await this.open('')).set(key, text);
      this.written(`sets ${key}`);
      await this.wait();
    },
    deleteItem: async (key) => {
      (await this.open('')).delete(key);
      this.written(`deletes ${key}`);
      await this.wait();
    },
    isLasting: async () => this.vault !== 'unopened',
  };

  private keyValueStore = (id = 'default'): KeyValueStore => ({
    getString: (key) => texts.get(`${id}\\${key}`),
    set: (key, text) => {
      // This call is synchronous and can't be left hanging like those of the secure store, so a
      // closed page's write is dropped.
      if (this.isClosed) return;
      texts.set(`${id}\\${key}`, text);
      if (id === 'persisted') this.written(`is for ${prefs().currentUser}, ${prefs().pinCode}`);
      // As with a browser's storage events, only the other pages are told, and in a later turn.
      for (const page of pages.filter((other) => other !== this)) {
        for (const [name, listener] of page.listeners) {
          if (name === `${id}\\${key}`) setImmediate(() => page.isClosed || listener());
        }
      }
    },
    remove: (key) => void (this.isClosed || texts.delete(`${id}\\${key}`)),
    contains: (key) => texts.has(`${id}\\${key}`),
    getAllKeys: () => [],
    clearAll: () => {},
    onForeignChange: (key, listener) => {
      this.listeners.push([`${id}\\${key}`, listener]);
      return () => {};
    },
  });

  /** Runs the same steps as the first screen, and returns the name of the next one. */
  async start() {
    trail.push(`${pages.indexOf(this)} starts`);
    await Promise.race([Promise.all([this.app.setup(), this.app.settleAtStart()]), this.over]);
    this.isBusy = false;
    return this.app.initialRouteName();
  }

  /** Performs a user's action, as long as the page isn't closed. */
  async act(name: string, person = '') {
    trail.push(`${pages.indexOf(this)}: ${name} ${person}`);
    const { setupNewUser, changeUser, removeUser, removeSpecificUser, pin } = this.app;
    const forget = async () => {};
    // The name doubles as the token, which is how the faked server answers know whose data to
    // return.
    const token = { token: person, refreshToken: '' };
    const works: Record<string, () => Promise<unknown>> = {
      signIn: () => setupNewUser(forget, person, token),
      add: () => setupNewUser(forget, person, token, true),
      change: () => changeUser(forget, person),
      signOut: () => removeUser(forget),
      forgotPin: () => removeUser(forget, true),
      remove: () => removeSpecificUser(person),
      setPin: () => pin.setPinCode('1234'),
      removePin: () => pin.removePinCode('1234'),
    };
    this.isBusy = true;
    // Errors are ignored, because the tests judge an action by what it leaves in the stores.
    await Promise.race([works[name]?.(), this.over]).catch(() => {});
    this.isBusy = false;
  }

  isLockGone = () => this.app.pin.isLockGone();
}

/** Starts the app once more and returns all faults, including rules that the stored data breaks. */
const check = async () => {
  await settled();
  // Closed first, so that unfinished work of old pages can't change the stores while the last
  // start runs.
  for (const page of pages) page.close();
  await settled();
  // Otherwise a limit that is still pending could cut off this start too.
  writesLeft = Number.POSITIVE_INFINITY;
  const page = new Page();
  await page.start();
  await settled();
  page.close();
  const { currentUser, pinCode } = prefs();
  // Tested only after a whole start, whereas the rule in `written` has to hold at every write.
  const rules = {
    'whoever has a token is listed, and nobody else': tokens().join() === listed().join(),
    'the current user is listed': !currentUser || listed().includes(currentUser),
    'locked means that a pin is stored': Boolean(pinCode) === secrets.has('pin-code'),
    'nobody is locked out': listed().length > 0 || !secrets.has('pin-code'),
    'no trace of who has left':
      !secrets.has('user') || JSON.parse(secrets.get('user') ?? '').sId === sIdOf(currentUser),
  };
  faults.push(...Object.entries(rules).flatMap(([rule, holds]) => (holds ? [] : [rule])));
  return faults.length > 0 ? [{ faults, trail }] : [];
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

type Step = [name: string, person?: string];
/**
 * Leaves both users listed, B current and a pin stored.
 */
const TWO_PEOPLE: Step[] = [['signIn', A], ['add', B], ['setPin']];

test('the app may be closed after any write of a change', async () => {
  const changes: [before: Step[], change: Step][] = [
    [[['signIn', A]], ['add', 'one@b.c']],
    [[['signIn', A]], ['add', B]],
    [TWO_PEOPLE, ['change', A]],
    [TWO_PEOPLE, ['signOut']],
    [TWO_PEOPLE, ['forgotPin']],
    [TWO_PEOPLE, ['remove', A]],
    [[['signIn', A], ['setPin']], ['signOut']],
  ];
  for (const [before, change] of changes) {
    // Repeats the change on a new device with one more write allowed each time, until writes are
    // left over. A change with three writes in all runs four times: cut off after the first,
    // second and third, then whole.
    for (let writes = 1, isWhole = false; !isWhole; writes++) {
      newDevice();
      const page = new Page();
      await page.start();
      for (const step of before) await page.act(...step);
      await settled();
      // Set only after the preparing steps have settled, so that their writes don't count.
      writesLeft = writes;
      await page.act(...change);
      await settled();
      isWhole = writesLeft > 0;
      expect(await check()).toEqual([]);
    }
  }
}, 120_000);

test('two tabs do anything in any order, and some are closed half-way', async () => {
  // `add` stands here twice, so with `removePin` it is drawn in two of nine cases on average.
  const acts = ['signIn', 'add', 'add', 'change', 'signOut', 'forgotPin', 'remove', 'setPin'];
  for (let run = 0; run < RUNS; run++) {
    newDevice();
    await Promise.all([new Page().start(), new Page().start()]);
    for (let step = 0; step < 10; step++) {
      const open = pages.filter((page) => !page.isClosed);
      // The new tab isn't in `open`, so it can get work from the next step at the earliest.
      if (open.length < 2) void new Page().start();
      const free = open.filter((page) => !page.isBusy);
      const done =
        free.length > 0 && pick(free).act(pick([...acts, 'removePin']), pick(Object.keys(PEOPLE)));
      // Plans a closing one to eight writes ahead; it hits whichever page makes that write.
      if (dice() < 0.15) writesLeft = 1 + Math.floor(dice() * 8);
      // When the action isn't awaited, the next step can start another one in the other tab while
      // this one is running.
      if (dice() < 0.6) await done;
      else for (let times = dice() * 12; times > 0; times--) await pause();
    }
    expect(await check()).toEqual([]);
  }
}, 1e8);

test.each([
  ['does not open', 'unopened', undefined],
  ['fails', 'failing', undefined],
  ['cannot read the accounts', 'sound', 'user-accounts'],
  ['cannot read the pin', 'sound', 'pin-code'],
  ['cannot read a token', 'sound', `user-token-${B}`],
] as const)('a store that %s opens no lock and signs nobody out', async (_, vault, record) => {
  newDevice();
  const first = new Page();
  await first.start();
  for (const step of TWO_PEOPLE) await first.act(...step);
  await settled();
  first.close();

  // Neither the tokens nor the current user may change through a start with a broken store.
  const kept = [tokens(), prefs().currentUser];
  unreadable = record;
  expect(await new Page(vault).start()).toBe('LOCK');
  await settled();
  unreadable = undefined;
  // With the store working again, a new page has to find everyone still signed in and the lock
  // still closed.
  const next = new Page();
  expect(await next.start()).toBe('LOCK');
  expect([tokens(), prefs().currentUser]).toEqual(kept);
  expect(await next.isLockGone()).toBe(false);

  // Resetting a forgotten pin removes all accounts, and only then may the lock be gone.
  await next.act('forgotPin');
  expect(await next.isLockGone()).toBe(true);
  expect(await check()).toEqual([]);
});

test('who is current but was never listed is listed, and a stored pin locks, whoever has the turn', async () => {
  newDevice();
  const first = new Page();
  await first.start();
  for (const step of TWO_PEOPLE) await first.act(...step);
  await settled();
  first.close();

  // Prepares two contradictions: a list without B, who is current and has a token, and a
  // preference that says unlocked although a pin is stored.
  const { [B]: _, ...others } = JSON.parse(secrets.get('user-accounts') ?? '');
  const kept = JSON.parse(texts.get('persisted\\storage') ?? '');
  const unlocked = { ...kept, Prefs: { ...kept.Prefs, pinCode: false } };
  texts.set('persisted\\storage', JSON.stringify(unlocked));
  // The lock is never granted, so this start has to reach the lock screen without it.
  turn = new Promise(() => {});
  expect(await new Page().start()).toBe('LOCK');

  // Now the lock is free, and the start has to put B back on the list.
  turn = Promise.resolve();
  secrets.set('user-accounts', JSON.stringify(others));
  expect(await new Page().start()).toBe('LOCK');
  expect([listed(), prefs().currentUser]).toEqual([[A, B], B]);
});
