import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { ORDERBOOK_INTERVAL } from '#/constants/env';
import { MY_ORDERS_QUERY_KEY, OPEN_ORDERS_QUERY_KEY } from '#/constants/keys';
import { EMPTY_ORDERBOOK, type OpenOrder, Orderbook, OrderbookFunctions } from '#/models/orderbook';
import type { Pair } from '#/models/pair';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import { CoreChapar } from '#/services/core/coreChapar';
import type { OldOrderbookRow, ServerOrderbook, Side } from '#/services/core/types';
import type { OrderRecord } from '#/services/user/types';
import { queryClient } from '#/state/queryClient';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { chooseSource, useIsLive } from './realtime/liveSource';
import { useWebsocketSubscription } from './realtime/useWebsocketSubscription';

type AccountTypeName = AccountType | `${AccountType}`;

interface SourceOptions<Shown> {
  pairId: number;
  /** Selects what the component displays of the book: only a change of that re-renders it. */
  select: (book?: ServerOrderbook) => Shown;
  disabled?: boolean;
}

const POLL_EVERY = ORDERBOOK_INTERVAL * 1000;
/**
 * In milliseconds. A busy market publishes several books per second, with up to sixty rows each.
 */
const DRAW_EVERY = 500;

const useApiOrderbook = <Shown>({ pairId, select, disabled }: SourceOptions<Shown>) => {
  const { data, dataUpdatedAt, isPending, isError, refetch } = useQuery({
    queryKey: ['orderbook', pairId],
    queryFn: () => rejectIfFailed(CoreChapar.getOrderbook2({ pairId })),
    select: useCallback((answer: ChaparResult<ServerOrderbook>) => select(answer.data), [select]),
    enabled: !disabled,
    refetchInterval: POLL_EVERY,
    refetchOnWindowFocus: true,
    staleTime: 0,
    gcTime: 1000,
  });
  return { data, updatedAt: dataUpdatedAt, isLoading: isPending, error: isError, refetch };
};

type LiveOptions<Shown> = SourceOptions<Shown> & { pause?: boolean; atMostEvery?: number };

const useSocketOrderbook = <Shown>({ pairId, select, pause, atMostEvery }: LiveOptions<Shown>) => {
  const { data, loading, receivedAt, status } = useWebsocketSubscription({
    channel: `orderbook:${pairId}`,
    pause,
    select: (payload) => select(payload as ServerOrderbook),
    atMostEvery,
  });
  return { data, updatedAt: receivedAt, isLoading: loading, error: status.disconnected };
};

/**
 * A market's order book after `select`, received by websocket or else polled. `pause` stops both.
 */
const useLiveOrderbook = <Shown>({
  pairId,
  pause = false,
  select,
  hasRows,
  atMostEvery,
}: LiveOptions<Shown> & { hasRows: (shown: Shown) => boolean }) => {
  const socket = useSocketOrderbook({ pairId, pause, select, atMostEvery });
  const live = { ...socket, hasRows: socket.data !== undefined && hasRows(socket.data) };
  const isLive = useIsLive(live);
  const polled = useApiOrderbook({ pairId, select, disabled: isLive || pause });
  return chooseSource(isLive, live, polled);
};

type OrdersAnswer = { pages?: ChaparResult<PagedList<OrderRecord>>[] };

const NO_ORDERS: OrderRecord[] = [];

/**
 * Whether a query holds open orders of the account. The market page's list of spot orders counts
 * too, since spot orders belong to the main account.
 */
const holdsOrdersOf = ([name, kind, isSpot]: readonly unknown[], accountType: AccountTypeName) =>
  name === OPEN_ORDERS_QUERY_KEY
    ? kind === accountType
    : name === MY_ORDERS_QUERY_KEY && isSpot === 'true' && accountType === AccountType.MAIN;

/** An account's open orders, from the list that was loaded last. */
const getUserOrdersCache = (accountType: AccountTypeName): OrderRecord[] => {
  const [latest] = queryClient
    .getQueryCache()
    .findAll({ predicate: ({ queryKey }) => holdsOrdersOf(queryKey, accountType) })
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt);
  return (latest?.state.data as OrdersAnswer | undefined)?.pages?.[0]?.data?.dataList ?? NO_ORDERS;
};

