import { orderbook2Transformer } from '#/services/core/transformers';
import type {
  OldOrderbookRow,
  OrderbookRow,
  Orderbook as OrderbookSides,
  ServerOrderbook,
  ServerOrderbookRow,
  Side,
} from '#/services/core/types';
import type { OrderRecord } from '#/services/user/types';
import { MathLib } from '#/utils/mathLib';
import { addComma, priceText } from '#/utils/numberUtils';
import { SearchingFunctions } from './currencyLookup';

const NOTHING_CUMULATED: OrderbookRow['cumulative'] = { amount: 0, avePrice: 0, percent: 0 };

type OrderbookInput = Omit<OldOrderbookRow, 'isForCurrentUser'> &
  Pick<OrderbookRow, 'orderSide'> & {
    isForCurrentUser?: boolean | number;
    cumulative?: OrderbookRow['cumulative'];
    pairId?: number;
  };

/** Display texts and colors of a price level, for plain `OrderbookRow` objects. */
export const OrderbookExtension = {
  isBuy: ({ orderSide }: Pick<OrderbookRow, 'orderSide'>): boolean => orderSide === 'BUY',
  amountStr: ({ amount }: Pick<OrderbookRow, 'amount'>, precision?: number): string =>
    addComma(amount, { precision }),
  priceStr: ({ price }: Pick<OrderbookRow, 'price'>, precision?: number): string =>
    priceText(price, precision),
  primaryColor: (row: Pick<OrderbookRow, 'orderSide'>) =>
    OrderbookExtension.isBuy(row) ? 'textSuccess' : 'textError',
} as const;

/** A price level of a market's order book. */
export class Orderbook implements OrderbookRow {
  readonly price: number;
  readonly amount: number;
  readonly totalPrice: number;
  readonly isForCurrentUser: boolean;
  readonly percentage: number;
  readonly id: string;
  readonly cumulative: OrderbookRow['cumulative'];
  readonly orderSide: Side;
  readonly pairId: number;

  constructor(row: OrderbookInput) {
    this.price = row.price;
    this.amount = row.amount;
    this.totalPrice = row.totalPrice;
    this.isForCurrentUser = Boolean(row.isForCurrentUser);
    this.percentage = row.percentage;
    this.id = row.id;
    this.cumulative = row.cumulative ?? NOTHING_CUMULATED;
    this.orderSide = row.orderSide;
    this.pairId = row.pairId ?? 0;
  }

  isBuy() {
    return OrderbookExtension.isBuy(this);
  }

  amountStr(precision?: number) {
    return OrderbookExtension.amountStr(this, precision);
  }

  priceStr(precision?: number) {
    return OrderbookExtension.priceStr(this, precision);
  }

  primaryColor() {
    return this.isBuy() ? 'success' : 'error';
  }

  amountPrecision(): number {
    const precision = SearchingFunctions.findPairById(this.pairId)?.baseCurrency.precision ?? 0;
    return Number(MathLib.applyPrecision(this.amount, precision));
  }
}

export type OpenOrder = Pick<OrderRecord, 'status' | 'price' | 'side' | 'pairId'>;

const NO_ROWS: OrderbookRow[] = [];
export const EMPTY_ORDERBOOK: OrderbookSides = { buys: NO_ROWS, sells: NO_ROWS };

/** Levels whose amount is 0 at the base currency's precision are left out of the order book. */
const isFilled = (level: ServerOrderbookRow, basePrecision: number): boolean =>
  Number(MathLib.applyPrecision(Number(level[1]), basePrecision)) > 0;

/** Prices at which the user has an open order on one side of a market. */
const ownPrices = (side: Side, pairId?: number, openOrders: readonly OpenOrder[] = []) =>
  new Set(
    openOrders
      .filter((order) => order.status === 'OPEN' && order.side === side && order.pairId === pairId)
      .map(({ price }) => price),
  );

const isUnchanged = (row: OrderbookRow, level: ServerOrderbookRow, isOwn: boolean): boolean =>
  row.amount === Number(level[1]) &&
  row.totalPrice === Number(level[2]) &&
  row.percentage === Number(level[5]) &&
  row.isForCurrentUser === isOwn;

const buildSide = (
  levels: readonly ServerOrderbookRow[] = [],
  side: Side,
  basePrecision: number,
  own: ReadonlySet<number | undefined>,
  previous: OrderbookRow[],
): OrderbookRow[] => {
  const known = new Map(previous.map((row) => [row.price, row]));
  const rows = levels.flatMap((level) => {
    const price = Number(level[0]);
    const isForCurrentUser = own.has(price);
    const before = known.get(price);
    // If two levels have the same price, only the first may reuse the previous row.
    known.delete(price);
    if (before && isUnchanged(before, level, isForCurrentUser)) return before;
    if (!isFilled(level, basePrecision)) return [];
    const row = { ...orderbook2Transformer(level, side), isForCurrentUser };
    return before ? { ...row, id: before.id } : row;
  });
  const isSame = rows.length === previous.length && rows.every((row, i) => row === previous[i]);
  return isSame ? previous : rows;
};

export const OrderbookFunctions = {
  /**
   * The rows of an order book, marked where the user has an open order. Unchanged levels keep their
   * row object from `previous` (rows of the same precision), so that only changed rows re-render.
   */
  generatePureList(
    basePrecision: number,
    book?: ServerOrderbook | null,
    pairId?: number,
    openOrders?: readonly OpenOrder[],
    previous: OrderbookSides = EMPTY_ORDERBOOK,
  ): OrderbookSides {
    if (!book) return EMPTY_ORDERBOOK;
    const build = (levels: ServerOrderbookRow[] | undefined, side: Side, before: OrderbookRow[]) =>
      buildSide(levels, side, basePrecision, ownPrices(side, pairId, openOrders), before);
    return {
      buys: build(book.buys, 'BUY', previous.buys),
      sells: build(book.sells, 'SELL', previous.sells),
    };
  },

  /**
   * The best price for an order of each side: the lowest ask for `BUY`, the highest bid for `SELL`;
   * 0 if there is none.
   */
  bestPrices(basePrecision: number, book?: ServerOrderbook | null): Record<Side, number> {
    const priceOfFirst = (levels: ServerOrderbookRow[] = []) =>
      Number(levels.find((level) => isFilled(level, basePrecision))?.[0] ?? 0);
    // Both sides are sorted from the highest price to the lowest.
    return {
      BUY: priceOfFirst([...(book?.sells ?? [])].reverse()),
      SELL: priceOfFirst(book?.buys),
    };
  },

  /** Accumulates the depth from the last row to the first, and returns the rows in that order. */
  calcCumulative(rows: readonly OrderbookRow[] = []): OrderbookRow[] {
    let amount = 0;
    let total = 0;
    let percent = 0;
    return [...rows].reverse().map((row) => {
      amount += row.amount;
      total += row.totalPrice;
      percent = Math.min(percent + row.percentage, 100);
      return { ...row, cumulative: { amount, percent, avePrice: Math.floor(total / amount) } };
    });
  },
};
