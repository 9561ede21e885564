import { useQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';
import { useCurrencies } from '#/data/markets/currencies';
import { refetchMoney } from '#/data/requests/invalidate';
import { readWithRetries } from '#/data/requests/readWithRetries';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { submitCode } from '#/data/requests/submitCode';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useLatest } from '#/data/ui/timing';
import type { Currency } from '#/models/currency';
import { SearchingFunctions } from '#/models/currencyLookup';
import { silently } from '#/services/chapar/silently';
import { ConvertChapar } from '#/services/convert/convertChapar';
import type { ConvertLimit, CreatedConvert } from '#/services/convert/types';
import { QueryFunctions } from '#/state/queryClient';
import { MathLib, toPlainText } from '#/utils/mathLib';
import type { AmountType, ConvertForm } from './convertForm';
import { Convert } from './convertOrder';
import { heldUntil, INITIAL_QUOTE_AMOUNT, type MaxLimit, quoteFigures } from './convertRules';

export const CONVERT_CURRENCIES_QUERY_KEY = 'convert-currencies';
export const DEFAULT_CONVERSION_RATE_QUERY_KEY = 'default-conversion-rate';
export const CONVERT_ORDERS_HISTORY_QUERY_KEY = 'convert-orders-history';

const RATE_INTERVAL = 30_000;

export const useConvertAvailableCurrencies = () => {
  const currencies = useCurrencies();
  const { data } = useQuery({
    queryKey: [CONVERT_CURRENCIES_QUERY_KEY],
    queryFn: () => rejectIfFailed(ConvertChapar.getConvertAvailableCurrencies()),
  });
  const offered = data?.data;
  const availableCurrencies = useMemo(
    () =>
      currencies
        .map(({ currencyId }) => currencyId)
        .filter((currencyId) => offered?.includes(currencyId)),
    [currencies, offered],
  );
  return { availableCurrencies };
};

/** Loads nothing until `refetch` is called. */
export const useConvertHistoryOrders = () => {
  const { list, hasNextPage, isPending, isError, onFetchMore, refetch } = useChaparPagination({
    queryKey: [CONVERT_ORDERS_HISTORY_QUERY_KEY],
    queryFn: ({ pageParam }) => ConvertChapar.getConvertHistory({ offset: pageParam }),
    select: (row) => new Convert(row),
    enabled: false,
  });
  const fetchMore = useLatest(onFetchMore);
  return {
    orders: list,
    hasNextPage,
    isLoading: isPending,
    onFetchMore: useCallback(() => fetchMore.current(), [fetchMore]),
    /** Set only if the list could not be loaded. */
    onRetry: isError && list.length === 0 ? refetch : undefined,
    refetch,
  };
};

type Sides = { baseId: number; quoteId: number };

const limitOf = (limit?: ConvertLimit): MaxLimit => ({
  perConvert: limit?.perConvert ?? '',
  daily: limit?.daily ?? '',
});

/** The approximate price of the received currency's reference amount, and the amount limits. */
export const useDefaultConversionRate = ({
  baseId,
  quoteId,
  basePrecision,
}: Sides & { basePrecision: number }) => {
  const { data, isLoading } = useQuery({
    queryKey: [DEFAULT_CONVERSION_RATE_QUERY_KEY, { baseId, quoteId, basePrecision }],
    queryFn: () =>
      rejectIfFailed(
        ConvertChapar.getConversionRate({
          baseId,
          quoteId,
          toAmount: String(INITIAL_QUOTE_AMOUNT(quoteId)),
        }),
      ),
    refetchInterval: RATE_INTERVAL,
  });
  const rate = data?.data;
  return {
    /** Null until a price is loaded. */
    defaultConversionRate: {
      base: rate?.fromAmount ? MathLib.applyPrecision(rate.fromAmount, basePrecision) : null,
    },
    baseMaxLimit: limitOf(rate?.baseMaxLimit),
    quoteMaxLimit: limitOf(rate?.quoteMaxLimit),
    defaultConversionRateLoading: isLoading,
  };
};

/** Converts an amount to the other currency. Resolves to "" if the server returns no amount. */
export const getConversionRate = async ({
  amount,
  amountType,
  ...sides
}: Sides & { amount: string; amountType: AmountType }): Promise<string> => {
  const isPaid = amountType === 'BASE';
  const { success, data } = await ConvertChapar.getConversionRate({
    ...sides,
    ...(isPaid ? { fromAmount: amount } : { toAmount: amount }),
  });
  return success && data ? toPlainText(isPaid ? data.toAmount : data.fromAmount) : '';
};

/** Keeps the currencies that the price was requested for, even if the form changes. */
type Quote = Pick<CreatedConvert, 'fromAmount' | 'toAmount'> & {
  /** Null if the quote has been discarded. */
  id: number | null;
  expiresAt: number | null;
  base: Currency;
  quote: Currency;
  orderSide: ConvertForm['orderSide'];
};

/** Discards a quote but keeps its figures for a sheet that is closing or waits for a new quote. */
const withdrawn = (quote: Quote | null): Quote | null =>
  quote && { ...quote, id: null, expiresAt: null };

/** Requests a quote: a price that the server guarantees for a short time. */
export const useCreateConvert = (
  form: { base: Currency; quote: Currency; orderSide: ConvertForm['orderSide'] },
  { isWanted, onSuccess }: { isWanted: (asked: ConvertForm) => boolean; onSuccess: () => void },
) => {
  const [current, setCurrent] = useState<Quote | null>(null);
  const { onSendPostRequest } = usePostRequest({
    service: ({ base, quote }: ConvertForm) =>
      ConvertChapar.createConvert({
        baseId: base.currencyId,
        quoteId: quote.currencyId,
        fromAmount: base.amount,
      }),
    onAccepted: (data, asked) => {
      if (!data || !isWanted(asked)) return;
      setCurrent({
        ...data,
        expiresAt: heldUntil(data.expiresAt, Date.now()),
        base: SearchingFunctions.findCurrencyById(asked.base.currencyId),
        quote: SearchingFunctions.findCurrencyById(asked.quote.currencyId),
        orderSide: asked.orderSide,
      });
      onSuccess();
    },
  });

  const { base, quote, orderSide } = current ?? form;
  return {
    ...quoteFigures(current, base, quote),
    quoted: { base, quote, orderSide },
    conversionId: current?.id ?? null,
    createConvertExpireTime: current?.expiresAt ?? null,
    onSendPostRequest: async (asked: ConvertForm) => {
      setCurrent(withdrawn);
      await onSendPostRequest(asked);
    },
    reset: useCallback(() => setCurrent(withdrawn), []),
  };
};

/** The history lists each conversion under the id of its quote. */
const acceptQuote = (id: number) =>
  submitCode(
    () => ConvertChapar.verifyConvert(id),
    async () => {
      const { data } = await readWithRetries(() => ConvertChapar.getConvertHistory());
      return data?.dataList.some((conversion) => conversion.id === id);
    },
  );

/** Accepts a quote: the server then converts the amount. */
export const useVerifyConvert = () => {
  const refetch = () => {
    void refetchMoney();
    QueryFunctions.fetchQuery([CONVERT_ORDERS_HISTORY_QUERY_KEY]);
  };
  return usePostRequest({
    service: acceptQuote,
    onSuccess: ({ data }) => {
      if (data.success) refetch();
      // Silent, because the reason of the refusal must stay visible.
      else if (data.noReply !== 'unsent') silently(refetch);
    },
  });
};
