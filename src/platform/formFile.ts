import { File } from 'expo-file-system';
import type { PickedFile } from '#/platform/pickers';

/** The form encoder asks a part for its `name`, `type` and `bytes()`; nothing is read before. */
export async function toFormFile({ name, type, uri }: PickedFile): Promise<Blob> {
  const part = { name, type, bytes: () => new File(uri).bytes() };
  return part as unknown as Blob;
}
