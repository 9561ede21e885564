/*
 * Holds a password as it is typed, with the requirements it meets. Requirements that still hold
 * keep their places, and newly met ones are appended.
 */
import { useCallback, useState } from 'react';
import { checkPasswordValidation, type PasswordRequirement } from '#/utils/validationUtils';

/** The requirements that the password meets, in the order in which they were met. */
const checkPassword = (password: string, met: PasswordRequirement[]): PasswordRequirement[] => {
  const holding = checkPasswordValidation(password);
  // If [a, b] were met and [c, b] hold now, `a` is dropped and the result is [b, c].
  const kept = met.filter((rule) => holding.includes(rule));
  return [...kept, ...holding.filter((rule) => !kept.includes(rule))];
};

export const usePasswordValidation = (): [
  string,
  PasswordRequirement[],
  (text: string) => void,
] => {
  const [{ password, met }, setState] = useState({
    password: '',
    met: [] as PasswordRequirement[],
  });
  const passwordHandler = useCallback(
    (text: string) =>
      setState((current) => ({ password: text, met: checkPassword(text, current.met) })),
    [],
  );
  return [password, met, passwordHandler];
};
