/*
 * Wraps a conversion record from the server and derives the texts and rates to display. The
 * constructor copies the record and looks up both currencies, whose precisions the formatting
 * methods then use. Amounts stay unformatted in the fields, and each method computes its result
 * anew from them.
 */
import type { Currency } from '#/models/currency';
import { SearchingFunctions } from '#/models/currencyLookup';
import type { ConvertOrderRecord } from '#/services/convert/types';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { referencePrice } from './convertRules';

/** A completed conversion. */
export class Convert {
  readonly id: number;
  readonly baseSymbol: string;
  readonly quoteSymbol: string;
  readonly baseId: number;
  readonly quoteId: number;
  readonly baseAmount: string;
  readonly quoteAmount: string;
  /** In seconds since 1970. */
  readonly createdAt: number;
  readonly baseCurrency: Currency;
  readonly quoteCurrency: Currency;

  constructor(record: ConvertOrderRecord) {
    this.id = record.id;
    this.baseSymbol = record.baseSymbol;
    this.quoteSymbol = record.quoteSymbol;
    this.baseId = record.baseId;
    this.quoteId = record.quoteId;
    // A missing amount is stored as an empty string, so the field is a string in either case.
    this.baseAmount = record.baseAmount ?? '';
    this.quoteAmount = record.quoteAmount ?? '';
    this.createdAt = record.createdAt;
    this.baseCurrency = SearchingFunctions.findCurrencyById(record.baseId);
    this.quoteCurrency = SearchingFunctions.findCurrencyById(record.quoteId);
  }

  baseSymbolUpperCase() {
    return this.baseSymbol.toUpperCase();
  }

  quoteSymbolUpperCase() {
    return this.quoteSymbol.toUpperCase();
  }

  convertFrom() {
    // Cuts the amount to the decimals of its own currency; the field keeps the full value.
    return MathLib.applyPrecision(this.baseAmount, this.baseCurrency.precision);
  }

  convertTo() {
    return MathLib.applyPrecision(this.quoteAmount, this.quoteCurrency.precision);
  }

  convertFromWithSymbol() {
    return addComma(this.convertFrom(), { postFixChar: this.baseSymbolUpperCase() });
  }

  convertToWithSymbol() {
    return addComma(this.convertTo(), { postFixChar: this.quoteSymbolUpperCase() });
  }

  conversionRateAmount() {
    // The price, in the paid currency, of the received currency's reference amount. It uses the
    // stored amounts, because truncated ones would shift the rate: 3,000,000 rials for 4.567
    // tethers give about 656,886 per tether, but with 4.56 about 657,894.
    return referencePrice(this.quoteId, this.baseAmount, this.quoteAmount);
  }

  conversionRate() {
    return MathLib.applyPrecision(this.conversionRateAmount(), this.baseCurrency.precision);
  }

  reverseConversionRate() {
    // Both the amounts and the precision change places here. In the same example, a million rials
    // cost 1,000,000 * 4.567 / 3,000,000, shown as 1.52 tethers.
    return MathLib.applyPrecision(
      referencePrice(this.baseId, this.quoteAmount, this.baseAmount),
      this.quoteCurrency.precision,
    );
  }

  createdAtStr() {
    // `createdAt` is in seconds, while the formatter is given milliseconds.
    return formatDate(this.createdAt * 1000, 'YYYY.MM.DD - HH:mm:ss');
  }
}
