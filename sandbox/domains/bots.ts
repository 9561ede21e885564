/*
 * Answers questions that concern more than one kind of bot: a user's totals, whether the user may
 * run bots, and the leaderboard of rebalance bots. The overview brings the different kinds into
 * one shape, a bot with its profit, and then adds up the running ones in rials.
 */
import Big from 'big.js';
import type { FastifyInstance } from 'fastify';
import type { RebalanceLeaderboardRow } from '../../src/constants/sharedSettings';
import { type Bot, resultOf } from '../bots';
import { RIAL, TETHER } from '../coins';
import { PAIRS } from '../dictionary';
import { auth, ok } from '../envelope';
import { gridBotsOf } from '../gridBots';
import { leaders } from '../leaderboards';
import { martingaleBotsOf } from '../martingaleBots';
import { rebalanceBotsOf, rebalanceWorth } from '../rebalanceBots';
import { rialPrice } from '../worth';

/**
 * Target shares in percent by currency id. Each basket adds up to 100, for example 50 + 30 + 20.
 */
const BASKETS: Record<string, number>[] = [
  { 1: 50, 3: 30, [TETHER]: 20 },
  { 1: 40, [TETHER]: 60 },
  { 3: 25, 7: 25, 12: 25, [RIAL]: 25 },
];

/** Endpoints for all kinds of bots, and the leaderboard of rebalance bots. */
export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  app.get('/bot/user-bots/overview', async (request) => {
    const person = auth(request);
    const traders: Bot[] = [...gridBotsOf(state, person), ...martingaleBotsOf(state, person)];
    // Grid and martingale bots report their profit through `resultOf`. For a rebalance bot it is
    // what the holdings are worth now minus what was invested.
    const bots = [
      ...traders.map((bot) => ({ bot, profit: new Big(resultOf(market, bot).profit) })),
      ...rebalanceBotsOf(state, person).map((bot) => ({
        bot,
        profit: rebalanceWorth(market, bot).minus(bot.invested),
      })),
    ];
    const running = bots.filter(({ bot }) => !bot.endedAt);
    // Each bot counts in its pair's quote currency, so amounts are converted before they are
    // added. With a quote price of 600,000 rials, an investment of 100 adds 60,000,000. Rounding
    // to whole rials happens once, after the sum, and no running bots give 0.
    const inRials = (value: (one: (typeof bots)[number]) => Big) =>
      Number(
        running
          .reduce(
            (sum, one) => sum.plus(value(one).times(rialPrice(market, one.bot.pair.quote.id))),
            new Big(0),
          )
          .toFixed(0),
      );
    return ok({
      count: running.length,
      total_investment: inRials(({ bot }) => bot.invested),
      total_profit: inRials(({ profit }) => profit),
    });
  });

  app.get('/bot/authentication/users/:sId', async (request) => {
    const { kycLevel } = auth(request);
    return ok({ is_allowed: kycLevel > 1 });
  });

  app.get('/bot/v2/rebalances/leaderboard', async (request) => {
    auth(request);
    return ok(
      leaders(state, [...PAIRS.values()], 3).map(
        ({ pair, ...leader }, i): RebalanceLeaderboardRow => {
          // Rows alternate between the two triggers, and the unused one is null. Rows 0, 2 and 4
          // get periods of 12, 36 and 60; rows 1 and 3 get a threshold of 5.
          const isTimed = i % 2 === 0;
          return {
            ...leader,
            unique_key: `rebalance-${i}`,
            rebalance_threshold: isTimed ? null : 5,
            rebalance_period: isTimed ? 12 * (i + 1) : null,
            target_ratios: BASKETS[i % BASKETS.length],
          };
        },
      ),
    );
  });
}
