import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';

/** The market that the page shows. Pages of the web app may name it by a text. */
export const marketPairId = (params?: { pairId?: number | string }): number =>
  Number(params?.pairId) || TETHER_RIAL_PAIR_ID;
