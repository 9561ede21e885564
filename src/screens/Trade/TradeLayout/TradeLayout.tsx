import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { FormScrollView } from '#/layouts';
import { TradeLayoutChartView } from './TradeLayoutChartView';
import {
  DEFAULT_TRADE_LAYOUT_PARAMS,
  TradeLayoutProvider,
  type TradeLayoutProviderProps,
} from './TradeLayoutContext';
import { TradeLayoutView, type TradeLayoutViewProps } from './TradeLayoutView';

type TradeLayoutProps = TradeLayoutProviderProps & Omit<TradeLayoutViewProps, 'upChart'>;

/** The page for trading one market with one account. */
export const TradeLayout = ({
  pairId,
  side,
  arrival,
  accountType,
  ...viewProps
}: TradeLayoutProps) => {
  const page = useRef<ScrollView>(null);
  useFocusScrollTop(page);

  return (
    <TradeLayoutProvider
      pairId={pairId || DEFAULT_TRADE_LAYOUT_PARAMS.pairId}
      side={side}
      arrival={arrival}
      accountType={accountType}
    >
      <FormScrollView ref={page}>
        <TradeLayoutView {...viewProps} upChart={<TradeLayoutChartView side="up" />} />
      </FormScrollView>
      <TradeLayoutChartView side="down" />
    </TradeLayoutProvider>
  );
};
