import { isRightToLeft } from '#/platform/layoutDirection';

type RowSize = { content: number; view: number };

/** Phones measure scroll offsets from the left edge; this converts them to the start of the row. */
export const offsetFromStart = (x: number, { content, view }: RowSize): number =>
  isRightToLeft() ? content - view - x : x;

export const offsetToScroll = offsetFromStart;
