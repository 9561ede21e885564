import type { TwoFaStatusRecord } from '#/services/auth/types';

/** Whether every enabled second factor has been passed. */
export const isTwoFaConfirmed = (status: TwoFaStatusRecord): boolean =>
  (!status.isTwoFaEnable || status.isTwoFaOk) && (!status.isGAuthEnable || status.isGAuthOk);
