import { createMMKV } from 'react-native-mmkv';

/** A synchronous store for strings. Stores with different ids have separate entries. */
export type KeyValueStore = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
  /**
   * Calls `listener` when another browser tab may have changed the entry; never on phones. Returns
   * a function that unsubscribes.
   */
  onForeignChange(key: string, listener: () => void): () => void;
};

/** False if entries are lost when the page is closed, because the browser blocks local storage. */
export const isKeyValueStoreLasting: boolean = true;

export const createKeyValueStore = (id?: string): KeyValueStore => {
  const store = createMMKV(id ? { id } : undefined);
  return {
    getString: (key) => store.getString(key),
    set: (key, text) => store.set(key, text),
    remove: (key) => {
      store.remove(key);
    },
    contains: (key) => store.contains(key),
    getAllKeys: () => store.getAllKeys(),
    clearAll: () => store.clearAll(),
    onForeignChange: () => () => {},
  };
};
