/*
 * Runs bots that trade in rounds: a series of growing market purchases, then one sale of
 * everything bought. Starting a bot splits its investment into planned purchases, stores the bot
 * with the state and makes the first update at once. After that, progress depends on repeated
 * calls of `updateMartingaleBot`, which compares the market price with the last round and then
 * buys, sells, waits, opens a round or closes the bot. The rounds keep the orders themselves, and
 * averages and profits are computed from these on demand.
 */
import Big from 'big.js';
import { type Bot, closeBot, leastOrder, openBot, ordersOf } from './bots';
import type { Pair } from './dictionary';
import { refuse } from './envelope';
import type { Market } from './market';
import type { Person } from './people';
import { balanceOf, domainState, type Order, type State } from './state';

const RUNNING = 4;
const MANUALLY_STOPPED = 6;
const AUTO_STOPPED = 8;
const STOP_LOSS_STOPPED = 43;

export type MartingaleSettings = {
  /** In percent, as is `decreasePriceStep`. */
  targetProfit: number;
  /** Maximum number of further purchases in a round while the price falls. */
  maxLosses: number;
  decreasePriceStep: number;
  /**
   * Factor between one purchase and the next in a round.
   */
  investMultiplier: number;
  maxRound: number;
  /**
   * A price in the quote currency, not a percentage; `null` turns the check off.
   */
  stopLoss: number | null;
  coolDownSeconds: number;
};

export type Round = {
  number: number;
  startedAt: number;
  endedAt?: number;
  purchases: Order[];
  sale?: Order;
};

/**
 * Buys more each time the price falls by a step, and sells everything once the price is
 * `targetProfit` above the average purchase price.
 */
export type MartingaleBot = Bot & {
  settings: MartingaleSettings;
  /**
   * In the quote currency; later purchases of each round are multiples of it.
   */
  firstOrder: Big;
  rounds: Round[];
};

const bots = (state: State) =>
  domainState(state, 'martingaleBots', () => new Map<number, MartingaleBot>());

export const martingaleBotsOf = (state: State, person: Person): MartingaleBot[] =>
  [...bots(state).values()].filter((bot) => bot.person === person).reverse();

const sum = (orders: Order[], member: 'filled' | 'paid') =>
  orders.reduce((total, order) => total.plus(order[member]), new Big(0));

/**
 * Weighted by amount and without fees: spending 100 at 10 and 200 at 8 buys 35, so the average is
 * 300 / 35, about 8.57.
 */
export const averagePrice = ({ purchases }: Round): number =>
  purchases.length ? sum(purchases, 'paid').div(sum(purchases, 'filled')).toNumber() : 0;

/**
 * Purchase fees were taken from the coins received, so they already lower `sale.paid`; only the
 * sale's fee is subtracted. Buying for 300 and selling for 310 with a fee of 0.775 gives 9.225. An
 * unsold round counts as 0.
 */
export const roundProfit = ({ purchases, sale }: Round): Big =>
  sale ? sale.paid.minus(sale.fee).minus(sum(purchases, 'paid')) : new Big(0);

export const startMartingaleBot = (
  state: State,
  market: Market,
  person: Person,
  pair: Pair,
  quote: Big,
  settings: MartingaleSettings,
): MartingaleBot => {
  const { maxLosses, investMultiplier } = settings;
  // Relative sizes of all purchases in a round. With `maxLosses` 3 and a multiplier of 2 they are
  // 1, 2, 4 and 8, so 1500 gives a first order of 100. Rounding down keeps the series within the
  // investment.
  const parts = Array.from({ length: maxLosses + 1 }, (_, i) => investMultiplier ** i);
  const firstOrder = quote
    .div(parts.reduce((total, part) => total + part, 0))
    .round(pair.quote.precision, Big.roundDown);
  // Checked before `openBot`, so a refused start opens no bot.
  if (firstOrder.lt(leastOrder(pair))) {
    throw refuse({ en: 'The investment is too small', fa: 'مقدار سرمایه کمتر از حداقل است' });
  }
  const bot: MartingaleBot = {
    ...openBot(state, market, person, 'martingale', pair, { base: new Big(0), quote }),
    settings,
    firstOrder,
    rounds: [],
    status: RUNNING,
  };
  bots(state).set(bot.id, bot);
  updateMartingaleBot(state, market, bot);
  return bot;
};

