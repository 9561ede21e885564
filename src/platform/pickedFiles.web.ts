import type { PickedFile } from './pickers';

/** Browsers keep what was picked in memory only. */
export const deletePickedFile = (_file: PickedFile): void => {};

export const deletePersonalFiles = (): void => {};
