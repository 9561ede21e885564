import { requireOptionalNativeModule } from 'expo';

type Events = {
  onPushMessage: Record<string, string>;
  onSmsCode: { code: string };
};

/** The app's own native side, `modules/host`. */
export type Host = {
  /** The file's SHA-256 in hexadecimal digits. */
  digest(uri: string): Promise<string>;
  /** Rejects unless the file has that digest. */
  installScript(uri: string, digest: string): Promise<void>;
  scriptHasStarted(): Promise<void>;
  /** The digest of the fetched script that was put in place last, also if it has been dropped. */
  lastScript(): string | null;
  getPreference(key: string): string | null;
  getPreferences(): Record<string, string>;
  setPreference(key: string, text: string): void;
  /** Sets a cookie of the web views, written as a server would, for that address. */
  setCookie(url: string, text: string): Promise<void>;
  addListener<Name extends keyof Events>(
    name: Name,
    listener: (event: Events[Name]) => void,
  ): { remove(): void };
};

/** Android has it, unless the app was built without that folder. */
export const host = requireOptionalNativeModule<Host>('SorvenaHost');
