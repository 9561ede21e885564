/*
 * Writes an invented but consistent liquidation into a user's past and reads such summaries back.
 * The amounts are worked out first from the current bitcoin price; ledger entries and two executed
 * orders then tell the story in order of time, and a summary built from the same figures is stored
 * under the person's id. Only the ledger, the orders and that summary change. The balances are not
 * touched, so the rial entries have to add up to zero.
 */
import Big from 'big.js';
import { RIAL } from './coins';
import type { Market } from './market';
import type { Person } from './people';
import {
  accountsOf,
  domainState,
  type LedgerEntry,
  nextId,
  type Order,
  OrderStatus,
  type State,
} from './state';
import { rialPrice } from './worth';

const DAY = 86_400_000;
const BITCOIN = 1;
const BITCOIN_RIAL = 2;

type Change = Partial<Pick<LedgerEntry, 'total' | 'debt' | 'interest'>>;

/** Summaries of the user's liquidations, in the format of the API. */
export const liquidationsOf = (state: State, person: Person): object[] =>
  domainState(state, 'liquidations', () => new Map<number, object[]>()).get(person.id) ?? [];

/**
 * Adds a completed liquidation to the user's history: rials were transferred in and more rials
 * borrowed to buy bitcoin, interest was added daily, and the exchange sold the bitcoin. The
 * remaining rials were transferred out, so current balances do not change.
 */
export const liquidateOnce = (state: State, market: Market, person: Person) => {
  const account = accountsOf(state, person).find((one) => one.type === 'CROSS_MARGIN');
  // Without a margin account there is nothing to attach the history to, so nothing is written.
  if (!account) return;
  const zero = new Big(0);
  const bought = new Big('0.02');
  // At a price of 1,000,000,000 rials, 0.02 bitcoin costs 20,000,000, of which 17,600,000 is
  // borrowed. Interest is 3,520 a day, so 17,747,840 is owed after 42 days. The sale at
  // 970,000,000 brings in 19,400,000 and leaves 1,652,160.
  const price = rialPrice(market, BITCOIN).round(0);
  const soldAt = price.times('0.97').round(0);
  const paid = price.times(bought);
  const borrowed = paid.times('0.88').round(0);
  const days = 42;
  const interest = borrowed.times('0.0002').round(2);
  const owed = borrowed.plus(interest.times(days));
  const received = soldAt.times(bought);
  const daysAgo = (count: number) => Date.now() - count * DAY;

  // Fields that the change does not name stay zero. The entry and its transaction text each take a
  // new id.
  const write = (
    kind: LedgerEntry['kind'],
    at: number,
    change: Change,
    currencyId: number = RIAL,
  ) =>
    state.ledger.push({
      id: nextId(state),
      accountId: account.id,
      currencyId,
      kind,
      at,
      txId: `${kind}_${nextId(state)}`,
      total: zero,
      debt: zero,
      interest: zero,
      ...change,
    });
  // Stores an order that is already filled, with no fee and nothing held, and one ledger entry for
  // each currency. The buy takes 20,000,000 rials and adds 0.02 bitcoin; the sale does the reverse
  // at its own price.
  const trade = (side: Order['side'], at: number, submitter: Order['submitter']) => {
    const id = nextId(state);
    const worth = side === 'buy' ? paid : received;
    state.orders.set(id, {
      id,
      personId: person.id,
      accountId: account.id,
      pairId: BITCOIN_RIAL,
      side,
      type: 'market',
      price: side === 'buy' ? price : soldAt,
      amount: bought,
      quoteAmount: side === 'buy' ? paid : zero,
      filled: bought,
      paid: worth,
      fee: zero,
      held: zero,
      status: OrderStatus.EXECUTED,
      createdAt: at,
      updatedAt: at,
      submitter,
    });
    const [rials, coins] = side === 'buy' ? [worth.neg(), bought] : [worth, bought.neg()];
    write('ORDER', at, { total: rials });
    write('ORDER', at, { total: coins }, BITCOIN);
  };

  // More than 90 days ago, so that these trades do not count towards the current fee level.
  const end = 95;
  // The story starts 95 + 42 = 137 days ago.
  const start = end + days;
  // The user's own part, 2,400,000 in the example, which together with the loan pays for the
  // purchase exactly.
  write('TRANSFER', daysAgo(start), { total: paid.minus(borrowed) });
  write('DEBT', daysAgo(start), { total: borrowed, debt: borrowed });
  trade('buy', daysAgo(start), 'user');
  // Runs from day 136 down to day 95, which makes 42 entries, the same number of days that the
  // amount owed was worked out with.
  for (let day = start - 1; day >= end; day--) {
    write('INTEREST_ADD', daysAgo(day), { debt: interest, interest });
  }
  trade('sell', daysAgo(end), 'liquid');
  // Repays the loan together with its interest, so the debt changes of all entries add up to zero.
  write('DEBT', daysAgo(end), { total: owed.neg(), debt: owed.neg() });
  // Takes out what the sale left over, a day later, and so brings the rial total back to zero.
  write('TRANSFER', daysAgo(end - 1), { total: received.minus(owed).neg() });

  const balance = (currencyId: number, total: Big, debt: Big) => ({
    currency_id: currencyId,
    total_amount: total.toNumber(),
    debt_amount: debt.toNumber(),
  });
  domainState(state, 'liquidations', () => new Map<number, object[]>()).set(person.id, [
    {
      account_id: account.id,
      initial_total_amount_rials: received.toNumber(),
      initial_debt_amount_rials: owed.toNumber(),
      initial_ratio: Number(received.div(owed).toFixed(2)),
      initial_balances: [balance(BITCOIN, bought, zero), balance(RIAL, zero, owed)],
      final_balances: [balance(BITCOIN, zero, zero), balance(RIAL, received.minus(owed), zero)],
      market_prices: {
        [BITCOIN]: { buy: soldAt.toNumber(), sell: soldAt.times('1.002').toNumber() },
        [RIAL]: { buy: 1, sell: 1 },
      },
      started_at: new Date(daysAgo(end)).toISOString(),
      ended_at: new Date(daysAgo(end) + 4000).toISOString(),
    },
  ]);
};
