import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { AddressRecord } from '#/services/withdraw/types';
import { cleanAddress, trimWithEnDigits } from '#/utils/copiedText';

export type NetworkChoice = {
  currency: Currency | null;
  /** The networks of the currency. */
  networks: readonly Network[];
  network: Network | null;
};

/**
 * Finds the saved address that matches a typed text. Undefined if the matches differ in network or
 * memo, because only the user knows which account is meant.
 */
export const savedAs = (
  text: string,
  book: readonly AddressRecord[],
  { currency, networks, network }: NetworkChoice,
): AddressRecord | undefined => {
  const address = cleanAddress(text);
  const chains = network ? [network] : networks;
  const same = book.filter(
    (saved) =>
      cleanAddress(saved.address) === address &&
      (!currency || chains.some(({ typeId }) => typeId === saved.networkTypeId)),
  );
  const places = same.map(({ networkTypeId, tag }) => `${networkTypeId} ${trimWithEnDigits(tag)}`);
  if (new Set(places).size !== 1) return undefined;
  return same.find(({ currencyId }) => currencyId === currency?.currencyId) ?? same[0];
};
