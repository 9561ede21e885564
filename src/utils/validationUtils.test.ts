/*
 * Checks the validators with one table of names, results and expected values. The validators run
 * while the table is being built, before the first test starts, so one that throws stops the whole
 * suite instead of failing its own row. Expected values differ in kind: plain checks give
 * booleans, form rules give true, undefined or an error key, and the password check gives a list.
 */
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { GOLD_CURRENCY_ID } from '#/constants/withdraw';
import { ValidationUtils as V } from './validationUtils';

/**
 * Omitted limits count as 0, with opposite effects: without a minimum 5 passes, but without a
 * maximum 1 is refused, and without a fund 10 is. For gold, 15000 leaves a remainder after
 * division by the bar size and 20000 does not. The future birth date lies 1e9 milliseconds ahead,
 * between eleven and twelve days.
 */
const cases: [name: string, result: unknown, expected: unknown][] = [
  ['a mobile number', V.phoneNumberValidation('09123456789'), true],
  ['a mobile number in Persian digits', V.phoneNumberValidation('۰۹۱۲۳۴۵۶۷۸۹'), true],
  ['one without its leading 0', V.phoneNumberValidation('9123456789'), false],
  ['one with a country code', V.phoneNumberValidation('+989123456789'), false],
  ['digits as a sign-in name', V.authInfoValidation('۱۲۳۴۵۶۷۸۹۰'), false],
  ['an e-mail address', V.authInfoValidation('a@b.c.d'), true],
  ['an address without a point', V.emailValidation('a@b'), false],
  ['an address with a blank', V.emailValidation('a b@c.d'), false],
  ['an address with two at signs', V.emailValidation('a@b@c.d'), false],
  ['an amount of zero', V.isAmountMinValid(0, 0), 'minAmountError'],
  ['an amount without a minimum', V.isAmountMinValid(5), undefined],
  [
    'a text below the minimum',
    V.isAmountMinValid('5', 10, 'minWithdrawAmountError'),
    'minWithdrawAmountError',
  ],
  ['an amount without a maximum', V.isAmountMaxValid(1), 'maxAmountError'],
  ['more than no fund', V.isAmountLowFundValid(10), 'notEnoughFunds'],
  ['the whole fund', V.isAmountLowFundValid('10', 10), undefined],
  ['a text for an amount', V.maxValidation('word'), false],
  ['half a gold bar', V.isCommodityAmountValid(15000, GOLD_CURRENCY_ID), 'infoEmptyHint'],
  ['two gold bars', V.isCommodityAmountValid('20000', GOLD_CURRENCY_ID), undefined],
  ['any amount of rials', V.isCommodityAmountValid(1.5, RIAL_CURRENCY_ID), undefined],
  ['a blank name', V.isNameValid('   '), 'infoHint'],
  ['a Persian name', V.isNameValid('سارا رضایی'), undefined],
  ['a name with a half-space', V.isNameValid('علی\u200cرضا'), undefined],
  ['a Latin name', V.isNameValid('Sara'), 'infoHint'],
  ['a national code in Persian digits', V.isNationalCodeValid('۰۱۲۳۴۵۶۷۸۹'), undefined],
  ['a short national code', V.isNationalCodeValid('012345678'), 'infoHint'],
  ['no sId', V.isInternalInfoValid('', 'sId'), true],
  ['a Persian sId', V.isInternalInfoValid('سارا', 'sId'), 'invalidSid'],
  ['zero in a required field', V.isRequiredValid(0), undefined],
  ['an empty list in a required field', V.isRequiredValid([]), 'infoEmptyHint'],
  ['a birth date in the future', V.isBirthDateValid(new Date(Date.now() + 1e9)), 'infoHint'],
  ['no birth date', V.isBirthDateValid(null), 'infoEmptyHint'],
  [
    'a password of small letters',
    V.checkPasswordValidation('abcdefgh'),
    ['minCharacter', 'lowercase'],
  ],
  ['a short password', V.checkPasswordValidation('A1'), ['uppercase', 'number']],
];

it.each(cases)('judges %s', (_, result, expected) => {
  // The password rows expect arrays, which toBe would compare by identity and so refuse even with
  // equal contents.
  expect(result).toEqual(expected);
});
