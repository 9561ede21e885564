import type { Network } from '#/models/network';

export const WithdrawFunctions = {
  /** The first network of each chain, in the order of the list. */
  filterNetworkByTypeIdFunc<Item extends Pick<Network, 'typeId'>>(networks: readonly Item[]) {
    const chains = new Set<number>();
    return networks.filter(({ typeId }) => !chains.has(typeId) && chains.add(typeId));
  },
};
