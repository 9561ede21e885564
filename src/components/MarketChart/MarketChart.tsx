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
  /** The tabs share the whole width. */
  fullwidthTabs?: boolean;
  /** Waits until the screen has moved in. */
  loadAfterTransition?: boolean;
};

/** A market's charts; for a savings box what it was worth. */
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
