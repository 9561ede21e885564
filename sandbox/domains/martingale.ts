/*
 * Exposes martingale bots over HTTP: starting, listing, inspecting and stopping them, plus a
 * leaderboard. The bot logic lives in imported functions; the code here checks settings, picks the
 * right bot and turns bots, rounds and orders into plain JSON values. Reads of a user's bots go
 * through `tended`, which updates them first, so the lists and details reflect the state after
 * that update.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { BotBalanceType, BotOrderStatusEnum } from '../../src/constants/sharedSettings';
import { resultOf } from '../bots';
import { PAIRS } from '../dictionary';
import { auth, fields, ok, page, refuse } from '../envelope';
import { leaders } from '../leaderboards';
import { pairById } from '../market';
import {
  averagePrice,
  type MartingaleBot,
  martingaleBotsOf,
  ordersCount,
  type Round,
  roundProfit,
  startMartingaleBot,
  stopMartingaleBot,
  updateMartingaleBot,
} from '../martingaleBots';
import { BOTS } from '../paths';
import { prepareFor } from '../readyMade';
import type { Order } from '../state';

const MARTINGALE = `${BOTS}/v1/martingale`;

const isoText = (at: number) => new Date(at).toISOString();

/**
 * Reports whatever it is given as an executed market order, with one price serving as both the
 * submitted and the executed price. Callers should therefore pass only purchases and sales that
 * took place.
 */
const orderToWire = (order: Order) => ({
  id: order.id,
  pair_id: order.pairId,
  order_side: order.side,
  order_type: 'market',
  executed_base_volume: order.filled.toNumber(),
  volume: order.amount.toNumber(),
  executed_price: order.price.toNumber(),
  submit_price: order.price.toNumber(),
  status: BotOrderStatusEnum.EXECUTED,
  updated_at: isoText(order.updatedAt),
});

/**
 * Takes the bot first and returns a mapper for its rounds, because `page` passes rounds alone
 * while the first order's investment is stored on the bot.
 */
