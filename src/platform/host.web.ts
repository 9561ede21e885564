/*
 * Browsers have no native module, so shared code must handle null.
 */
import type { Host } from './host';

export const host: Host | null = null;
