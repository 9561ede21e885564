import type { PickedFile } from './pickers';

/** Browsers keep chosen files only in memory, so there is nothing to delete. */
export const deletePickedFile = (_file: PickedFile): void => {};

export const deletePersonalFiles = (): void => {};
