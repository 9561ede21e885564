import type { Credentials } from './credentials';

export type { Credentials } from './credentials';

/** Passwords are left to the browser's own password manager. */
export const CredentialManager = {
  available: false,
  getSavedPassword: async (): Promise<Credentials | null> => null,
  savePassword: async (_credentials: Credentials): Promise<void> => {
    throw new Error('There is no credential store in browsers');
  },
  remove: async (): Promise<void> => {},
};
