import Big from 'big.js';
import { TETHER } from './coins';
import { PAIRS, type Pair } from './dictionary';
import { refuse } from './envelope';
import type { Person } from './people';
import {
  type Account,
  balanceOf,
  changeDebt,
  moveMoney,
  nextId,
  type Order,
  OrderStatus,
  type State,
} from './state';
import { chance, walk } from './walk';

/** price, amount, worth, "has an order of the reader's own", unused, width of the depth bar. */
export type BookRow = [number, number, number, 0 | 1, null, number];
/** price, amount, UTC time, side, unused, id. */
export type TradeRow = [number, number, string, 'buy' | 'sell', null, number];
export type Book = { buys: BookRow[]; sells: BookRow[] };
export type Candle = {
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
};

type Level = { price: number; amount: number };
type Desk = {
  /** Best price first. */
  buys: Level[];
  sells: Level[];
  trades: TradeRow[];
  /** Moves made by hand through the control door. */
  shifts: { at: number; factor: number }[];
};

export type OrderRequest = {
  account: Account;
  pairId: number;
  side: 'buy' | 'sell';
  type: 'limit' | 'market';
  /** Set for a limit order. */
  price?: Big;
  /** In the base currency; what to spend, in the quote currency, of a market purchase. */
  amount: Big;
  submitter?: Order['submitter'];
  /** How much may be borrowed of the currency this order spends. */
  credit?: Big;
};

/** In per cent of what is received. */
export const FEES = {
  rial: { maker: 0.2, taker: 0.25 },
  tether: { maker: 0.1, taker: 0.13 },
};

const LEVELS = 30;
const KEPT_TRADES = 50;
const DAY = 86_400;

const round = (value: number, decimals: number): number => Number(value.toFixed(decimals));

export const utcText = (at: number): string =>
  new Date(at).toISOString().slice(0, 19).replace('T', ' ');

export const pairById = (id: number): Pair => {
  const pair = PAIRS.get(id);
  if (!pair) throw refuse({ en: 'There is no such market', fa: 'این بازار وجود ندارد' });
  return pair;
};

export type Market = ReturnType<typeof makeMarket>;

/**
 * Prices follow a seeded walk. Around them the house keeps a book, and every order of a person is
 * matched against that book and against the orders of others.
 */
