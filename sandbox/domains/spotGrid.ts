/*
 * Offers the API for spot grid bots: suggesting and checking a grid, starting and stopping a bot,
 * and listing bots, their orders and a leaderboard. The trading rules are in the imported bot
 * functions; the code here reads requests, calls them and shapes the replies. Bots aren't advanced
 * by a timer here but when their owner asks for them: `tended` updates them first, and the lists,
 * details and stop route all go through it. Routes that take a pair or a grid share `pairIn`,
 * `readGrid` and `readMoney`.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { BotOrderStatusEnum } from '../../src/constants/sharedSettings';
import { moneyOf, ordersOf, resultOf, worthInQuote } from '../bots';
import { PAIRS } from '../dictionary';
import { auth, fields, ok, page, refuse } from '../envelope';
import {
  countRange,
  type Grid,
  type GridBot,
  gridBotsOf,
  gridInfo,
  startGridBot,
  startOrder,
  stopGridBot,
  suggestedGrid,
  updateGridBot,
} from '../gridBots';
import { leaders } from '../leaderboards';
import { pairById } from '../market';
import { prepareFor } from '../readyMade';
import { type Order, OrderStatus } from '../state';

const BOTS = '/bot/spotgrid-bots';
const ORDER_TYPES = { limit: 'limited', market: 'market' };

const isoText = (at: number) => new Date(at).toISOString();

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // Describes running and ended bots in one shape. The `exit` fields are null until the bot has
  // exit balances, and from then on the current and the exit figures are the same.
  const botToWire = (bot: GridBot) => {
    const price = market.price(bot.pair.id);
    const exit = bot.exit;
    // The account of an ended bot is empty, so the balances at its end are sent.
    const held = exit ?? moneyOf(bot);
    // Rounds to the precision of the quote currency: with 2 decimals, 10.456 is sent as 10.46.
    const quote = (value: Big) => Number(value.toFixed(bot.pair.quote.precision));
    // `worth` is taken out of the result because it is a Big and is sent below, rounded, under
    // other names.
    const { worth, ...result } = resultOf(market, bot);
    return {
      id: bot.id,
      slug_id: bot.slug,
      pair_id: bot.pair.id,
      account_id: bot.account.id,
      ...result,
      active: !bot.endedAt,
      alive: !bot.endedAt,
      status: bot.status,
      created_at: isoText(bot.startedAt),
      started_at: isoText(bot.startedAt),
      ended_at: bot.endedAt ? isoText(bot.endedAt) : null,
      grid_number: bot.grid.count,
      lower_price: bot.grid.lower,
      upper_price: bot.grid.upper,
      grid_info: gridInfo(bot.pair, bot.grid),
      entry_price: bot.startPrice,
      start_price: bot.startPrice,
      per_grid_volume: bot.orderSize.toNumber(),
      executed_orders_count: executed(bot).length,
      entry_base_investment: bot.entry.base.toNumber(),
      entry_quote_investment: quote(bot.entry.quote),
      entry_total_investment: quote(bot.invested),
      base_investment: held.base.toNumber(),
      quote_investment: quote(held.quote),
      total_investment: quote(exit ? worth : worthInQuote(held, price)),
      exit_base_investment: exit?.base.toNumber() ?? null,
      exit_quote_investment: exit ? quote(exit.quote) : null,
      exit_total_investment: exit ? quote(worth) : null,
      hunt_price_enabled: Boolean(bot.hunt.lower || bot.hunt.upper),
      hunt_price_lower_percent: bot.hunt.lower ?? null,
      hunt_price_upper_percent: bot.hunt.upper ?? null,
    };
  };

  // Orders that are only partly filled aren't counted; they appear among the open orders instead.
  const executed = (bot: GridBot): Order[] =>
    ordersOf(state, bot).filter((order) => order.status === OrderStatus.EXECUTED);

  // Brings all the user's bots up to date before returning them. Callers must filter on `endedAt`
  // afterwards, as the two lists do, because an update may change a bot.
  const tended = (request: FastifyRequest): GridBot[] => {
    const bots = gridBotsOf(state, auth(request));
    for (const bot of bots) updateGridBot(state, market, bot);
    return bots;
  };
  const botIn = (request: FastifyRequest): GridBot => {
    const id = fields(request.params).number('id');
    // Looks through the signed-in user's bots, so another person's id is refused like an unknown
    // one. All the user's bots are updated on the way, not just this one.
    const bot = tended(request).find((one) => one.id === id);
    if (!bot) throw refuse({ en: 'There is no such bot', fa: 'این ربات وجود ندارد' });
    return bot;
  };

  const pairIn = (request: FastifyRequest) => {
    // The person isn't needed here, so the result is dropped. Callers that don't use the person
    // themselves still go through `auth` this way.
    auth(request);
    return pairById(fields(request.body).number('pair_id'));
  };
  const readGrid = (request: FastifyRequest): Grid => {
    const body = fields(request.body);
    const [lower, upper] = [body.number('lower_price'), body.number('upper_price')];
    // The lower price must be above 0 and the upper one strictly higher, so a range from 100 to
    // 100 is refused.
    if (lower <= 0 || upper <= lower) {
      throw refuse({ en: 'The price range is not valid', fa: 'بازه قیمت معتبر نیست' });
    }
    // A missing count, 0 and negative numbers all become 1, so requests sent before a count is
    // chosen still get a usable grid.
    return { lower, upper, count: Math.max(1, body.optionalNumber('grid_number') ?? 1) };
  };
  const readMoney = (request: FastifyRequest) => {
    const body = fields(request.body);
    // Missing and negative amounts count as 0, so an investment may be given in one of the two
    // currencies alone.
    const read = (name: string) => new Big(Math.max(0, body.optionalNumber(name) ?? 0));
    return { base: read('base_investment'), quote: read('quote_investment') };
  };

  app.get(`${BOTS}/alive`, async (request) =>
    page(
      tended(request).filter((bot) => !bot.endedAt),
      request.query,
      botToWire,
    ),
  );
  app.get(`${BOTS}/not_alive`, async (request) =>
    page(
      tended(request).filter((bot) => bot.endedAt),
      request.query,
      botToWire,
    ),
  );
  app.get(`${BOTS}/:id/detail_info`, async (request) => ok(botToWire(botIn(request))));
  app.get('/bot/user-bots/bots/:id', async (request) => ok(botToWire(botIn(request))));

  app.post(`${BOTS}/pair_is_active`, async (request) =>
    ok({ is_active: !pairIn(request).base.isBox }),
  );
  app.post(`${BOTS}/auto_parameters`, async (request) => {
    const pair = pairIn(request);
    const grid = suggestedGrid(market, pair);
    return ok({
      ...gridInfo(pair, grid),
      grid_number: grid.count,
      lower_price: grid.lower,
      upper_price: grid.upper,
      hunt_price_lower_percent: 2,
      hunt_price_upper_percent: 2,
    });
  });
  // Arguments are evaluated from left to right, so `pairIn` runs `auth` before the grid is read
  // and possibly refused.
  app.post(`${BOTS}/grid_info`, async (request) =>
    ok(gridInfo(pairIn(request), readGrid(request))),
  );
  app.post(`${BOTS}/max_grid_number`, async (request) =>
    ok(countRange(pairIn(request), readGrid(request))),
  );
  app.post(`${BOTS}/start_parameters`, async (request) =>
    ok({
      parameters: startOrder(market, pairIn(request), readGrid(request), readMoney(request)),
    }),
  );

  app.post(`${BOTS}/start`, async (request) => {
    const pair = pairIn(request);
    const body = fields(request.body);
    // A hunt limit that isn't given stays undefined, and `botToWire` later sends it as null.
    const { id } = startGridBot(state, market, auth(request), pair, {
      grid: readGrid(request),
      money: readMoney(request),
      hunt: {
        lower: body.optionalNumber('hunt_price_lower_percent'),
        upper: body.optionalNumber('hunt_price_upper_percent'),
      },
    });
    return ok({ id });
  });
  app.post(`${BOTS}/:id/manual_stop`, async (request) => {
    fields(request.body).text('withdraw_method');
    // `botIn` updates the bot first, so the stop works on its latest state and not on that of the
    // last request.
    stopGridBot(state, market, botIn(request));
    return ok();
  });

  // The executed price is an average: 300 paid for a filled amount of 2 gives 150. An order with
  // nothing filled gets null, which also avoids dividing by zero.
  const orderToWire = (order: Order) => ({
    id: order.id,
    volume: order.amount.toNumber(),
    order_side: order.side,
    order_type: ORDER_TYPES[order.type],
    executed_price: order.filled.gt(0) ? order.paid.div(order.filled).toNumber() : null,
  });
  // How far the market is from the order's price, on either side. With the market at 100, orders
  // at 98 and 103 are 2 and 3 away, so the one at 98 is listed first.
  const distance = ({ pairId, price }: Order) => Math.abs(price.toNumber() - market.price(pairId));
  app.get('/bot/orders/:id/open', async (request) =>
    ok(
      ordersOf(state, botIn(request))
        .filter(market.isOpen)
        .sort((a, b) => distance(a) - distance(b))
        .map((order) => ({
          ...orderToWire(order),
          submit_price: order.price.toNumber(),
          initiate_time: isoText(order.createdAt),
          status: order.filled.gt(0)
            ? BotOrderStatusEnum.PARTIALLY_EXECUTED_OPEN
            : BotOrderStatusEnum.NOT_EXECUTED,
        })),
    ),
  );
  app.get('/bot/executions/:id/all', async (request) =>
    page(executed(botIn(request)), request.query, (order) => ({
      ...orderToWire(order),
      quote_volume: order.paid.toNumber(),
      created_at: isoText(order.createdAt),
      executed_at: isoText(order.updatedAt),
      status: BotOrderStatusEnum.EXECUTED,
    })),
  );

  app.get(`${BOTS}/leader_board`, async (request) => {
    auth(request);
    return ok(
      leaders(state, [...PAIRS.values()]).map(({ pair, ...leader }) => {
        const grid = suggestedGrid(market, pair);
        // Sent twice, among the leader's own fields and as `copy_attributes`. One object serves
        // both, so the two can't differ.
        const settings = {
          lower_price: grid.lower,
          upper_price: grid.upper,
          grid_number: grid.count,
        };
        return {
          ...leader,
          ...settings,
          pair_id: pair.id,
          entry_price: Number(market.price(pair.id).toFixed(pair.priceDecimals)),
          copy_attributes: settings,
        };
      }),
    );
  });

  /** The ready-made user "bots" starts with one running and one stopped grid bot. */
  prepareFor(app, 'bots', (person) => {
    const pair = pairById(11);
    const grid = suggestedGrid(market, pair);
    // Starts a bot with quote money alone and no hunt limits, then dates it back. Prices and
    // orders come from the start made now; just the start time is moved.
    const start = (quote: number, days: number) => {
      const money = { base: new Big(0), quote: new Big(quote) };
      const bot = startGridBot(state, market, person, pair, { grid, hunt: {}, money });
      bot.startedAt -= days * 86_400_000;
      return bot;
    };
    // The first bot is dated back twelve days before it is stopped, as `start` returns it already
    // changed. The second, six days old, is left running.
    stopGridBot(state, market, start(60_000_000, 12));
    start(150_000_000, 6);
  });
}
