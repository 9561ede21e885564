/*
 * Turns a network record into a read-only model. The constructor converts the amounts and most ids
 * to numbers once, and the methods derive availability, fees and display texts from those fields
 * without changing them. Deposits and withdrawals are judged separately, from an enabled flag and
 * a suspended flag each. The displayed fee goes through `calculateFee`, so it differs from the
 * computed one only by formatting.
 */
import type { Network as NetworkRecord } from '#/services/transaction/types';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';

const CONTRACT_END = 5;

/**
 * Ask for this only when the direction is inactive: an active one is not suspended either and
 * would get the 'permanently' key.
 */
const inactiveMessage = (isSuspended: boolean) =>
  isSuspended ? 'inactive.temporarily' : 'inactive.permanently';

/** A blockchain network for deposits and withdrawals of one currency. */
export class Network {
  readonly networkId: number;
  readonly currencyId: number;
  readonly deposit: boolean;
  readonly withdraw: boolean;
  readonly name: string;
  readonly withdrawMin: number;
  /** Largest amount that one `withdrawFee` covers; 0 or NaN if the fee covers any amount. */
  readonly withdrawMax: number;
  readonly depositMin: number;
  readonly withdrawFee: number;
  readonly hasTag: boolean;
  readonly withdrawSuspended: boolean;
  readonly depositSuspended: boolean;
  readonly withdrawTime: NetworkRecord['withdrawTime'];
  readonly depositTime: NetworkRecord['depositTime'];
  readonly contract: NetworkRecord['contract'];
  /** Id of the blockchain itself, which other currencies share. */
  readonly typeId: number;

  constructor(record: NetworkRecord) {
    this.networkId = Number(record.networkId);
    this.currencyId = Number(record.currencyId);
    this.deposit = record.deposit;
    this.withdraw = record.withdraw;
    this.name = record.name;
    this.withdrawMin = Number(record.withdrawMin);
    this.withdrawMax = Number(record.withdrawMax);
    this.depositMin = Number(record.depositMin);
    this.withdrawFee = Number(record.withdrawFee);
    this.hasTag = record.hasTag;
    this.withdrawSuspended = record.withdrawSuspended;
    this.depositSuspended = record.depositSuspended;
    this.withdrawTime = record.withdrawTime;
    this.depositTime = record.depositTime;
    this.contract = record.contract;
    this.typeId = record.typeId;
  }

  /**
   * Suspension blocks withdrawals even while `withdraw` is still true.
   */
  withdrawIsInactive(): boolean {
    return this.withdrawSuspended || !this.withdraw;
  }

  depositIsInactive(): boolean {
    return this.depositSuspended || !this.deposit;
  }

  get withdrawInactiveMessage() {
    return inactiveMessage(this.withdrawSuspended);
  }

  get depositInactiveMessage() {
    return inactiveMessage(this.depositSuspended);
  }

  /**
   * A contract of five characters or fewer is returned whole; a missing or empty one gives '--'.
   */
  get contractStr(): string {
    return this.contract ? this.contract.slice(-CONTRACT_END) : '--';
  }

  /** Charges one fee per started block of `withdrawMax`. */
  calculateFee(amount: string): number {
    // An empty amount shows the fee of a single block, whereas '0' makes zero blocks and so costs
    // nothing.
    if (!this.withdrawMax || amount === '') return this.withdrawFee;
    // With a `withdrawMax` of 100 and a fee of 2, an amount of 250 gives 2.5, rounded up to 3
    // blocks, so the fee is 6; exactly 100 is still one block.
    const blocks = Math.ceil(MathLib.div(amount, this.withdrawMax));
    return MathLib.mul(this.withdrawFee, blocks);
  }

  withdrawFeeStr(amount: string, precision: number): string {
    return addComma(this.calculateFee(amount), { precision });
  }

  withdrawMinStr(precision: number): string {
    return addComma(this.withdrawMin, { precision });
  }

  depositMinStr(precision: number): string {
    return addComma(this.depositMin, { precision });
  }
}
