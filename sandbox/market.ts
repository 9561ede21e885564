import Big from 'big.js';
import { TETHER } from './coins';
import { PAIRS, type Pair } from './dictionary';
import { refuse } from './envelope';
import { borrow, fill, release } from './orderMoney';
import type { Person } from './people';
import { type Level, makePrices, round } from './prices';
import { type Account, moveMoney, nextId, type Order, OrderStatus, type State } from './state';

/**
 * Price, amount, value, 1 if the requesting user has an order at this price, unused, width of the
 * depth bar in percent.
 */
export type BookRow = [number, number, number, 0 | 1, null, number];
/** Price, amount, UTC time, side, unused, id. */
export type TradeRow = [number, number, string, 'buy' | 'sell', null, number];
export type Book = { buys: BookRow[]; sells: BookRow[] };

type Desk = {
  /** Best price first. */
  buys: Level[];
  sells: Level[];
  trades: TradeRow[];
};

export type OrderRequest = {
  account: Account;
  pairId: number;
  side: 'buy' | 'sell';
  type: 'limit' | 'market';
  /** Only for limit orders. */
  price?: Big;
  /** In the base currency; for market buy orders, the amount to spend in the quote currency. */
  amount: Big;
  submitter?: Order['submitter'];
  /** How much of the currency that this order spends may be borrowed. */
  credit?: Big;
};

const KEPT_TRADES = 50;

export const utcText = (at: number): string =>
  new Date(at).toISOString().slice(0, 19).replace('T', ' ');

export const pairById = (id: number): Pair => {
  const pair = PAIRS.get(id);
  if (!pair) throw refuse({ en: 'There is no such market', fa: 'این بازار وجود ندارد' });
  return pair;
};

export type Market = ReturnType<typeof makeMarket>;

/**
 * The matching engine. Each market has a generated order book around its price; users' orders are
 * matched against that book and against each other.
 */
