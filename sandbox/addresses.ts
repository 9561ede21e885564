/*
 * Keeps one address book per person in the sandbox state and shapes addresses and code prompts for
 * the API. A book is created the first time somebody asks for it, and lookups by id go through
 * that same book. The two status builders share one response shape, so a caller can answer with
 * either, depending on whether a code has to be entered.
 */
import { sendCode } from './codes';
import { refuse } from './envelope';
import { NETWORKS } from './networks';
import type { Person } from './people';
import { domainState, nextId, type State } from './state';

/** Kinds of saved addresses, with their ids in the API. */
export const AddressKind = { WHITELIST: 0, FAVORITE: 1 } as const;

export type Address = {
  id: number;
  address: string;
  typeId: number;
  /** `null` if the address is valid for every currency of its network type. */
  currencyId: number | null;
  tag: string;
  title: string;
  kind: number;
  isConfirmed: boolean;
};

export type AddressBook = {
  addresses: Address[];
  /** While on, withdrawals to whitelist addresses need no confirmation codes. */
  isWhitelistOn: boolean;
  hasUsedWhitelist: boolean;
};

const READY_MADE: (Pick<Address, 'address' | 'typeId' | 'title' | 'kind'> & { tag?: string })[] = [
  { address: 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE', typeId: 3, title: 'کیف پول من', kind: 0 },
  {
    address: '0x52908400098527886E0F7030069857D2E4169EE7',
    typeId: 2,
    title: 'صرافی دیگر',
    kind: 1,
  },
  {
    address: 'rDsbeomae4FXwgQTJp9Rs64Qg9vDiTCdBv',
    typeId: 6,
    tag: '20417',
    title: 'ریپل من',
    kind: 1,
  },
];

/**
 * Returns the stored book itself, not a copy, so a caller's changes to it are seen by the next
 * caller.
 */
export const bookOf = (state: State, person: Person): AddressBook => {
  const books = domainState(state, 'addressBooks', () => new Map<number, AddressBook>());
  const known = books.get(person.id);
  if (known) return known;
  const book: AddressBook = { addresses: [], isWhitelistOn: false, hasUsedWhitelist: false };
  if (['cards', 'authenticator'].includes(person.key)) {
    // The empty tag comes before the spread so that a row's own tag, such as 20417, replaces it.
    // Ids are drawn here and not in the table, because each person needs separate ones.
    book.addresses = READY_MADE.map((one) => ({
      tag: '',
      ...one,
      id: nextId(state),
      currencyId: null,
      isConfirmed: true,
    }));
  }
  books.set(person.id, book);
  return book;
};

/**
 * Searches only this person's book, so an id from somebody else's book is refused like an unknown
 * one.
 */
export const addressOf = (state: State, person: Person, id: number): Address => {
  const address = bookOf(state, person).addresses.find((one) => one.id === id);
  if (!address) throw refuse({ en: 'There is no such address', fa: 'چنین آدرسی وجود ندارد' });
  return address;
};

/**
 * The parameter type leaves out `isConfirmed`, which is not sent. A type id without a network
 * gives an empty network name instead of an error.
 */
export const addressToWire = (address: Omit<Address, 'isConfirmed'>) => ({
  id: address.id,
  address: address.address,
  currency_id: address.currencyId,
  network_type_id: address.typeId,
  network_name: NETWORKS.find((network) => network.typeId === address.typeId)?.name ?? '',
  tag: address.tag,
  title: address.title,
  type: address.kind,
});

/** Sends an SMS code and returns the address book's response for steps that require one. */
export const askForCode = (state: State, person: Person, purpose: string) => ({
  sms_verification: true,
  verification_status: {
    cell_number: person.cellNumber,
    remained: sendCode(state, purpose),
    verified: false,
  },
});

export const noCodeNeeded = (person: Person) => ({
  sms_verification: false,
  verification_status: { cell_number: person.cellNumber, remained: 0, verified: true },
});
