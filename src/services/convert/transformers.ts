/*
 * Maps conversion replies to the app's types, in which "from" becomes base and "to" becomes quote.
 * The amounts of a rate or an offer stay as sent, while those of past orders become text. A
 * history page joins its rows with the pagination from the reply's meta.
 */
import { plainText } from '../chapar/chapar';
import { paginationDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { ChaparMeta, PagedList } from '../chapar/types';
import type {
  ConversionRate,
  ConvertLimit,
  ConvertOrderRecord,
  CreatedConvert,
  ServerConversionRate,
  ServerConvertLimit,
  ServerConvertOrder,
  ServerCreatedConvert,
} from './types';

/**
 * Returns an object even without a limit, so callers can read `daily` directly and get undefined.
 */
const limitDTO = (limit?: ServerConvertLimit): ConvertLimit => ({
  daily: limit?.daily,
  perConvert: limit?.per_convert,
});

export const getConversionRateDTO = (payload: ServerConversionRate): ConversionRate => ({
  fromAmount: payload.from_amount,
  toAmount: payload.to_amount,
  baseMaxLimit: limitDTO(payload.from_currency_limit),
  quoteMaxLimit: limitDTO(payload.to_currency_limit),
});

export const createConvertDTO = (payload: ServerCreatedConvert): CreatedConvert => ({
  id: payload.id,
  fromAmount: payload.from_amount,
  toAmount: payload.to_amount,
  expiresAt: payload.expires_at_timestamp,
});

/**
 * An amount of 0 is kept and formatted; a plain test for falsy values would lose it. Null counts
 * as absent too.
 */
const amountText = (amount?: number | string) =>
  amount === undefined || amount === null ? undefined : plainText(amount);

export const convertOrderTransformer = (order: ServerConvertOrder): ConvertOrderRecord => ({
  id: order.id,
  baseSymbol: order.from_currency_symbol,
  quoteSymbol: order.to_currency_symbol,
  baseId: order.from_currency_id,
  quoteId: order.to_currency_id,
  baseAmount: amountText(order.amount),
  quoteAmount: amountText(order.to_amount),
  createdAt: order.created_at,
});

/**
 * An absent payload gives an empty `dataList`, and a row that can't be read is left out.
 */
export const getConvertHistoryDTO = (
  payload: ServerConvertOrder[] | undefined,
  { pagination }: ChaparMeta,
): PagedList<ConvertOrderRecord> => ({
  dataList: readRows(payload ?? [], convertOrderTransformer),
  pagination: paginationDTO(pagination),
});
