import type { AddressRecord } from '#/services/withdraw/types';
import { trimWithEnDigits } from '#/utils/copiedText';

/** The form fields for the destination of a crypto withdrawal. */
export type Destination = {
  address: string;
  /** The entry of the address book that matches `address`. */
  savedAddress: AddressRecord | null;
  /** The typed memo; null to use the memo of the saved address. */
  memo: string | null;
  /** The typed memo differs from the saved one, and the user still has to choose between them. */
  isMemoOpen: boolean;
};

export const NO_DESTINATION: Destination = {
  address: '',
  savedAddress: null,
  memo: '',
  isMemoOpen: false,
};

/** The memo that is displayed and sent. */
export const memoOf = ({ memo, savedAddress }: Destination): string =>
  memo ?? trimWithEnDigits(savedAddress?.tag);

/** Changes the address. A typed memo is kept, but the memo of the previous saved address is not. */
export const withAddress = (
  { memo }: Destination,
  address: string,
  savedAddress: AddressRecord | null,
): Destination => {
  const typed = trimWithEnDigits(memo);
  const saved = trimWithEnDigits(savedAddress?.tag);
  return {
    address,
    savedAddress,
    memo: typed || null,
    isMemoOpen: typed !== '' && saved !== '' && typed !== saved,
  };
};

export const withMemo = (now: Destination, memo: string | null): Destination => ({
  ...now,
  memo,
  isMemoOpen: false,
});
