import type { SecureNames, SecureStoreAccess } from './secureStore';

export type { SecureNames, SecureStoreAccess } from './secureStore';

/**
 * Browsers have no secure store. Entries lie enciphered in a database, under a key that the browser
 * keeps and hands out to nobody, not even to this page.
 */
export const OUTLIVES_APP = false;

const DATABASE = 'secure-store';
const KEYS = 'keys';
const ENTRIES = 'entries';
const KEY_NAME = 'main';
const CIPHER = 'AES-GCM';
const NONCE_LENGTH = 12;
/** A browser that never answers must not keep the app from starting. */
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

/** Two tabs may start at once: the key that was stored first is the one both use. */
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

/** What has once been seen must not seem gone later: from then on a store that does not open fails. */
let hasOpened = false;

const openVault = async (): Promise<Vault> => {
  const database = await openDatabase();
  // Browsers may end a connection by themselves: the next call opens another.
  database.onclose = () => {
    opening = undefined;
  };
  const key = await loadKey(database);
  hasOpened = true;
  return { database, key };
};

/** Without cipher or database (an insecure origin, a locked-down browser) entries last while the page does. */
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

/** Changes of one entry must land in the order in which they were asked for. */
let lastChange: Promise<unknown> = Promise.resolve();

const inTurn = (change: () => Promise<void>): Promise<void> => {
  const result = lastChange.then(change);
  lastChange = result.catch(() => undefined);
  return result;
};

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
