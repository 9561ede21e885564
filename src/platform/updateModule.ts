import { Directory, File, Paths } from 'expo-file-system';
import { Image } from 'react-native';
import { host } from './host';
import { isSigned, metaBytes, type ScriptVersion, scriptBytes } from './updateSignature';

type ProgressListener = (progress: number) => void;

const listeners = new Set<ProgressListener>();

/** Follows a running download from 0 to 1. */
export const onUpdateProgress = (listener: ProgressListener): (() => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

type Place = { isLoadedFromFileSystem(): boolean; resourceIdentifierWithoutScale(): object };
type Sources = { addCustomSourceTransformer(find: (place: Place) => object | null): void };

/** A fetched script comes alone: its pictures and fonts are those that were installed with the app. */
if (host) {
  (Image.resolveAssetSource as unknown as Sources).addCustomSourceTransformer((place) =>
    place.isLoadedFromFileSystem() ? place.resourceIdentifierWithoutScale() : null,
  );
}

/** The fetched script that runs, or the one that was dropped because it didn't start. */
const triedScript = host?.lastScript() ?? '';

/** The digests of the files that were found to be signed. */
const checked = new Map<string, string>();

let hasStarted = false;

let downloads: Directory | undefined;
let count = 0;

/** Each download has a file of its own. What earlier runs have left goes with the first one. */
const newFile = (): File => {
  if (!downloads) {
    downloads = new Directory(Paths.cache, 'Updates');
    if (downloads.exists) downloads.delete();
    downloads.create();
  }
  count += 1;
  return new File(downloads, `${count}.bundle`);
};

const missing = () => new Error('This app can only start from the script it was installed with');

/** Downloads and verifies scripts, and hands them to the app's native side for the next start. */
export const SVCodePushModule = {
  /** While developing the script comes from the bundler. */
  available: host !== null && !__DEV__,

  async downloadBundle(url: string): Promise<string> {
    const file = await File.downloadFileAsync(url, newFile(), {
      onProgress: ({ bytesWritten, totalBytes }) => {
        if (totalBytes <= 0) return;
        for (const listener of listeners) listener(bytesWritten / totalBytes);
      },
    });
    return file.uri;
  },

  async verifyBundle(
    path: string,
    signature: string,
    key: string,
    version: ScriptVersion,
  ): Promise<boolean> {
    if (!host) throw missing();
    const digest = await host.digest(path);
    if (!isSigned(scriptBytes(version, digest), signature, key)) return false;
    checked.set(path, digest);
    return true;
  },

  async verifyUpdate(meta: unknown, signature: string, key: string): Promise<boolean> {
    return isSigned(metaBytes(meta), signature, key);
  },

  /** Tells by its signature a script that nobody needs again; it would be fetched without end. */
  wasTried: (signature: string, key: string, version: ScriptVersion): boolean =>
    isSigned(scriptBytes(version, triedScript), signature, key),

  async setBundle(path: string): Promise<void> {
    if (!host) throw missing();
    const digest = checked.get(path);
    if (!digest) throw new Error('Only a script that was found to be signed can be set');
    await host.installScript(path, digest);
  },

  /** A fetched script that never gets as far as a page is dropped. */
  reportStart: (): void => {
    if (!hasStarted) host?.scriptHasStarted().catch(() => undefined);
    hasStarted = true;
  },

  /** Nothing is left to do: every restart of the app takes the script that was set. */
  reloadBundle: async (): Promise<void> => {},
};
