/** Pseudo-random numbers that depend only on the seed and the arguments. */

// Called millions of times, and in test runners each access to a global such as `Math` is slow.
const { floor, imul, sqrt, trunc } = Math;

const mix = (a: number, b: number): number => {
  let h = imul(a ^ 0x9e3779b9, 0x85ebca6b) ^ imul(b + 0x7f4a7c15, 0xc2b2ae35);
  h = imul(h ^ (h >>> 15), 0x2c1b3c6d);
  h = imul(h ^ (h >>> 12), 0x297a2d39);
  return (h ^ (h >>> 15)) >>> 0;
};

/** From 0 to below 1; the same arguments always return the same number. */
export const chance = (seed: number, ...keys: number[]): number =>
  keys.reduce((hash, key) => mix(hash, trunc(key)), seed) / 2 ** 32;

const smooth = (seed: number, x: number): number => {
  const cell = floor(x);
  const part = x - cell;
  const weight = part * part * (3 - 2 * part);
  return (1 - weight) * chance(seed, cell) + weight * chance(seed, cell + 1) - 0.5;
};

const DAY = 86_400;
/** Wavelengths in seconds, from 4 seconds to about half a year. */
const WAVES = Array.from({ length: 23 }, (_, i) => 4 * 2 ** i);

/**
 * The logarithm of a price at a time in seconds. It adds up waves whose height grows with the
 * square root of their length, like the spread of a random walk. Past prices can be recalculated at
 * any time, so candles of all lengths match.
 */
export const walk = (seed: number, swing: number, seconds: number): number =>
  swing === 0
    ? 0
    : WAVES.reduce(
        (sum, length, i) =>
          sum + 1.1 * sqrt(length / DAY) * smooth(seed + i * 7919, seconds / length),
        0,
      ) * swing;

/** Returns a generator of numbers from 0 to below 1. */
export const makeRandom = (seed: number): (() => number) => {
  let count = 0;
  return () => chance(seed, count++);
};