/** The open orders in the lists that other components load; never requests them itself. */
export const useOpenOrders = (
  accountType: AccountTypeName = AccountType.MAIN,
  paused = false,
): OrderRecord[] => {
  const [orders, setOrders] = useState(NO_ORDERS);

  useEffect(() => {
    if (paused) return;
    const read = () => setOrders(getUserOrdersCache(accountType));
    read();
    return queryClient.getQueryCache().subscribe(({ type, query }) => {
      const hasChanged = type === 'updated' || type === 'removed';
      if (hasChanged && holdsOrdersOf(query.queryKey, accountType)) read();
    });
  }, [accountType, paused]);

  return orders;
};

type BookPair = Pick<Pair, 'pairId'> & { baseCurrency: Pick<Pair['baseCurrency'], 'precision'> };

interface OrderbookOptions {
  pair: BookPair;
  /** For a hidden book: stops both the requests and the subscription. */
  pause?: boolean;
  /** Marks the levels at which the user has an open order. */
  showUserOrders?: boolean;
  accountType?: AccountTypeName;
}

const wholeBook = (book?: ServerOrderbook) => book;
const hasLevels = (book?: ServerOrderbook) => Boolean(book?.buys?.length || book?.sells?.length);

/** Both sides sorted from the highest price to the lowest. Unchanged levels keep their objects. */
export const useOrderbook = ({
  pair,
  pause,
  showUserOrders = false,
  accountType,
}: OrderbookOptions) => {
  const { pairId } = pair;
  const { precision } = pair.baseCurrency;
  const { data: book, ...source } = useLiveOrderbook({
    pairId,
    pause,
    select: wholeBook,
    hasRows: hasLevels,
    atMostEvery: DRAW_EVERY,
  });
  const openOrders = useOpenOrders(accountType, pause || !showUserOrders);
  const marked: readonly OpenOrder[] | undefined = showUserOrders ? openOrders : undefined;

  const last = useRef({ precision, rows: EMPTY_ORDERBOOK });
  const rows = useMemo(() => {
    const known = last.current.precision === precision ? last.current.rows : undefined;
    return OrderbookFunctions.generatePureList(precision, book, pairId, marked, known);
  }, [precision, book, pairId, marked]);
  last.current = { precision, rows };

  return { ...source, buyList: rows.buys, sellList: rows.sells };
};

const hasPrice = (prices: Record<Side, number>) => prices.BUY > 0 || prices.SELL > 0;

/**
 * The best price for an order of `side`. While the websocket is live, only a change of a best price
 * re-renders the component.
 */
export const useOrderbookPrice = (pair: BookPair, side: Side = 'BUY', pause = false) => {
  const { precision } = pair.baseCurrency;
  const select = useCallback(
    (book?: ServerOrderbook) => OrderbookFunctions.bestPrices(precision, book),
    [precision],
  );
  const { data, refetch } = useLiveOrderbook({
    pairId: pair.pairId,
    pause,
    select,
    hasRows: hasPrice,
  });
  return { price: data?.[side] ?? 0, refetch };
};

interface OrderbookJobOptions {
  pairId: number;
  type: 'buys' | 'sells';
  /** The number of levels, starting with the best one. */
  count?: number;
}

/** One side of a book, best price first, polled. */
export const useOrderbookJob = (options: OrderbookJobOptions, enabled = true) => {
  const { pairId, type, count } = options;
  return useQuery({
    queryKey: ['orderbook', { pairId, type, count }],
    queryFn: () => rejectIfFailed(CoreChapar.getOrderbook({ pairId, type })),
    enabled,
    refetchInterval: POLL_EVERY,
    select: useCallback(
      ({ data }: ChaparResult<{ orderbook: OldOrderbookRow[] }>) => {
        const orderSide: Side = type === 'buys' ? 'BUY' : 'SELL';
        const rows = (data?.orderbook ?? []).map(
          (row) => new Orderbook({ ...row, orderSide, pairId }),
        );
        const bestFirst = orderSide === 'SELL' ? rows.reverse() : rows;
        return count ? bestFirst.slice(0, count) : bestFirst;
      },
      [pairId, type, count],
    ),
  });
};
