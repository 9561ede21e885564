/*
 * Wraps the record of an order and formats its values for display. The constructor copies the
 * fields as they are, and the methods create the texts on demand. The caller passes the precision,
 * because an order doesn't know its currencies. Missing prices and dates are shown as
 * `EMPTY_STRING`.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import type { Numeric, SpotGridBotOrderRecord } from '#/services/bot/types';
import { formatDate } from '#/utils/dateUtils';
import { addComma } from '#/utils/numberUtils';

/**
 * `Number` turns null into 0 and undefined into NaN, so both give `EMPTY_STRING`, and so does a
 * price of 0. A price such as "1500.5" passes the check and is formatted.
 */
const priceStr = (price: Numeric | null | undefined, precision: number) =>
  Number(price) ? addComma(price, { precision }) : EMPTY_STRING;

/** An order that a spot-grid bot has placed. */
export class SpotGridBotOrder {
  readonly id: SpotGridBotOrderRecord['id'];
  readonly orderSide: SpotGridBotOrderRecord['orderSide'];
  readonly orderType: SpotGridBotOrderRecord['orderType'];
  /** In the base currency. */
  readonly volume: SpotGridBotOrderRecord['volume'];
  readonly submitPrice: SpotGridBotOrderRecord['submitPrice'];
  readonly executedPrice: SpotGridBotOrderRecord['executedPrice'];
  /** In the quote currency. */
  readonly totalPrice: SpotGridBotOrderRecord['totalPrice'];
  readonly status: SpotGridBotOrderRecord['status'];
  readonly createdAt: SpotGridBotOrderRecord['createdAt'];
  readonly executedAt: SpotGridBotOrderRecord['executedAt'];

  constructor(record: SpotGridBotOrderRecord) {
    this.id = record.id;
    this.orderSide = record.orderSide;
    this.orderType = record.orderType;
    this.volume = record.volume;
    this.submitPrice = record.submitPrice;
    this.executedPrice = record.executedPrice;
    this.totalPrice = record.totalPrice;
    this.status = record.status;
    this.createdAt = record.createdAt;
    this.executedAt = record.executedAt;
  }

  /**
   * The volume is formatted directly, without the check for zero that the prices have.
   */
  volumeStr(precision: number) {
    return addComma(this.volume, { precision });
  }

  submittedPriceStr(precision: number) {
    return priceStr(this.submitPrice, precision);
  }

  executedPriceStr(precision: number) {
    return priceStr(this.executedPrice, precision);
  }

  totalPriceStr(precision: number) {
    return priceStr(this.totalPrice, precision);
  }

  /**
   * An order without an execution time gives `EMPTY_STRING`, so the formatter never receives a
   * missing date.
   */
  executedDateStr() {
    return this.executedAt ? formatDate(this.executedAt, 'YYYY/MM/DD HH:mm:ss') : EMPTY_STRING;
  }
}
