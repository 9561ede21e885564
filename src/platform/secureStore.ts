import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

/** The namespace of an entry: the first name counts on iOS, the second on Android. */
export type SecureNames = { keychainName: string; sharedPreferencesName: string };

export type SecureStoreAccess = {
  getItem(key: string, names: SecureNames): Promise<string | null>;
  setItem(key: string, text: string, names: SecureNames): Promise<void>;
  deleteItem(key: string, names: SecureNames): Promise<void>;
  /** False where entries are gone with the page: an empty store says nothing about the device then. */
  isLasting(): Promise<boolean>;
};

/** A phone's secure entries may stay when the app is deleted, and wait for whoever installs it next. */
export const OUTLIVES_APP: boolean = true;

const optionsOf = ({ keychainName, sharedPreferencesName }: SecureNames) => ({
  keychainService: Platform.OS === 'ios' ? keychainName : sharedPreferencesName,
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
});

/** The system takes letters, digits, ".", "-" and "_" in a key; user names hold more than that. */
const safeKey = (key: string): string =>
  key.replace(/[^\w.-]|_/g, (sign) => `_${sign.codePointAt(0)?.toString(16)}_`);

export const secureStore: SecureStoreAccess = {
  getItem: (key, names) => SecureStore.getItemAsync(safeKey(key), optionsOf(names)),
  setItem: (key, text, names) => SecureStore.setItemAsync(safeKey(key), text, optionsOf(names)),
  deleteItem: (key, names) => SecureStore.deleteItemAsync(safeKey(key), optionsOf(names)),
  isLasting: async () => true,
};
