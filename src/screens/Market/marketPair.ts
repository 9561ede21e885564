/*
 * Reads the market's ID from route parameters, so "5" gives 5, and falls back to the Tether and
 * rial market if it is absent, zero or not numeric.
 */
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';

export const marketPairId = (params?: { pairId?: number | string }): number =>
  Number(params?.pairId) || TETHER_RIAL_PAIR_ID;
