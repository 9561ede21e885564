/*
 * Simulates isolated-margin positions: margin moves from the user's main account to an account of
 * the position, a leveraged market order opens it and an opposite one closes it. `openPosition`
 * checks the wish, pays in the margin and calls `updatePosition`, which compares the current price
 * with the position's limits and acts only when called. Progress is kept in the position itself:
 * `entryPrice` is 0 before opening, `closingBy` marks the decision to close, and `closedAt` marks
 * the end. Closing trades first, then settles debts, then returns the rest to the main account.
 */
import Big from 'big.js';
import { RIAL } from './coins';
import type { Pair } from './dictionary';
import { refuse } from './envelope';
import { type Market, pairById } from './market';
import type { Person } from './people';
import {
  type Account,
  accountOf,
  balanceOf,
  changeDebt,
  domainState,
  moveMoney,
  nextId,
  openAccount,
  type State,
} from './state';
import { worthOf } from './worth';

/** Prices at which a position is opened or closed; `null` or undefined if not set. */
export type PositionPrices = {
  stopLoss?: number | null;
  takeProfit?: number | null;
  /**
   * Limit for opening: a long position waits until the price is at or below it, a short one until
   * it is at or above.
   */
  entry?: number | null;
  /**
   * Limit for closing at the user's request: a long position waits for a price at least this high,
   * a short one for a price at most this high.
   */
  close?: number | null;
};

type ClosedBy = 'USER_REQUEST' | 'TAKE_PROFIT' | 'STOP_LOSS' | 'LIQUIDATION';

export type Position = {
  id: number;
  /** The API manages each position as a bot; requests address the position by this id. */
  botId: number;
  person: Person;
  account: Account;
  pair: Pair;
  side: 'buy' | 'sell';
  leverage: number;
  initialFund: Big;
  /** `initialFund` plus everything that was added later. */
  guarantee: Big;
  prices: PositionPrices;
  createdAt: number;
  /**
   * 0 until the opening trade is done; `updatePosition` takes that as not yet opened.
   */
  entryPrice: number;
  closingBy?: ClosedBy;
  /**
   * Set last, by `giveBack`; from then on `updatePosition` ignores the position.
   */
  closedAt?: number;
  closingPrice: number;
  /** The risk ratio just before the closing trade; `closeBalances` are of the same time. */
  closingRatio?: number;
  closeBalances?: Record<string, Record<string, string | number>>;
  transferredBack?: Record<string, number>;
};

/** How far a position's value must stay above its debt; `liquidationPrice` applies it. */
export const liquidationRatio = ({ leverage }: Pair): number => (leverage >= 10 ? 1.02 : 1.1);

/** In the pair's quote currency. */
export const fundRange = ({ quote }: Pair) =>
  quote.id === RIAL ? { least: 1_000_000, most: 5_000_000_000 } : { least: 2, most: 5000 };

/**
 * Newest first: a map iterates in order of insertion, and this reverses it. Users are compared by
 * object identity.
 */
export const positionsOf = (state: State, person: Person): Position[] =>
  [...positions(state).values()].filter((one) => one.person === person).reverse();

const positions = (state: State) =>
  domainState(state, 'positions', () => new Map<number, Position>());

