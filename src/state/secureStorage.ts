import { secureStore } from '#/platform/secureStore';
import { Logger } from '#/utils/logger';

/** The namespace of all secure entries: iOS uses the first name, Android the second. */
const NAMES = { keychainName: 'sv-keychain', sharedPreferencesName: 'sv-sharedPreferences' };

export const SecureStorage = {
  async setItem(key: string, value: unknown) {
    await secureStore.setItem(
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
      NAMES,
    );
  },

  /** Rejects when the device cannot read the entry. */
  async readItem(key: string): Promise<string | null> {
    return (await secureStore.getItem(key, NAMES)) || null;
  },

  /** Also null when the device cannot read the entry: start-up awaits this and must not fail. */
  async getItem(key: string): Promise<string | null> {
    try {
      return await SecureStorage.readItem(key);
    } catch (error) {
      Logger.log({ fileName: 'SecureStorage', description: `getItem ${key}`, log: error });
      return null;
    }
  },

  async deleteItem(key: string) {
    await secureStore.deleteItem(key, NAMES);
  },
};

/** Base class of the records in the secure store. */
export abstract class AbstractStorage {
  protected convertRead(value: string | null, parseJson: true): unknown;
  protected convertRead(value: string | null, parseJson?: false): string | null;
  protected convertRead(value: string | null, parseJson = false): unknown {
    if (!value || !parseJson) return value;
    try {
      return JSON.parse(value);
    } catch {
      // The text may be a secret, so it isn't logged. The next write replaces the record.
      Logger.log({ fileName: 'SecureStorage', log: 'A stored record is no JSON text' });
      return null;
    }
  }
}
