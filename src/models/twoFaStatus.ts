/*
 * Holds the flags of a session's second factors. A flag that the record lacks counts as false, so
 * a partial record never passes for an enabled or completed factor.
 */
import type { TwoFaStatusRecord } from '#/services/auth/types';
import { isTwoFaConfirmed } from '#/state/twoFa';

/** The second factors of a session: which are enabled, and which have been passed. */
export class TwoFaStatus {
  isTwoFaEnable: boolean;
  isTwoFaOk: boolean;
  isGAuthEnable: boolean;
  isGAuthOk: boolean;
  isApproved: boolean;

  constructor(record: Partial<TwoFaStatusRecord>) {
    this.isTwoFaEnable = record.isTwoFaEnable ?? false;
    this.isTwoFaOk = record.isTwoFaOk ?? false;
    this.isGAuthEnable = record.isGAuthEnable ?? false;
    this.isGAuthOk = record.isGAuthOk ?? false;
    this.isApproved = record.isApproved ?? false;
  }

  isTwoFaConfirmed() {
    // Calls the imported function, not this method, so there is no recursion.
    return isTwoFaConfirmed(this);
  }

  getInterface(): TwoFaStatusRecord {
    const { isTwoFaEnable, isTwoFaOk, isGAuthEnable, isGAuthOk, isApproved } = this;
    return { isTwoFaEnable, isTwoFaOk, isGAuthEnable, isGAuthOk, isApproved };
  }
}
