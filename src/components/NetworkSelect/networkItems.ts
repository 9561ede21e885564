/*
 * Converts networks into select items in two stages: optional filters first drop networks, then
 * each one left is mapped and marked if it is closed. The input array is not changed, and its
 * order is kept by the mapping.
 */
import { UNADDRESSABLE_NETWORKS } from '#/constants/withdraw';
import type { SelectItem } from '#/kit/SvSelect';
import type { TextKey } from '#/locales';
import type { Network } from '#/models/network';
import { WithdrawFunctions } from './withdrawFunctions';

export type NetworkItemOptions = {
  /** Networks that are closed for this kind of transfer are disabled. */
  type?: 'withdraw' | 'deposit';
  /** Makes closed networks selectable too. */
  showDisabledItems?: boolean;
  /** Keeps only the first network of each chain. */
  filterByTypeId?: boolean;
  /** Leaves out the networks in `UNADDRESSABLE_NETWORKS`. */
  filterUnaddressableNetworks?: boolean;
};

export const networkItems = (
  networks: readonly Network[],
  translate: (key: TextKey<'deposit'>) => string,
  {
    type = 'withdraw',
    showDisabledItems,
    filterByTypeId,
    filterUnaddressableNetworks,
  }: NetworkItemOptions,
): SelectItem<number>[] => {
  const chains = filterByTypeId
    ? WithdrawFunctions.filterNetworkByTypeIdFunc(networks)
    : [...networks];
  // Runs after the chain filter, so a chain whose first network is removed here does not fall back
  // to its second. If 18 and 5 share a chain, 5 is already gone when 18 is dropped.
  const shown = filterUnaddressableNetworks
    ? chains.filter(({ networkId }) => !UNADDRESSABLE_NETWORKS.includes(networkId))
    : chains;
  return shown.map((network) => {
    const { networkId, name } = network;
    const isDeposit = type === 'deposit';
    const isInactive = isDeposit ? network.depositIsInactive() : network.withdrawIsInactive();
    const message = isDeposit ? network.depositInactiveMessage : network.withdrawInactiveMessage;
    // With `showDisabledItems` a closed network is selectable and carries no subtitle, so nothing
    // in the item tells that it is closed.
    const disabled = !showDisabledItems && isInactive;
    return {
      label: name,
      value: networkId,
      id: String(networkId),
      subtitle: disabled ? translate(message) : undefined,
      disabled,
    };
  });
};
