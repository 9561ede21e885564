import { createContext, use } from 'react';
import type { AddressListType } from '#/data/money/addresses';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { AddressRecord } from '#/services/withdraw/types';

export type AddressBookValue = {
  /** The address book's own page, or the sheet that selects the address of a withdrawal. */
  usage: 'address-management' | 'withdraw';
  /** Currency and network of the withdrawal. */
  currency?: Currency | null;
  network?: Network | null;
  onSelect?: (address: AddressRecord) => void;
  /** Opens the address book's page from the sheet. */
  onNavigationToAddressList?: (tab: AddressListType) => void;
};

/** The memoized tabs read this context, so that a new network doesn't rebuild them. */
export const AddressBookContext = createContext<AddressBookValue>({ usage: 'address-management' });

export const useAddressBook = () => use(AddressBookContext);
