import type { AddressRecord } from '#/services/withdraw/types';

type SelectAddressProps = { onSelect: (address: AddressRecord) => Promise<void> };

export const SelectAddress = (_props: SelectAddressProps) => null;
