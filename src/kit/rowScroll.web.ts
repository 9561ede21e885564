import { isRightToLeft } from '#/platform/layoutDirection';

// Browsers already measure from the start of the row, in negative numbers if it runs right to left.
export const offsetFromStart = (x: number): number => Math.abs(x);

export const offsetToScroll = (offset: number): number => (isRightToLeft() ? -offset : offset);
