/*
 * Opens, values and closes trading bots, each of which works with money set apart in an account of
 * its own. Opening moves the chosen amounts out of the person's main account and records their
 * worth; closing cancels orders, records the final worth and moves the money back. Results compare
 * those two figures, or the present worth while the bot still runs. All worth is expressed in the
 * quote currency of the bot's pair.
 */
import type Big from 'big.js';
import type { BotType } from '../src/constants/sharedSettings';
import type { Pair } from './dictionary';
import { refuse } from './envelope';
import type { Market } from './market';
import type { Person } from './people';
import {
  type Account,
  accountOf,
  balanceOf,
  moveMoney,
  nextId,
  openAccount,
  type State,
} from './state';

/** Each bot has its own account and trades only with the money there. */
export type Bot = {
  id: number;
  slug: string;
  person: Person;
  pair: Pair;
  account: Account;
  /** Value of the bot's money when it started, in the quote currency. */
  invested: Big;
  startPrice: number;
  startedAt: number;
  endedAt?: number;
  /** Value of the bot's money when it ended, in the quote currency. */
  returned?: Big;
  status: number;
};

type Money = { base: Big; quote: Big };

/**
 * Held money is counted too, since amounts tied up in open orders still belong to the bot.
 */
export const moneyOf = ({ account, pair }: Bot): Money => {
  const whole = (currencyId: number) => {
    const { available, held } = balanceOf(account, currencyId);
    return available.plus(held);
  };
  return { base: whole(pair.base.id), quote: whole(pair.quote.id) };
};

/**
 * With 2 of the base currency at a price of 50 and 30 of the quote currency, the worth is 130.
 */
export const worthInQuote = ({ base, quote }: Money, price: number): Big =>
  base.times(price).plus(quote);

export const openBot = (
  state: State,
  market: Market,
  person: Person,
  type: BotType,
  pair: Pair,
  money: Money,
): Bot => {
  const main = accountOf(state, person);
  const parts = [
    [pair.base.id, money.base],
    [pair.quote.id, money.quote],
  ] as const;
  // Both amounts are checked before anything moves, so a refusal leaves no half-filled bot account
  // behind. An amount equal to the balance passes.
  if (parts.some(([currencyId, amount]) => balanceOf(main, currencyId).available.lt(amount))) {
    throw refuse({ en: 'Your balance is not enough', fa: 'موجودی شما کافی نیست' });
  }
  const account = openAccount(state, person.id, 'BOT', type);
  const id = nextId(state);
  account.bot = { id, type };
  for (const [currencyId, amount] of parts) {
    // A bot may start with only one of its two currencies; the empty side needs no transfer.
    if (amount.lte(0)) continue;
    moveMoney(state, {
      currencyId,
      amount,
      from: { account: main },
      to: { account },
      kind: 'TRANSFER',
    });
  }
  // Read once, so that `invested` and `startPrice` rest on the same price.
  const price = market.price(pair.id);
  return {
    id,
    slug: `${type}-${id}`,
    person,
    pair,
    account,
    invested: worthInQuote(money, price),
    startPrice: Number(price.toFixed(pair.priceDecimals)),
    startedAt: Date.now(),
    status: 0,
  };
};

/** Cancels the bot's open orders and moves its balances to the main account. */
export const closeBot = (state: State, market: Market, bot: Bot, status: number) => {
  // Comes first because the loop below moves only available money; amounts still held for orders
  // would stay behind.
  for (const order of ordersOf(state, bot)) if (market.isOpen(order)) market.cancel(order);
  // Must be set before the transfers, which empty the account that `moneyOf` reads.
  bot.returned = worthInQuote(moneyOf(bot), market.price(bot.pair.id));
  const main = accountOf(state, bot.person);
  for (const [currencyId, { available }] of bot.account.balances) {
    if (available.lte(0)) continue;
    moveMoney(state, {
      currencyId,
      amount: available,
      from: { account: bot.account },
      to: { account: main },
      kind: 'TRANSFER',
    });
  }
  bot.endedAt = Date.now();
  bot.status = status;
};

/** The bot's orders, newest first. */
export const ordersOf = (state: State, { account }: Bot) =>
  [...state.orders.values()].filter((order) => order.accountId === account.id).reverse();

const DAY = 86_400_000;

/**
 * A closed bot uses its stored worth, so later prices no longer change its result. The yearly rate
 * scales the percentage by days: 100 grown to 110 in 10 days is 10 percent, and 10 × 365 / 10
 * gives an `apr` of 365. Less than a day counts as one full day, which keeps the rate of a new bot
 * from exploding.
 */
export const resultOf = (market: Market, bot: Bot) => {
  const worth = bot.returned ?? worthInQuote(moneyOf(bot), market.price(bot.pair.id));
  const profit = worth.minus(bot.invested);
  const percent = profit.div(bot.invested).times(100);
  const days = Math.max(1, ((bot.endedAt ?? Date.now()) - bot.startedAt) / DAY);
  return {
    worth,
    profit: Number(profit.toFixed(bot.pair.quote.precision)),
    profit_percent: Number(percent.toFixed(4)),
    apr: Number(percent.times(365).div(days).toFixed(4)),
  };
};

/** Minimum value of a single bot order, in the quote currency. */
export const leastOrder = ({ quote }: Pair): number => (quote.precision === 0 ? 600_000 : 1.2);
