import { HOST_NAME } from '#/constants/env';
import { injected } from './injected';
import { addComma, toEnNumber } from './numberUtils';
import { emailValidation, phoneNumberValidation } from './validationUtils';

export type BilingualText = { en?: string | null; fa?: string | null };

export const appIsEn = (): boolean => injected.language() === 'EN';

/** Empty if there is no text in the app's language: the other language is no fallback. */
export const textBasedOnLang = ({ en, fa }: BilingualText): string => (appIsEn() ? en : fa) || '';

/** Isolates a name, so that its writing direction doesn't reorder the sentence around it. */
export const isolateDirection = (name = ''): string => name && `\u2068${name}\u2069`;

export const usernameTypeCheck = (username: string): 'email' | 'phone' | null => {
  if (emailValidation(username)) return 'email';
  return phoneNumberValidation(username) ? 'phone' : null;
};

/** Compares phone numbers or e-mail addresses regardless of digit script, spaces and case. */
export const isSameIdentifier = (one: string, other: string): boolean => {
  const plain = (identifier: string) => toEnNumber(identifier).replace(/\s/g, '').toLowerCase();
  return plain(one) !== '' && plain(one) === plain(other);
};

/** Puts an e-mail address or phone number into the matching field of a request. */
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
