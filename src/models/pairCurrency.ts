/*
 * Holds one currency of a pair with numeric id and precision, and leaves its label to
 * `PairFunctions`.
 */
import type { PairCurrencyRecord } from '#/services/core/types';
import { PairFunctions } from './pairFunctions';
import { TextLang } from './textLang';

/** The base or quote currency of a pair. */
export class PairCurrency {
  readonly currencyId: number;
  readonly precision: number;
  readonly symbol: TextLang;

  constructor({ currencyId, precision, symbol }: PairCurrencyRecord) {
    // Ids are compared with `===`, so an id left as text would never match a numeric constant.
    this.currencyId = Number(currencyId);
    this.precision = Number(precision);
    this.symbol = new TextLang(symbol);
  }

  textBasedOnLang(): string {
    return PairFunctions.symbolText(this);
  }
}
