import Big from 'big.js';
import { type Market, pairById } from './market';
import { FEES } from './orderMoney';
import type { Person } from './people';
import type { State } from './state';
import { rialPrice } from './worth';

/** The more somebody has traded in 90 days (in rial), the lower the fee, in per cent. */
export const FEE_LEVELS = [1, 0.9, 0.8, 0.65, 0.5].map((part, i) => ({
  id: i + 1,
  name: `VIP ${i}`,
  lessThan: 10 ** (i + 9),
  maker: Number((FEES.rial.maker * part).toFixed(3)),
  taker: Number((FEES.rial.taker * part).toFixed(3)),
}));

const DAY = 86_400_000;

/** Worth in rial of what a person has traded. */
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
