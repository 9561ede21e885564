import type { AddressRecord } from '#/services/withdraw/types';
import { cleanEnds } from '#/utils/copiedText';

/** Where coins go, as the form holds it. */
export type Destination = {
  address: string;
  /** The entry of the address book that the address stands for. */
  savedAddress: AddressRecord | null;
  /** Typed by hand; null leaves it to the saved address. */
  memo: string | null;
  /** The saved address came with another memo than the typed one: only its owner knows which is meant. */
  isMemoOpen: boolean;
};

export const NO_DESTINATION: Destination = {
  address: '',
  savedAddress: null,
  memo: '',
  isMemoOpen: false,
};

/** The memo that is shown, and sent. */
export const memoOf = ({ memo, savedAddress }: Destination): string =>
  memo ?? cleanEnds(savedAddress?.tag);

/** The memo of a saved address names an account there and goes with it; one that was typed stays. */
export const withAddress = (
  { memo }: Destination,
  address: string,
  savedAddress: AddressRecord | null,
): Destination => {
  const typed = cleanEnds(memo);
  const saved = cleanEnds(savedAddress?.tag);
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
