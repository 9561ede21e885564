import { RIAL, TETHER } from './coins';
import { type Currency, currencyById, type Pair } from './dictionary';
import type { State } from './state';
import { chance, walk } from './walk';

type Candle = {
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
};
export type Level = { price: number; amount: number };

const LEVELS = 30;
const DAY = 86_400;

export const round = (value: number, decimals: number): number => Number(value.toFixed(decimals));

/** Prices follow a seeded random walk, so they can be calculated for any time (in milliseconds). */
export const makePrices = (state: State) => {
  let startedAt = Date.now();
  const starts = new Map<number, number>();
  /** Price changes made through `POST /sandbox/price`, by market. */
  const shifts = new Map<number, { at: number; factor: number }[]>();

  const inTether = (currency: Currency, at: number): number => {
    const seed = state.seed + currency.id * 104_729;
    const seconds = (at - startedAt) / 1000;
    const start = starts.get(currency.id) ?? walk(seed, currency.swing, 0);
    starts.set(currency.id, start);
    return currency.price * Math.exp(walk(seed, currency.swing, seconds) - start);
  };

  const tetherInRial = (at: number) =>
    inTether(currencyById(TETHER), at) / currencyById(RIAL).price;

  const priceAt = (pair: Pair, at: number): number => {
    const worth = pair.base.id === TETHER ? 1 : inTether(pair.base, at);
    return (shifts.get(pair.id) ?? [])
      .filter((shift) => shift.at <= at)
      .reduce(
        (price, { factor }) => price * factor,
        pair.quote.id === TETHER ? worth : worth * tetherInRial(at),
      );
  };

  /** Generated order book rows around a price. Most rows stay when the price changes a little. */
  const offers = (pair: Pair, side: 'buy' | 'sell', price: number, at: number): Level[] => {
    const sign = side === 'buy' ? -1 : 1;
    const gap = Math.max(price * 0.0004, 2 / 10 ** pair.priceDecimals);
    // On a fixed price grid, a price change adds and removes a few rows instead of moving all.
    const grid =
      10 ** Math.floor(Math.log10(gap)) * (gap / 10 ** Math.floor(Math.log10(gap)) > 4 ? 5 : 2);
    const first = side === 'buy' ? Math.floor(price / grid) - 1 : Math.ceil(price / grid) + 1;
    const typical = pair.dayVolume / 2500 / price;
    const levels: Level[] = [];
    for (let i = 0; levels.length < LEVELS && i < LEVELS * 3; i++) {
      const cell = first + sign * i;
      if (cell <= 0) break;
      const age = Math.floor(at / 12_000 + chance(state.seed, pair.id, cell));
      const luck = chance(state.seed, pair.id, cell, age);
      if (luck < 0.25 && i > 0) continue;
      const offered = round(
        (cell + chance(state.seed, pair.id, cell, 1) * 0.4) * grid,
        pair.priceDecimals,
      );
      const size = typical * (0.15 + 2.5 * luck ** 3) * (1 + i / 12);
      const amount = Math.max(round(size, pair.base.precision), 10 ** -pair.base.precision);
      if (offered > 0 && levels.at(-1)?.price !== offered) levels.push({ price: offered, amount });
    }
    return levels;
  };

  /** `last` is the price of the last trade, `looks` the number of sampling steps in one candle. */
  const candles = (
    pair: Pair,
    seconds: number,
    count: number,
    last: number,
    looks = 8,
  ): Candle[] => {
    const now = Date.now();
    const current = Math.floor(now / 1000 / seconds) * seconds;
    return Array.from({ length: count }, (_, i) => {
      const time = current - (count - 1 - i) * seconds;
      const end = Math.min(now, (time + seconds) * 1000);
      const steps = Array.from({ length: looks + 1 }, (_, k) =>
        priceAt(pair, time * 1000 + ((end - time * 1000) * k) / looks),
      );
      if (i === count - 1) steps.push(last);
      const prices = steps.map((price) => round(price, pair.priceDecimals));
      const volume =
        (pair.dayVolume / prices[0]) * (seconds / DAY) * (0.4 + chance(state.seed, pair.id, time));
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

  /** Statistics of the last 24 hours. */
  const statistics = (pair: Pair, last: number) => {
    const hours = candles(pair, 3600, 25, last, 2);
    const { open } = hours[0];
    const quoteVolume = pair.dayVolume * (0.95 + 0.1 * chance(state.seed, pair.id));
    return {
      open,
      close: last,
      highest: Math.max(last, ...hours.map((hour) => hour.high)),
      lowest: Math.min(last, ...hours.map((hour) => hour.low)),
      changePercent: round((last / open - 1) * 100, 2),
      baseVolume: round(quoteVolume / last, pair.base.precision),
      quoteVolume: round(quoteVolume, pair.quote.precision),
    };
  };

  return {
    priceAt,
    offers,
    candles,
    statistics,
    /** Sets a market's price immediately; the random walk continues from there. */
    set: (pair: Pair, price: number, at: number) => {
      const shift = { at, factor: price / priceAt(pair, at) };
      shifts.set(pair.id, [...(shifts.get(pair.id) ?? []), shift]);
    },
    /** Discards manually set prices and restarts the random walk. */
    clear: () => {
      startedAt = Date.now();
      starts.clear();
      shifts.clear();
    },
  };
};
