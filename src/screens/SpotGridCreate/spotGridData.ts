/*
 * Connects the bot form to the server: market status, proposed parameters, grid limits and profit,
 * wallet balances and the start request. Reads go through react-query, with the inputs in the
 * query keys. The proposal is fetched on demand only. The grid queries form a chain, in which the
 * profit waits for the allowed number of orders. Server records are wrapped in the record classes
 * before they leave the hooks.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useFocusFundJob } from '#/jobs';
import type { Pair } from '#/models/pair';
import { BotChapar } from '#/services/bot/botChapar';
import { nanToUndefined } from '#/utils/numberUtils';
import { MAX_GRID_NUMBER, MIN_GRID_NUMBER } from './botCreateRules';
import {
  SpotGridBotGridInfo,
  type SpotGridBotGridNumberRange,
  SpotGridBotParameters,
} from './spotGridRecords';

/**
 * The market's id follows this element in the key. As react-query matches keys by prefix, a filter
 * with this element alone covers the proposals of all markets.
 */
export const AUTO_PARAMS_QUERY_KEY = 'automate-parameters';
export const GRID_INFO_QUERY_KEY = 'grid-info';
export const GRID_NUMBER_RANGE_QUERY_KEY = 'grid-number-range';

/** Whether bots can run in a market. */
export const useMarketIsActive = (pairId: number) => {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['spot-grid-market-activation-status', pairId],
    queryFn: () => rejectIfFailed(BotChapar.spotGridMarketActivationStatus({ pairId })),
  });
  // During a retry this is false again, so the screen goes back to its loading state instead of
  // keeping the error message.
  const hasFailed = isError && !isFetching;
  // Data that is already loaded wins: if a later refetch fails, the known status stays and no
  // retry is offered.
  return {
    marketActiveData: data?.data?.isActive,
    marketActiveLoading: !data && !hasFailed,
    /** Set only if the status could not be loaded. */
    onRetryMarketActive: !data && hasFailed ? refetch : undefined,
  };
};

/** The server's proposal for a market. Loads nothing until `autoParametersRefetch` is called. */
export const useAutoParameters = (pairId: number) => {
  const { isFetching, refetch } = useQuery({
    queryKey: [AUTO_PARAMS_QUERY_KEY, pairId],
    queryFn: async () => {
      const answer = await BotChapar.spotGridGetAutoParameters({ pairId });
      // An answer without data is turned into an error, so that `isSuccess` below is false for it.
      if (!answer?.data) throw new Error('There is no proposal');
      return answer.data.parameters;
    },
    enabled: false,
  });
  return {
    autoParametersLoading: isFetching,
    /** Resolves to undefined if there is no proposal. */
    autoParametersRefetch: async () => {
      // `refetch` resolves even if the request fails, and `data` may then still hold an earlier
      // proposal. Checking `isSuccess` keeps that outdated proposal from being applied.
      const { data, isSuccess } = await refetch();
      return isSuccess ? new SpotGridBotParameters(data) : undefined;
    },
  };
};

interface GridInput {
  pairId: number;
  gridNumber: number;
  lowerPrice: number;
  upperPrice: number;
  enabled: boolean;
}

/**
 * Stands in for the server's range while that is loading, after an error, or if the answer
 * contains none.
 */
const ANY_NUMBER: SpotGridBotGridNumberRange = { min: MIN_GRID_NUMBER, max: MAX_GRID_NUMBER };

/**
 * The allowed number of orders for a price range, and the profit per order for the entered number.
 * The query keys contain all inputs, so a response is never shown for other inputs.
 */
export const useGridInfo = ({ pairId, gridNumber, lowerPrice, upperPrice, enabled }: GridInput) => {
  const lastPrice = usePairLastTradePrice(pairId);
  const prices = { pairId, lowerPrice, upperPrice };
  // The market price must lie strictly inside the range: for a price of 100, 90 to 110.5 qualifies
  // and 100 to 110.5 doesn't. Otherwise neither query below runs.
  const isAroundPrice = 0 < lowerPrice && lowerPrice < lastPrice && lastPrice < upperPrice;

  const { data: range, isError } = useQuery({
    queryKey: [GRID_NUMBER_RANGE_QUERY_KEY, prices],
    queryFn: () => rejectIfFailed(BotChapar.spotGridGetGridNumberRange(prices)),
    enabled: enabled && isAroundPrice,
  });
  const allowed = range?.data?.gridNumberRange;
  // Each limit falls back separately, and only if it is undefined.
  const { min = ANY_NUMBER.min, max = ANY_NUMBER.max } = allowed ?? {};

  // Both ends count as allowed. With the default limits, 2 and 80 pass and 81 doesn't.
  const isAllowed = min <= gridNumber && gridNumber <= max;
  // Waits until the range has arrived or failed. Without that wait, a number could be checked
  // against the default limits and requested although the market's own range excludes it.
  const { data: info } = useQuery({
    queryKey: [GRID_INFO_QUERY_KEY, prices, gridNumber],
    queryFn: () => rejectIfFailed(BotChapar.spotGridGetGridInfo({ ...prices, gridNumber })),
    enabled: enabled && isAroundPrice && (Boolean(allowed) || isError) && isAllowed,
  });
  const record = info?.data?.gridInfo;
  // The memo keeps the same instance as long as the record is the same, so effects and memos that
  // depend on `gridInfo` don't run on every render.
  return {
    gridInfo: useMemo(() => (record ? new SpotGridBotGridInfo(record) : undefined), [record]),
    gridNumberRange: { min, max },
  };
};

/** The balances of a market's two currencies in the spot wallet; undefined while unknown. */
export const usePairFunds = (pair: Pair | null) => {
  // Hooks can't be skipped, so the rial's id is used as long as there is no pair.
  const { data: base } = useFocusFundJob(pair?.baseCurrency.currencyId ?? RIAL_CURRENCY_ID);
  const { data: quote } = useFocusFundJob(pair?.quoteCurrency.currencyId ?? RIAL_CURRENCY_ID);
  // Undefined is what the balance rule treats as unknown, whereas NaN would have to be handled by
  // each user of these values.
  return {
    baseFund: nanToUndefined(base?.available),
    baseFundStr: base?.availableStr() ?? '',
    quoteFund: nanToUndefined(quote?.available),
    quoteFundStr: quote?.availableStr() ?? '',
  };
};

/**
 * `onSuccess` runs when the request is accepted. The general success message is turned off, which
 * leaves the feedback to the caller.
 */
export const useStartBot = (onSuccess: () => void) => {
  const { onSendPostRequest, isLoading, reset } = usePostRequest({
    service: BotChapar.spotGridStart,
    disableSuccessMessage: true,
    onAccepted: onSuccess,
  });
  return { startBotMutate: onSendPostRequest, isStarting: isLoading, startBotReset: reset };
};
