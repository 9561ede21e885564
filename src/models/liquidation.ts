/*
 * Prepares a liquidation record for display: what was held and owed per currency before and after,
 * in the currency and in rials, plus account totals and times. `Liquidation` turns the balances
 * keyed by currency id into a sorted list of `LiquidationBalance`. Callers pass 'initial' or
 * 'final' to the string methods of those, which pick the matching field and then format it.
 * Amounts are kept as received, as numbers or strings, and are converted only when shown.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import type {
  LiquidationBalance as LiquidationBalanceRecord,
  LiquidationRecord,
} from '#/services/margin/types';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { SearchingFunctions } from './currencyLookup';

/** Balances before (`initial`) and after (`final`) the liquidation. */
export const LIQUIDATION_BALANCES_TYPES = ['initial', 'final'] as const;
export type LiquidationBalancesType = (typeof LIQUIDATION_BALANCES_TYPES)[number];

/**
 * `isNothing` converts with `Number`, so '0', an empty string and text that is not numeric all
 * count as nothing, just like null.
 */
type Amount = number | string | null | undefined;

const TIME = 'YYYY/MM/DD - HH:mm:ss';

/** Missing amounts and 0 are both displayed as "--". */
const isNothing = (amount: Amount): amount is null | undefined => !Number(amount);

/** Without a price the value of the amount is unknown. */
const toRials = (amount: Amount, price: Amount): string =>
  isNothing(amount) || isNothing(price)
    ? EMPTY_STRING
    : `${addComma(MathLib.mul(amount, price), { precision: 0 })} IRR`;

/** Balance and debt of one currency before and after a liquidation. */
export class LiquidationBalance {
  readonly currencyId: number;
  readonly initialTotal: Amount;
  readonly initialDebt: Amount;
  readonly finalTotal: Amount;
  readonly finalDebt: Amount;
  /** In rials. Assets are valued at `buyPrice`, debts at `sellPrice`. */
  readonly buyPrice: Amount;
  readonly sellPrice: Amount;

  constructor(currencyId: number, record: LiquidationBalanceRecord) {
    this.currencyId = currencyId;
    this.initialTotal = record.initialTotal;
    this.initialDebt = record.initialDebt;
    this.finalTotal = record.finalTotal;
    this.finalDebt = record.finalDebt;
    this.buyPrice = record.buyPrice;
    this.sellPrice = record.sellPrice;
  }

  /**
   * Looked up on each read and not stored, so the precision is the one known when the amount is
   * formatted.
   */
  get currency() {
    return SearchingFunctions.findCurrencyById(this.currencyId);
  }

  totalStr(type: LiquidationBalancesType) {
    return this.amountStr(this.total(type));
  }

  debtStr(type: LiquidationBalancesType) {
    return this.amountStr(this.debt(type));
  }

  /**
   * Needs both an amount and a price; a total of 0 therefore gives the placeholder and not "0
   * IRR".
   */
  totalRialStr(type: LiquidationBalancesType) {
    return toRials(this.total(type), this.buyPrice);
  }

  debtRialStr(type: LiquidationBalancesType) {
    return toRials(this.debt(type), this.sellPrice);
  }

  /**
   * Anything but 'initial' reads the final field. A third entry in `LIQUIDATION_BALANCES_TYPES`
   * would still compile here and show final figures, so extend this and `debt` together.
   */
  private total(type: LiquidationBalancesType) {
    return type === 'initial' ? this.initialTotal : this.finalTotal;
  }

  private debt(type: LiquidationBalancesType) {
    return type === 'initial' ? this.initialDebt : this.finalDebt;
  }

  private amountStr(amount: Amount) {
    return isNothing(amount)
      ? EMPTY_STRING
      : addComma(amount, { precision: this.currency.precision });
  }
}

/** One forced sale of a cross-margin account's assets to pay back its debts. */
export class Liquidation {
  readonly accountId: number;
  readonly rialTotalAmount: number | string;
  readonly rialDebtAmount: number | string;
  readonly ratio: number | string;
  readonly balances: LiquidationBalance[];
  readonly startedAt: Date;
  readonly endedAt: Date | null;

  constructor(record: LiquidationRecord) {
    this.accountId = record.accountId;
    this.rialTotalAmount = record.rialTotalAmount;
    this.rialDebtAmount = record.rialDebtAmount;
    this.ratio = record.ratio;
    // Object keys are strings, so the id is converted back to a number for the currency lookup and
    // for a numeric sort, which puts 2 before 10. The sort works on the array made by `map` and
    // leaves the record untouched.
    this.balances = Object.entries(record.balances)
      .map(([currencyId, balance]) => new LiquidationBalance(Number(currencyId), balance))
      .sort((a, b) => a.currencyId - b.currencyId);
    this.startedAt = record.startedAt;
    this.endedAt = record.endedAt;
  }

  startedAtStr() {
    return formatDate(this.startedAt, TIME);
  }

  endedAtStr() {
    return this.endedAt ? formatDate(this.endedAt, TIME) : EMPTY_STRING;
  }

  /**
   * Does not go through `isNothing`, so a total of 0 is passed on to be formatted and is not
   * replaced by the placeholder.
   */
  rialTotalAmountStr() {
    return addComma(this.rialTotalAmount, { precision: 0 });
  }

  rialDebtAmountStr() {
    return addComma(this.rialDebtAmount, { precision: 0 });
  }
}
