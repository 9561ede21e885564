/*
 * Reads the whole picked file from its URI and gives it the picked name and type.
 */
import type { PickedFile } from '#/platform/pickers';

export async function toFormFile({ name, type, uri }: PickedFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}
