/*
 * Exposes isolated margin positions to the app in two shapes: as a bot, for opening, closing and
 * adding guarantee, and as a margin position that wraps that bot, for listing, reading and
 * changing prices. The rules of trading live in the positions module; handlers here read the
 * request, call it and convert the result. Routes on existing positions first go through `tended`,
 * which runs `updatePosition` on the person's positions, so answers and checks rest on their
 * current state. The id in a path is the bot's id throughout.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { PAIRS } from '../dictionary';
import { auth, fields, ok, refuse } from '../envelope';
import {
  addGuarantee,
  fundRange,
  liquidationPrice,
  liquidationRatio,
  openPosition,
  type Position,
  type PositionPrices,
  positionsOf,
  riskRatio,
  updatePosition,
} from '../positions';
import { prepareFor } from '../readyMade';
import { worthOf } from '../worth';

const PAGE_SIZE = 30;

/**
 * Ties internal price names to those on the wire. Reading a request and writing `strat_config`
 * both loop over it, so a price added here is handled in both directions.
 */
const PRICE_KEYS = {
  stopLoss: 'stoploss_price',
  takeProfit: 'takeprofit_price',
  entry: 'user_entry_price',
  close: 'user_close_price',
} as const;

/** Reads only the prices that were sent; `null` removes a price. */
const readPrices = (source: unknown): PositionPrices => {
  const read = fields(source);
  // Three cases are kept apart: a key that was not sent is left out, a number is kept, and a sent
  // value without a number becomes null. So `{ stoploss_price: null }` gives `{ stopLoss: null }`,
  // with no `takeProfit` key at all.
  return Object.fromEntries(
    Object.entries(PRICE_KEYS)
      .filter(([, key]) => read.raw(key) !== undefined)
      .map(([name, key]) => [name, read.optionalNumber(key) ?? null]),
  );
};

/**
 * Returns the margin status first and the bot status second; callers pick by index.
 */
