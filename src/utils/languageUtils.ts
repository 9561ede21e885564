import { HOST_NAME } from '#/constants/env';
import { handedDown } from './handedDown';
import { addComma, toEnNumber } from './numberUtils';
import { emailValidation, phoneNumberValidation } from './validationUtils';

export type BilingualText = { en?: string | null; fa?: string | null };

export const appIsEn = (): boolean => handedDown.language() === 'EN';

/** The side of the app's language; the other side never stands in for it. */
export const textBasedOnLang = ({ en, fa }: BilingualText): string => (appIsEn() ? en : fa) || '';

/** A name of one language that does not turn the sentence of the other around it. */
export const nameInText = (name = ''): string => name && `\u2068${name}\u2069`;

export const usernameTypeCheck = (username: string): 'email' | 'phone' | null => {
  if (emailValidation(username)) return 'email';
  return phoneNumberValidation(username) ? 'phone' : null;
};

/** The same phone number or e-mail address in any digits, spacing and capitals. */
export const isSameIdentifier = (one: string, other: string): boolean => {
  const plain = (identifier: string) => toEnNumber(identifier).replace(/\s/g, '').toLowerCase();
  return plain(one) !== '' && plain(one) === plain(other);
};

/** A sign-in identifier as the member of a request that it belongs to. */
export const setRequestPayload = (username: string): { email?: string; phone?: string } => ({
  email: emailValidation(username) ? username : undefined,
  phone: phoneNumberValidation(username) ? username : undefined,
});

export const priceSymbol = (value: number | string): string => `$${addComma(value)}`;

export const imageSrc = (path: string): string => `${HOST_NAME}/${path.replace(/^\//, '')}`;

export const LanguageUtils = {
  appIsEn,
  textBasedOnLang,
  usernameTypeCheck,
  setRequestPayload,
  priceSymbol,
  imageSrc,
};
