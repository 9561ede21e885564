import { createMMKV } from 'react-native-mmkv';

/** A synchronous store of texts. Stores with different ids share nothing. */
export type KeyValueStore = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
  /** Tells when another tab of the browser has written that text, until what it returns is called; a phone has one app. */
  onForeignChange(key: string, listener: () => void): () => void;
};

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
