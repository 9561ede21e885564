/*
 * Runs bots that keep limit orders on evenly spaced price levels and earn from the steps between
 * them. A start goes through plan, which turns the money into an order size and the amount of base
 * currency to trade first; the bot then gets an order on each level but the nearest one. From then
 * on updateGridBot has to be called to answer filled orders with opposite ones, until stopGridBot
 * cancels what is open. Each bot's map from order id to level connects these steps.
 */
import Big from 'big.js';
import { type Bot, closeBot, leastOrder, moneyOf, openBot, ordersOf } from './bots';
import type { Pair } from './dictionary';
import { refuse } from './envelope';
import type { Market } from './market';
import { FEES } from './orderMoney';
import type { Person } from './people';
import { balanceOf, domainState, type Order, OrderStatus, type State } from './state';

const RUNNING = 4;
const STOPPED = 6;
const LEAST_ORDERS = 2;
const MOST_ORDERS = 80;

/**
 * The count is the number of steps, so there are count + 1 levels, from 0 at the lower price to
 * count at the upper. From 100 to 200 with a count of 10, level 3 is at 130.
 */
export type Grid = { lower: number; upper: number; count: number };
export type Hunt = { lower?: number; upper?: number };

export type GridBot = Bot & {
  grid: Grid;
  hunt: Hunt;
  /** In the base currency. */
  orderSize: Big;
  /**
   * The money as given at the start, before the first market order changes its split; exit is
   * filled in when the bot stops.
   */
  entry: { base: Big; quote: Big };
  exit?: { base: Big; quote: Big };
  /** Grid level of each open order, by order id. */
  levels: Map<number, number>;
};

const botsOf = (state: State) => domainState(state, 'gridBots', () => new Map<number, GridBot>());

/**
 * The map keeps insertion order, so reversing it lists the newest bot first.
 */
export const gridBotsOf = (state: State, person: Person): GridBot[] =>
  [...botsOf(state).values()].filter((bot) => bot.person === person).reverse();

export const gridInfo = (pair: Pair, grid: Grid) => {
  const interval = (grid.upper - grid.lower) / grid.count;
  const fees = (pair.quote.precision === 0 ? FEES.rial : FEES.tether).maker * 2;
  // The step is the same everywhere, so it is worth least at the top: a step of 10 is 5 % of 200
  // but 10 % of 100. The maker fee counts twice, for the buy and the sell.
  const percent = (price: number) => Number(((interval / price) * 100 - fees).toFixed(2));
  return {
    grids_interval: Number(interval.toFixed(pair.priceDecimals)),
    min_profit_per_grid_percent: percent(grid.upper),
    max_profit_per_grid_percent: percent(grid.lower),
    minimum_required_total_investment: Math.ceil((leastOrder(pair) * grid.count * 11) / 10),
  };
};

/** Allowed numbers of orders; up to the maximum, each order still makes a profit. */
export const countRange = (pair: Pair, { lower, upper }: Omit<Grid, 'count'>) => {
  // Tries 80, 79 and so on down to 1, so the first count that fits is the largest. If none does,
  // the maximum equals the minimum of 2.
  const fitting = Array.from({ length: MOST_ORDERS }, (_, i) => MOST_ORDERS - i).find(
    (count) => gridInfo(pair, { lower, upper, count }).min_profit_per_grid_percent > 0.1,
  );
  return { min_grid_number: LEAST_ORDERS, max_grid_number: Math.max(fitting ?? 0, LEAST_ORDERS) };
};

/** The automatic mode as the app's info sheet describes it: 15 grids within 10 % of the price. */
export const suggestedGrid = (market: Market, pair: Pair): Grid => {
  const price = market.price(pair.id);
  // Three significant digits give round bounds: a price of 61,234 suggests 55,100 to 67,400.
  const near = (factor: number) => Number((price * factor).toPrecision(3));
  return { lower: near(0.9), upper: near(1.1), count: 15 };
};

const levelPrice = ({ grid, pair }: Pick<GridBot, 'grid' | 'pair'>, level: number): Big =>
  new Big(grid.lower)
    .plus(((grid.upper - grid.lower) / grid.count) * level)
    .round(pair.priceDecimals);

/** Splits a bot's money between orders above and below the market price. */
const plan = (market: Market, pair: Pair, grid: Grid, money: { base: Big; quote: Big }) => {
  const price = market.price(pair.id);
  const total = money.base.times(price).plus(money.quote);
  // Dividing by the upper price keeps an order affordable even on the top level, and rounding down
  // avoids spending more than there is. A total of 2,000 with 10 steps up to 200 gives a size of
  // 1.
  const size = total.div(grid.count).div(grid.upper).round(pair.base.precision, Big.roundDown);
  const levels = Array.from({ length: grid.count + 1 }, (_, level) => level);
  // This level gets no order at the start. The strict comparison leaves the lower level as the
  // winner of a tie.
  const nearest = levels.reduce((best, level) =>
    Math.abs(levelPrice({ grid, pair }, level).minus(price).toNumber()) <
    Math.abs(levelPrice({ grid, pair }, best).minus(price).toNumber())
      ? level
      : best,
  );
  // Base currency for the sell orders above the nearest level, plus 0.3 %, less what is there
  // already. With size 1, 10 steps, nearest level 4 and 2 coins in hand it is 6 × 1.003 - 2 =
  // 4.018. A negative result means coins to sell.
  const missing = size
    .times(grid.count - nearest)
    .times(1.003)
    .minus(money.base);
  return { price, size, nearest, levels, missing };
};

