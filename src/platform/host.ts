import { requireOptionalNativeModule } from 'expo';

type Events = {
  onPushMessage: Record<string, string>;
  onSmsCode: { code: string };
};

/** The functions and events of the app's own native module, `modules/host`. */
export type Host = {
  /** Resolves to the file's SHA-256 in hexadecimal digits. */
  digest(uri: string): Promise<string>;
  /**
   * Installs an update of the app's script for the next start. Rejects if the file has another
   * digest.
   */
  installScript(uri: string, digest: string): Promise<void>;
  scriptHasStarted(): Promise<void>;
  /** The digest of the last installed script, even if that script has been deleted. */
  lastScript(): string | null;
  getPreference(key: string): string | null;
  getPreferences(): Record<string, string>;
  setPreference(key: string, text: string): void;
  /** Sets a cookie for web views. `text` has the format of a `Set-Cookie` header. */
  setCookie(url: string, text: string): Promise<void>;
  addListener<Name extends keyof Events>(
    name: Name,
    listener: (event: Events[Name]) => void,
  ): { remove(): void };
};

/** Null on iOS, and on Android if the app was built without `modules/host`. */
export const host = requireOptionalNativeModule<Host>('SorvenaHost');
