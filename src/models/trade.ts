/*
 * Gives trades their display texts and color in two forms: functions for plain records, and a
 * class whose methods pass themselves to these functions, so both forms give the same result.
 * Server rows go through getTradesDTO first, and toTrades() then wraps each record in a Trade.
 * Nothing is cached, so texts are formatted on each call.
 */
import { getTradesDTO } from '#/services/core/dto';
import type { ServerTradeRow, TradeRecord } from '#/services/core/types';
import { formatDate, readDate } from '#/utils/dateUtils';
import { addComma } from '#/utils/numberUtils';

/** Display texts and color of a trade, for plain `TradeRecord` objects. */
export const TradeExtension = {
  isBuy: ({ orderSide }: TradeRecord): boolean => orderSide === 'BUY',

  color: (trade: TradeRecord) => (TradeExtension.isBuy(trade) ? 'success' : 'error'),

  /** The server's dates are in UTC, but have no time zone suffix. */
  convertedDate: ({ date }: TradeRecord): Date | undefined =>
    date ? readDate(`${date}Z`) : undefined,

  // A record without a date gives '-'. Otherwise '2024-03-20T10:00:05' is read as UTC and shown in
  // device time, which is 13:30:05 at UTC+3:30.
  timeStr(trade: TradeRecord): string {
    const date = TradeExtension.convertedDate(trade);
    return date ? formatDate(date, 'HH:mm:ss') : '-';
  },

  amountStr: ({ amount }: TradeRecord, precision?: number): string =>
    addComma(amount, { precision }),

  priceStr: ({ price }: TradeRecord): string => addComma(price),
} as const;

export class Trade implements TradeRecord {
  readonly price: number;
  readonly amount: number;
  readonly date: string;
  readonly orderSide: TradeRecord['orderSide'];
  readonly id: TradeRecord['id'];

  constructor({ price, amount, date, orderSide, id }: TradeRecord) {
    this.price = price;
    this.amount = amount;
    this.date = date;
    this.orderSide = orderSide;
    this.id = id;
  }

  isBuy() {
    return TradeExtension.isBuy(this);
  }

  /**
   * A side other than BUY counts as a sale, even a missing one. color() draws the same line and
   * gives 'error' for it.
   */
  isSell() {
    return !this.isBuy();
  }

  color() {
    return TradeExtension.color(this);
  }

  convertedDate() {
    return TradeExtension.convertedDate(this);
  }

  timeStr() {
    return TradeExtension.timeStr(this);
  }

  amountStr(precision?: number) {
    return TradeExtension.amountStr(this, precision);
  }

  priceStr() {
    return TradeExtension.priceStr(this);
  }
}

export const toTrades = (records: readonly TradeRecord[] = []): Trade[] =>
  records.map((record) => new Trade(record));

export const TradeFunctions = {
  generateList: (rows?: ServerTradeRow[]): Trade[] => toTrades(getTradesDTO(rows).trades),
};
