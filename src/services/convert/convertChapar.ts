/*
 * Quotes and carries out currency conversions and reads their history. A conversion takes two
 * calls: `createConvert` returns an offer with an id and an expiry time, and `verifyConvert` then
 * takes that id. `getConversionRate` needs no offer and can be called at any time before.
 */
import { chapar, setPaginationQueries } from '../chapar/chapar';
import type { PageArgs } from '../chapar/types';
import {
  CREATE_CONVERT,
  GET_CONVERT_AVAILABLE_CURRENCIES,
  GET_CONVERT_HISTORY,
  GET_QUOTE_PRICE,
  VERIFY_CONVERT,
} from './endpoints';
import { createConvertDTO, getConversionRateDTO, getConvertHistoryDTO } from './transformers';

type Amount = number | string;

/**
 * Currency ids, not a market id. `baseId` is given away and `quoteId` received, so swapping them
 * reverses the conversion.
 */
interface ConvertPair {
  baseId: number;
  quoteId: number;
}

/**
 * An amount of 0, "0", "" or text that isn't a number becomes undefined instead of going out as an
 * amount; "0.5" stays the same text.
 */
const given = (amount?: Amount) => (Number(amount) ? amount : undefined);

export const ConvertChapar = {
  getConvertAvailableCurrencies: () =>
    chapar.sendChapar<number[]>(GET_CONVERT_AVAILABLE_CURRENCIES, {
      method: 'get',
      baseUrlType: 'API_MAIN_API_URL_V1',
    }),

  /** Rejects if no price can be loaded. */
  getConversionRate: ({
    baseId,
    quoteId,
    fromAmount,
    toAmount,
  }: ConvertPair & { fromAmount?: Amount; toAmount?: Amount }) =>
    chapar.sendChapar(
      {
        url: GET_QUOTE_PRICE(baseId, quoteId),
        queries: { from_amount: given(fromAmount), to_amount: given(toAmount) },
      },
      {
        method: 'get',
        baseUrlType: 'API_MAIN_API_URL_V1',
        throwError: true,
        dto: getConversionRateDTO,
      },
    ),

  /** Creates an offer with a fixed price. Nothing is converted until `verifyConvert`. */
  createConvert: ({ baseId, quoteId, fromAmount }: ConvertPair & { fromAmount?: Amount }) =>
    chapar.sendChapar(
      { url: CREATE_CONVERT(baseId, quoteId), queries: { from_amount: fromAmount } },
      {
        method: 'post',
        readsOnly: true,
        baseUrlType: 'API_MAIN_API_URL_V1',
        setToken: true,
        dto: createConvertDTO,
      },
    ),

  // Takes the `id` from `createConvert`. Unlike there, `readsOnly` isn't set, because this is the
  // post that does convert.
  verifyConvert: (id: number) =>
    chapar.sendChapar(VERIFY_CONVERT(id), {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V1',
      setToken: true,
    }),

  // The pagination of the reply reaches `getConvertHistoryDTO` in its second argument, apart from
  // the rows.
  getConvertHistory: (page?: PageArgs) =>
    chapar.sendChapar(
      { url: GET_CONVERT_HISTORY, queries: setPaginationQueries(page) },
      {
        method: 'get',
        baseUrlType: 'API_MAIN_API_URL_V1',
        setToken: true,
        dto: getConvertHistoryDTO,
      },
    ),
};