export const openPosition = (
  state: State,
  market: Market,
  person: Person,
  wish: Pick<Position, 'side' | 'leverage' | 'prices'> & { pairId: number; fund: Big },
): Position => {
  const pair = pairById(wish.pairId);
  const { least, most } = fundRange(pair);
  if (!pair.leverage || wish.leverage < 2 || wish.leverage > pair.leverage) {
    throw refuse({
      en: 'This leverage is not offered here',
      fa: 'این اهرم در این بازار ممکن نیست',
    });
  }
  // The lower limit applies to the margin alone, the upper one to margin times leverage. In a rial
  // market, 1,000,000,000 at leverage 5 just fits; at 6 it is refused.
  if (wish.fund.lt(least) || wish.fund.times(wish.leverage).gt(most)) {
    throw refuse({ en: 'The margin is not in range', fa: 'مقدار وثیقه در محدوده مجاز نیست' });
  }
  const main = accountOf(state, person);
  if (balanceOf(main, pair.quote.id).available.lt(wish.fund)) {
    throw refuse({ en: 'Your balance is not enough', fa: 'موجودی شما کافی نیست' });
  }
  // Opened after the checks above, so that their refusals leave no empty account behind.
  const account = openAccount(state, person.id, 'ISOLATED_MARGIN', `isolated-${pair.id}`);
  const position: Position = {
    id: nextId(state),
    botId: nextId(state),
    person,
    account,
    pair,
    side: wish.side,
    leverage: wish.leverage,
    initialFund: wish.fund,
    guarantee: new Big(0),
    prices: wish.prices,
    createdAt: Date.now(),
    entryPrice: 0,
    closingPrice: 0,
  };
  // Raises `guarantee` from 0 to the fund; if the field started with the fund, it would count
  // twice.
  addGuarantee(state, position, wish.fund);
  positions(state).set(position.botId, position);
  updatePosition(state, market, position);
  return position;
};

export const addGuarantee = (state: State, position: Position, amount: Big) => {
  if (position.closingBy) {
    throw refuse({ en: 'This position is closing', fa: 'این موقعیت در حال بسته‌شدن است' });
  }
  moveMoney(state, {
    currencyId: position.pair.quote.id,
    amount,
    from: { account: accountOf(state, position.person) },
    to: { account: position.account },
    kind: 'TRANSFER',
  });
  position.guarantee = position.guarantee.plus(amount);
};

/** Repays as much debt as the balances cover. If `isLast`, the exchange writes off the rest. */
const payDebts = (state: State, account: Account, isLast: boolean) => {
  // Each debt is repaid from the balance in its own currency; nothing is exchanged.
  for (const [currencyId, balance] of account.balances) {
    const payable = balance.debt.lt(balance.available) ? balance.debt : balance.available;
    if (payable.gt(0)) changeDebt(state, account, currencyId, payable.neg());
    if (isLast) balance.debt = new Big(0);
  }
};

/**
 * Trades the whole size, margin times leverage. A margin of 100 at leverage 3 buys for 300 in
 * quote currency if long; if short, at a price of 50, it sells 6 in base currency. Afterwards
 * `payDebts` lowers the debt by what the account has available.
 */
const enter = (state: State, market: Market, position: Position) => {
  const { account, pair, side, guarantee, leverage, person } = position;
  const size = guarantee.times(leverage);
  const amount =
    side === 'buy'
      ? size
      : size.div(market.price(pair.id)).round(pair.base.precision, Big.roundDown);
  const order = market.place(person, {
    account,
    pairId: pair.id,
    side,
    type: 'market',
    amount,
    credit: amount,
    submitter: 'bot',
  });
  position.entryPrice = order.price.toNumber();
  payDebts(state, account, false);
};

const leave = (state: State, market: Market, position: Position) => {
  const { account, pair, side, person } = position;
  const { base, quote } = pair;
  // Recorded before the trade, which changes the balances; `riskRatio` returns this value from
  // then on.
  position.closingRatio = riskRatio(market, position);
  position.closeBalances = Object.fromEntries(
    [...account.balances].map(([id, one]) => [
      id,
      {
        account_id: account.id,
        total_amount: one.available.plus(one.held).toFixed(),
        available_amount: one.available.toFixed(),
        debt_amount: one.debt.toFixed(),
        interest_amount: one.interest.toFixed(),
      },
    ]),
  );
  const owned = balanceOf(account, side === 'buy' ? base.id : quote.id).available;
  // 0.6 % more than the debt, because the fee is deducted from the amount bought.
  const needed = balanceOf(account, base.id).debt.times(market.price(pair.id)).times(1.006);
  // A long position sells all it owns. A short one spends `needed` or, if it owns less,
  // everything: with a debt of 3 at a price of 120, `needed` is 362.16, so 37.84 of 400 stay in
  // quote currency.
  const order = market.place(person, {
    account,
    pairId: pair.id,
    side: side === 'buy' ? 'sell' : 'buy',
    type: 'market',
    amount: side === 'buy' || owned.lt(needed) ? owned : needed,
    submitter: position.closingBy === 'LIQUIDATION' ? 'liquid' : 'bot',
  });
  position.closingPrice = order.price.toNumber();
  // Debts must be settled before `giveBack`, which moves out all that is available.
  payDebts(state, account, true);
  giveBack(state, position);
};

