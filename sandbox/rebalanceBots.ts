/*
 * Keeps the currencies of a bot's account at fixed shares of its worth by trading them against the
 * rial. Starting a bot checks the settings, stores it in the domain state and runs a first update
 * at once. Each update values the account, works out a gap per currency and places market orders
 * if an adjustment is due. Stopping fixes the worth in `returned`, which from then on replaces the
 * live value.
 */
import type Big from 'big.js';
import { type Bot, closeBot, openBot } from './bots';
import { RIAL } from './coins';
import { findPair } from './dictionary';
import { refuse } from './envelope';
import { type Market, pairById } from './market';
import type { Person } from './people';
import { balanceOf, domainState, type State } from './state';
import { rialPrice, worthOf } from './worth';

const RUNNING = 4;
const STOPPED = 6;
const TETHER_RIAL = 11;
/** In rials; smaller differences are not traded. */
const LEAST_ORDER = 600_000;

export type RebalanceSettings = {
  /** Deviation from a currency's share that triggers an adjustment, in percentage points. */
  threshold: number;
  /** Time between adjustments in hours; with 0, `threshold` triggers them. */
  period: number;
  /** Target share of each currency in percent, by currency id. */
  ratios: Record<string, number>;
};

/** Keeps each currency at its target share of the bot's total value. */
export type RebalanceBot = Bot & { settings: RebalanceSettings; balancedAt: number };

const bots = (state: State) =>
  domainState(state, 'rebalanceBots', () => new Map<number, RebalanceBot>());

/**
 * The map keeps insertion order, so reversing the list puts the newest bot first.
 */
export const rebalanceBotsOf = (state: State, person: Person): RebalanceBot[] =>
  [...bots(state).values()].filter((bot) => bot.person === person).reverse();

/** The bot's total value, in rials. */
export const rebalanceWorth = (market: Market, bot: RebalanceBot): Big =>
  bot.returned ?? worthOf(market, bot.account).total;

export const startRebalanceBot = (
  state: State,
  market: Market,
  person: Person,
  rials: Big,
  settings: RebalanceSettings,
): RebalanceBot => {
  const shares = Object.entries(settings.ratios);
  const isTradable = shares.every(([id]) => Number(id) === RIAL || findPair(Number(id), RIAL));
  const sum = shares.reduce((total, [, share]) => total + share, 0);
  // The small tolerance absorbs rounding when fractional shares are added up.
  if (shares.length < 2 || !isTradable || Math.abs(sum - 100) > 0.01) {
    throw refuse({ en: 'The shares do not fit', fa: 'نسبت ارزها معتبر نیست' });
  }
  // Leaves room for two least orders per share: three currencies need 600,000 × 2 × 3 = 3,600,000
  // rials.
  if (rials.lt(LEAST_ORDER * 2 * shares.length)) {
    throw refuse({ en: 'The investment is too small', fa: 'مقدار سرمایه کمتر از حداقل است' });
  }
  const bot: RebalanceBot = {
    ...openBot(state, market, person, 'rebalance', pairById(TETHER_RIAL), {
      base: rials.times(0),
      quote: rials,
    }),
    settings,
    balancedAt: 0,
    status: RUNNING,
  };
  bots(state).set(bot.id, bot);
  // `balancedAt` is still 0, so a bot with a period is due immediately.
  updateRebalanceBot(market, bot);
  return bot;
};

export const updateRebalanceBot = (market: Market, bot: RebalanceBot) => {
  if (bot.endedAt) return;
  const { account, person, settings } = bot;
  const { total } = worthOf(market, account);
  // The rial has no gap of its own, being the other side of each trade. With a total of
  // 10,000,000, a share of 30 and 2,000,000 held, the gap is 1,000,000; a negative gap means a
  // sale.
  const gaps = Object.entries(settings.ratios)
    .filter(([id]) => Number(id) !== RIAL)
    .map(([id, share]) => {
      const price = rialPrice(market, Number(id));
      const held = balanceOf(account, Number(id)).available.times(price);
      return { id: Number(id), price, gap: total.times(share).div(100).minus(held) };
    });
  // That gap is 10 points of the total, so a threshold of 10 triggers and 11 does not. One such
  // currency makes the whole bot due.
  const isDue = settings.period
    ? Date.now() - bot.balancedAt >= settings.period * 3_600_000
    : gaps.some(({ gap }) => gap.abs().div(total).times(100).gte(settings.threshold));
  if (!isDue) return;
  bot.balancedAt = Date.now();
  // Sales come first and pay for the purchases, which are reduced by 0.3 % to leave money for fees.
  for (const { id, price, gap } of gaps.sort((a, b) => a.gap.cmp(b.gap))) {
    const pair = findPair(id, RIAL);
    if (!pair || gap.abs().lt(LEAST_ORDER)) continue;
    // Sales are sized in the currency sold, purchases in rials. Both round down: a gap of
    // 1,000,000 spends 997,000.
    const isSale = gap.lt(0);
    market.place(person, {
      account,
      pairId: pair.id,
      side: isSale ? 'sell' : 'buy',
      type: 'market',
      amount: isSale
        ? gap.abs().div(price).round(pair.base.precision, 0)
        : gap.times(0.997).round(0, 0),
      submitter: 'bot',
    });
  }
};

export const stopRebalanceBot = (state: State, market: Market, bot: RebalanceBot) => {
  if (bot.endedAt) throw refuse({ en: 'This bot has stopped', fa: 'این ربات متوقف شده است' });
  // Read before `closeBot` changes the bot, and stored afterwards as its final worth.
  const worth = rebalanceWorth(market, bot);
  closeBot(state, market, bot, STOPPED);
  bot.returned = worth;
};
