/*
 * Lays out the order book: asks, last trade price and bids below each other, or asks and bids side
 * by side for the dual form, with the weight of both sides underneath. Both lists get the same
 * settings, and a pressed price goes to `onOrderbookClick`.
 */
import { memo } from 'react';
import { ORDERBOOK_ROW_HEIGHT, OrderbookList, OrdersWeight } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { PartOfControl } from '#/kit/SvPressable';
import { ListLayout } from '#/layouts';
import { OrderbookExtension } from '#/models/orderbook';
import type { Pair } from '#/models/pair';
import type { OrderbookRow } from '#/services/core/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderbookMarketPrice } from './OrderbookMarketPrice';

type OrderbookViewWrapperProps = {
  pair: Pair;
  /** Best price first. */
  buyList: OrderbookRow[];
  /**
   * Best price first too, so asks of 101, 102 and 103 come in that order. The inverted list then
   * draws 101 at the bottom.
   */
  sellList: OrderbookRow[];
  /** The number of rows per side; by default all. */
  count?: number;
  isLoading: boolean;
  /**
   * Used only if `isAll` is false. It includes 1 for a border, which is subtracted below: 309
   * leaves 308, or 14 rows of 22.
   */
  height: number;
  showBuy: boolean;
  showSell: boolean;
  /**
   * Needs `count`, because the minimum height of each list is 0 without it.
   */
  isAll: boolean;
  dualForm?: boolean;
  onOrderbookClick: (price: number) => void;
};

/**
 * Without a comparison of its own, `memo` checks each prop by identity. `OrderbookData` therefore
 * memoizes both lists and the press handler.
 */
export const OrderbookViewWrapper = memo(
  ({
    pair,
    buyList,
    sellList,
    count = 0,
    isLoading,
    height,
    showBuy,
    showSell,
    isAll,
    dualForm,
    onOrderbookClick,
  }: OrderbookViewWrapperProps) => {
    // The height must not depend on the loaded rows: the order form's submit button would move.
    const sideHeight = isAll ? count * ORDERBOOK_ROW_HEIGHT : height - 1;
    // The loading state gets the same height as the rows, so nothing moves when they arrive.
    const side = {
      baseCurrencyPrecision: pair.baseCurrency.precision,
      quoteCurrencyPrecision: pair.quoteCurrency.precision,
      loading: isLoading,
      loadingProps: {
        style: { height: sideHeight, gap: 0, justifyContent: 'space-around' as const },
      },
      style: [
        !dualForm && { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' as const },
        isAll ? { minHeight: sideHeight } : { height: sideHeight },
      ],
      onPress: onOrderbookClick,
    };
    const text = useText();
    const priceOf = (row?: OrderbookRow) =>
      row ? OrderbookExtension.priceStr(row, pair.quoteCurrency.precision) : EMPTY_STRING;
    // With both sides shown, the rows are limited by `count` and don't scroll. A single side has a
    // fixed height and scrolls inside it.
    const scrolling = { scrollEnabled: !isAll, nestedScrollEnabled: true };

    // Counts as empty only after loading and if both sides have no rows; a book with one side is
    // still shown.
    return (
      <ListLayout isEmpty={!isLoading && !buyList.length && !sellList.length}>
        {/* A single element for screen readers: the rows change too fast to be read out. */}
        <PartOfControl value>
          <SvView
            accessible
            role="img"
            aria-label={text('orderBookSummary', {
              ask: priceOf(sellList[0]),
              bid: priceOf(buyList[0]),
            })}
            style={[
              Boolean(dualForm) && GlobalStyles.flexRow,
              Boolean(dualForm) && GlobalStyles.gp1,
            ]}
          >
            {showSell ? (
              <OrderbookList
                {...side}
                orderbooks={sellList}
                reverse={dualForm}
                // Renders the best ask at the bottom; without `dualForm`, the last price is below.
                flatListProps={{ ...scrolling, inverted: true }}
              />
            ) : null}
            {dualForm ? null : <OrderbookMarketPrice pair={pair} onPress={onOrderbookClick} />}
            {showBuy ? (
              <OrderbookList {...side} orderbooks={buyList} flatListProps={scrolling} />
            ) : null}
          </SvView>
        </PartOfControl>
        <OrdersWeight
          buyOrders={buyList}
          sellOrders={sellList}
          loading={isLoading}
          style={GlobalStyles.mt1}
        />
      </ListLayout>
    );
  },
);
