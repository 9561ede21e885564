/*
 * Turns the contact detail in a request into one of the sandbox's people. The text is checked and
 * lower-cased first, then compared with each person in the state; failure at either step is thrown
 * as a refusal in two languages.
 */
import { fields, refuse } from './envelope';
import type { Person } from './people';
import type { State } from './state';

/**
 * Eleven digits starting with 09, so 09120000001 passes and 9120000001 does not.
 */
export const CELL = /^09\d{9}$/;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** The cell number or e-mail address that a request names. */
export const readAddressee = (source: unknown): string => {
  const body = fields(source);
  const cell = body.optionalText('cell_number');
  const addressee = cell ?? body.text('email');
  if (!(cell ? CELL : EMAIL).test(addressee)) {
    throw refuse({
      en: 'This is no valid mobile number or e-mail address',
      fa: 'شماره موبایل یا ایمیل معتبر نیست',
    });
  }
  // Matches the lower-cased e-mail in `findPerson`; digits stay as they are.
  return addressee.toLowerCase();
};

export const findPerson = (state: State, addressee: string): Person | undefined =>
  state.people.find((one) => addressee === one.cellNumber || addressee === one.email.toLowerCase());

export const knownPerson = (state: State, source: unknown): Person => {
  const person = findPerson(state, readAddressee(source));
  if (!person) throw refuse({ en: 'There is no such account', fa: 'چنین حسابی وجود ندارد' });
  return person;
};
