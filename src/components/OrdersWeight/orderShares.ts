import type { OrderbookRow } from '#/services/core/types';

type Level = Pick<OrderbookRow, 'totalPrice'>;

const COUNTED_ROWS = 100;
/** Far below one percent: it takes away the traces of binary sums, which would round 50 up to 51. */
const DECIMALS = 6;

const totalOf = (levels: readonly Level[]): number =>
  levels.slice(0, COUNTED_ROWS).reduce((sum, { totalPrice }) => sum + totalPrice, 0);

/** The buyers' share of what both sides offer, in percent, and both sides' whole numbers. */
export const orderShares = (buyOrders: readonly Level[], sellOrders: readonly Level[]) => {
  const buyValue = totalOf(buyOrders);
  const total = buyValue + totalOf(sellOrders);
  const share = total > 0 ? Number(((buyValue / total) * 100).toFixed(DECIMALS)) : 50;
  const buyLabel = Math.ceil(share);
  return { share, buyLabel, sellLabel: 100 - buyLabel };
};
