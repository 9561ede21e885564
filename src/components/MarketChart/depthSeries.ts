import { OrderbookFunctions } from '#/models/orderbook';
import type { OrderbookRow } from '#/services/core/types';

/** `y1`, `y2`: cumulative buys and sells from the best price on. `y3` marks the last price. */
export type DepthPoint = { x: number; y1?: number; y2?: number; y3?: number };

const MARKER_SHARE = 1.2;

const deepest = (levels: OrderbookRow[]) => levels.at(-1)?.cumulative.amount ?? 0;

/** Both lists are sorted by price, highest first. */
export const depthSeries = (
  buyList: readonly OrderbookRow[],
  sellList: readonly OrderbookRow[],
  lastPrice?: number,
): DepthPoint[] => {
  const buys = OrderbookFunctions.calcCumulative([...buyList].reverse());
  const sells = OrderbookFunctions.calcCumulative(sellList);
  if (!buys.length && !sells.length) return [];
  const marker = MARKER_SHARE * Math.max(deepest(buys), deepest(sells));
  return [
    ...buys.map(({ price, cumulative }) => ({ x: price, y1: cumulative.amount })),
    ...sells.map(({ price, cumulative }) => ({ x: price, y2: cumulative.amount })),
    ...(lastPrice ? [{ x: lastPrice, y3: marker }] : []),
  ];
};
