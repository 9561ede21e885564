import type { KeyValueStore } from './keyValueStore';

export type { KeyValueStore } from './keyValueStore';

const DEFAULT_ID = 'default';

/**
 * If the browser blocks local storage, entries are kept in memory until the page is closed. Tested
 * by reading, because a full storage refuses to write but its entries are still needed.
 */
const openStorage = (): Storage | Map<string, string> => {
  try {
    localStorage.getItem('');
    return localStorage;
  } catch {
    return new Map();
  }
};

const storage = openStorage();
const inPage = storage instanceof Map;
export const isKeyValueStoreLasting = !inPage;

const read = (key: string): string | undefined =>
  inPage ? storage.get(key) : (storage.getItem(key) ?? undefined);
const write = (key: string, text: string): void => {
  if (inPage) storage.set(key, text);
  else storage.setItem(key, text);
};
const erase = (key: string): void => {
  if (inPage) storage.delete(key);
  else storage.removeItem(key);
};
const allKeys = (): string[] => (inPage ? [...storage.keys()] : Object.keys(storage));

export const createKeyValueStore = (id = DEFAULT_ID): KeyValueStore => {
  const prefix = `${id}\\`;
  const ownKeys = () => allKeys().filter((key) => key.startsWith(prefix));
  return {
    getString: (key) => read(prefix + key),
    set: (key, text) => write(prefix + key, text),
    remove: (key) => erase(prefix + key),
    contains: (key) => read(prefix + key) !== undefined,
    getAllKeys: () => ownKeys().map((key) => key.slice(prefix.length)),
    clearAll: () => ownKeys().forEach(erase),
    onForeignChange: (key, listener) => {
      const hear = (event: StorageEvent) => {
        if (event.key === prefix + key) listener();
      };
      // A page that the browser restores from its back/forward cache has missed all storage events.
      const returned = (event: PageTransitionEvent) => {
        if (event.persisted) listener();
      };
      addEventListener('storage', hear);
      addEventListener('pageshow', returned);
      return () => {
        removeEventListener('storage', hear);
        removeEventListener('pageshow', returned);
      };
    },
  };
};
