import * as SecureStore from 'expo-secure-store';

export type Credentials = { username: string; password: string };

const KEY = 'credentials';
const OPTIONS = {
  keychainService: 'sv-credentials',
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
};

/** The username and password of the last sign-in with a password, kept in the secure store. */
export const CredentialManager = {
  available: true,
  async getSavedPassword(): Promise<Credentials | null> {
    const text = await SecureStore.getItemAsync(KEY, OPTIONS);
    return text ? JSON.parse(text) : null;
  },
  async savePassword({ username, password }: Credentials): Promise<void> {
    await SecureStore.setItemAsync(KEY, JSON.stringify({ username, password }), OPTIONS);
  },
  remove: (): Promise<void> => SecureStore.deleteItemAsync(KEY, OPTIONS),
};
