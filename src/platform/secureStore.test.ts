/** @jest-environment node */
import { webcrypto } from 'node:crypto';

const NAMES = { keychainName: 'chain', sharedPreferencesName: 'prefs' };
/**
 * The non-Latin letters take more than one byte each in UTF-8, so the round trip tests the
 * encoding too.
 */
const SECRET = '{"token":"top-secret-توکن"}';

/** A minimal IndexedDB. Its content stays when `openPage` loads the module again. */
const createDatabase = () => {
  const stores: Record<string, Map<string, unknown>> = {};
  // Answers like an IndexedDB request: the handler is looked up only when the timer fires, so
  // callers can set it after they get the target. `work` runs at that moment too, not when the
  // request is made.
  const later = <T>(target: T, event: string, work: () => unknown = () => undefined): T => {
    setTimeout(() => {
      Object.assign(target as object, { result: work() });
      (target as Record<string, (() => void) | undefined>)[event]?.();
    });
    return target;
  };
  let isConnected = false;
  const transaction = () => {
    if (!isConnected) throw new DOMException('closed', 'InvalidStateError');
    const own = {
      objectStore: (name: string) => ({
        get: (key: string) => later({}, 'onsuccess', () => stores[name]?.get(key)),
        put: (value: unknown, key: string) => stores[name]?.set(key, value),
        delete: (key: string) => stores[name]?.delete(key),
      }),
    };
    // Completes after the requests, which have shorter timers, so that `loadKey` can still put its
    // key once its `get` has answered.
    setTimeout(() => later(own, 'oncomplete'), 5);
    return own;
  };
  const database = {
    createObjectStore: (name: string) => {
      stores[name] = new Map();
    },
    transaction,
    onclose: () => {},
  };
  // Ends the connection as a browser would: new transactions throw, and `onclose` makes the module
  // forget its vault.
  const disconnect = () => {
    isConnected = false;
    database.onclose();
  };
  const open = () => {
    isConnected = true;
    // `result` is there from the start, because the upgrade handler creates the stores through it
    // before `onsuccess` fires.
    const request = { result: database, onupgradeneeded: () => undefined };
    setTimeout(() => {
      // Only the first opening creates the stores; a later one would otherwise replace them with
      // empty ones.
      if (!stores.keys) request.onupgradeneeded();
      later(request, 'onsuccess', () => database);
    });
    return request;
  };
  return { stores, open, disconnect };
};

/**
 * Loads the module in a registry of its own, so that its variables, such as `opening` and
 * `inPage`, start afresh as after a reload.
 */
const openPage = (): typeof import('./secureStore') => {
  let page: typeof import('./secureStore') | undefined;
  jest.isolateModules(() => {
    page = require('./secureStore.web');
  });
  if (!page) throw new Error('The module did not load');
  return page;
};

const setGlobal = (name: string, value: unknown) =>
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });

test('entries survive the page, and nothing readable lies in the database', async () => {
  const database = createDatabase();
  setGlobal('indexedDB', database);
  setGlobal('crypto', webcrypto);

  const first = openPage().secureStore;
  expect(await first.getItem('user', NAMES)).toBeNull();
  await first.setItem('user', SECRET, NAMES);
  await first.setItem('pin', '1234', NAMES);

  const second = openPage().secureStore;
  expect(await second.getItem('user', NAMES)).toBe(SECRET);
  // The keychain name is part of the entry's name: this looks for `other/user`, but the text lies
  // under `chain/user`.
  expect(await second.getItem('user', { ...NAMES, keychainName: 'other' })).toBeNull();

  const stored = [...(database.stores.entries?.values() ?? [])] as { content: ArrayBuffer }[];
  expect(stored).toHaveLength(2);
  for (const { content } of stored) {
    // Latin-1 turns each byte into one character, so unencrypted ASCII text would be found here.
    expect(Buffer.from(content).toString('latin1')).not.toMatch(/secret|1234/);
  }
  const [key] = [...(database.stores.keys?.values() ?? [])] as CryptoKey[];
  expect(key?.extractable).toBe(false);

  await second.deleteItem('user', NAMES);
  expect(await second.getItem('user', NAMES)).toBeNull();
});

test('a connection that the browser has ended is followed by another', async () => {
  const database = createDatabase();
  setGlobal('indexedDB', database);
  const { secureStore } = openPage();
  await secureStore.setItem('user', 'x', NAMES);
  database.disconnect();
  // `disconnect` has cleared `opening`, so this read opens the database again and finds the entry
  // in the stores that were kept.
  expect(await secureStore.getItem('user', NAMES)).toBe('x');
});

test('changes land in the order in which they were asked for', async () => {
  const { secureStore } = openPage();
  // None of the changes is awaited, so only the module's queue keeps their order. The read waits
  // for the last of them; a `setItem` that overtook it would leave a text behind.
  void secureStore.setItem('user', 'old', NAMES);
  void secureStore.deleteItem('user', NAMES);
  void secureStore.setItem('user', 'new', NAMES);
  void secureStore.deleteItem('user', NAMES);
  expect(await secureStore.getItem('user', NAMES)).toBeNull();
});

test('a browser that does not let the database open still answers', async () => {
  setGlobal('indexedDB', {
    open: () => {
      // Thrown inside the async `openVault`, this becomes a rejection. The newly loaded module has
      // never opened a database, so `vault` resolves to null and the entries go to the map in
      // memory.
      throw new DOMException('denied', 'SecurityError');
    },
  });
  const { secureStore } = openPage();
  expect(await secureStore.getItem('user', NAMES)).toBeNull();
  await secureStore.setItem('user', 'x', NAMES);
  expect(await secureStore.getItem('user', NAMES)).toBe('x');
});
