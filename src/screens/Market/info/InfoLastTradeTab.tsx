/*
 * Lists a market's trades under titles for price, amount and time. `InfoLastTradeTab` loads them
 * and chooses between the failure view, placeholder rows and the list; the titles stay in place
 * while loading. The trade model supplies the colour and the formatted texts, and the market
 * supplies the precision of the amount.
 */
import { memo } from 'react';
import { PaginatedListFailed } from '#/components';
import {
  usePairBaseCurrencyName,
  usePairBaseCurrencyPrecision,
  usePairQuoteCurrencyName,
} from '#/data/markets/pairs';
import { useTrades } from '#/data/markets/trades';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { Trade } from '#/models/trade';
import { GlobalStyles } from '#/theme/globalStyles';
import { Captions } from './Captions';
import { LoadingRows } from './LoadingRows';

/**
 * The price is titled with the quote currency and the amount with the base currency, as one unit
 * of the base is priced in the quote.
 */
const TradesHeader = ({ pairId }: { pairId: number }) => {
  const text = useText();
  const price = text('priceName', { name: usePairQuoteCurrencyName(pairId) });
  const amount = text('nameAmount', { name: usePairBaseCurrencyName(pairId) });
  return (
    <Captions
      captions={[
        { title: price, align: 'start' },
        { title: amount, align: 'center' },
        { title: text('time'), align: 'end' },
      ]}
    />
  );
};

/**
 * `memo` skips rows whose trade object and precision are unchanged when the list renders again.
 * The height equals that of a row in `LoadingRows`, so nothing shifts when trades replace the
 * placeholders.
 */
const TradeRow = memo(({ trade, precision }: { trade: Trade; precision: number }) => (
  <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, { height: 26 }]}>
    <SvText
      variant="caption-regular"
      color={trade.color()}
      textAlign="left"
      style={GlobalStyles.flex}
    >
      {trade.priceStr()}
    </SvText>
    <SvText ltr variant="caption-regular" textAlign="center" style={GlobalStyles.flex}>
      {trade.amountStr(precision)}
    </SvText>
    <SvText variant="caption-regular" textAlign="right" style={GlobalStyles.flex}>
      {trade.timeStr()}
    </SvText>
  </SvView>
));

/**
 * The precision is read once for the list and passed down, so the rows need no hook of their own.
 */
const TradeList = ({ trades, pairId }: { trades: Trade[]; pairId: number }) => {
  const precision = usePairBaseCurrencyPrecision(pairId);
  return trades.map((trade) => <TradeRow key={trade.id} trade={trade} precision={precision} />);
};

export const InfoLastTradeTab = ({ pairId }: { pairId: number }) => {
  const { data, isLoading, error, refetch } = useTrades({ pairId });
  // The failure view needs an empty list as well as an error, so trades that are already loaded
  // stay visible when a later request fails.
  if (error && data.length === 0) return <PaginatedListFailed onRetry={refetch} />;
  return (
    <>
      <TradesHeader pairId={pairId} />
      {isLoading ? <LoadingRows columns={3} /> : <TradeList trades={data} pairId={pairId} />}
    </>
  );
};
