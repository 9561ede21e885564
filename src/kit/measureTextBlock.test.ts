/*
 * Checks the estimated wrapping and the default line height.
 */
import { measureTextBlock } from './measureTextBlock';

test('a text wraps at its words', () => {
  // At 7.7 per character, six words with spaces use 277.2; the seventh would reach 315.7.
  const text = Array(10).fill('hello').join(' ');
  expect(measureTextBlock({ text, fontSize: 14, lineHeight: 28.75, maxWidth: 306 })).toEqual({
    width: 306,
    height: 57.5,
    lines: 2,
  });
  expect(measureTextBlock({ text: 'hello', fontSize: 10, maxWidth: 306 }).height).toBe(12);
});
