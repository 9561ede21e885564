import { saveBlob } from './web/saveBlob';

export const HAS_DOWNLOADS = true;

export const saveTextFile = async (name: string, text: string, mime: string): Promise<string> =>
  saveBlob(new Blob([text], { type: `${mime};charset=utf-8` }), name);

/**
 * Does nothing: the browser itself offers to open the file, and the URI would download it again.
 */
export const openFile = async (_uri: string, _mime: string): Promise<void> => {};

export const toFileUri = (path: string): string => path;

/** Leaves the file as it is: in browsers `shareFile` sets the name. */
export const moveToCache = async (uri: string, _name: string): Promise<string> => uri;
