import Big from 'big.js';
import { RIAL, TETHER } from './coins';
import { findPair } from './dictionary';
import type { Market } from './market';
import { type Account, balanceOf, changeDebt, type State } from './state';

/** What one unit of a currency is worth in rial at this moment. */
export const rialPrice = (market: Market, currencyId: number): Big => {
  if (currencyId === RIAL) return new Big(1);
  const direct = findPair(currencyId, RIAL);
  if (direct) return new Big(market.price(direct.id));
  const viaTether = findPair(currencyId, TETHER);
  return viaTether
    ? new Big(market.price(viaTether.id)).times(rialPrice(market, TETHER))
    : new Big(0);
};

/** In rial. */
export const worthOf = (market: Market, account: Account) => {
  let [total, debt] = [new Big(0), new Big(0)];
  for (const [currencyId, balance] of account.balances) {
    const price = rialPrice(market, currencyId);
    total = total.plus(balance.available.plus(balance.held).times(price));
    debt = debt.plus(balance.debt.plus(balance.interest).times(price));
  }
  return { total, debt };
};

/** How many times its own money a cross-margin account may hold. */
export const MAX_LEVER = 3;
/** An account keeps at least this many times its debt when money leaves it. */
const SAFE_RATIO = 2;

const positive = (value: Big) => (value.gt(0) ? value : new Big(0));

/** How much more of a currency a cross-margin account may borrow. */
export const maxDebt = (market: Market, account: Account, currencyId: number): Big => {
  const price = rialPrice(market, currencyId);
  if (account.type !== 'CROSS_MARGIN' || price.eq(0)) return new Big(0);
  const { total, debt } = worthOf(market, account);
  const limit = total.minus(debt).times(MAX_LEVER - 1);
  return positive(limit.minus(debt).div(price)).round(10, Big.roundDown);
};

/** How much of a currency may leave an account. */
export const maxTransfer = (market: Market, account: Account, currencyId: number): Big => {
  const { available } = balanceOf(account, currencyId);
  const { total, debt } = worthOf(market, account);
  const price = rialPrice(market, currencyId);
  if (debt.eq(0) || price.eq(0)) return available;
  const free = positive(total.minus(debt.times(SAFE_RATIO)).div(price)).round(10, Big.roundDown);
  return free.lt(available) ? free : available;
};

/** What comes into a cross-margin account pays back first what was borrowed of it. */
export const repayDebts = (state: State, account?: Account) => {
  if (account?.type !== 'CROSS_MARGIN') return;
  for (const [currencyId, { debt, available }] of account.balances) {
    const payable = debt.lt(available) ? debt : available;
    if (payable.gt(0)) changeDebt(state, account, currencyId, payable.neg());
  }
};
