/*
 * Turns the server's network and network-tip rows into the records the app works with. The two
 * list functions send their rows through `readRows` with the matching row transformer and wrap the
 * result in an object. Flags that may come as 0 or 1 become real booleans, while `withdrawMax`,
 * the contract and the times pass through as they came, null included.
 */
import { amountDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { Network, NetworkTip, ServerNetwork, ServerNetworkTip } from './types';

export const networkTransformer = (network: ServerNetwork): Network => ({
  networkId: network.id,
  typeId: Number(network.type_id),
  currencyId: network.currency_id,
  deposit: Boolean(network.deposit),
  withdraw: Boolean(network.withdraw),
  name: network.show_name,
  withdrawMin: amountDTO(network.withdraw_min),
  withdrawMax: network.withdraw_max,
  depositMin: amountDTO(network.deposit_min),
  withdrawFee: amountDTO(network.withdraw_fee),
  hasTag: Boolean(network.has_tag),
  contract: network.contract_address,
  withdrawSuspended: Boolean(network.withdraw_temporarily_suspended),
  depositSuspended: Boolean(network.deposit_temporarily_suspended),
  withdrawTime: network.withdraw_time,
  depositTime: network.deposit_time,
});

export const getNetworksDTO = (networks: ServerNetwork[]): { networks: Network[] } => ({
  networks: readRows(networks, networkTransformer),
});

/**
 * The server sends one text without a language, so both languages show the same words.
 */
export const networkTipsTransformer = ({ description }: ServerNetworkTip): NetworkTip => ({
  description: { en: description, fa: description },
});

/**
 * A null or missing answer gives an empty list, whereas `getNetworksDTO` needs an array.
 */
export const getNetworkTipsDTO = (tips?: ServerNetworkTip[] | null): { tips: NetworkTip[] } => ({
  tips: readRows(tips ?? [], networkTipsTransformer),
});
