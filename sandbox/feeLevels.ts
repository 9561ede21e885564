import Big from 'big.js';
import { type Market, pairById } from './market';
import { FEES } from './orderMoney';
import type { Person } from './people';
import type { State } from './state';
import { rialPrice } from './worth';

/**
 * Fees in percent. A user has the first level whose `lessThan` (in rials) is above their turnover
 * of the last 90 days.
 */
export const FEE_LEVELS = [1, 0.9, 0.8, 0.65, 0.5].map((part, i) => ({
  id: i + 1,
  name: `VIP ${i}`,
  lessThan: 10 ** (i + 9),
  maker: Number((FEES.rial.maker * part).toFixed(3)),
  taker: Number((FEES.rial.taker * part).toFixed(3)),
}));

const DAY = 86_400_000;

/** Value in rials of the user's trades in the last `days` days. */
export const turnover = (state: State, market: Market, person: Person, days: number): number =>
  [...state.orders.values()]
    .filter((order) => order.personId === person.id && order.updatedAt > Date.now() - days * DAY)
    .reduce(
      (sum, order) =>
        sum.plus(order.paid.times(rialPrice(market, pairById(order.pairId).quote.id))),
      new Big(0),
    )
    .round()
    .toNumber();

export const levelOf = (volume: number): number => {
  const level = FEE_LEVELS.findIndex(({ lessThan }) => volume < lessThan);
  return level < 0 ? FEE_LEVELS.length - 1 : level;
};
