import type { TwoFaStatusRecord } from '#/services/auth/types';

/** Every second factor that is switched on has been passed. */
export const isTwoFaConfirmed = (status: TwoFaStatusRecord): boolean =>
  (!status.isTwoFaEnable || status.isTwoFaOk) && (!status.isGAuthEnable || status.isGAuthOk);
