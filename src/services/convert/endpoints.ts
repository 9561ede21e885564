/**
 * Paths of the conversion calls, relative to the base URL. Where there are two ids, the currency
 * given away comes first.
 */
export const GET_CONVERT_AVAILABLE_CURRENCIES = 'conversion/currencies';
export const GET_QUOTE_PRICE = (baseId: number, quoteId: number) =>
  `conversion/price/${baseId}/${quoteId}`;
export const CREATE_CONVERT = (baseId: number, quoteId: number) =>
  `conversion/convert/${baseId}/${quoteId}`;
export const VERIFY_CONVERT = (id: number) => `conversion/verify/${id}`;
export const GET_CONVERT_HISTORY = 'conversion/history';
