/*
 * Keeps an order as the server sent it and derives its display values on demand. The constructor
 * copies the fields, wrapping just the reason, and the text methods format them with the caller's
 * precision, since the order itself knows no pair or currency details. The total and the filled
 * share depend on the state, side and margin flag of the order. getInterface() reverses the
 * constructor, so an order can pass through a route and be rebuilt.
 */
import type { Side } from '#/services/core/types';
import type { OrderRecord } from '#/services/user/types';
import { formatDate } from '#/utils/dateUtils';
import type { BilingualText } from '#/utils/languageUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma, priceText } from '#/utils/numberUtils';
import { TextLang } from './textLang';

const NONE = '--';

/** `reason` says why an order failed; order lists do not include it. */
export type UserOrderRecord = OrderRecord & { reason?: BilingualText };

/**
 * Tests for null and undefined explicitly, because a price of 0 is falsy but still has to reach
 * priceText.
 */
const optionalPrice = (price: number | null | undefined, precision?: number): string =>
  price === null || price === undefined ? NONE : priceText(price, precision);

/** One of the user's orders. Its texts are truncated to the `precision` that the caller passes. */
export class UserOrder implements OrderRecord {
  readonly id: number;
  readonly pairId: number;
  readonly side?: Side;
  readonly orderType?: string;
  readonly createdAtMS: number;
  readonly status?: OrderRecord['status'];
  readonly amount: number;
  readonly price: number;
  readonly stopPrice: number;
  readonly limitPrice: number;
  readonly stopLimitPrice: number;
  /** The average execution price so far. */
  readonly executedPrice: number;
  readonly filled: number;
  readonly commission: number;
  readonly accountId: number;
  readonly netReceived: number;
  readonly isMargin: boolean;
  readonly percent: number;
  readonly totalPayment: number;
  readonly amountQuote: number;
  readonly reason?: TextLang;

  constructor(record: UserOrderRecord) {
    this.id = record.id;
    this.pairId = record.pairId;
    this.side = record.side;
    this.orderType = record.orderType;
    this.createdAtMS = record.createdAtMS;
    this.status = record.status;
    this.amount = record.amount;
    this.price = record.price;
    this.stopPrice = record.stopPrice;
    this.limitPrice = record.limitPrice;
    this.stopLimitPrice = record.stopLimitPrice;
    this.executedPrice = record.executedPrice;
    this.filled = record.filled;
    this.commission = record.commission;
    this.accountId = record.accountId;
    this.netReceived = record.netReceived;
    this.isMargin = record.isMargin;
    this.percent = record.percent;
    this.totalPayment = record.totalPayment;
    this.amountQuote = record.amountQuote;
    // An order without a reason keeps undefined. Wrapping it regardless would produce a text of
    // two '-' placeholders and look like a failure message.
    this.reason = record.reason && new TextLang(record.reason);
  }

  priceStr(precision?: number) {
    return priceText(this.price, precision);
  }

  averagePriceStr(precision?: number) {
    return priceText(this.executedPrice, precision);
  }

  amountStr(precision?: number) {
    return addComma(this.amount, { precision });
  }

  filledStr(precision?: number) {
    return addComma(this.filled, { precision });
  }

  /**
   * The subtraction is decimal because the result is cut afterwards: plain 0.3 - 0.1 falls just
   * short of 0.2 and would be shown as 0.19.
   */
  leftOverStr(precision?: number) {
    return addComma(MathLib.sub(this.amount, this.filled), { precision });
  }

  /**
   * A commission is often smaller than the currency's last decimal, so `precision` counts from the
   * first non-zero decimal.
   */
  commissionStr(precision?: number) {
    return addComma(this.commission, { precision, skipLeadingZeros: true });
  }

  stopPriceStr(precision?: number) {
    return optionalPrice(this.stopPrice, precision);
  }

  stopLimitPriceStr(precision?: number) {
    return optionalPrice(this.stopLimitPrice, precision);
  }

  totalStr(precision?: number) {
    // This check comes first, so an open order shows its quote amount whatever its side, even if
    // the side is missing.
    if (this.orderIsOpen()) return addComma(this.amountQuote, { precision });
    if (this.side === 'BUY') return addComma(this.totalPayment, { precision });
    if (this.side !== 'SELL') return NONE;
    // For a sale the total is what has been executed so far: 2 filled at an average price of 1.5
    // give 3.
    return addComma(MathLib.mul(this.filled, this.executedPrice), { precision });
  }

  /** The filled share in percent, 0 to 100. */
  percentStr(): number {
    // Margin orders derive the share from their amounts, so 1 of 3 gives 33.33; other orders use
    // the server's figure.
    const percent = this.isMargin
      ? MathLib.mul(MathLib.div(this.filled, this.amount), 100)
      : this.percent;
    // Cuts to two decimals, so 33.339 becomes 33.33. Despite the method's name the result is a
    // number. A missing percentage and the 0 / 0 of an empty margin order both end up as 0.
    return Number(MathLib.applyPrecision(percent, 2));
  }

  date(pattern?: string) {
    return formatDate(this.createdAtMS, pattern);
  }

  /**
   * Unlike in Trade, a missing side has a color of its own and does not count as a sale.
   */
  orderTypeColor() {
    if (!this.side) return 'textDisabled';
    return this.side === 'BUY' ? 'success' : 'error';
  }

  orderIsOpen() {
    return this.status === 'OPEN';
  }

  /** Always false, like the two below: stop-limit and OCO orders are treated as ordinary orders. */
  isSpecial() {
    return false;
  }

  isStopLimit() {
    return false;
  }

  isOCO() {
    return false;
  }

  /** Plain record for route parameters. */
  getInterface(): UserOrderRecord {
    // The spread copies the fields but not the methods, which live on the prototype. The reason is
    // an object of its own class, so it is replaced with a plain one.
    return { ...this, reason: this.reason && { en: this.reason.en, fa: this.reason.fa } };
  }
}
