/*
 * Stacks the sections of the market page, from the overview and chart down to the risk statement.
 * Nothing but the pair id is passed down to them.
 */
import { MarketChart } from '#/components';
import { useSearchPairById } from '#/data/markets/pairs';
import { SvDivider } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { MarketInfoView } from './info/MarketInfoView';
import { MarketOverviewView } from './MarketOverviewView';
import { PairRiskStatement } from './PairRiskStatement';

/**
 * The chart's height as a share of the window's width: a window 400 wide gives a chart 300 high.
 */
const CHART_PROPORTION = 0.75;

const MarketChartView = ({ pairId }: { pairId: number }) => {
  const { width } = useWindowSize();
  return (
    <MarketChart
      pair={useSearchPairById(pairId)}
      width={width}
      height={width * CHART_PROPORTION}
      fullwidthTabs
      loadAfterTransition
    />
  );
};

export const MarketView = ({ pairId }: { pairId: number }) => (
  <>
    <MarketOverviewView pairId={pairId} />
    <SvDivider size={4} />
    <MarketChartView pairId={pairId} />
    <SvDivider size={4} />
    <MarketInfoView pairId={pairId} />
    <PairRiskStatement pairId={pairId} />
  </>
);
