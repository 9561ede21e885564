/** Numbers that look random but are the same for the same seed, at any moment asked for. */

// Asked millions of times: a test runner makes each look at a global slow.
const { floor, imul, sqrt, trunc } = Math;

const mix = (a: number, b: number): number => {
  let h = imul(a ^ 0x9e3779b9, 0x85ebca6b) ^ imul(b + 0x7f4a7c15, 0xc2b2ae35);
  h = imul(h ^ (h >>> 15), 0x2c1b3c6d);
  h = imul(h ^ (h >>> 12), 0x297a2d39);
  return (h ^ (h >>> 15)) >>> 0;
};

/** 0 up to 1, fixed by its arguments. */
export const chance = (seed: number, ...keys: number[]): number =>
  keys.reduce((hash, key) => mix(hash, trunc(key)), seed) / 2 ** 32;

const smooth = (seed: number, x: number): number => {
  const cell = floor(x);
  const part = x - cell;
  const weight = part * part * (3 - 2 * part);
  return (1 - weight) * chance(seed, cell) + weight * chance(seed, cell + 1) - 0.5;
};

const DAY = 86_400;
/** Waves from 4 seconds to about half a year. */
const WAVES = Array.from({ length: 23 }, (_, i) => 4 * 2 ** i);

/**
 * Logarithm of a price at a moment (seconds): waves whose height grows with the root of their
 * length, which is how a random walk spreads. Any past moment can be asked for, so candles of every
 * length agree with each other.
 */
export const walk = (seed: number, swing: number, seconds: number): number =>
  swing === 0
    ? 0
    : WAVES.reduce(
        (sum, length, i) =>
          sum + 1.1 * sqrt(length / DAY) * smooth(seed + i * 7919, seconds / length),
        0,
      ) * swing;

/** A stream of numbers from 0 up to 1. */
export const makeRandom = (seed: number): (() => number) => {
  let count = 0;
  return () => chance(seed, count++);
};
