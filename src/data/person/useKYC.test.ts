/*
 * Checks the rules for barred transfers and for a running review, first as plain functions. The
 * second test then mounts the hook on the real store with a fake clock, to see that the status is
 * requested again only while a review runs.
 */
import { KYC_STATUS_INTERVAL } from '#/constants/env';
import { KYCStatus } from '#/models/kycStatus';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { KYCChapar } from '#/services/kyc/kycChapar';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import { isUnderReview, transactionDisallowOf, useKYC } from './useKYC';

const secured = new TwoFaStatus({ isGAuthEnable: true, isApproved: true });
/**
 * Only the level is set, so the results below depend on no other field of the record.
 */
const level = (statusId: number) => new KYCStatus({ statusId } as KYCStatusRecord);

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// For a guest both records are null: rial stays open because no level is known, crypto is barred
// for lack of a second factor, and gold because the level isn't pro.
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
  // Deposits in rial follow the same rule as withdrawals in rial, and deposits in crypto are never
  // barred.
  expect(barred).toEqual({ deposit: { rial: withdraw.rial, crypto: false }, withdraw });
});

it.each([
  ['a person', 1, undefined, false],
  ['a company that still sends its papers', 1, 'CARD_INFO', false],
  ['a company under review', 1, 'PENDING', true],
  ['a company whose level has not followed yet', 1, 'VERIFIED', true],
  ['a verified company', 3, 'VERIFIED', false],
])('asks again how far %s is', async (_, statusId, legalStatus, expected) => {
  const record = { statusId, pending: false } as KYCStatusRecord;
  expect(isUnderReview(record, legalStatus)).toBe(expected);
  // A pending record alone is enough, whatever the legal status says.
  expect(isUnderReview({ ...record, pending: true }, legalStatus)).toBe(true);

  // The fake clock also moves along with real time, so that code waiting on short timers isn't
  // stuck.
  jest.useFakeTimers({ advanceTimers: true });
  const ask = jest.spyOn(KYCChapar, 'getKYCStatus').mockResolvedValue({ success: false });
  store.dispatch(UserSlice.setKYCStatus(record));
  store.dispatch(UserSlice.setUser({ legalStatus } as PersonalInfo));
  const hook = renderHook(() => useKYC({ checkPending: true }));
  await hook.draw();
  // Drops any requests made on mounting, so that only those of the interval are counted.
  ask.mockClear();
  // Exactly one interval passes, hence one request under review and none otherwise.
  await hook.run(() => jest.advanceTimersByTime(KYC_STATUS_INTERVAL * 1000));
  await hook.unmount();
  expect(ask).toHaveBeenCalledTimes(expected ? 1 : 0);
});
