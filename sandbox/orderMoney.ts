import Big from 'big.js';
import { TETHER } from './coins';
import type { Pair } from './dictionary';
import { refuse } from './envelope';
import {
  type Account,
  balanceOf,
  changeDebt,
  moveMoney,
  type Order,
  OrderStatus,
  type State,
} from './state';

/** In percent of the amount received. */
export const FEES = {
  rial: { maker: 0.2, taker: 0.25 },
  tether: { maker: 0.1, taker: 0.13 },
};

/** The currency that an order spends. */
const spent = (order: Order, pair: Pair) => (order.side === 'buy' ? pair.quote.id : pair.base.id);

const accountOfOrder = (state: State, order: Order): Account => {
  const account = state.accounts.get(order.accountId);
  if (!account) throw new Error(`Order ${order.id} has no account`);
  return account;
};

/** Moves what an order holds, or a part of it, back to the available balance. */
export const release = (state: State, pair: Pair, order: Order, amount = order.held) => {
  if (amount.lte(0)) return;
  const account = accountOfOrder(state, order);
  moveMoney(state, {
    currencyId: spent(order, pair),
    amount,
    from: { account, part: 'held' },
    to: { account },
    kind: 'ORDER',
  });
  order.held = order.held.minus(amount);
};

/** Settles one trade: pays from the held balance and credits what is received, minus the fee. */
export const fill = (
  state: State,
  pair: Pair,
  order: Order,
  trade: { price: Big; amount: Big; role: 'maker' | 'taker' },
) => {
  const { price, amount, role } = trade;
  const account = accountOfOrder(state, order);
  const worth = price.times(amount);
  const [pays, gets] = order.side === 'buy' ? [worth, amount] : [amount, worth];
  const fees = pair.quote.id === TETHER ? FEES.tether : FEES.rial;
  const fee = gets.times(fees[role]).div(100).round(10, Big.roundDown);
  const txId = `ORDER_${order.id}`;
  const kind = 'ORDER' as const;
  moveMoney(state, {
    currencyId: spent(order, pair),
    amount: pays,
    from: { account, part: 'held' },
    kind,
    txId,
  });
  moveMoney(state, {
    currencyId: order.side === 'buy' ? pair.base.id : pair.quote.id,
    amount: gets.minus(fee),
    to: { account },
    kind,
    txId,
  });
  order.held = order.held.minus(pays);
  order.filled = order.filled.plus(amount);
  order.paid = order.paid.plus(worth);
  order.fee = order.fee.plus(fee);
  order.updatedAt = Date.now();
  if (order.type === 'market')
    order.price = order.paid.div(order.filled).round(pair.priceDecimals + 2);
  // A buy order filled below its limit price costs less than was held for it.
  if (order.type === 'limit' && order.side === 'buy') {
    const needed = order.price.times(order.amount.minus(order.filled));
    release(state, pair, order, order.held.minus(needed));
  }
  if (order.type === 'limit' && order.filled.gte(order.amount)) {
    order.status = OrderStatus.EXECUTED;
  }
};

type Borrower = {
  account: Account;
  /** How much of the currency may be borrowed. */
  credit?: Big;
};

/** Borrows what is missing for an order, if the account has credit. */
export const borrow = (
  state: State,
  { account, credit }: Borrower,
  currencyId: number,
  needed: Big,
) => {
  const missing = needed.minus(balanceOf(account, currencyId).available);
  if (missing.lte(0) || !credit) return;
  if (missing.gt(credit)) {
    throw refuse({ en: 'Your credit is not enough', fa: 'اعتبار شما کافی نیست' });
  }
  changeDebt(state, account, currencyId, missing);
};