export const makeMarket = (state: State, onOrderChange: (order: Order) => void) => {
  const prices = makePrices(state);
  const desks = new Map<number, Desk>();

  const makeTrade = (price: number, amount: number, side: 'buy' | 'sell', at: number) =>
    [price, amount, utcText(at), side, null, nextId(state)] satisfies TradeRow;

  const refresh = (pair: Pair, desk: Desk, at: number) => {
    const price = prices.priceAt(pair, at);
    desk.buys = prices.offers(pair, 'buy', price, at);
    desk.sells = prices.offers(pair, 'sell', price, at);
  };

  const houseAmount = (pair: Pair, price: number, luck: number) =>
    Math.max(
      round((pair.dayVolume / price / 6000) * (0.05 + 2 * luck ** 2), pair.base.precision),
      10 ** -pair.base.precision,
    );

  const deskOf = (pairId: number): Desk => {
    const known = desks.get(pairId);
    if (known) return known;
    const pair = pairById(pairId);
    const desk: Desk = { buys: [], sells: [], trades: [] };
    desks.set(pairId, desk);
    const now = Date.now();
    refresh(pair, desk, now);
    for (let i = KEPT_TRADES; i > 0; i--) {
      const at = now - i * 9000 - state.random() * 8000;
      const side = state.random() < 0.5 ? 'buy' : 'sell';
      const middle = prices.priceAt(pair, at);
      const price = round(middle * (side === 'buy' ? 1.0004 : 0.9996), pair.priceDecimals);
      desk.trades.unshift(makeTrade(price, houseAmount(pair, price, state.random()), side, at));
    }
    return desk;
  };

  const report = (desk: Desk, trade: TradeRow) => {
    desk.trades = [trade, ...desk.trades].slice(0, KEPT_TRADES);
  };

  /** Partially filled orders keep the status `OPEN` until they are filled or cancelled. */
  const isOpen = (order: Order) => order.status === OrderStatus.OPEN;

  /** Open orders of a market, best price and then oldest first. */
  const resting = (pairId: number, side?: 'buy' | 'sell'): Order[] =>
    [...state.orders.values()]
      .filter((order) => order.pairId === pairId && isOpen(order) && (!side || order.side === side))
      .sort((a, b) => a.price.cmp(b.price) * (a.side === 'buy' ? -1 : 1) || a.id - b.id);

  /** How much more the order can trade at this price, in the base currency. */
  const wants = (order: Order, price: Big, pair: Pair): Big =>
    order.type === 'market' && order.side === 'buy'
      ? order.held.div(price).round(pair.base.precision, Big.roundDown)
      : order.amount.minus(order.filled);

  /** Matches a new order against the generated order book and users' open orders, best first. */
  const take = (order: Order, pair: Pair, desk: Desk) => {
    const other = order.side === 'buy' ? 'sell' : 'buy';
    const rows = other === 'sell' ? desk.sells : desk.buys;
    const people = resting(pair.id, other);
    const better = (a: Big, b: Big) => (other === 'sell' ? a.lte(b) : a.gte(b));
    while (rows.length || people.length) {
      const [row, person] = [rows[0], people[0]];
      const isPerson = person && (!row || better(person.price, new Big(row.price)));
      const price = isPerson ? person.price : new Big(row.price);
      if (order.type === 'limit' && !better(price, order.price)) return;
      const wanted = wants(order, price, pair);
      if (wanted.lte(0)) return;
      const offered = isPerson ? person.amount.minus(person.filled) : new Big(row.amount);
      const amount = wanted.lt(offered) ? wanted : offered;
      fill(state, pair, order, { price, amount, role: 'taker' });
      const [at, shown] = [Date.now(), [price.toNumber(), amount.toNumber()] as const];
      report(desk, makeTrade(...shown, order.side, at));
      if (isPerson) {
        fill(state, pair, person, { price, amount, role: 'maker' });
        onOrderChange(person);
        if (!isOpen(person)) people.shift();
      } else {
        row.amount = offered.minus(amount).toNumber();
        if (row.amount <= 0) rows.shift();
      }
    }
  };

  /** Fills users' open orders whose price the generated order book has reached. */
  const reach = (pair: Pair, desk: Desk) => {
    for (const order of resting(pair.id)) {
      const rows = order.side === 'buy' ? desk.sells : desk.buys;
      const isReached = (row?: Level) =>
        row && (order.side === 'buy' ? order.price.gte(row.price) : order.price.lte(row.price));
      const before = order.filled;
      while (isReached(rows[0]) && isOpen(order)) {
        const left = order.amount.minus(order.filled);
        const amount = left.lt(rows[0].amount) ? left : new Big(rows[0].amount);
        fill(state, pair, order, { price: order.price, amount, role: 'maker' });
        const side = order.side === 'buy' ? 'sell' : 'buy';
        report(desk, makeTrade(order.price.toNumber(), amount.toNumber(), side, Date.now()));
        rows[0].amount = new Big(rows[0].amount).minus(amount).toNumber();
        if (rows[0].amount <= 0) rows.shift();
      }
      if (order.filled.gt(before)) onOrderChange(order);
    }
  };

  const place = (person: Person, request: OrderRequest): Order => {
    const { account, pairId, side, type, amount } = request;
    const pair = pairById(pairId);
    const desk = deskOf(pairId);
    const zero = new Big(0);
    const price = type === 'limit' ? (request.price ?? zero) : zero;
    const spendsQuote = type === 'market' && side === 'buy';
    if (amount.lte(0) || (type === 'limit' && price.lte(0))) {
      throw refuse({ en: 'Price or amount is not valid', fa: 'قیمت یا مقدار معتبر نیست' });
    }
    const best = new Big((side === 'buy' ? desk.sells[0] : desk.buys[0])?.price ?? 0);
    const worth = spendsQuote ? amount : amount.times(type === 'limit' ? price : best);
    const least = pair.quote.id === TETHER ? 1 : 500_000;
    if (worth.lt(least)) {
      const text = least.toLocaleString('en');
      throw refuse({
        en: `An order must be worth at least ${text} ${pair.quote.symbol}`,
        fa: `ارزش سفارش باید دست‌کم ${text} ${pair.quote.name.fa} باشد`,
      });
    }
    const held = side === 'sell' || spendsQuote ? amount : price.times(amount);
    const currencyId = side === 'buy' ? pair.quote.id : pair.base.id;
    borrow(state, request, currencyId, held);
    const purse = { account, part: 'held' as const };
    moveMoney(state, { currencyId, amount: held, from: { account }, to: purse, kind: 'ORDER' });
    const now = Date.now();
    const order: Order = {
      id: nextId(state),
      personId: person.id,
      accountId: account.id,
      pairId,
      side,
      type,
      price,
      amount: spendsQuote ? zero : amount,
      quoteAmount: spendsQuote ? amount : zero,
      filled: zero,
      paid: zero,
      fee: zero,
      held,
      status: OrderStatus.OPEN,
      createdAt: now,
      updatedAt: now,
      submitter: request.submitter ?? 'user',
    };
    state.orders.set(order.id, order);
    take(order, pair, desk);
    if (type === 'market') {
      // Market orders never stay open: what they have not spent is released.
      release(state, pair, order);
      order.status = order.filled.gt(0) ? OrderStatus.EXECUTED : OrderStatus.FAILED;
      if (spendsQuote) order.amount = order.filled;
    }
    onOrderChange(order);
    return order;
  };

  const cancel = (order: Order) => {
    if (!isOpen(order)) {
      throw refuse({ en: 'This order is no longer open', fa: 'این سفارش دیگر باز نیست' });
    }
    release(state, pairById(order.pairId), order);
    order.status = order.filled.gt(0) ? OrderStatus.PARTIALLY_EXECUTED : OrderStatus.CANCELED;
    order.updatedAt = Date.now();
    onOrderChange(order);
  };

  const book = (pairId: number, reader?: Person): Book => {
    const desk = deskOf(pairId);
    const side = (name: 'buy' | 'sell', rows: Level[]): BookRow[] => {
      const levels = new Map(rows.map(({ price, amount }) => [price, { amount, isOwn: false }]));
      for (const order of resting(pairId, name)) {
        const price = order.price.toNumber();
        const level = levels.get(price) ?? { amount: 0, isOwn: false };
        const left = order.amount.minus(order.filled);
        levels.set(price, {
          amount: left.plus(level.amount).toNumber(),
          isOwn: level.isOwn || order.personId === reader?.id,
        });
      }
      const { priceDecimals } = pairById(pairId);
      const worth = [...levels].map(([price, { amount }]) => price * amount);
      const largest = Math.max(...worth, 0);
      return [...levels]
        .map(([price, { amount, isOwn }]): BookRow => {
          const total = price * amount;
          const width = largest ? Math.round((total / largest) * 100) : 0;
          return [price, amount, round(total, priceDecimals), isOwn ? 1 : 0, null, width];
        })
        .sort((a, b) => b[0] - a[0]);
    };
    return { buys: side('buy', desk.buys), sells: side('sell', desk.sells) };
  };

  const lastTrade = (pairId: number): TradeRow => deskOf(pairId).trades[0];

  /**
   * Updates a market: new prices, fills for open orders that the price has reached, and a generated
   * trade with the probability `tradeChance`.
   */
  const beat = (pairId: number, tradeChance: number) => {
    const [pair, desk, now] = [pairById(pairId), deskOf(pairId), Date.now()];
    refresh(pair, desk, now);
    reach(pair, desk);
    if (state.random() >= tradeChance) return;
    const side = state.random() < 0.5 ? 'buy' : 'sell';
    const row = side === 'buy' ? desk.sells[0] : desk.buys[0];
    if (!row) return;
    const amount = Math.min(row.amount, houseAmount(pair, row.price, state.random()));
    report(desk, makeTrade(row.price, amount, side, now));
  };

  const setPrice = (pairId: number, price: number) => {
    prices.set(pairById(pairId), price, Date.now());
    beat(pairId, 1);
  };

  /**
   * Average price for trading `amount` now, 0 if the order book is empty. When buying, `amount` is
   * in the quote currency.
   */
  const averagePrice = (pairId: number, side: 'buy' | 'sell', amount: number): number => {
    const pair = pairById(pairId);
    const rows = side === 'buy' ? deskOf(pairId).sells : deskOf(pairId).buys;
    let [left, base, quote] = [amount, 0, 0];
    for (const row of rows) {
      const part = Math.min(row.amount, side === 'buy' ? left / row.price : left);
      if (part <= 0) break;
      base += part;
      quote += part * row.price;
      left -= side === 'buy' ? part * row.price : part;
    }
    return base > 0 ? round(quote / base, pair.priceDecimals) : (rows[0]?.price ?? 0);
  };

  return {
    place,
    cancel,
    isOpen,
    book,
    trades: (pairId: number) => deskOf(pairId).trades,
    lastTrade,
    /** The price in the middle of the order book, also used for conversions and account values. */
    price: (pairId: number) => prices.priceAt(pairById(pairId), Date.now()),
    averagePrice,
    candles: (pairId: number, seconds: number, count: number) =>
      prices.candles(pairById(pairId), seconds, count, lastTrade(pairId)[0]),
    statistics: (pairId: number) => prices.statistics(pairById(pairId), lastTrade(pairId)[0]),
    beat,
    setPrice,
    /** Discards order books, trades and manually set prices, and restarts the random walk. */
    clear: () => {
      prices.clear();
      desks.clear();
    },
  };
};
