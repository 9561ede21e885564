import { saveBlob } from './web/saveBlob';

export const HAS_DOWNLOADS = true;

export const saveTextFile = async (name: string, text: string, mime: string): Promise<string> =>
  saveBlob(new Blob([text], { type: `${mime};charset=utf-8` }), name);

/** The browser itself offers what it has saved; opening the address would only save it once more. */
export const openFile = async (_uri: string, _mime: string): Promise<void> => {};

export const toFileUri = (path: string): string => path;

/** Browsers name a file when it is handed on. */
export const moveToCache = async (uri: string, _name: string): Promise<string> => uri;
