/*
 * Offers script updates to a page as far as a browser can: a bundle can be downloaded and
 * verified, but not installed. `downloadBundle` tells the listeners its progress and yields a blob
 * URL, which `verifyBundle` reads back with `fetch`. `setBundle` and `reloadBundle` reject, in
 * keeping with `available: false`.
 */
import type { ScriptVersion } from './updateSignature';

type ProgressListener = (progress: number) => void;

const listeners = new Set<ProgressListener>();

export const onUpdateProgress = (listener: ProgressListener): (() => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const missing = (): Promise<never> =>
  Promise.reject(
    new Error('A page takes its script from its server: no bundle can be put in place'),
  );

/**
 * Reads the body piece by piece, because `blob()` would give no progress. Without a readable body
 * it falls back to that.
 */
const readAll = async (answer: Response): Promise<Blob> => {
  // A missing header gives 0, and then no progress is reported. With a length of 1000 and 1500
  // bytes read, the ratio of 1.5 is reported as 1.
  const total = Number(answer.headers.get('content-length'));
  const reader = answer.body?.getReader();
  if (!reader) return answer.blob();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  let loaded = 0;
  for (let step = await reader.read(); !step.done; step = await reader.read()) {
    pieces.push(step.value);
    loaded += step.value.length;
    // The decompressed body is longer than `content-length`.
    if (total) for (const listener of listeners) listener(Math.min(loaded / total, 1));
  }
  return new Blob(pieces);
};

/**
 * Imported on demand, so that the cryptography is evaluated only once something has to be
 * verified.
 */
const signatures = () => import('./updateSignature');

export const SVCodePushModule = {
  available: false,

  /** Resolves to a blob URL, which is valid until the page is closed. */
  async downloadBundle(url: string): Promise<string> {
    const answer = await fetch(url);
    // `fetch` also resolves for statuses such as 404; without this check the error page would pass
    // for the bundle.
    if (!answer.ok) throw new Error(`The update server answered ${answer.status}`);
    return URL.createObjectURL(await readAll(answer));
  },

  async verifyBundle(
    path: string,
    signature: string,
    key: string,
    version: ScriptVersion,
  ): Promise<boolean> {
    const { bundleDigest, isSigned, scriptBytes } = await signatures();
    const content = new Uint8Array(await (await fetch(path)).arrayBuffer());
    return isSigned(scriptBytes(version, bundleDigest(content)), signature, key);
  },

  async verifyUpdate(meta: unknown, signature: string, key: string): Promise<boolean> {
    const { isSigned, metaBytes } = await signatures();
    return isSigned(metaBytes(meta), signature, key);
  },

  wasTried: (_signature: string, _key: string, _version: ScriptVersion): boolean => false,
  reportStart: (): void => {},
  setBundle: (_path: string): Promise<void> => missing(),
  reloadBundle: (): Promise<void> => missing(),
};
