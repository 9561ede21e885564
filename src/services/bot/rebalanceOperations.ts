import type { RebalanceLeaderboardRow } from '#/constants/sharedSettings';
import { chapar } from '#/services/chapar/chapar';
import { readDate } from '#/utils/dateUtils';
import { amountDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import { GET_REBALANCE_LEADERBOARD } from './endpoints';
import type { RebalanceLeaderboardRecord } from './types';

export const rebalanceBotLeaderboardTransformer = (
  row: RebalanceLeaderboardRow,
): RebalanceLeaderboardRecord => ({
  id: row.unique_key,
  apr: amountDTO(row.apr),
  profitPercentage: amountDTO(row.profit_percent),
  orderCount: row.executed_orders_count,
  createdAt: readDate(row.started_at),
  deletedAt: row.ended_at ? readDate(row.ended_at) : undefined,
  rebalanceThreshold: row.rebalance_threshold,
  rebalancePeriod: row.rebalance_period,
  targetRatios: row.target_ratios,
});

export const getRebalanceBotLeaderboardDTO = (
  rows: RebalanceLeaderboardRow[],
): RebalanceLeaderboardRecord[] => readRows(rows, rebalanceBotLeaderboardTransformer);

export const rebalanceOperations = {
  getRebalanceBotLeaderboard: () =>
    chapar.sendChapar(GET_REBALANCE_LEADERBOARD, {
      method: 'get',
      baseUrlType: 'API_URL_V2',
      setToken: true,
      dto: getRebalanceBotLeaderboardDTO,
    }),
};
