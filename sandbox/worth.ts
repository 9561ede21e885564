import Big from 'big.js';
import { RIAL, TETHER } from './coins';
import { findPair } from './dictionary';
import type { Market } from './market';
import { type Account, balanceOf, changeDebt, type State } from './state';

/** Current price of one unit of the currency, in rials. */
export const rialPrice = (market: Market, currencyId: number): Big => {
  if (currencyId === RIAL) return new Big(1);
  const direct = findPair(currencyId, RIAL);
  if (direct) return new Big(market.price(direct.id));
  const viaTether = findPair(currencyId, TETHER);
  return viaTether
    ? new Big(market.price(viaTether.id)).times(rialPrice(market, TETHER))
    : new Big(0);
};

/** Total value and debt of an account, in rials. */
export const worthOf = (market: Market, account: Account) => {
  let [total, debt] = [new Big(0), new Big(0)];
  for (const [currencyId, balance] of account.balances) {
    const price = rialPrice(market, currencyId);
    total = total.plus(balance.available.plus(balance.held).times(price));
    debt = debt.plus(balance.debt.plus(balance.interest).times(price));
  }
  return { total, debt };
};

/** Maximum total value of a cross-margin account, as a multiple of its value without debt. */
export const MAX_LEVER = 3;
/** After a transfer out of an account, its value must be at least this multiple of its debt. */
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

/** Maximum amount of a currency that can be transferred out of the account. */
export const maxTransfer = (market: Market, account: Account, currencyId: number): Big => {
  const { available } = balanceOf(account, currencyId);
  const { total, debt } = worthOf(market, account);
  const price = rialPrice(market, currencyId);
  if (debt.eq(0) || price.eq(0)) return available;
  const free = positive(total.minus(debt.times(SAFE_RATIO)).div(price)).round(10, Big.roundDown);
  return free.lt(available) ? free : available;
};

/** Repays a cross-margin account's debts from its available balances in the same currencies. */
export const repayDebts = (state: State, account?: Account) => {
  if (account?.type !== 'CROSS_MARGIN') return;
  for (const [currencyId, { debt, available }] of account.balances) {
    const payable = debt.lt(available) ? debt : available;
    if (payable.gt(0)) changeDebt(state, account, currencyId, payable.neg());
  }
};
