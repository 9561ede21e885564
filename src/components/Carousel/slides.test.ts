/*
 * Checks where `slidePlace` puts each slide around the visible one and where `slideAfter` sends
 * the autoplay, with and without a loop.
 */
import { slideAfter, slidePlace } from './slides';

/**
 * Places of all slides of a loop at one position, in index order: position 0 of 3 gives 0, 1, -1.
 */
const places = (position: number, count: number) =>
  Array.from({ length: count }, (_, index) => slidePlace(index, position, count, true));

test.each([
  ['at rest', 0, 3, [0, 1, -1]],
  ['after many rounds', -7, 3, [1, -1, 0]],
  ['between the first and the last', -0.5, 3, [0.5, -1.5, -0.5]],
  ['two slides, half way on', 0.5, 2, [-0.5, 0.5]],
  ['two slides, half way back', -0.5, 2, [0.5, -0.5]],
  ['one slide stays', 4, 1, [0]],
])('slides of a loop: %s', (_, position, count, expected) => {
  expect(places(position, count)).toEqual(expected);
});

test('without a loop a slide goes away for good, and the play starts over', () => {
  expect(slidePlace(0, 2, 3, false)).toBe(-2);
  expect(slideAfter(2, 1, 3, false)).toBe(0);
  expect(slideAfter(0, -1, 3, false)).toBe(2);
  expect(slideAfter(0, -1, 3, true)).toBe(-1);
});
