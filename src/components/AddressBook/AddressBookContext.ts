import { createContext, use } from 'react';
import type { AddressListType } from '#/data/money/addresses';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { AddressRecord } from '#/services/withdraw/types';

export type AddressBookValue = {
  /** The book itself, or the sheet in which a withdrawal picks its address. */
  usage: 'address-management' | 'withdraw';
  /** What is to be withdrawn, and on which network. */
  currency?: Currency | null;
  network?: Network | null;
  onSelect?: (address: AddressRecord) => void;
  /** Leaves the sheet for the book. */
  onNavigationToAddressList?: (tab: AddressListType) => void;
};

/** The tabs read it, so that a new choice of network does not rebuild them. */
export const AddressBookContext = createContext<AddressBookValue>({ usage: 'address-management' });

export const useAddressBook = () => use(AddressBookContext);
