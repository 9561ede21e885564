/*
 * Puts the trade page together inside one provider, because the scroller, the view and the charts
 * all read its context. The chart has two places, in the scroller and below it, and at most one of
 * them renders, depending on the user's preference.
 */
import { TradeLayoutChartView } from './TradeLayoutChartView';
import {
  DEFAULT_TRADE_LAYOUT_PARAMS,
  TradeLayoutProvider,
  type TradeLayoutProviderProps,
} from './TradeLayoutContext';
import { TradeLayoutView, type TradeLayoutViewProps } from './TradeLayoutView';
import { TradeScroller } from './TradeScroller';

/**
 * The page fills upChart itself, so callers can't pass it.
 */
type TradeLayoutProps = TradeLayoutProviderProps & Omit<TradeLayoutViewProps, 'upChart'>;

/** The page for trading one market with one account. */
export const TradeLayout = ({
  pairId,
  side,
  arrival,
  accountType,
  ...viewProps
}: TradeLayoutProps) => (
  <TradeLayoutProvider
    pairId={pairId || DEFAULT_TRADE_LAYOUT_PARAMS.pairId}
    side={side}
    arrival={arrival}
    accountType={accountType}
  >
    <TradeScroller>
      <TradeLayoutView {...viewProps} upChart={<TradeLayoutChartView side="up" />} />
    </TradeScroller>
    <TradeLayoutChartView side="down" />
  </TradeLayoutProvider>
);
