/** The distance of a slide from the visible one, in slides, when the carousel is at `position`. */
export const slidePlace = (
  index: number,
  position: number,
  count: number,
  loop: boolean,
): number => {
  'worklet';
  const distance = index - position;
  if (!loop || count < 2) return loop ? 0 : distance;
  const half = count / 2;
  return ((((distance + half) % count) + count) % count) - half;
};

/** The next position of the autoplay. Without `loop`, it jumps from one end to the other. */
export const slideAfter = (
  position: number,
  step: 1 | -1,
  count: number,
  loop: boolean,
): number => {
  const next = Math.round(position) + step;
  return loop ? next : (next + count) % count;
};
