/*
 * Holds the values of an order and derives its total and display texts from them on each call. It
 * doesn't validate the values.
 */
import { FundFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import { addComma } from '#/utils/numberUtils';
import {
  CalculatingFunctions,
  type OrderSide,
  type OrderType,
  spendsQuoteAmount,
} from './orderSums';

type OrderFields = {
  price: number;
  amount: number;
  side: OrderSide;
  type: OrderType;
  pair: Pair;
};

/** An order that has not been sent yet. */
export class Order {
  readonly price: number;
  /** In the base currency. For a market buy it is the amount to spend, in the quote currency. */
  readonly amount: number;
  readonly side: OrderSide;
  readonly type: OrderType;
  readonly pair: Pair;

  constructor({ price, amount, side, type, pair }: OrderFields) {
    this.price = price;
    this.amount = amount;
    this.side = side;
    this.type = type;
    this.pair = pair;
  }

  color() {
    return this.side === 'SELL' ? 'error' : 'success';
  }

  amountStr() {
    return addComma(this.amount, { precision: this.pair.baseCurrency.precision });
  }

  priceStr() {
    return addComma(this.price, { precision: this.pair.quoteCurrency.precision });
  }

  /**
   * A market buy that spends 500 returns 500, whatever the price is. For other orders it is price
   * times amount, so 50 and 2 give 100; the calculation returns a text, hence the conversion.
   */
  total(): number {
    if (spendsQuoteAmount(this)) return this.amount;
    const precision = FundFunctions.moneyPrecision(this.pair.quoteCurrency);
    return Number(CalculatingFunctions.total(this.price, this.amount, precision));
  }

  /**
   * Uses the precision for sums of money, like `total`, whereas `priceStr` uses the currency's
   * own.
   */
  totalStr() {
    const precision = FundFunctions.moneyPrecision(this.pair.quoteCurrency);
    return addComma(this.total(), { precision });
  }
}
