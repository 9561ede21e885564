import { Directory, File, Paths } from 'expo-file-system';
import { Image } from 'react-native';
import { host } from './host';
import { isSigned, metaBytes, type ScriptVersion, scriptBytes } from './updateSignature';

type ProgressListener = (progress: number) => void;

const listeners = new Set<ProgressListener>();

/** Reports the progress of a running download, from 0 to 1. */
export const onUpdateProgress = (listener: ProgressListener): (() => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

type Place = { isLoadedFromFileSystem(): boolean; resourceIdentifierWithoutScale(): object };
type Sources = { addCustomSourceTransformer(find: (place: Place) => object | null): void };

/** An update contains only the script. Its images and fonts are those installed with the app. */
if (host) {
  (Image.resolveAssetSource as unknown as Sources).addCustomSourceTransformer((place) =>
    place.isLoadedFromFileSystem() ? place.resourceIdentifierWithoutScale() : null,
  );
}

/** The digest of the last installed script, even if it was deleted because it failed to start. */
const triedScript = host?.lastScript() ?? '';

/** Digests of the files with a valid signature, by path. */
const checked = new Map<string, string>();

let hasStarted = false;

let downloads: Directory | undefined;
let count = 0;

/**
 * Each download has its own file, so that a verified file is never overwritten. The first download
 * deletes those of earlier starts.
 */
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

/** Downloads and verifies script updates. The native module uses them from the next start. */
export const SVCodePushModule = {
  /** In development the script comes from the bundler. */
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

  /**
   * Whether this script was already installed, even if it failed to start. Without this check it
   * would be downloaded again and again.
   */
  wasTried: (signature: string, key: string, version: ScriptVersion): boolean =>
    isSigned(scriptBytes(version, triedScript), signature, key),

  async setBundle(path: string): Promise<void> {
    if (!host) throw missing();
    const digest = checked.get(path);
    if (!digest) throw new Error('Only a script that was found to be signed can be set');
    await host.installScript(path, digest);
  },

  /** Reports that a page is displayed. A script that repeatedly fails before that is deleted. */
  reportStart: (): void => {
    if (!hasStarted) host?.scriptHasStarted().catch(() => undefined);
    hasStarted = true;
  },

  /** Does nothing: every restart of the app uses the script that was set. */
  reloadBundle: async (): Promise<void> => {},
};
