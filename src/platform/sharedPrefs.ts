import { host } from './host';

/**
 * Android's native preferences. They contain settings of the app's former version, and the user's
 * id for the native push service.
 */
export const SharedPrefModule = {
  available: host !== null,
  getItem: async (key: string): Promise<string | null> => host?.getPreference(key) ?? null,
  getAll: async (): Promise<Record<string, string>> => host?.getPreferences() ?? {},
  setItem: async (key: string, value: string): Promise<void> => host?.setPreference(key, value),
};
