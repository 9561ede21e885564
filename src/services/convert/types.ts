/**
 * Describes conversion data twice: the `Server` types as it arrives, in snake case, and the others
 * as the app uses it. The DTOs in `transformers` lead from the first to the second.
 */
export interface ServerConvertLimit {
  daily: number;
  per_convert: number;
}

export interface ServerConversionRate {
  from_amount: number;
  to_amount: number;
  from_currency_limit?: ServerConvertLimit;
  to_currency_limit?: ServerConvertLimit;
}

export interface ConvertLimit {
  daily?: number;
  perConvert?: number;
}

/** "Base" is the currency given away, "quote" the one received. */
export interface ConversionRate {
  fromAmount: number;
  toAmount: number;
  /**
   * Set even if the server sent no limit for the currency; its members are then undefined.
   */
  baseMaxLimit: ConvertLimit;
  quoteMaxLimit: ConvertLimit;
}

export interface ServerCreatedConvert {
  id: number;
  from_amount: number;
  to_amount: number;
  /**
   * Unix time in seconds, passed on unchanged as `expiresAt`.
   */
  expires_at_timestamp: number;
}

export interface CreatedConvert {
  id: number;
  fromAmount: number;
  toAmount: number;
  /** Unix time in seconds; the price is valid until then. */
  expiresAt: number;
}

/**
 * `amount` belongs to the "from" currency and ends up as `baseAmount`, `to_amount` as
 * `quoteAmount`. Either can be missing.
 */
export interface ServerConvertOrder {
  id: number;
  from_currency_symbol: string;
  to_currency_symbol: string;
  from_currency_id: number;
  to_currency_id: number;
  amount?: number | string;
  to_amount?: number | string;
  created_at: number;
}

export interface ConvertOrderRecord {
  id: number;
  baseSymbol: string;
  quoteSymbol: string;
  baseId: number;
  quoteId: number;
  baseAmount?: string;
  quoteAmount?: string;
  /** Unix time in seconds. */
  createdAt: number;
}
