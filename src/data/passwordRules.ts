/*
 * Checks a password against a fixed set of rules while the user types. The hook keeps the text
 * together with the rules it meets, and passes the earlier result to each new check so that the
 * rules keep their order.
 */
import { useCallback, useState } from 'react';

/**
 * Only ASCII letters and digits count, so a Persian digit does not meet `number`.
 */
const RULES = {
  minCharacter: (password: string) => password.length >= 8,
  uppercase: (password: string) => /[A-Z]/.test(password),
  lowercase: (password: string) => /[a-z]/.test(password),
  number: (password: string) => /[0-9]/.test(password),
};

export type PasswordRule = keyof typeof RULES;

export const PASSWORD_RULES = Object.keys(RULES) as PasswordRule[];

/** The rules that hold, in the order in which they came to hold. */
export const checkPassword = (password: string, met: PasswordRule[] = []): PasswordRule[] => {
  // With `a` and then `aB`, the result goes from `lowercase` to `lowercase`, `uppercase`, although
  // the table has them the other way round. Rules met at the same moment follow the table, and a
  // rule that is lost and met again moves to the end.
  const holding = PASSWORD_RULES.filter((rule) => RULES[rule](password));
  const kept = met.filter((rule) => holding.includes(rule));
  return [...kept, ...holding.filter((rule) => !kept.includes(rule))];
};

export const usePasswordValidation = (): [string, PasswordRule[], (text: string) => void] => {
  const [{ password, met }, setState] = useState({ password: '', met: [] as PasswordRule[] });
  const passwordHandler = useCallback(
    (text: string) =>
      setState((current) => ({ password: text, met: checkPassword(text, current.met) })),
    [],
  );
  return [password, met, passwordHandler];
};
