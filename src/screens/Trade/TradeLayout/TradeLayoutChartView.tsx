import { memo } from 'react';
import { MarketChart } from '#/components';
import { SvCollapse, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { useWindowSize } from '#/platform/windowSize';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeLayoutContext } from './TradeLayoutContext';

const PAGE_PADDING = 32;
const HEIGHT_OF_WIDTH = 0.8;

/** A collapsed chart gets no market, so it loads nothing. */
const ChartBox = memo(
  ({ pair, isOpen }: { pair: Pair; isOpen: boolean }) => {
    const { width } = useWindowSize();
    return (
      <SvCollapse open={isOpen}>
        <SvView style={[GlobalStyles.px4, GlobalStyles.pb3]}>
          <MarketChart
            fullwidthTabs
            pair={isOpen ? pair : undefined}
            width={width - PAGE_PADDING}
            height={width * HEIGHT_OF_WIDTH}
          />
        </SvView>
      </SvCollapse>
    );
  },
  (before, after) => before.isOpen === after.isOpen && before.pair.pairId === after.pair.pairId,
);

/**
 * Renders the chart if the user has chosen this position for it: "up" is inside the scrollable
 * page, "down" is below it.
 */
export const TradeLayoutChartView = ({ side }: { side: 'up' | 'down' }) => {
  const { pair, chartIsOpen } = useTradeLayoutContext();
  const chartPosition = useAppSelector(PrefsSelectors.chartPositionSelector);
  return chartPosition === side ? <ChartBox pair={pair} isOpen={chartIsOpen} /> : null;
};
