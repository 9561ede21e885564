import { File } from 'expo-file-system';
import type { PickedFile } from '#/platform/pickers';

/**
 * Expo's `fetch` accepts objects with `name`, `type` and `bytes()` as files, and reads them only
 * when it sends the request.
 */
export async function toFormFile({ name, type, uri }: PickedFile): Promise<Blob> {
  const part = { name, type, bytes: () => new File(uri).bytes() };
  return part as unknown as Blob;
}
