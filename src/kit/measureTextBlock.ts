/**
 * Estimates the lines of a text by counting each character as 0.55 of the font size and moving
 * whole words to the next line. The returned width is `maxWidth`, not that of the longest line.
 */
type TextBlock = { text: string; fontSize: number; maxWidth: number; lineHeight?: number };

const CHARACTER_SHARE = 0.55;

/** Estimates the size of a wrapped text without rendering it. */
export const measureTextBlock = ({
  text,
  fontSize,
  maxWidth,
  lineHeight = fontSize * 1.2,
}: TextBlock): { width: number; height: number; lines: number } => {
  const character = fontSize * CHARACTER_SHARE;
  let lines = 1;
  let used = 0;
  for (const { length } of text.split(' ')) {
    const word = length * character;
    // The space after the word is not counted yet.
    if (used + word > maxWidth) {
      lines += 1;
      used = 0;
    }
    used += word + character;
  }
  return { width: maxWidth, height: lines * lineHeight, lines };
};
