import { memo, useDeferredValue, useMemo } from 'react';
import type { AccountType } from '#/constants/enums';
import { useOrderbook } from '#/data/markets/orderbook';
import { useLatest } from '#/data/ui/timing';
import type { Pair } from '#/models/pair';
import { OrderbookViewWrapper } from './OrderbookViewWrapper';
import { panelHeight } from './panelHeight';

type OrderbookDataProps = {
  pair: Pair;
  showBuy: boolean;
  showSell: boolean;
  isAll: boolean;
  dualForm?: boolean;
  /** The number of rows per side; by default all. */
  count?: number;
  isFocused: boolean;
  accountType: AccountType;
  isCreditEnable: boolean;
  onOrderbookClick: (price: number) => void;
};

const SHOWN = [
  'showBuy',
  'showSell',
  'isAll',
  'dualForm',
  'count',
  'isFocused',
  'accountType',
  'isCreditEnable',
] as const;

export const OrderbookData = memo(
  ({ count, isFocused, onOrderbookClick, ...props }: OrderbookDataProps) => {
    const { pair, accountType, isCreditEnable } = props;
    const { buyList, sellList, isLoading } = useOrderbook({
      pair,
      accountType,
      showUserOrders: true,
      pause: !isFocused,
    });
    // Rendering a new order book must not delay typing in the order form next to it.
    const book = useDeferredValue(
      useMemo(() => ({ buyList, sellList, isLoading }), [buyList, sellList, isLoading]),
    );

    // Both sides are sorted by descending price: the best bid comes first, the best ask last.
    const buyRows = useMemo(() => book.buyList.slice(0, count), [book.buyList, count]);
    const sellRows = useMemo(
      () => book.sellList.slice(count === undefined ? 0 : -count).reverse(),
      [book.sellList, count],
    );
    const latestClick = useLatest(onOrderbookClick);
    const press = useMemo(() => (price: number) => latestClick.current(price), [latestClick]);

    return (
      <OrderbookViewWrapper
        {...props}
        count={count}
        buyList={buyRows}
        sellList={sellRows}
        isLoading={book.isLoading}
        height={panelHeight(accountType, isCreditEnable)}
        onOrderbookClick={press}
      />
    );
  },
  (before, after) =>
    before.pair.pairId === after.pair.pairId && SHOWN.every((name) => before[name] === after[name]),
);
