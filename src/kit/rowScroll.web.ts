import { isRightToLeft } from '#/platform/layoutDirection';

// Browsers count from the start already, downwards from 0 when the row runs right to left.
export const offsetFromStart = (x: number): number => Math.abs(x);

export const offsetToScroll = (offset: number): number => (isRightToLeft() ? -offset : offset);
