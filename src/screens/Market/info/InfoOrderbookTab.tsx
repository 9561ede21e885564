/*
 * Shows a market's order book: the weight of both sides on top, then buys and sells next to each
 * other. `useOrderbook` delivers both lists and is paused while the tab is out of sight. The
 * weight gets the whole lists, while the two columns get just the rows nearest to the current
 * price.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { OrderbookList, OrdersWeight, PaginatedListFailed } from '#/components';
import { useOrderbook } from '#/data/markets/orderbook';
import {
  usePairBaseCurrencyName,
  usePairBaseCurrencyPrecision,
  usePairQuoteCurrencyName,
  usePairQuoteCurrencyPrecision,
} from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { Captions } from './Captions';

const SHOWN_ROWS = 30;

/** The price columns of both sides are next to each other, so they share a title. */
const OrderbookHeader = memo(({ pairId }: { pairId: number }) => {
  const text = useText();
  const amount = text('nameAmount', { name: usePairBaseCurrencyName(pairId) });
  const price = text('priceName', { name: usePairQuoteCurrencyName(pairId) });
  return (
    <Captions
      captions={[
        { title: amount, align: 'start' },
        { title: price, align: 'center' },
        { title: amount, align: 'end' },
      ]}
    />
  );
});

export const InfoOrderbookTab = ({ pairId, isActive }: { pairId: number; isActive: boolean }) => {
  // Both flags are needed: this tab can be active under another screen, and a focused screen can
  // show another tab. The hook must stay on the left of `&&`, because `isActive && useIsFocused()`
  // would skip it on some renders and break the order of hooks.
  const isInFront = useIsFocused() && isActive;
  const precisions = {
    baseCurrencyPrecision: usePairBaseCurrencyPrecision(pairId),
    quoteCurrencyPrecision: usePairQuoteCurrencyPrecision(pairId),
  };
  const { buyList, sellList, isLoading, error, refetch } = useOrderbook({
    pair: { pairId, baseCurrency: { precision: precisions.baseCurrencyPrecision } },
    pause: !isInFront,
    showUserOrders: true,
  });
  // The sells arrive with the highest price first, so prices 103, 102, 101 become 101, 102, 103.
  // The spread makes a copy, since `reverse` would otherwise reorder the hook's own array in
  // place.
  const ascendingSells = useMemo(() => [...sellList].reverse(), [sellList]);
  // The cut must follow the reversal. Of 50 sells it keeps the 30 cheapest; cutting `sellList`
  // itself would keep the 30 dearest.
  const bestSells = useMemo(() => ascendingSells.slice(0, SHOWN_ROWS), [ascendingSells]);
  const bestBuys = useMemo(() => buyList.slice(0, SHOWN_ROWS), [buyList]);

  // One filled side is enough to keep the book on screen after an error.
  if (error && !buyList.length && !sellList.length) {
    return <PaginatedListFailed onRetry={refetch} />;
  }
  return (
    <>
      <OrdersWeight
        buyOrders={buyList}
        sellOrders={ascendingSells}
        style={[GlobalStyles.mt2, { height: 48 }]}
      />
      <OrderbookHeader pairId={pairId} />
      <SvView style={GlobalStyles.flexRow}>
        <OrderbookList {...precisions} orderbooks={bestBuys} loading={isLoading} reverse />
        <OrderbookList {...precisions} orderbooks={bestSells} loading={isLoading} />
      </SvView>
    </>
  );
};
