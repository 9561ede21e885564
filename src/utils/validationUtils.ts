/*
 * Judges form input in two layers: boolean checks for phone numbers, e-mail addresses and limits,
 * and rules that turn such answers into a RuleResult. Both true and undefined mean valid while an
 * error key is a truthy string, so callers can't test a rule's result for truthiness. Phone
 * numbers and national codes are converted to Latin digits before they are matched, but the
 * caller's own value stays as typed.
 */
import { COMMODITY_CURRENCIES, COMMODITY_WITHDRAW_AMOUNT } from '#/constants/withdraw';
import { cleanAddress } from './copiedText';
import { isDateAfter, isDateValid } from './dateUtils';
import { NUMERAL_REGEX, toEnNumber } from './numberUtils';

/** Valid if true or undefined; otherwise the translation key of the error below the field. */
export type RuleResult = true | string | undefined;

type Text = string | null | undefined;
type Amount = number | string | null | undefined;

/**
 * Not only for empty fields: a one-time code of the wrong length and an amount that is not in
 * whole bars get this key too.
 */
const EMPTY = 'infoEmptyHint';
const WRONG = 'infoHint';
/** Includes the zero-width non-joiner, which names such as علی‌رضا contain. */
const PERSIAN_TEXT = /^[\u0600-\u06FF\u200C\s]+$/;

export const emailValidation = (text: Text): boolean =>
  /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text ?? '');

export const phoneNumberValidation = (text: Text): boolean => {
  // Conversion also trims, so blanks at the ends don't count. '9123456789' has 10 characters and
  // '+989123456789' has 13, so both fail.
  const number = toEnNumber(text);
  return number.length === 11 && number.startsWith('09');
};

/**
 * Text of digits only is judged as a phone number alone, so ten digits fail without being tried as
 * an e-mail address.
 */
export const authInfoValidation = (username: Text): boolean =>
  NUMERAL_REGEX.test(toEnNumber(username))
    ? phoneNumberValidation(username)
    : emailValidation(username);

/** An unknown limit (NaN) refuses nothing, because the server checks the amount too. */
export const maxValidation = (value: Amount, limit: Amount = Number.POSITIVE_INFINITY): boolean =>
  Number.isNaN(limit) || Number(value || 0) <= Number(limit || 0);

export const isRequiredValid = (value: unknown): RuleResult => {
  // Compares with each empty value, because a test for falsiness would also refuse 0 and false.
  const missing = value === undefined || value === null || value === '';
  return missing || (Array.isArray(value) && value.length === 0) ? EMPTY : undefined;
};

export const usernameValidation = (username: Text): RuleResult => {
  if (!username) return EMPTY;
  return emailValidation(username) || phoneNumberValidation(username) ? undefined : WRONG;
};

export const isPhoneNumberValid = (text: Text): RuleResult =>
  phoneNumberValidation(text) || 'errorMessages.invalidPhone';

export const isEmailValid = (text: Text): RuleResult =>
  emailValidation(text) || 'errorMessages.email';

export const isContactValid = (text: Text): RuleResult =>
  phoneNumberValidation(text) || emailValidation(text) || 'errorMessages.invalidContact';

export const isLinkValid = (text: Text): RuleResult =>
  /(https?:\/\/)?[\w-]+(\.[\w-]+)*\.[a-z]{2,}(\/\S*)?/i.test(text ?? '') || 'errorMessages.link';

/**
 * Two empty fields are equal but still refused, because the value itself must be filled in.
 */
export const isConfirmPasswordValid = (value: Text, password: Text): RuleResult =>
  (Boolean(value) && value === password) || 'errorMessages.confirmPassword';

export const isOTPValid = (code: Text): RuleResult => (code?.length === 6 ? undefined : EMPTY);

export const isNameValid = (name: Text): RuleResult => {
  if (!name) return EMPTY;
  // The pattern also accepts blanks, so trim is what refuses a name such as '   '.
  return PERSIAN_TEXT.test(name) && name.trim() ? undefined : WRONG;
};

export const isNationalCodeValid = (code: Text): RuleResult => {
  if (!code) return EMPTY;
  // The code has to stay text: as a number, '0123456789' would lose its leading zero and fail the
  // count of ten.
  return /^[0-9]{10}$/.test(toEnNumber(code)) ? undefined : WRONG;
};

