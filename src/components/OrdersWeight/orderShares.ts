import type { OrderbookRow } from '#/services/core/types';

type Level = Pick<OrderbookRow, 'totalPrice'>;

const COUNTED_ROWS = 100;
/** Removes floating-point errors, because of which `Math.ceil` would turn 50% into 51%. */
const DECIMALS = 6;

const totalOf = (levels: readonly Level[]): number =>
  levels.slice(0, COUNTED_ROWS).reduce((sum, { totalPrice }) => sum + totalPrice, 0);

/** The buyers' share of the total value in percent, and rounded labels for both sides. */
export const orderShares = (buyOrders: readonly Level[], sellOrders: readonly Level[]) => {
  const buyValue = totalOf(buyOrders);
  const total = buyValue + totalOf(sellOrders);
  const share = total > 0 ? Number(((buyValue / total) * 100).toFixed(DECIMALS)) : 50;
  const buyLabel = Math.ceil(share);
  return { share, buyLabel, sellLabel: 100 - buyLabel };
};