const statusOf = ({ entryPrice, closingBy, closedAt }: Position): [string, string] => {
  // The order of the tests matters: a closed position still carries `closingBy`, so testing that
  // first would report it as pending forever.
  if (closedAt) return ['CLOSE_COMPLETED', 'DELETED'];
  if (closingBy) return ['CLOSE_PENDING', 'DELETING'];
  return entryPrice ? ['OPEN_COMPLETED', 'ACTIVE'] : ['OPEN_PENDING', 'PENDING'];
};

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // `initial_funds` and `transferred_funds` are keyed by the quote currency's id and hold strings,
  // because `toFixed` keeps all digits and avoids exponent notation. The current value is what
  // remains of the account after its debt, rounded to a whole number.
  const botToWire = (position: Position) => {
    const { pair, account, prices } = position;
    const { total, debt } = worthOf(market, account);
    return {
      id: position.botId,
      account_id: account.id,
      status: statusOf(position)[1],
      created_at: new Date(position.createdAt).toISOString(),
      deleted_at: position.closedAt ? new Date(position.closedAt).toISOString() : null,
      initial_funds: { [pair.quote.id]: position.initialFund.toFixed() },
      transferred_funds: { [pair.quote.id]: position.guarantee.toFixed() },
      transferred_back_balances: position.transferredBack ?? null,
      current_value_rials: total.minus(debt).toFixed(0),
      strat_config: {
        leverage: position.leverage,
        order_side: position.side,
        pair_id: pair.id,
        ...Object.fromEntries(
          Object.entries(PRICE_KEYS).map(([name, key]) => [
            key,
            prices[name as keyof PositionPrices] ?? null,
          ]),
        ),
      },
    };
  };

  // Orders count as filled entirely or not at all, so the percentages are 0 or 100. A liquidation
  // is reported once the position has closed, not while it is still closing.
  const positionToWire = (position: Position) => ({
    id: position.id,
    bot: botToWire(position),
    is_liquidated: position.closingBy === 'LIQUIDATION' && Boolean(position.closedAt),
    liquidation_price: liquidationPrice(position),
    status: statusOf(position)[0],
    entry_price: position.entryPrice,
    closing_price: position.closingPrice,
    fill_percentage: position.entryPrice ? 100 : 0,
    closing_fill_percentage: position.closedAt ? 100 : 0,
    account_ratio: riskRatio(market, position),
    balances: position.closeBalances ?? {},
    closed_by: position.closingBy ?? null,
  });

  // Updates all of the person's positions, not just the one wanted, before anything is read or
  // filtered.
  const tended = (request: FastifyRequest): Position[] => {
    const positions = positionsOf(state, auth(request));
    for (const position of positions) updatePosition(state, market, position);
    return positions;
  };
  const positionIn = (request: FastifyRequest): Position => {
    const id = fields(request.params).number('id');
    // Matches `botId`, not the position's own `id`, and searches the caller's positions alone, so
    // another person's id gets the same refusal as an unknown one.
    const position = tended(request).find((one) => one.botId === id);
    if (!position) throw refuse({ en: 'There is no such position', fa: 'این موقعیت وجود ندارد' });
    return position;
  };

  app.post('/bot/v2/bots', async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const config = fields(body.raw('strat_config'));
    const side = config.text('order_side');
    // Besides refusing other strategies, this narrows `side` to the two values that `openPosition`
    // accepts.
    if (body.text('strat_type') !== 'ISOLATED_MARGIN' || (side !== 'buy' && side !== 'sell')) {
      throw refuse({ en: 'This is no position', fa: 'درخواست معتبر نیست' }, 400);
    }
    const pairId = config.number('pair_id');
    // The fund is sent under the quote currency's id, so the pair has to be known before the
    // amount can be read. An unknown pair leads to the key "0".
    const quoteId = PAIRS.get(pairId)?.quote.id ?? 0;
    const position = openPosition(state, market, person, {
      pairId,
      side,
      leverage: config.number('leverage'),
      fund: fields(body.raw('initial_funds')).amount(String(quoteId)),
      prices: readPrices(body.raw('strat_config')),
    });
    return ok(botToWire(position));
  });

  app.delete('/bot/v2/bots/:id', async (request) => {
    const position = positionIn(request);
    // Keeps a reason that is already set: `positionIn` has just updated the position, and a
    // closing begun for another cause must not be relabelled as the user's request.
    position.closingBy ??= 'USER_REQUEST';
    // Run again because the first update came before the request to close was recorded.
    updatePosition(state, market, position);
    return ok();
  });

  app.post('/bot/v2/bots/:id/transferences', async (request) => {
    const position = positionIn(request);
    const body = fields(request.body);
    // Guarantee is kept as one amount in the quote currency, so no other currency can be added to
    // it.
    if (body.number('currency_id') !== position.pair.quote.id) {
      throw refuse({ en: 'Add the quote currency', fa: 'فقط ارز پایه بازار افزودنی است' });
    }
    addGuarantee(state, position, body.amount('amount'));
    return ok();
  });

  app.get('/bot/v2/margins/paginated', async (request) => {
    const query = fields(request.query);
    const isActive = query.flag('is_active');
    const pairId = query.optionalNumber('pair_id');
    // Never below 1, since page 0 would give `slice` a negative start.
    const page = Math.max(1, query.optionalNumber('page') ?? 1);
    // `!one.closedAt` is worked out first and then compared, so positions still opening or closing
    // count as active. A missing or zero `pair_id` matches every pair.
    const found = tended(request).filter(
      (one) => !one.closedAt === isActive && (!pairId || one.pair.id === pairId),
    );
    // With 65 matches, page 1 holds 30 and names page 2, while page 3 holds the last 5 and has no
    // next page. Exactly 60 end at page 2, because 60 is not more than 60.
    return ok({
      items: found.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).map(positionToWire),
      count: found.length,
      next_page: found.length > page * PAGE_SIZE ? page + 1 : null,
    });
  });

  app.get('/bot/v2/margins/config', async () => {
    // Pairs without leverage are left out. At least one must remain, because the first of them
    // also supplies the general range at the top level of the answer.
    const pairs = [...PAIRS.values()].filter((pair) => pair.leverage);
    // In the pair's quote currency, despite the names.
    const range = (pair: (typeof pairs)[number]) => ({
      minimum_fund_in_rials: fundRange(pair).least,
      maximum_position_in_rials: fundRange(pair).most,
    });
    return ok({
      leverages: Object.fromEntries(
        pairs.map((pair) => [
          pair.id,
          { max_leverage: pair.leverage, liquidation_ratio: liquidationRatio(pair) },
        ]),
      ),
      range_options: Object.fromEntries(pairs.map((pair) => [pair.id, range(pair)])),
      ...range(pairs[0]),
    });
  });

  // The fixed paths `paginated` and `config` are not caught here, since Fastify prefers a static
  // segment to a parameter.
  app.get('/bot/v2/margins/:id', async (request) => ok(positionToWire(positionIn(request))));

  app.patch('/bot/v2/margins/:id', async (request) => {
    const position = positionIn(request);
    // Checked after the update in `positionIn`, so a position that closed during this very request
    // is refused too.
    if (position.closedAt) {
      throw refuse({ en: 'This position is closed', fa: 'این موقعیت بسته شده است' });
    }
    // Merges instead of replacing: with 90 and 120 stored as stop loss and take profit, sending a
    // null stop loss leaves null and 120.
    position.prices = { ...position.prices, ...readPrices(request.body) };
    updatePosition(state, market, position);
    return ok();
  });

  /** The ready-made user "margin" starts with one open and one closed position. */
  prepareFor(app, 'margin', (person) => {
    const wish = { pairId: 2, side: 'buy' as const, leverage: 3, prices: {} };
    // Opened like any other position and then closed through the same two steps as the delete
    // route, so it gets its closing data from `updatePosition`.
    const closed = openPosition(state, market, person, { ...wish, fund: new Big(20_000_000) });
    closed.closingBy = 'USER_REQUEST';
    updatePosition(state, market, closed);
    openPosition(state, market, person, { ...wish, leverage: 5, fund: new Big(60_000_000) });
  });
}