export const startOrder = (
  market: Market,
  pair: Pair,
  grid: Grid,
  money: { base: Big; quote: Big },
) => {
  // Uses the same plan as startGridBot, so the preview shows its figures without placing anything.
  const { price, missing } = plan(market, pair, grid, money);
  return {
    limit_order_price_abs: Number(price.toFixed(pair.priceDecimals)),
    market_order_volume_abs: Number(missing.abs().toFixed(pair.base.precision)),
    market_order_side: missing.gt(0) ? 'buy' : 'sell',
  };
};

export const startGridBot = (
  state: State,
  market: Market,
  person: Person,
  pair: Pair,
  wish: { grid: Grid; hunt: Hunt; money: { base: Big; quote: Big } },
): GridBot => {
  const { grid, money } = wish;
  const { price, size, nearest, levels, missing } = plan(market, pair, grid, money);
  // All checks come before openBot, so a refused request leaves no bot behind. A price exactly on
  // a bound is refused too.
  if (grid.lower >= price || grid.upper <= price) {
    throw refuse({ en: 'The price is outside the range', fa: 'قیمت بازار بیرون از بازه است' });
  }
  const { min_grid_number: least, max_grid_number: most } = countRange(pair, grid);
  if (grid.count < least || grid.count > most) {
    throw refuse({
      en: `The number of orders is between ${least} and ${most}`,
      fa: `تعداد سفارش‌ها باید بین ${least} و ${most} باشد`,
    });
  }
  const total = money.base.times(price).plus(money.quote);
  if (total.lt(gridInfo(pair, grid).minimum_required_total_investment)) {
    throw refuse({ en: 'The investment is too small', fa: 'مقدار سرمایه کمتر از حداقل است' });
  }
  const bot: GridBot = {
    ...openBot(state, market, person, 'spot-grid', pair, money),
    grid,
    hunt: wish.hunt,
    orderSize: size,
    entry: money,
    levels: new Map(),
    status: RUNNING,
  };
  botsOf(state).set(bot.id, bot);
  // Skipped if the difference is worth no more than the least order. A market buy takes its amount
  // in the quote currency, a sell in the base currency: 4.018 coins at 140 become a buy for
  // 562.52.
  if (missing.times(price).abs().gt(leastOrder(pair))) {
    const isBuy = missing.gt(0);
    market.place(person, {
      account: bot.account,
      pairId: pair.id,
      side: isBuy ? 'buy' : 'sell',
      type: 'market',
      amount: isBuy ? missing.times(price) : missing.neg(),
      submitter: 'bot',
    });
  }
  // Comes after the market order, because putOrder sizes each order by the balance available at
  // that moment.
  for (const level of levels) {
    if (level !== nearest) putOrder(market, bot, level < nearest ? 'buy' : 'sell', level);
  }
  return bot;
};

const putOrder = (market: Market, bot: GridBot, side: Order['side'], level: number) => {
  const { account, pair, person, orderSize } = bot;
  const price = levelPrice(bot, level);
  // A buy spends quote currency and a sell spends base currency. If the balance does not cover the
  // full order size, the order shrinks to what it does cover.
  const owned = balanceOf(account, side === 'buy' ? pair.quote.id : pair.base.id).available;
  const affordable = (side === 'buy' ? owned.div(price) : owned).round(
    pair.base.precision,
    Big.roundDown,
  );
  const amount = affordable.lt(orderSize) ? affordable : orderSize;
  // Places nothing, without an error, if the level is off the grid or the order is worth less than
  // 85 % of the least order.
  if (level < 0 || level > bot.grid.count || amount.times(price).lt(leastOrder(pair) * 0.85))
    return;
  const order = market.place(person, {
    account,
    pairId: pair.id,
    side,
    type: 'limit',
    price,
    amount,
    submitter: 'bot',
  });
  bot.levels.set(order.id, level);
};

/**
 * Follows each filled order by one of the opposite side: after a buy order one grid level higher,
 * after a sell order one level lower.
 */
export const updateGridBot = (state: State, market: Market, bot: GridBot) => {
  if (bot.endedAt) return;
  for (const order of ordersOf(state, bot)) {
    const level = bot.levels.get(order.id);
    // The first market order has no level and is passed over. Deleting the level of a filled order
    // makes sure that it is answered only once.
    if (level === undefined || order.status !== OrderStatus.EXECUTED) continue;
    bot.levels.delete(order.id);
    const isBuy = order.side === 'buy';
    putOrder(market, bot, isBuy ? 'sell' : 'buy', level + (isBuy ? 1 : -1));
  }
};

export const stopGridBot = (state: State, market: Market, bot: GridBot) => {
  if (bot.endedAt) throw refuse({ en: 'This bot has stopped', fa: 'این ربات متوقف شده است' });
  for (const order of ordersOf(state, bot)) if (market.isOpen(order)) market.cancel(order);
  // Recorded after the open orders are cancelled and before closeBot ends the bot.
  bot.exit = moneyOf(bot);
  closeBot(state, market, bot, STOPPED);
};
