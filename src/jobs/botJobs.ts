import { FUNDS_INTERVAL } from '#/constants/env';
import { GET_BOTS_QUERY_KEY } from '#/constants/keys';
import type { BotType } from '#/constants/sharedSettings';
import { useMartingaleBots, useSpotGridBots } from '#/data/money/bots';
import { useRefreshInTurn } from '#/data/requests/useRefreshInTurn';
import { useInterval } from '#/data/ui/timing';
import type { MartingaleBot } from '#/models/bots/martingaleBot';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { type IntervalOptions, useFocusCacheInterval } from './cacheInterval';

/** Kinds other than 'spot-grid' use the martingale list. */
type BotOf<Kind> = Kind extends 'spot-grid' ? SpotGridBot : MartingaleBot;

interface BotsOptions<Kind> {
  bot: Kind;
  type?: 'active' | 'history';
}

/** The user's bots of one kind, fetched on demand and, once started, every 40 seconds. */
export const useUserBotsJob = <Kind extends BotType>({
  bot,
  type = 'active',
  autoStart = false,
}: BotsOptions<Kind> & { autoStart?: boolean }) => {
  const spotGrid = useSpotGridBots({ type });
  const martingale = useMartingaleBots({ type });
  const { bots, ...list } = bot === 'spot-grid' ? spotGrid : martingale;
  const timer = useInterval(() => void list.refetch(), FUNDS_INTERVAL, autoStart);
  return { ...list, ...timer, data: bots as BotOf<Kind>[] };
};

/** The user's bots of one kind, refetched periodically while the screen is focused. */
export const useUserBotsFocusJob = <Kind extends BotType>({
  cacheInterval,
  ...options
}: BotsOptions<Kind> & { cacheInterval?: IntervalOptions }) => {
  const job = useUserBotsJob(options);
  const { bot, type = 'active' } = options;
  const queryKey = [GET_BOTS_QUERY_KEY, bot === 'spot-grid' ? bot : 'martingale', type];
  const refresh = useRefreshInTurn(job.refetch, bot);
  return { ...job, ...useFocusCacheInterval(refresh, { ...cacheInterval, queryKey }) };
};