const giveBack = (state: State, position: Position) => {
  position.transferredBack = {};
  for (const [currencyId, { available }] of position.account.balances) {
    if (available.lte(0)) continue;
    moveMoney(state, {
      currencyId,
      amount: available,
      from: { account: position.account },
      to: { account: accountOf(state, position.person) },
      kind: 'TRANSFER',
    });
    position.transferredBack[currencyId] = available.toNumber();
  }
  position.closedAt = Date.now();
};

/**
 * Total worth divided by debt, so 300 against 200 gives 1.5; 0 stands for no debt.
 */
export const riskRatio = (market: Market, { account, closingRatio }: Position): number => {
  if (closingRatio !== undefined) return closingRatio;
  const { total, debt } = worthOf(market, account);
  return debt.gt(0) ? Number(total.div(debt).toFixed(4)) : 0;
};

/**
 * Price at which the account's value falls to its liquidation level; 0 if there is none. For a
 * short position that level is the debt times `liquidationRatio`; for a long position it is the
 * debt plus a reserve of `liquidationRatio - 1` times the position's size.
 */
export const liquidationPrice = (position: Position): number => {
  const { account, pair, side, leverage, initialFund } = position;
  const [base, quote] = [balanceOf(account, pair.base.id), balanceOf(account, pair.quote.id)];
  const ratio = liquidationRatio(pair);
  const reserve = initialFund.times(leverage).times(ratio - 1);
  // With a ratio of 1.1, a long position of fund 100 at leverage 3 has a reserve of 30; owing 200
  // and holding 3 in base currency, it gives 230 / 3 = 76.67. A short one holding 400 and owing 3
  // gives 400 / 3.3 = 121.21.
  const [top, bottom] =
    side === 'buy'
      ? [quote.debt.plus(reserve).minus(quote.available), base.available]
      : [quote.available, base.debt.times(ratio)];
  return bottom.gt(0) && top.gt(0) ? Number(top.div(bottom).toFixed(pair.priceDecimals)) : 0;
};

/** The reason why the position closes at the current price, if it does. */
const endingBy = (market: Market, position: Position): ClosedBy | undefined => {
  const price = market.price(position.pair.id);
  const isLong = position.side === 'buy';
  // For a short position, falling means a loss too, so there the price has to rise to the limit.
  const hasFallenTo = (limit: number) => (isLong ? price <= limit : price >= limit);
  const { stopLoss, takeProfit } = position.prices;
  const liquidation = liquidationPrice(position);
  // Checked first, so liquidation wins if the price has also passed the stop loss. A liquidation
  // price of 0 means none and is skipped.
  if (liquidation && hasFallenTo(liquidation)) return 'LIQUIDATION';
  if (stopLoss && hasFallenTo(stopLoss)) return 'STOP_LOSS';
  return takeProfit && (isLong ? price >= takeProfit : price <= takeProfit)
    ? 'TAKE_PROFIT'
    : undefined;
};

/** Opens or closes the position if the current price requires it. */
export const updatePosition = (state: State, market: Market, position: Position) => {
  if (position.closedAt) return;
  const price = market.price(position.pair.id);
  const isLong = position.side === 'buy';
  const { entry, close } = position.prices;
  if (!position.entryPrice) {
    // Cancelled before opening: no trade has taken place, so the margin goes back without one.
    if (position.closingBy) return giveBack(state, position);
    if (entry && (isLong ? price > entry : price < entry)) return;
    enter(state, market, position);
  }
  // A position opened just above gets here in the same call and can close at once. A reason set
  // earlier is kept.
  position.closingBy ??= endingBy(market, position);
  if (!position.closingBy) return;
  const isWaiting = close && (isLong ? price < close : price > close);
  // `close` delays the user's request alone; for the other reasons the closing trade follows
  // immediately.
  if (position.closingBy !== 'USER_REQUEST' || !isWaiting) leave(state, market, position);
};
