import { File, Paths } from 'expo-file-system';
import { bundleDigest, isSigned, metaBytes } from './updateSignature';

type ProgressListener = (progress: number) => void;

const listeners = new Set<ProgressListener>();

/** Follows a running download from 0 to 1. */
export const onUpdateProgress = (listener: ProgressListener): (() => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const missing = (): Promise<never> =>
  Promise.reject(new Error('Putting a bundle in place needs a native host that is not available'));

/**
 * Downloads and verifies script bundles. Starting the next run from one is up to the native host of
 * the app; `available` tells whether this host can.
 */
export const SVCodePushModule = {
  available: false,

  async downloadBundle(url: string): Promise<string> {
    const target = new File(Paths.cache, 'update.bundle');
    const file = await File.downloadFileAsync(url, target, {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) => {
        if (totalBytes <= 0) return;
        for (const listener of listeners) listener(bytesWritten / totalBytes);
      },
    });
    return file.uri;
  },

  async verifyBundle(path: string, signature: string, key: string): Promise<boolean> {
    const content = await new File(path).bytes();
    return isSigned(bundleDigest(content), signature, key);
  },

  async verifyUpdate(meta: unknown, signature: string, key: string): Promise<boolean> {
    return isSigned(metaBytes(meta), signature, key);
  },

  setBundle: (_path: string): Promise<void> => missing(),
  reloadBundle: (): Promise<void> => missing(),
};
