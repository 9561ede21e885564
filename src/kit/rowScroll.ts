import { isRightToLeft } from '#/platform/layoutDirection';

type RowSize = { content: number; view: number };

/** Phones count a row's scroll offset from its left edge; here it counts from where the row starts. */
export const offsetFromStart = (x: number, { content, view }: RowSize): number =>
  isRightToLeft() ? content - view - x : x;

export const offsetToScroll = offsetFromStart;
