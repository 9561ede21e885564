/*
 * Checks the texts and colours of rebalance rows, with numbers and numeric texts as input.
 */
import type { RebalanceLeaderboardRecord } from '#/services/bot/types';
import { RebalanceBotLeaderboard } from './leaderboards';

const rebalance = (record: Partial<RebalanceLeaderboardRecord>) =>
  new RebalanceBotLeaderboard({ targetRatios: {}, ...record } as RebalanceLeaderboardRecord);

test('a leaderboard rounds its percentages, also those that come as texts', () => {
  const bot = rebalance({ apr: '45.678', profitPercentage: '-0.25' });
  expect([bot.aprStr(), bot.profitPercentStr(), bot.profitColor]).toEqual([
    '45.68%',
    '-0.25%',
    'textError',
  ]);
  // Exactly 0 is neither gain nor loss and gets no colour.
  expect(rebalance({ profitPercentage: 0 }).profitColor).toBeUndefined();
});

// A period of 0 counts as no period, just like null, so the deviation decides. A threshold of 0
// likewise shows the placeholder.
test.each([
  [{ rebalancePeriod: 6, rebalanceThreshold: null }, 'time', '--'],
  [{ rebalancePeriod: 0, rebalanceThreshold: 5 }, 'crypto', '%5'],
  [{ rebalancePeriod: null, rebalanceThreshold: 0 }, 'crypto', '--'],
])('what brings %j back into balance', (record, alignment, threshold) => {
  const bot = rebalance(record);
  expect([bot.alignment, bot.thresholdStr]).toEqual([alignment, threshold]);
});
