/*
 * Runs checkIdentifier as for adding an account, with one known user. The rows cover an empty
 * value, wrong formats, a new number in Persian digits, and both known identifiers.
 */
import type { UserAccount } from '#/models/user';
import { checkIdentifier } from './rules';

const accounts = [
  { user: { email: 'sara@example.com', cellNumber: '09120000002' } },
] as UserAccount[];

test.each([
  ['', 'errors.requiredField'],
  ['0912000000', 'errors.wrongFormat'],
  ['sara@example', 'errors.wrongFormat'],
  ['۰۹۱۲۳۴۵۶۷۸۹', undefined],
  ['09120000002', 'errors.accountExists'],
  ['sara@example.com', 'errors.accountExists'],
])('"%s" for one more account: %s', (identifier, expected) => {
  expect(checkIdentifier(identifier, accounts, 'account')).toBe(expected);
});
