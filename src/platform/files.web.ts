import { saveBlob } from './web/saveBlob';

export const saveTextFile = async (name: string, text: string, mime: string): Promise<string> =>
  saveBlob(new Blob([text], { type: `${mime};charset=utf-8` }), name);

export const openFile = async (uri: string, _mime: string): Promise<void> => {
  if (!window.open(uri, '_blank')) throw new Error('The browser did not open a new tab');
};

export const toFileUri = (path: string): string => path;

/** Browsers name a file when it is handed on. */
export const moveToCache = async (uri: string, _name: string): Promise<string> => uri;
