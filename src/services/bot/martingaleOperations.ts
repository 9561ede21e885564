import { chapar, setPaginationQueries } from '#/services/chapar/chapar';
import type { PageArgs } from '#/services/chapar/types';
import {
  GET_ACTIVE_MARTINGALE_BOTS,
  GET_MARKET_ACTIVATION_STATUS,
  GET_MARTINGALE_BOT_ROUNDS,
  GET_MARTINGALE_LEADERBOARD,
  GET_NOT_ACTIVE_MARTINGALE_BOTS,
  GET_SINGLE_MARTINGALE_BOT,
  type Id,
  MARTINGALE_START,
  MARTINGALE_STOP_LOSS,
  MATRINGALE_STOP,
} from './endpoints';
import {
  marketActivationStatusDTO,
  martingaleGetBotLeaderboardDTO,
  martingaleGetBotRoundsDTO,
  martingaleGetBotStopLossDTO,
  martingaleGetBotsDTO,
  martingaleGetSingleBotDTO,
  martingaleStartBotDTO,
} from './martingaleTransformers';
import type { BotListArgs, MartingaleStartRequest } from './types';

const GET = { method: 'get', baseUrlType: 'BOT_API_URL', setToken: true } as const;
const POST = { method: 'post', baseUrlType: 'BOT_API_URL', setToken: true } as const;

/** A bot is loaded by its `id`; its rounds, stop and stop-loss requests use its `slug`. */
export const martingaleOperations = {
  startMartingaleBot: (request: MartingaleStartRequest) =>
    chapar.sendChapar(MARTINGALE_START, {
      ...POST,
      body: {
        pair_id: request.pairId,
        quote_investment: request.quoteInvestment,
        target_profit: request.targetProfit,
        max_losses: request.maxLosses,
        decrease_price_step: request.decreasePriceStep,
        invest_multiplier: request.investMultiplier,
        max_round: request.maxRound,
        stop_loss: request.stopLoss,
        cool_down_seconds: request.coolDownSeconds,
      },
      dto: martingaleStartBotDTO,
    }),

  getMartingaleBots: ({ status, ...page }: BotListArgs) =>
    chapar.sendChapar(
      {
        url: status === 'active' ? GET_ACTIVE_MARTINGALE_BOTS : GET_NOT_ACTIVE_MARTINGALE_BOTS,
        queries: setPaginationQueries(page),
      },
      { ...GET, dto: martingaleGetBotsDTO },
    ),

  getSingleMartingaleBot: ({ botId }: { botId: Id }) =>
    chapar.sendChapar(GET_SINGLE_MARTINGALE_BOT(botId), {
      ...GET,
      dto: martingaleGetSingleBotDTO,
    }),

  getMartingaleBotRounds: ({ slug, ...page }: PageArgs & { slug: string }) =>
    chapar.sendChapar(
      { url: GET_MARTINGALE_BOT_ROUNDS(slug), queries: setPaginationQueries(page) },
      { ...GET, dto: martingaleGetBotRoundsDTO },
    ),

  /** Rejects on failure. */
  stopMartingaleBot: ({ slug }: { slug: string }) =>
    chapar.sendChapar(MATRINGALE_STOP(slug), {
      method: 'put',
      baseUrlType: 'BOT_API_URL',
      setToken: true,
      body: { withdraw_method: 'Both' },
      callTimingFn: true,
      throwError: true,
    }),

  getMartingaleBotStopLoss: ({ slug }: { slug: string }) =>
    chapar.sendChapar(MARTINGALE_STOP_LOSS(slug), { ...GET, dto: martingaleGetBotStopLossDTO }),

  getMarketActivationStatus: ({ pairId }: { pairId: number }) =>
    chapar.sendChapar(GET_MARKET_ACTIVATION_STATUS, {
      ...POST,
      readsOnly: true,
      body: { pair_id: pairId },
      dto: marketActivationStatusDTO,
    }),

  getMartingaleBotLeaderboard: () =>
    chapar.sendChapar(GET_MARTINGALE_LEADERBOARD, {
      ...GET,
      dto: martingaleGetBotLeaderboardDTO,
    }),
};
