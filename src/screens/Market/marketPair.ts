import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';

/** The id of the displayed market. Pages of the web app may pass it as a string. */
export const marketPairId = (params?: { pairId?: number | string }): number =>
  Number(params?.pairId) || TETHER_RIAL_PAIR_ID;
