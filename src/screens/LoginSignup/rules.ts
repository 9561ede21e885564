/*
 * Validates the sign-in fields for react-hook-form: a returned string is the error's translation
 * key, and undefined means valid.
 */
import type { UserAccount } from '#/models/user';
import { isSameIdentifier } from '#/utils/languageUtils';
import { authInfoValidation } from '#/utils/validationUtils';

export const LOGIN_SIGNUP_ERROR_MESSAGES = {
  REQUIRED: 'errors.requiredField',
  WRONG_FORMAT: 'errors.wrongFormat',
  ACCOUNT_EXISTS: 'errors.accountExists',
} as const;

const { REQUIRED, WRONG_FORMAT, ACCOUNT_EXISTS } = LOGIN_SIGNUP_ERROR_MESSAGES;

/**
 * Compares the value with both the e-mail address and the phone number of each account, but only
 * when usage is 'account'; otherwise known identifiers pass.
 */
export const checkAccountExistsValidation = (
  value: string,
  accounts: UserAccount[],
  usage?: 'account',
) =>
  usage === 'account' &&
  accounts.some(({ user }) =>
    [user.email, user.cellNumber].some((known) => isSameIdentifier(known, value)),
  )
    ? ACCOUNT_EXISTS
    : undefined;

/** Returns the translation key of the first rule that fails. */
export const checkIdentifier = (value: string, accounts: UserAccount[], usage?: 'account') => {
  // Empty input stops here and isn't passed to the format check.
  if (!value) return REQUIRED;
  if (!authInfoValidation(value)) return WRONG_FORMAT;
  return checkAccountExistsValidation(value, accounts, usage);
};

export const checkRequired = (value: string) => (value ? undefined : REQUIRED);