export const makeMarket = (state: State, onOrderChange: (order: Order) => void) => {
  let startedAt = Date.now();
  const starts = new Map<number, number>();
  const desks = new Map<number, Desk>();

  /** Worth in tether, at a moment in milliseconds. */
  const worthAt = ({ base: currency }: Pair, at: number): number => {
    const seed = state.seed + currency.id * 104_729;
    const seconds = (at - startedAt) / 1000;
    const start = starts.get(currency.id) ?? walk(seed, currency.swing, 0);
    starts.set(currency.id, start);
    return currency.price * Math.exp(walk(seed, currency.swing, seconds) - start);
  };

  const tetherRial = pairById(11);
  const tetherInRial = (at: number) => worthAt(tetherRial, at) / tetherRial.quote.price;

  const midAt = (pair: Pair, at: number): number => {
    const inTether = pair.base.id === TETHER ? 1 : worthAt(pair, at);
    const shifts = desks.get(pair.id)?.shifts ?? [];
    return shifts
      .filter((shift) => shift.at <= at)
      .reduce(
        (price, { factor }) => price * factor,
        pair.quote.id === TETHER ? inTether : inTether * tetherInRial(at),
      );
  };

  /** What the house offers at this moment. Most rows outlive a few changes of the price. */
  const ladder = (pair: Pair, side: 'buy' | 'sell', mid: number, at: number): Level[] => {
    const sign = side === 'buy' ? -1 : 1;
    const gap = Math.max(mid * 0.0004, 2 / 10 ** pair.priceDecimals);
    // A fixed grid, so that a moving price uncovers and covers rows instead of shifting them all.
    const grid =
      10 ** Math.floor(Math.log10(gap)) * (gap / 10 ** Math.floor(Math.log10(gap)) > 4 ? 5 : 2);
    const first = side === 'buy' ? Math.floor(mid / grid) - 1 : Math.ceil(mid / grid) + 1;
    const typical = pair.dayVolume / 2500 / mid;
    const levels: Level[] = [];
    for (let i = 0; levels.length < LEVELS && i < LEVELS * 3; i++) {
      const cell = first + sign * i;
      if (cell <= 0) break;
      const age = Math.floor(at / 12_000 + chance(state.seed, pair.id, cell));
      const luck = chance(state.seed, pair.id, cell, age);
      if (luck < 0.25 && i > 0) continue;
      const price = round(
        (cell + chance(state.seed, pair.id, cell, 1) * 0.4) * grid,
        pair.priceDecimals,
      );
      const size = typical * (0.15 + 2.5 * luck ** 3) * (1 + i / 12);
      const amount = Math.max(round(size, pair.base.precision), 10 ** -pair.base.precision);
      if (price > 0 && levels.at(-1)?.price !== price) levels.push({ price, amount });
    }
    return levels;
  };

  const makeTrade = (price: number, amount: number, side: 'buy' | 'sell', at: number) =>
    [price, amount, utcText(at), side, null, nextId(state)] satisfies TradeRow;

  const refresh = (pair: Pair, desk: Desk, at: number) => {
    const mid = midAt(pair, at);
    desk.buys = ladder(pair, 'buy', mid, at);
    desk.sells = ladder(pair, 'sell', mid, at);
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
    const desk: Desk = { buys: [], sells: [], trades: [], shifts: [] };
    desks.set(pairId, desk);
    const now = Date.now();
    refresh(pair, desk, now);
    for (let i = KEPT_TRADES; i > 0; i--) {
      const at = now - i * 9000 - state.random() * 8000;
      const side = state.random() < 0.5 ? 'buy' : 'sell';
      const price = round(midAt(pair, at) * (side === 'buy' ? 1.0004 : 0.9996), pair.priceDecimals);
      desk.trades.unshift(makeTrade(price, houseAmount(pair, price, state.random()), side, at));
    }
    return desk;
  };

  const report = (desk: Desk, trade: TradeRow) => {
    desk.trades = [trade, ...desk.trades].slice(0, KEPT_TRADES);
  };

  /** An order of which a part is filled stays open for the rest. */
  const isOpen = (order: Order) => order.status === OrderStatus.OPEN;

  /** Open orders of a market, best price and then oldest first. */
  const resting = (pairId: number, side?: 'buy' | 'sell'): Order[] =>
    [...state.orders.values()]
      .filter((order) => order.pairId === pairId && isOpen(order) && (!side || order.side === side))
      .sort((a, b) => a.price.cmp(b.price) * (a.side === 'buy' ? -1 : 1) || a.id - b.id);

  const spent = (order: Order, pair: Pair) => (order.side === 'buy' ? pair.quote.id : pair.base.id);

  const accountOfOrder = (order: Order): Account => {
    const account = state.accounts.get(order.accountId);
    if (!account) throw new Error(`Order ${order.id} has no account`);
    return account;
  };

  /** Pays one trade of an order out of what the order holds, and pays in what it buys. */
  const fill = (order: Order, price: Big, amount: Big, role: 'maker' | 'taker') => {
    const pair = pairById(order.pairId);
    const account = accountOfOrder(order);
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
    // A purchase below its limit needs less than was held for it.
    if (order.type === 'limit' && order.side === 'buy') {
      release(order, order.held.minus(order.price.times(order.amount.minus(order.filled))));
    }
    if (order.type === 'limit' && order.filled.gte(order.amount)) {
      order.status = OrderStatus.EXECUTED;
    }
  };

  const release = (order: Order, amount = order.held) => {
    if (amount.lte(0)) return;
    const account = accountOfOrder(order);
    moveMoney(state, {
      currencyId: spent(order, pairById(order.pairId)),
      amount,
      from: { account, part: 'held' },
      to: { account },
      kind: 'ORDER',
    });
    order.held = order.held.minus(amount);
  };

  /** How much more an order can take at this price. */
  const wants = (order: Order, price: Big, pair: Pair): Big =>
    order.type === 'market' && order.side === 'buy'
      ? order.held.div(price).round(pair.base.precision, Big.roundDown)
      : order.amount.minus(order.filled);

  /** Matches a new order against the house's rows and the orders of others, best price first. */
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
      fill(order, price, amount, 'taker');
      const [at, shown] = [Date.now(), [price.toNumber(), amount.toNumber()] as const];
      report(desk, makeTrade(...shown, order.side, at));
      if (isPerson) {
        fill(person, price, amount, 'maker');
        onOrderChange(person);
        if (!isOpen(person)) people.shift();
      } else {
        row.amount = offered.minus(amount).toNumber();
        if (row.amount <= 0) rows.shift();
      }
    }
  };

  /** Lets the house take the waiting orders that the price has reached. */
  const reach = (pair: Pair, desk: Desk) => {
    for (const order of resting(pair.id)) {
      const rows = order.side === 'buy' ? desk.sells : desk.buys;
      const isReached = (row?: Level) =>
        row && (order.side === 'buy' ? order.price.gte(row.price) : order.price.lte(row.price));
      const before = order.filled;
      while (isReached(rows[0]) && isOpen(order)) {
        const left = order.amount.minus(order.filled);
        const amount = left.lt(rows[0].amount) ? left : new Big(rows[0].amount);
        fill(order, order.price, amount, 'maker');
        const side = order.side === 'buy' ? 'sell' : 'buy';
        report(desk, makeTrade(order.price.toNumber(), amount.toNumber(), side, Date.now()));
        rows[0].amount = new Big(rows[0].amount).minus(amount).toNumber();
        if (rows[0].amount <= 0) rows.shift();
      }
      if (order.filled.gt(before)) onOrderChange(order);
    }
  };

  /** Borrows what an order lacks, when its account may. */
  const borrow = (request: OrderRequest, currencyId: number, needed: Big) => {
    const missing = needed.minus(balanceOf(request.account, currencyId).available);
    if (missing.lte(0) || !request.credit) return;
    if (missing.gt(request.credit)) {
      throw refuse({ en: 'Your credit is not enough', fa: 'اعتبار شما کافی نیست' });
    }
    changeDebt(state, request.account, currencyId, missing);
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
    borrow(request, currencyId, held);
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
      // Nothing of a market order waits: the rest goes back.
      release(order);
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
    release(order);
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

  /** `looks` is how often a price is read within one candle. */
  const candles = (pairId: number, seconds: number, count: number, looks = 8): Candle[] => {
    const pair = pairById(pairId);
    const now = Date.now();
    const last = Math.floor(now / 1000 / seconds) * seconds;
    return Array.from({ length: count }, (_, i) => {
      const time = last - (count - 1 - i) * seconds;
      const end = Math.min(now, (time + seconds) * 1000);
      const steps = Array.from({ length: looks + 1 }, (_, k) =>
        midAt(pair, time * 1000 + ((end - time * 1000) * k) / looks),
      );
      if (i === count - 1) steps.push(lastTrade(pairId)[0]);
      const prices = steps.map((price) => round(price, pair.priceDecimals));
      const volume =
        (pair.dayVolume / prices[0]) * (seconds / DAY) * (0.4 + chance(state.seed, pairId, time));
      return {
        time,
        open: prices[0],
        high: Math.max(...prices),
        low: Math.min(...prices),
        close: prices[prices.length - 1],
        volume: round(volume, pair.base.precision),
      };
    });
  };

  const statistics = (pairId: number) => {
    const pair = pairById(pairId);
    const hours = candles(pairId, 3600, 25, 2);
    const [open, close] = [hours[0].open, lastTrade(pairId)[0]];
    const quoteVolume = pair.dayVolume * (0.95 + 0.1 * chance(state.seed, pairId));
    return {
      open,
      close,
      highest: Math.max(close, ...hours.map((hour) => hour.high)),
      lowest: Math.min(close, ...hours.map((hour) => hour.low)),
      changePercent: round((close / open - 1) * 100, 2),
      baseVolume: round(quoteVolume / close, pair.base.precision),
      quoteVolume: round(quoteVolume, pair.quote.precision),
    };
  };

  /** One beat of a market: new prices, waiting orders that are reached, now and then a trade. */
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

  /** Sets a market's price at once; from there it walks on. */
  const setPrice = (pairId: number, price: number) => {
    const [pair, desk, now] = [pairById(pairId), deskOf(pairId), Date.now()];
    desk.shifts.push({ at: now, factor: price / midAt(pair, now) });
    beat(pairId, 1);
  };

  /** The average price at which an amount could be traded right now; 0 for an empty book. */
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
    /** The middle of the book; for converting and for the worth of a balance. */
    price: (pairId: number) => midAt(pairById(pairId), Date.now()),
    averagePrice,
    candles,
    statistics,
    beat,
    setPrice,
    /** Forgets books, trades and prices set by hand; the walk begins again. */
    clear: () => {
      startedAt = Date.now();
      desks.clear();
      starts.clear();
    },
  };
};
