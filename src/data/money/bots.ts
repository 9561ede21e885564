import { GET_BOTS_QUERY_KEY } from '#/constants/keys';
import { MartingaleBot } from '#/models/bots/martingaleBot';
import { SpotGridBot } from '#/models/bots/spotGridBot';
import { BotChapar } from '#/services/bot/botChapar';
import type { MartingaleBotRecord, SpotGridBotRecord } from '#/services/bot/types';
import { useChaparPagination } from '../requests/useChaparPagination';

interface BotListOptions {
  /** "active" for running bots, any other value for ended ones. */
  type: string;
}

const toSpotGridBot = (record: SpotGridBotRecord) => new SpotGridBot(record);
const toMartingaleBot = (record: MartingaleBotRecord) => new MartingaleBot(record);

const botsOf = <Bot>(query: ReturnType<typeof useChaparPagination<unknown, Bot>>) => {
  const { list, isPending, isError, hasNextPage, refetch, onFetchMore } = query;
  return {
    bots: list,
    /** No valid response yet, whether or not a request has been sent. */
    isLoading: isPending,
    /** Set only after a failed request. */
    onRetry: isError ? refetch : undefined,
    hasNextPage,
    refetch,
    onFetchMore,
  };
};

/** Like `useMartingaleBots`, loads nothing until the caller calls `refetch`. */
export const useSpotGridBots = ({ type }: BotListOptions) => {
  const query = useChaparPagination({
    queryKey: [GET_BOTS_QUERY_KEY, 'spot-grid', type],
    queryFn: ({ pageParam }) => BotChapar.getSpotGridBots({ status: type, offset: pageParam }),
    select: toSpotGridBot,
    uniqueBy: 'id',
    enabled: false,
  });
  return botsOf(query);
};

export const useMartingaleBots = ({ type }: BotListOptions) => {
  const query = useChaparPagination({
    queryKey: [GET_BOTS_QUERY_KEY, 'martingale', type],
    queryFn: ({ pageParam }) => BotChapar.getMartingaleBots({ status: type, offset: pageParam }),
    select: toMartingaleBot,
    enabled: false,
  });
  return botsOf(query);
};
