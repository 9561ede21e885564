/*
 * Works out what a user's accounts are worth in rials and tether day by day, and the profit or
 * loss between the days. It keeps no past balances: the present ones are multiplied by past
 * closing prices, so the results show price moves and not deposits or trades. The routes choose
 * the accounts and the period, `history` builds the days, and `charts` turns them into series
 * keyed by date.
 */
import Big from 'big.js';
import type { FastifyInstance } from 'fastify';
import { RIAL, TETHER } from '../coins';
import { findPair } from '../dictionary';
import { auth, fields, ok } from '../envelope';
import { MAIN } from '../paths';
import { type Account, accountOf, accountsOf, type LedgerKind } from '../state';
import { rialPrice } from '../worth';

const DAY_SECONDS = 86_400;
const LONGEST = 90;
const USUAL = 30;

type Worth = { rial: number; usdt: number };
/**
 * `pnl` is the change since the day before and `ratio` is that change as a fraction: from 100 to
 * 110 gives 10 and 0.1.
 */
type Day = { date: string; worth: Worth; pnl: Worth; ratio: Worth };

const each = (make: (unit: keyof Worth) => number): Worth => ({
  rial: make('rial'),
  usdt: make('usdt'),
});

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  /** Closing prices of the last `count` days in rials, with today's price last. */
  const closes = (currencyId: number, count: number): number[] => {
    if (currencyId === RIAL) return Array(count).fill(1);
    // A currency without a rial pair is priced at 0 on every day, so it adds nothing to the worth.
    const pair = findPair(currencyId, RIAL);
    return pair
      ? market.candles(pair.id, DAY_SECONDS, count).map(({ close }) => close)
      : Array(count).fill(0);
  };

  /** The value of the current balances on each of the last `count` days. */
  const history = (accounts: Account[], count: number): Day[] => {
    // One extra day is loaded in front, because the first day returned also needs a day before it
    // to compare with.
    const length = count + 1;
    const tether = closes(TETHER, length);
    const rials: number[] = Array(length).fill(0);
    for (const account of accounts) {
      for (const [currencyId, { available, held, debt }] of account.balances) {
        // Debt counts against the balance, so a borrowed currency can lower the total.
        const amount = available.plus(held).minus(debt).toNumber();
        if (amount === 0) continue;
        closes(currencyId, length).forEach((price, i) => {
          rials[i] += amount * price;
        });
      }
    }
    const worth = rials.map((rial, i) => ({ rial, usdt: rial / tether[i] }));
    // `slice(1)` drops the extra day but restarts the index at 0, so `worth[i]` is the day before
    // `today`.
    return worth.slice(1).map((today, i) => {
      const before = worth[i];
      const pnl = each((unit) => today[unit] - before[unit]);
      // Dates are in UTC and end today: with a count of 3, the indexes 0, 1 and 2 are two days
      // ago, yesterday and today. A day that follows a worth of 0 gets the ratio 0 instead of a
      // division by zero.
      return {
        date: new Date(Date.now() - (count - 1 - i) * DAY_SECONDS * 1000)
          .toISOString()
          .slice(0, 10),
        worth: today,
        pnl,
        ratio: each((unit) => (before[unit] ? pnl[unit] / before[unit] : 0)),
      };
    });
  };

  // Sums the sizes of the entries regardless of sign. The price lookup gets no date, so old and
  // new entries of a currency count at the same rate.
  const flow = (accounts: Account[], kind: LedgerKind): Worth => {
    const ids = accounts.map(({ id }) => id);
    const rial = state.ledger
      .filter((one) => ids.includes(one.accountId) && one.kind === kind)
      .reduce(
        (sum, one) => sum.plus(one.total.abs().times(rialPrice(market, one.currencyId))),
        new Big(0),
      );
    return { rial: rial.toNumber(), usdt: rial.div(rialPrice(market, TETHER)).toNumber() };
  };

  const charts = (accounts: Account[], query: unknown) => {
    const read = fields(query);
    const from = read.optionalText('from') ?? '';
    const to = read.optionalText('to') ?? '9999';
    const age = (Date.now() - Date.parse(from)) / (DAY_SECONDS * 1000);
    // If `from` was midnight three days ago and it is now noon, the age is 3.5 and the count 5.
    // The filter below then drops the surplus day.
    const count = from ? Math.min(Math.max(Math.ceil(age) + 1, 1), LONGEST) : USUAL;
    // Dates written as year, month and day sort as text, and '9999' comes after all of them, so a
    // missing `to` sets no end.
    const days = history(accounts, count).filter(({ date }) => date >= from && date <= to);
    const byDate = <T>(value: (day: Day) => T) =>
      Object.fromEntries(days.map((day) => [day.date, value(day)]));
    // The worth just before the first day shown, from which the cumulative figures count. It is
    // undefined if no day is left, but then `byDate` calls none of the functions that read it.
    const start = days[0] && each((unit) => days[0].worth[unit] - days[0].pnl[unit]);
    return ok({
      assets: byDate(({ worth }) => worth),
      daily_pnl: byDate(({ pnl }) => pnl),
      daily_pnl_ratio_total: byDate(({ ratio }) => ratio),
      cumulative_pnl: byDate(({ worth }) => each((unit) => worth[unit] - start[unit])),
      cumulative_pnl_ratio: byDate(({ worth }) => (start.rial ? worth.rial / start.rial - 1 : 0)),
      total_withdraws: flow(accounts, 'WITHDRAW'),
      total_deposits: flow(accounts, 'DEPOSIT'),
    });
  };

  app.get('/portfolio/v1/user/pnl', async (request) =>
    charts(accountsOf(state, auth(request)), request.query),
  );
  app.get('/portfolio/v1/accounts/:account/pnl', async (request) => {
    const id = fields(request.params).number('account');
    return charts([accountOf(state, auth(request), id)], request.query);
  });

  app.get(`${MAIN}/portfolio/user/equivalent/me/:days`, async (request) => {
    // Text that isn't a number, and 0, both become one day.
    const days = Number(fields(request.params).text('days')) || 1;
    return ok(
      history(accountsOf(state, auth(request)), Math.min(days, LONGEST)).map((day) => ({
        rial_equivalent: day.worth.rial,
        rial_profit: day.pnl.rial,
        unixtime: Date.parse(day.date) / 1000,
        usdt_equivalent: day.worth.usdt,
        usdt_profit: day.pnl.usdt,
        yesterday_rial: day.worth.rial - day.pnl.rial,
        yesterday_usdt: day.worth.usdt - day.pnl.usdt,
      })),
    );
  });
}
