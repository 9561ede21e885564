import { memo } from 'react';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { useWindowSize } from '#/platform/windowSize';
import { ChartQuorrel } from './ChartQuorrel';
import { ChartTab } from './ChartTab';

type MarketChartProps = {
  pair?: Pair | null;
  width?: number;
  height?: number;
  /** Stretches the tabs over the full width. */
  fullwidthTabs?: boolean;
  /** Loads the chart only after the transition of the screen. */
  loadAfterTransition?: boolean;
};

/** The charts of a market, or the value history of a savings box. */
export const MarketChart = memo(
  ({ pair, width, height, fullwidthTabs, loadAfterTransition }: MarketChartProps) => {
    const { width: windowWidth } = useWindowSize();
    const hasMovedIn = useTransitionEnd();
    const isShown = hasMovedIn || !loadAfterTransition;

    const chart = (shownPair: Pair) =>
      shownPair.cryptoBox ? (
        <ChartQuorrel currencyId={shownPair.baseCurrency.currencyId} />
      ) : (
        <ChartTab pair={shownPair} disableAutowidth={fullwidthTabs} />
      );

    return (
      <SvView style={{ width: width ?? windowWidth, height: height ?? '100%' }}>
        {pair && isShown && chart(pair)}
      </SvView>
    );
  },
);
