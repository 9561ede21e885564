import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { BotType } from '#/constants/sharedSettings';
import { type BotLeaderboard, LEADERBOARD_MODELS_MAP } from '#/models/bots/leaderboards';
import { BotChapar } from '#/services/bot/botChapar';
import type { ChaparResult } from '#/services/chapar/types';
import { useIsLoggedIn } from '../person/useIsLoggedIn';
import { rejectIfFailed } from '../requests/rejectIfFailed';

export type LeaderboardType = Exclude<BotType, 'ai'>;

/** The bot types that are offered to users, in display order. */
export const BOTS: readonly { type: LeaderboardType; isNew?: boolean }[] = [
  { type: 'spot-grid' },
  { type: 'martingale' },
  { type: 'rebalance', isNew: true },
];

const SERVICES: Record<BotType, (() => Promise<ChaparResult<object[]>>) | undefined> = {
  'spot-grid': BotChapar.getBotLeaderboard,
  martingale: BotChapar.getMartingaleBotLeaderboard,
  rebalance: BotChapar.getRebalanceBotLeaderboard,
  ai: undefined,
};

type Model = new (row: object) => BotLeaderboard;

interface LeaderboardOptions {
  type: BotType;
  /** Fetches on mount; otherwise the caller has to call `refreshLeaderBoard`. */
  enabled?: boolean;
}

/** The best bots of one type. */
export const useBotsLeaderboard = ({ type, enabled = false }: LeaderboardOptions) => {
  const isLoggedIn = useIsLoggedIn();
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [`${type}-leaderboard`],
    queryFn: async () => {
      const service = SERVICES[type];
      if (!service) throw new Error(`Unsupported bot type: ${type}`);
      return rejectIfFailed(service());
    },
    enabled: enabled && isLoggedIn,
  });
  const rows = data?.data;
  const leaderBoardBots = useMemo(() => {
    const Bot = LEADERBOARD_MODELS_MAP[type] as Model | null;
    return Bot && Array.isArray(rows) ? rows.map((row) => new Bot(row)) : undefined;
  }, [rows, type]);
  const hasFailed = isError && !isFetching;
  return {
    leaderBoardBots,
    /** No response yet, whether or not a request has been sent. */
    isLoading: !data && !hasFailed,
    /** The request has failed, and there are no rows from an earlier one. */
    isUnknown: !data && hasFailed,
    refreshLeaderBoard: refetch,
  };
};
