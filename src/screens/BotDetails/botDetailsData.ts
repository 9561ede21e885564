/*
 * Provides the data of the details page: the bot, its open orders and its paged order history,
 * with a function that refetches all three. Raw records become model objects here, so the
 * components only format and show them. The bot and the open orders are polled at the same
 * interval. Each hook returns `onRetry` only in a failed state, and the components use its
 * presence as the sign to show the error.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { BOT_OPEN_ORDERS } from '#/constants/env';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { MartingaleBot } from '#/models/bots/martingaleBot';
import { SpotGridBot } from '#/models/bots/spotGridBot';
import { BotChapar } from '#/services/bot/botChapar';
import type { Id } from '#/services/bot/endpoints';
import { QueryFunctions } from '#/state/queryClient';
import { SpotGridBotOrder } from './spotGridBotOrder';

export const GET_BOT_DETAILS_KEY = 'get-bot-details';
export const GET_SPOT_GRID_OPEN_ORDERS_KEY = 'get-bot-open-orders';
export const GET_SPOT_GRID_HISTORY_KEY = 'get-bot-history';

/**
 * The constant is in seconds, while the query library expects milliseconds.
 */
const REFRESH_EVERY = BOT_OPEN_ORDERS * 1000;

/**
 * One loader for each type of bot. The keys also define which types `useBotDetails` accepts, so an
 * added entry extends the hook. A response without data becomes null, because a query function
 * must not resolve to undefined.
 */
const READERS = {
  'spot-grid': async (botId: Id) => {
    const { data } = await rejectIfFailed(BotChapar.getSpotGridSingleBot({ botId }));
    return data ? new SpotGridBot(data) : null;
  },
  martingale: async (botId: Id) => {
    const { data } = await rejectIfFailed(BotChapar.getSingleMartingaleBot({ botId }));
    return data ? new MartingaleBot(data) : null;
  },
};

type DetailedType = keyof typeof READERS;
/**
 * What the loader of a type resolves to: for "spot-grid" it is `SpotGridBot | null`.
 */
type BotOf<Type extends DetailedType> = Awaited<ReturnType<(typeof READERS)[Type]>>;

/** After a failed refetch, the data of the previous response is kept. */
export const useBotDetails = <Type extends DetailedType>({ type, id }: { type: Type; id: Id }) => {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [type, GET_BOT_DETAILS_KEY, id],
    // Indexing with a generic type gives a union of all results. The cast narrows it to the model
    // that belongs to `type`.
    queryFn: () => READERS[type](id) as Promise<BotOf<Type>>,
    enabled: Boolean(id),
    refetchInterval: REFRESH_EVERY,
  });
  // An error counts only when no request is running, so a retry leads back to the loading state
  // instead of leaving the error on the screen.
  const hasFailed = isError && !isFetching;
  return {
    botDetails: data ?? undefined,
    isLoading: !data && !hasFailed,
    /** Set only if the bot could not be loaded, and there is no earlier response. */
    onRetry: !data && hasFailed ? refetch : undefined,
  };
};

export const useSpotGridOpenOrders = ({ id }: { id: Id }) => {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [GET_SPOT_GRID_OPEN_ORDERS_KEY, id],
    queryFn: () => rejectIfFailed(BotChapar.getBotOpenOrders({ id })),
    enabled: Boolean(id),
    refetchInterval: REFRESH_EVERY,
  });
  const hasFailed = isError && !isFetching;
  const orders = useMemo(
    () => data?.data?.orders.map((order) => new SpotGridBotOrder(order)),
    [data],
  );
  // The result follows the order of the list of sides, and the destructuring relies on "BUY" being
  // first. Orders with the sides BUY, SELL, BUY give two buy orders and one sell order, each group
  // in its original order.
  const [buyOrders, sellOrders] = useMemo(
    () =>
      (['BUY', 'SELL'] as const).map((side) =>
        orders?.filter(({ orderSide }) => orderSide === side),
      ),
    [orders],
  );
  return {
    orders,
    buyOrders,
    sellOrders,
    ordersLoading: !data && !hasFailed,
    onRetry: !data && hasFailed ? refetch : undefined,
  };
};

export const useSpotGridHistoryOrders = ({ id }: { id: Id }) => {
  const { list, count, isPending, isError, hasNextPage, onFetchMore, refetch } =
    useChaparPagination({
      queryKey: [GET_SPOT_GRID_HISTORY_KEY, id],
      // The page parameter is sent as the offset from which the next orders are read.
      queryFn: ({ pageParam }) => BotChapar.getBotExecutedOrders({ id, offset: pageParam }),
      select: (order) => new SpotGridBotOrder(order),
      enabled: Boolean(id),
    });
  // Here any error sets `onRetry`, even if some orders are already loaded. The other two hooks set
  // it only when they have no data.
  return {
    executedOrders: list,
    ordersCount: count,
    hasNextPage,
    onFetchMore,
    historyLoading: isPending,
    onRetry: isError ? refetch : undefined,
  };
};

/**
 * Refetches all data of the details page. `id` is the route parameter, which may be a string; the
 * query keys of the orders contain the id of the loaded bot, `botId`.
 */
export const useRefreshSpotGridDetails =
  ({ id, botId = id }: { id: Id; botId?: Id }) =>
  () => {
    // These keys must equal the ones in the hooks above, including the type of the id: 5 and "5"
    // belong to different cache entries.
    QueryFunctions.fetchQuery(['spot-grid', GET_BOT_DETAILS_KEY, id]);
    QueryFunctions.fetchQuery([GET_SPOT_GRID_HISTORY_KEY, botId]);
    QueryFunctions.fetchQuery([GET_SPOT_GRID_OPEN_ORDERS_KEY, botId]);
  };
