import { useQuery } from '@tanstack/react-query';
import equal from 'fast-deep-equal';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { TRADES_INTERVAL } from '#/constants/env';
import { Trade, toTrades } from '#/models/trade';
import { afterInteractions } from '#/platform/scheduler';
import type { ChaparResult } from '#/services/chapar/types';
import { CoreChapar } from '#/services/core/coreChapar';
import { getTradesDTO } from '#/services/core/dto';
import type { TradeRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { useAppDispatch } from '#/state/hooks';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { chooseSource, useIsLive } from './realtime/liveSource';
import { useWebsocketSubscription } from './realtime/useWebsocketSubscription';

interface TradesOptions {
  pairId: number;
  /** For a hidden list: stops both the requests and the subscription. */
  pause?: boolean;
}

/**
 * The setting is in seconds, while refetchInterval takes milliseconds.
 */
const POLL_EVERY = TRADES_INTERVAL * 1000;

const useApiLastTrades = ({ pairId, disabled }: { pairId: number; disabled: boolean }) => {
  const { data, dataUpdatedAt, isPending, isError, refetch } = useQuery({
    queryKey: ['trades-list', pairId],
    queryFn: () => rejectIfFailed(CoreChapar.getTrades({ pairId })),
    select: (answer) => answer.data?.trades,
    enabled: !disabled,
    refetchInterval: POLL_EVERY,
    refetchOnWindowFocus: true,
  });
  // A disabled query still returns its cached answer. dataUpdatedAt is 0 before the first one, so
  // any trades from the channel count as newer.
  return { data, updatedAt: dataUpdatedAt, isLoading: isPending, error: isError, refetch };
};

/**
 * A payload that is not an array becomes an empty list instead of an error.
 */
const readTrades = (payload: unknown) => getTradesDTO(Array.isArray(payload) ? payload : []).trades;

/** Also stores the channel's newest trade as the market's last price, which the whole app shows. */
const useSocketLastTrades = ({ pairId, pause }: TradesOptions) => {
  const dispatch = useAppDispatch();
  const { data, loading, receivedAt, status } = useWebsocketSubscription({
    channel: `last-trades:${pairId}`,
    pause,
    select: readTrades,
  });

  const newest = data?.[0];
  const lastWritten = useRef<TradeRecord>(undefined);
  useEffect(() => {
    // Compares by value, because each publication brings new objects. The ref is set before the
    // delayed dispatch, so a render in between doesn't queue the same trade twice.
    if (!newest || equal(newest, lastWritten.current)) return;
    lastWritten.current = newest;
    const { amount, price, orderSide } = newest;
    const trade = { amount, pairId, price, type: orderSide };
    afterInteractions(() => dispatch(DictionarySlice.setLastTrade({ pairId, trade })));
  }, [newest, pairId, dispatch]);

  return {
    data,
    updatedAt: receivedAt,
    isLoading: loading,
    error: status.disconnected,
    hasRows: Boolean(data?.length),
  };
};

/** Trades never change, so those that were in the previous list keep their objects. */
const useTradeModels = (records?: readonly TradeRecord[]): Trade[] => {
  const last = useRef<Trade[]>([]);
  const trades = useMemo(() => {
    // Matches by id, then reuses the old object only if all its fields are equal. After trades 3,
    // 2, 1, a list of 4, 3, 2 creates one new object, for 4, so memoized rows of 3 and 2 can skip
    // rendering.
    const known = new Map(last.current.map((trade) => [trade.id, trade]));
    return (records ?? []).map((record) => {
      const trade = new Trade(record);
      const before = known.get(record.id);
      return equal(trade, before) ? (before as Trade) : trade;
    });
  }, [records]);
  last.current = trades;
  return trades;
};

/** A market's recent trades, newest first, received by websocket or else polled. */
export const useTrades = ({ pairId, pause = false }: TradesOptions) => {
  const socket = useSocketLastTrades({ pairId, pause });
  const isLive = useIsLive(socket);
  // Pausing also makes the channel count as not live, so without the second condition a hidden
  // list would start to poll.
  const polled = useApiLastTrades({ pairId, disabled: isLive || pause });
  const { data, ...source } = chooseSource(isLive, socket, polled);
  return { ...source, data: useTradeModels(data) };
};

interface TradeJobOptions {
  pairId: number;
  /** The number of trades, starting with the newest one. */
  count?: number;
}

/**
 * The cache holds the whole answer and count only cuts the selected part, so components with
 * different counts share one request. A count of 0 or none gives all trades.
 */
export const useTradeJob = ({ pairId, count }: TradeJobOptions) =>
  useQuery({
    queryKey: ['trades', pairId],
    queryFn: () => rejectIfFailed(CoreChapar.getTrades({ pairId })),
    refetchInterval: POLL_EVERY,
    select: useCallback(
      ({ data }: ChaparResult<{ trades: TradeRecord[] }>) =>
        toTrades(data?.trades.slice(0, count || undefined)),
      [count],
    ),
  });