const roundToWire = (bot: MartingaleBot) => (round: Round) => {
  const profit = roundProfit(round);
  // Starts from zero so that a round without purchases still adds up. The percentage below is then
  // 0 instead of a division by zero; otherwise a profit of 3 on 200 paid gives 1.5, rounded to
  // four decimals.
  const paid = round.purchases.reduce((sum, order) => sum.plus(order.paid), new Big(0));
  return {
    round_number: round.number,
    average_price: averagePrice(round),
    current_level: round.purchases.length,
    started_at: isoText(round.startedAt),
    start_price: round.purchases[0]?.price.toNumber() ?? 0,
    ended_at: round.endedAt ? isoText(round.endedAt) : null,
    end_price: round.sale?.price.toNumber() ?? null,
    executed_buy_orders_count: round.purchases.length,
    orders: [...round.purchases, ...(round.sale ? [round.sale] : [])].map(orderToWire),
    first_order_investment: bot.firstOrder.toNumber(),
    is_operating: !round.endedAt,
    profit: profit.toNumber(),
    profit_percent: paid.gt(0) ? Number(profit.div(paid).times(100).toFixed(4)) : 0,
  };
};

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  const botToWire = (bot: MartingaleBot) => {
    const { pair, settings } = bot;
    // `worth` is taken out so that the spread below does not send it as a field of its own; it
    // travels as the latest aggregated balance instead.
    const { worth, ...result } = resultOf(market, bot);
    // `available` equals the total unless a caller passes less. A live balance with 70 available
    // and 30 held is sent as a total of 100 with 70 available. The id combines bot, type and
    // currency, so it stays the same between requests.
    const balance = (type: BotBalanceType, currencyId: number, total: Big, available = total) => ({
      id: `${bot.id}-${type}-${currencyId}`,
      type,
      bot: bot.id,
      currency_id: currencyId,
      total: total.toNumber(),
      available: available.toNumber(),
    });
    // The same object goes into `balances` and `latest_aggregated_balance`, so the two cannot
    // disagree. Its type turns from live to exit once the bot has ended.
    const latest = balance(
      bot.endedAt ? BotBalanceType.AGGREGATED_EXIT : BotBalanceType.AGGREGATED_LIVE,
      pair.quote.id,
      worth,
    );
    return {
      id: bot.id,
      slug_id: bot.slug,
      pair_id: pair.id,
      ...result,
      executed_orders_count: ordersCount(state, bot),
      alive: !bot.endedAt,
      active: !bot.endedAt,
      status: bot.status,
      balances: [
        balance(BotBalanceType.AGGREGATED_ENTRY, pair.quote.id, bot.invested),
        latest,
        ...[...bot.account.balances]
          .filter(([, { available, held }]) => available.plus(held).gt(0))
          .map(([id, { available, held }]) =>
            balance(BotBalanceType.LIVE, id, available.plus(held), available),
          ),
      ],
      latest_aggregated_balance: latest,
      created_at: isoText(bot.startedAt),
      started_at: isoText(bot.startedAt),
      ended_at: bot.endedAt ? isoText(bot.endedAt) : null,
      entry_price: bot.startPrice,
      target_profit: settings.targetProfit,
      max_losses: settings.maxLosses,
      decrease_price_step: settings.decreasePriceStep,
      invest_multiplier: settings.investMultiplier,
      max_round: settings.maxRound,
      stop_loss_price: settings.stopLoss,
      current_round_number: bot.rounds.length,
      cool_down_seconds: settings.coolDownSeconds,
    };
  };

  // Updates all the user's bots before returning them. The update has to come first, because the
  // alive and not-alive lists filter on `endedAt` and would otherwise judge bots by their previous
  // state.
  const tended = (request: FastifyRequest): MartingaleBot[] => {
    const bots = martingaleBotsOf(state, auth(request));
    for (const bot of bots) updateMartingaleBot(state, market, bot);
    return bots;
  };
  /** Finds one of the user's bots by its id or slug. */
  const botIn = (request: FastifyRequest): MartingaleBot => {
    const name = fields(request.params).text('bot');
    // Ids are compared as text because the path part may be either form. The search covers only
    // the user's own bots, so another user's bot gets the same refusal as one that does not exist.
    const bot = tended(request).find((one) => one.slug === name || String(one.id) === name);
    if (!bot) throw refuse({ en: 'There is no such bot', fa: 'این ربات وجود ندارد' });
    return bot;
  };

  app.post(`${MARTINGALE}/start`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    // Refuses a value under the minimum: with a least of 0.1, 0.05 is turned down and 0.1 passes.
    // These checks run while the arguments are being built, so a refusal comes before
    // `startMartingaleBot` is called and no bot is started.
    const atLeast = (least: number, name: string) => {
      const value = body.number(name);
      if (value < least) {
        throw refuse({ en: `"${name}" is too small`, fa: 'تنظیمات ربات معتبر نیست' });
      }
      return value;
    };
    // A large `max_losses` is capped, not refused: 35 becomes 20. A missing stop loss is stored as
    // null, which the stop-loss route takes to mean that none is set, and a missing cool-down
    // counts as zero seconds.
    const bot = startMartingaleBot(
      state,
      market,
      person,
      pairById(body.number('pair_id')),
      body.amount('quote_investment'),
      {
        targetProfit: atLeast(0.1, 'target_profit'),
        maxLosses: Math.min(20, atLeast(0, 'max_losses')),
        decreasePriceStep: atLeast(0.1, 'decrease_price_step'),
        investMultiplier: atLeast(1, 'invest_multiplier'),
        maxRound: atLeast(1, 'max_round'),
        stopLoss: body.optionalNumber('stop_loss') ?? null,
        coolDownSeconds: body.optionalNumber('cool_down_seconds') ?? 0,
      },
    );
    return ok(botToWire(bot));
  });

  app.get(`${MARTINGALE}/alive`, async (request) =>
    page(
      tended(request).filter((bot) => !bot.endedAt),
      request.query,
      botToWire,
    ),
  );
  app.get(`${MARTINGALE}/not-alive`, async (request) =>
    page(
      tended(request).filter((bot) => bot.endedAt),
      request.query,
      botToWire,
    ),
  );
  app.get(`${MARTINGALE}/:bot`, async (request) => ok(botToWire(botIn(request))));
  app.get(`${MARTINGALE}/:bot/rounds`, async (request) => {
    const bot = botIn(request);
    // Shows the latest round first. The copy matters because `reverse` works in place, and
    // `bot.rounds` must keep its order for `at(-1)` to find the last round.
    return page([...bot.rounds].reverse(), request.query, roundToWire(bot));
  });
  app.put(`${MARTINGALE}/:bot/stop`, async (request) => {
    // The value is read and then dropped, so the choice of method does not change how the bot is
    // stopped.
    fields(request.body).text('withdraw_method');
    stopMartingaleBot(state, market, botIn(request));
    return ok();
  });
  app.get(`${MARTINGALE}/:bot/stop-loss`, async (request) => {
    const bot = botIn(request);
    const sale = bot.rounds.at(-1)?.sale;
    const { stopLoss } = bot.settings;
    // Nothing records the trigger itself, so it is inferred from the last round's sale. With a
    // stop loss of 50, a sale at 49 or 50 counts as executed and one at 55 does not. Without a
    // sale or a stop loss, the answer is not executed, with no orders.
    const isReached = sale && stopLoss !== null && sale.price.lte(stopLoss);
    return ok({
      pair_id: bot.pair.id,
      trigger_type: 'price',
      trigger_price: stopLoss,
      status: isReached ? BotOrderStatusEnum.EXECUTED : BotOrderStatusEnum.NOT_EXECUTED,
      orders: isReached ? [orderToWire(sale)] : [],
    });
  });

  app.post(`${MARTINGALE}/pair-is-active`, async (request) => {
    auth(request);
    return ok({ is_active: !pairById(fields(request.body).number('pair_id')).base.isBox });
  });

  app.get(`${MARTINGALE}/leaderboard`, async (request) => {
    auth(request);
    // Only the leader and the entry price vary; the bot settings are fixed figures. The price is
    // the market's current one, written with the pair's own number of decimals.
    return ok(
      leaders(state, [...PAIRS.values()], 2).map(({ pair, ...leader }, i) => ({
        ...leader,
        unique_key: `martingale-${i}`,
        pair_id: pair.id,
        entry_price: market.price(pair.id).toFixed(pair.priceDecimals),
        target_profit: '1.5',
        decrease_price_step: '2.0',
        invest_multiplier: '1.4',
        max_losses: 5,
        max_round: 20,
        cool_down_seconds: 60,
      })),
    );
  });

  /** The ready-made user "bots" starts with a running martingale bot. */
  prepareFor(app, 'bots', (person) => {
    const bot = startMartingaleBot(state, market, person, pairById(2), new Big(90_000_000), {
      targetProfit: 1.5,
      maxLosses: 5,
      decreasePriceStep: 2,
      investMultiplier: 1.4,
      maxRound: 20,
      stopLoss: null,
      coolDownSeconds: 60,
    });
    // Moves the start back four days, in milliseconds, after the bot has been created. Only the
    // bot's own start time changes here, not those of its rounds.
    bot.startedAt -= 4 * 86_400_000;
  });
}
