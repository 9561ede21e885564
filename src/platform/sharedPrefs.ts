import { host } from './host';

/** The preferences of the app's former native version, which the native side reads too. */
export const SharedPrefModule = {
  available: host !== null,
  getItem: async (key: string): Promise<string | null> => host?.getPreference(key) ?? null,
  getAll: async (): Promise<Record<string, string>> => host?.getPreferences() ?? {},
  setItem: async (key: string, value: string): Promise<void> => host?.setPreference(key, value),
};
