/*
 * Shares text or a file through the browser's share sheet. Text resolves to false where the
 * browser has no `navigator.share`, whereas a file that can't be shared is downloaded and still
 * gives true. Closing the sheet counts as success too, except for a file with `failOnCancel`.
 */
import type { ShareFile, ShareText } from './share';
import { saveBlob } from './web/saveBlob';

export type { ShareFile, ShareText } from './share';

const wasCancelled = (error: unknown): boolean =>
  error instanceof DOMException && error.name === 'AbortError';

export const shareText = async ({ title, message, url }: ShareText): Promise<boolean> => {
  if (!navigator.share) return false;
  try {
    // An empty `url` would share the address of this page.
    await navigator.share({ title, text: message, url: url || undefined });
  } catch (error) {
    if (!wasCancelled(error)) throw error;
  }
  return true;
};

/** If the browser can't share files, the file is downloaded instead. */
export const shareFile = async ({
  url,
  type,
  title,
  filename = 'file',
  failOnCancel,
}: ShareFile): Promise<boolean> => {
  const content = await (await fetch(url)).blob();
  // `canShare` judges an actual `File`, so the content is fetched even if it ends up as a
  // download.
  const file = new File([content], filename, { type });
  if (!navigator.canShare?.({ files: [file] })) {
    saveBlob(file, filename);
    return true;
  }
  try {
    await navigator.share({ title, files: [file] });
  } catch (error) {
    if (failOnCancel || !wasCancelled(error)) throw error;
  }
  return true;
};
