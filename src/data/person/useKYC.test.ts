import { KYCStatus } from '#/models/kycStatus';
import { TwoFaStatus } from '#/models/twoFaStatus';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { transactionDisallowOf } from './useKYC';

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
