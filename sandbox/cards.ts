import type { Person } from './people';
import { domainState, nextId, type State } from './state';

export type Card = {
  id: number;
  bankName: string;
  cardNumber: string;
  sheba: string;
  /** -1 rejected, 0 in review, 1 verified. */
  status: -1 | 0 | 1;
  createdAt: number;
};

/** Issuing bank by the first six digits of a card number, without the Persian word for "bank". */
const BANKS: Record<string, string> = {
  '603799': 'ملی ایران',
  '589210': 'سپه',
  '610433': 'ملت',
  '627353': 'تجارت',
  '621986': 'سامان',
  '502229': 'پاسارگاد',
  '627412': 'اقتصاد نوین',
  '622106': 'پارسیان',
};

export const bankOf = (cardNumber: string): string => BANKS[cardNumber.slice(0, 6)] ?? 'ملی ایران';

/** 16 digits with a valid checksum. */
export const isCardNumber = (text: string): boolean => {
  if (!/^\d{16}$/.test(text)) return false;
  const sum = [...text].reduce((total, digit, i) => {
    const weighted = Number(digit) * (i % 2 === 0 ? 2 : 1);
    return total + (weighted > 9 ? weighted - 9 : weighted);
  }, 0);
  return sum % 10 === 0;
};

export const shebaOf = (cardNumber: string): string => `0620${cardNumber}`.padEnd(24, '7');

export const makeCard = (state: State, cardNumber: string, status: Card['status'] = 0): Card => ({
  id: nextId(state),
  bankName: bankOf(cardNumber),
  cardNumber,
  sheba: shebaOf(cardNumber),
  status,
  createdAt: Date.now(),
});

const READY_MADE = ['6037991234567893', '6104331234567891', '5892101234567892'];

const withChecksum = (cardNumber: string): string =>
  [...Array(10).keys()].map((digit) => cardNumber.slice(0, 15) + digit).find(isCardNumber) ??
  cardNumber;

/** Verified users start with one verified card; the user "cards" has three, one pending. */
export const cardsOf = (state: State, person: Person): Card[] => {
  const cards = domainState(state, 'cards', () => new Map<number, Card[]>());
  const known = cards.get(person.id);
  if (known) return known;
  const numbers = READY_MADE.slice(0, person.key === 'cards' ? 3 : Number(person.kycLevel > 1));
  const own = numbers.map((number, i) => makeCard(state, withChecksum(number), i === 2 ? 0 : 1));
  cards.set(person.id, own);
  return own;
};
