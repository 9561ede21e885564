import { KYCStatus } from '#/models/kycStatus';
import { TwoFaStatus } from '#/models/twoFaStatus';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { isUnderReview, transactionDisallowOf } from './useKYC';

const secured = new TwoFaStatus({ isGAuthEnable: true, isApproved: true });
const level = (statusId: number) => new KYCStatus({ statusId } as KYCStatusRecord);

it.each([
  ['a guest', null, null, { rial: false, crypto: true, gold: true }],
  ['a new user', level(1), secured, { rial: true, crypto: false, gold: true }],
  ['a base user', level(2), secured, { rial: false, crypto: true, gold: true }],
  ['a pro user', level(3), secured, { rial: false, crypto: false, gold: false }],
  [
    'a pro user without a second factor',
    level(3),
    null,
    { rial: false, crypto: true, gold: false },
  ],
])('bars %s from some withdrawals', (_, kyc, twoFa, withdraw) => {
  const barred = transactionDisallowOf(kyc, twoFa);
  expect(barred).toEqual({ deposit: { rial: withdraw.rial, crypto: false }, withdraw });
});

it.each([
  ['a person', 1, undefined, false],
  ['a company that still sends its papers', 1, 'CARD_INFO', false],
  ['a company under review', 1, 'PENDING', true],
  ['a company whose level has not followed yet', 1, 'VERIFIED', true],
  ['a verified company', 3, 'VERIFIED', false],
])('asks again how far %s is', (_, statusId, legalStatus, expected) => {
  const record = { statusId, pending: false } as KYCStatusRecord;
  expect(isUnderReview(record, legalStatus)).toBe(expected);
  expect(isUnderReview({ ...record, pending: true }, legalStatus)).toBe(true);
});
