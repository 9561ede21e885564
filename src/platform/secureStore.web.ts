import type { SecureNames, SecureStoreAccess } from './secureStore';

export type { SecureNames, SecureStoreAccess } from './secureStore';

const DATABASE = 'secure-store';
const KEYS = 'keys';
const ENTRIES = 'entries';
const KEY_NAME = 'main';
const CIPHER = 'AES-GCM';
const NONCE_LENGTH = 12;
/**
 * Timeout in milliseconds: a browser whose database never responds must not block the app's start.
 */
const ANSWER_LIMIT = 10_000;

type Entry = { nonce: Uint8Array<ArrayBuffer>; content: ArrayBuffer };
type Vault = { database: IDBDatabase; key: CryptoKey };

const settled = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const finished = (transaction: IDBTransaction): Promise<void> =>
  new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

const inTime = <Result>(work: Promise<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new Error('The secure store does not answer')),
      ANSWER_LIMIT,
    );
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });

const openDatabase = (): Promise<IDBDatabase> => {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(ENTRIES);
  };
  return settled(request);
};

/**
 * Loads the key, or creates one. If two tabs start at once, both use the key that was stored first.
 */
const loadKey = async (database: IDBDatabase): Promise<CryptoKey> => {
  const fresh = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const transaction = database.transaction(KEYS, 'readwrite');
  const done = finished(transaction);
  const store = transaction.objectStore(KEYS);
  const stored: CryptoKey | undefined = await settled(store.get(KEY_NAME));
  if (!stored) store.put(fresh, KEY_NAME);
  await done;
  return stored ?? fresh;
};

/**
 * Once the database has opened, failing to open it again is an error: an empty store would look as
 * if the entries were deleted.
 */
let hasOpened = false;

const openVault = async (): Promise<Vault> => {
  const database = await openDatabase();
  // Browsers may close the connection themselves; the next call then opens a new one.
  database.onclose = () => {
    opening = undefined;
  };
  const key = await loadKey(database);
  hasOpened = true;
  return { database, key };
};

/**
 * Used if WebCrypto or IndexedDB is unavailable, e.g. on an insecure origin. These entries are lost
 * when the page is closed.
 */
const inPage = new Map<string, string>();

let opening: Promise<Vault | null> | undefined;

const vault = (): Promise<Vault | null> => {
  opening ??= inTime(openVault()).catch((error) => {
    if (!hasOpened) return null;
    opening = undefined;
    throw error;
  });
  return opening;
};

const entryName = (key: string, { keychainName }: SecureNames): string => `${keychainName}/${key}`;

const read = async ({ database, key }: Vault, name: string): Promise<string | null> => {
  const entry: Entry | undefined = await settled(
    database.transaction(ENTRIES).objectStore(ENTRIES).get(name),
  );
  if (!entry) return null;
  const content = await crypto.subtle.decrypt(
    { name: CIPHER, iv: entry.nonce, additionalData: new TextEncoder().encode(name) },
    key,
    entry.content,
  );
  return new TextDecoder().decode(content);
};

const write = async ({ database, key }: Vault, name: string, text: string): Promise<void> => {
  const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
  const encoder = new TextEncoder();
  const content = await crypto.subtle.encrypt(
    { name: CIPHER, iv: nonce, additionalData: encoder.encode(name) },
    key,
    encoder.encode(text),
  );
  const transaction = database.transaction(ENTRIES, 'readwrite');
  const done = finished(transaction);
  transaction.objectStore(ENTRIES).put({ nonce, content } satisfies Entry, name);
  await done;
};

const erase = async ({ database }: Vault, name: string): Promise<void> => {
  const transaction = database.transaction(ENTRIES, 'readwrite');
  const done = finished(transaction);
  transaction.objectStore(ENTRIES).delete(name);
  await done;
};

/** Changes run one after the other, so that the last call decides what is stored. */
let lastChange: Promise<unknown> = Promise.resolve();

const inTurn = (change: () => Promise<void>): Promise<void> => {
  const result = lastChange.then(change);
  lastChange = result.catch(() => undefined);
  return result;
};

/**
 * Browsers have no secure store. Entries are encrypted in IndexedDB with a key that can't be
 * exported, not even by this page.
 */
export const secureStore: SecureStoreAccess = {
  async getItem(key, names) {
    const name = entryName(key, names);
    await lastChange;
    const open = await vault();
    return open ? inTime(read(open, name)) : (inPage.get(name) ?? null);
  },
  setItem: (key, text, names) =>
    inTurn(async () => {
      const name = entryName(key, names);
      const open = await vault();
      if (open) await inTime(write(open, name, text));
      else inPage.set(name, text);
    }),
  deleteItem: (key, names) =>
    inTurn(async () => {
      const name = entryName(key, names);
      const open = await vault();
      if (open) await inTime(erase(open, name));
      else inPage.delete(name);
    }),
  isLasting: () => vault().then(Boolean, () => false),
};
