import { createKeyValueStore } from '#/platform/keyValueStore';

const defaultStorage = createKeyValueStore();

/** Recent searches, markets and currencies. */
export const recentMMKVStorage = createKeyValueStore('recent');

/** The persisted slices of the store. */
export const persistedMMKVStorage = createKeyValueStore('persisted');

const getString = (key: string) => defaultStorage.getString(key) || null;

const set = (key: string, text: string) => {
  try {
    defaultStorage.set(key, text);
  } catch {
    // These values are dispensable: a full storage must not stop the caller.
  }
};

/** The default key-value store. */
export const MMKVStorage = {
  setItem: (key: string, value: unknown) => set(key, JSON.stringify(value)),
  getItem<T>(key: string): T | null {
    try {
      return JSON.parse(getString(key) ?? 'null');
    } catch {
      return null;
    }
  },
  setString: set,
  getString,
  setNumber: (key: string, value: number) => set(key, String(value)),
  getNumber: (key: string) => {
    const text = getString(key);
    return text === null ? undefined : Number(text);
  },
  remove: (key: string) => defaultStorage.remove(key),
  clearAll: () => defaultStorage.clearAll(),
  contains: (key: string) => defaultStorage.contains(key),
};

/** Base class of a record with a key of its own in the key-value store. */
export abstract class AbstractKeyValueStorage<T> {
  protected abstract storageName: string;
  abstract write(value: T): void;
  abstract read(): T | null;
  abstract delete(): void;
}
