/** Part of a parsed text with numbered tags: a string, or a tagged span with parts of its own. */
export type TextPiece = string | { tag: number; pieces: TextPiece[] };

const TAG = /<(\/?)\s*(\d+)\s*(\/?)\s*>/g;

/**
 * Tolerates mistakes: a tag that is never closed ends with the tag around it or with the text, and
 * a closing tag without an opening one is dropped.
 */
export const readTags = (text: string): TextPiece[] => {
  const root: TextPiece[] = [];
  let open: { tag: number; pieces: TextPiece[] }[] = [];
  const inside = () => open.at(-1)?.pieces ?? root;
  const addText = (piece: string) => {
    if (piece) inside().push(piece);
  };

  let end = 0;
  for (const match of text.matchAll(TAG)) {
    addText(text.slice(end, match.index));
    end = match.index + match[0].length;
    const tag = Number(match[2]);
    if (match[1]) {
      const start = open.findLastIndex((span) => span.tag === tag);
      if (start >= 0) open = open.slice(0, start);
      continue;
    }
    const span = { tag, pieces: [] };
    inside().push(span);
    if (!match[3]) open.push(span);
  }
  addText(text.slice(end));
  return root;
};