const buy = (market: Market, bot: MartingaleBot, round: Round) => {
  const { account, pair, person, settings, firstOrder } = bot;
  const wanted = firstOrder.times(settings.investMultiplier ** round.purchases.length);
  const owned = balanceOf(account, pair.quote.id).available;
  // After a round with a loss the account may hold less than the planned amount, so the purchase
  // is limited to what is available.
  const amount = wanted.lt(owned) ? wanted : owned;
  if (amount.lt(leastOrder(pair) * 0.85)) return;
  const order = { account, pairId: pair.id, side: 'buy', type: 'market', amount } as const;
  round.purchases.push(market.place(person, { ...order, submitter: 'bot' }));
};

const sellAll = (market: Market, bot: MartingaleBot, round: Round) => {
  const { account, pair, person } = bot;
  // The balance is sold rather than the sum of `filled`, because fees have reduced the coins
  // received.
  const amount = balanceOf(account, pair.base.id).available;
  const order = { account, pairId: pair.id, side: 'sell', type: 'market', amount } as const;
  round.sale = market.place(person, { ...order, submitter: 'bot' });
  // Set only after the sale was placed: if `place` throws, the round stays open and a later update
  // can try again.
  round.endedAt = Date.now();
};

export const updateMartingaleBot = (state: State, market: Market, bot: MartingaleBot) => {
  if (bot.endedAt) return;
  const { settings, pair, rounds } = bot;
  const price = market.price(pair.id);
  const last = rounds.at(-1);
  if (last && !last.endedAt) {
    const isStopped = settings.stopLoss !== null && price <= settings.stopLoss;
    // With an average of 100 and a target of 5, the sale happens at 105 or more. After such a sale
    // the code goes on below, so without a cool-down the next round can start in the same call.
    if (isStopped || price >= averagePrice(last) * (1 + settings.targetProfit / 100)) {
      sellAll(market, bot, last);
      if (isStopped) return closeBot(state, market, bot, STOP_LOSS_STOPPED);
    } else {
      // For a market order `price` is the average it was filled at. Each step is measured from the
      // latest purchase: after one at 100 with a step of 2, the next needs 98 or less.
      const lowest = last.purchases.at(-1)?.price.toNumber() ?? price;
      const hasFallen = price <= lowest * (1 - settings.decreasePriceStep / 100);
      // The first purchase is not counted as a loss, so a round has at most `maxLosses` + 1
      // purchases.
      if (hasFallen && last.purchases.length <= settings.maxLosses) buy(market, bot, last);
      return;
    }
  }
  if (rounds.length >= settings.maxRound) return closeBot(state, market, bot, AUTO_STOPPED);
  // Before the first round the rest is counted from time 0, so the bot need not wait.
  const restsUntil = (last?.endedAt ?? 0) + settings.coolDownSeconds * 1000;
  if (restsUntil > Date.now()) return;
  const round: Round = { number: rounds.length + 1, startedAt: Date.now(), purchases: [] };
  rounds.push(round);
  buy(market, bot, round);
};

export const stopMartingaleBot = (state: State, market: Market, bot: MartingaleBot) => {
  if (bot.endedAt) throw refuse({ en: 'This bot has stopped', fa: 'این ربات متوقف شده است' });
  closeBot(state, market, bot, MANUALLY_STOPPED);
  const last = bot.rounds.at(-1);
  // A round that was still running ends without a `sale`, so its `roundProfit` is 0. A finished
  // round keeps its own end time.
  if (last) last.endedAt ??= Date.now();
};

export const ordersCount = (state: State, bot: MartingaleBot): number =>
  ordersOf(state, bot).length;
