import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

/** The namespace of an entry: `sharedPreferencesName` on Android, `keychainName` elsewhere. */
export type SecureNames = { keychainName: string; sharedPreferencesName: string };

export type SecureStoreAccess = {
  getItem(key: string, names: SecureNames): Promise<string | null>;
  setItem(key: string, text: string, names: SecureNames): Promise<void>;
  deleteItem(key: string, names: SecureNames): Promise<void>;
  /**
   * False if entries are lost when the page is closed. An empty store then doesn't mean that
   * nothing is stored on the device.
   */
  isLasting(): Promise<boolean>;
};

const optionsOf = ({ keychainName, sharedPreferencesName }: SecureNames) => ({
  keychainService: Platform.OS === 'ios' ? keychainName : sharedPreferencesName,
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
});

/**
 * `expo-secure-store` allows only letters, digits, ".", "-" and "_" in keys, but some keys contain
 * user names.
 */
const safeKey = (key: string): string =>
  key.replace(/[^\w.-]|_/g, (sign) => `_${sign.codePointAt(0)?.toString(16)}_`);

export const secureStore: SecureStoreAccess = {
  getItem: (key, names) => SecureStore.getItemAsync(safeKey(key), optionsOf(names)),
  setItem: (key, text, names) => SecureStore.setItemAsync(safeKey(key), text, optionsOf(names)),
  deleteItem: (key, names) => SecureStore.deleteItemAsync(safeKey(key), optionsOf(names)),
  isLasting: async () => true,
};