export const isBirthDateValid = (date: Date | string | null | undefined): RuleResult => {
  // A date that can't be read counts as not filled in, and isDateAfter gets only dates that passed
  // this check.
  if (!date || !isDateValid(date)) return EMPTY;
  return isDateAfter(date) ? WRONG : undefined;
};

/** Zero is invalid even without a minimum. */
export const isAmountMinValid = (amount: Amount, min = 0, key = 'minAmountError'): RuleResult => {
  const number = Number(amount);
  // Zero and text that is no number are falsy here and get the key. With a NaN minimum, number <
  // min is false, so the amount passes; number >= min would refuse it.
  return number && !(number < min) ? undefined : key;
};

/**
 * Comparisons with NaN are false, so an amount that is no number gets the key, as does a NaN
 * maximum, unlike in maxValidation.
 */
export const isAmountMaxValid = (amount: Amount, max = 0, key = 'maxAmountError'): RuleResult =>
  Number(amount) <= max ? undefined : key;

/**
 * A missing or null fund counts as 0 and refuses positive amounts, whereas a NaN fund refuses
 * none.
 */
export const isAmountLowFundValid = (amount: Amount, fund: Amount = 0): RuleResult =>
  maxValidation(amount, fund) ? undefined : 'notEnoughFunds';

export const isAddressValid = (address: Text): RuleResult =>
  cleanAddress(address) ? undefined : EMPTY;

/** Gold and silver can be withdrawn only in whole bars. */
export const isCommodityAmountValid = (amount: Amount, currencyId: number): RuleResult =>
  COMMODITY_CURRENCIES.includes(currencyId) &&
  Number(amount) % COMMODITY_WITHDRAW_AMOUNT(currencyId) !== 0
    ? EMPTY
    : undefined;

export const isCurrencyValid = (address: {
  isCurrencyExclusive?: boolean;
  currencyId?: number | string | null;
}): RuleResult => (address.isCurrencyExclusive && !address.currencyId ? EMPTY : undefined);

/**
 * Text of exactly max characters passes, and missing text has length 0.
 */
export const isStringLengthValid = (max: number, text: Text): RuleResult =>
  (text?.length ?? 0) > max ? 'titleTooLong' : undefined;

/**
 * Other kinds always pass. An sId is refused only if it consists entirely of characters that
 * PERSIAN_TEXT accepts; empty text passes because the pattern needs at least one.
 */
export const isInternalInfoValid = (value: Text, kind: string): RuleResult => {
  if (kind === 'phone') return phoneNumberValidation(value) || 'invalidPhone';
  if (kind === 'email') return emailValidation(value) || 'invalidEmail';
  return kind === 'sId' && PERSIAN_TEXT.test(value ?? '') ? 'invalidSid' : true;
};

/**
 * The keys are also the returned names, in this order: 'A1' gives uppercase and number. A new
 * entry extends the type and the count by itself.
 */
const PASSWORD_REQUIREMENTS = {
  minCharacter: /^[\s\S]{8,}$/,
  uppercase: /[A-Z]/,
  lowercase: /[a-z]/,
  number: /[0-9]/,
};
export type PasswordRequirement = keyof typeof PASSWORD_REQUIREMENTS;
/**
 * A password meets everything exactly when checkPasswordValidation returns this many names.
 */
export const PASSWORD_REQUIREMENT_COUNT = Object.keys(PASSWORD_REQUIREMENTS).length;

/** Returns the requirements that the password meets. */
export const checkPasswordValidation = (password: string): PasswordRequirement[] =>
  (Object.keys(PASSWORD_REQUIREMENTS) as PasswordRequirement[]).filter((requirement) =>
    PASSWORD_REQUIREMENTS[requirement].test(password),
  );

export const ValidationUtils = {
  emailValidation,
  phoneNumberValidation,
  authInfoValidation,
  maxValidation,
  isRequiredValid,
  usernameValidation,
  isPhoneNumberValid,
  isEmailValid,
  isContactValid,
  isLinkValid,
  isConfirmPasswordValid,
  isOTPValid,
  isNameValid,
  isNationalCodeValid,
  isBirthDateValid,
  isAmountMinValid,
  isAmountMaxValid,
  isAmountLowFundValid,
  isAddressValid,
  isCommodityAmountValid,
  isCurrencyValid,
  isStringLengthValid,
  isInternalInfoValid,
  checkPasswordValidation,
};
