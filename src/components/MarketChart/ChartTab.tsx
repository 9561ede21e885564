/*
 * Builds the chart tabs of a market: a web page with the `sorvena` source, a second page with the
 * user's preferred source if the pair has an international symbol, and the depth chart. The tab
 * list is memoised because its elements hold the open web pages.
 */
import { memo, useMemo } from 'react';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { useDefaultChartPrefs } from '#/data/app/preferences';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { useIsNarrow } from '#/data/ui/window';
import { SvTabView } from '#/kit';
import type { TabViewTab } from '#/kit/SvTabView';
import type { ChartSourceName, Pair } from '#/models/pair';
import { ChartWebview } from './ChartWebview';
import { lazyChart } from './LazyChart';

/**
 * Created once at module level: a component created during render would be a new type each time
 * and would lose its state.
 */
const MarketDepthChart = lazyChart(
  async () => (await import('#/components/charts')).MarketDepthChart,
);

/** The server sends this text for a missing symbol. */
const NO_SYMBOL = 'null';
const FILL = { flex: 1 };

type ChartTabProps = { pair: Pair; disableAutowidth?: boolean };

export const ChartTab = memo(({ pair, disableAutowidth }: ChartTabProps) => {
  const text = useText({ namespace: 'market' });
  const { dark } = useAppTheme();
  const { pref } = useDefaultChartPrefs();
  const navigation = useAppNavigation();
  const isNarrow = useIsNarrow();
  const { pairId, tvSymbol } = pair;
  // Decides both whether the `trending` tab exists and whether it may be the default.
  const hasGlobalChart = tvSymbol.international !== NO_SYMBOL;

  // Open chart pages don't follow a change of the theme or the preferred source.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list would reload the pages
  const tabs = useMemo(() => {
    const page = (path: string, title: string, source: ChartSourceName): TabViewTab => {
      const url = pair.tvUrl(source, dark);
      // The full screen gets the very URL of the embedded page, so both show the same source and
      // theme.
      const openFullScreen = () => navigation.navigate('CHART', { pairId, url });
      return { path, title, component: <ChartWebview url={url} onPress={openFullScreen} /> };
    };
    // The first page has a fixed source; `pref` affects only the second.
    return [
      page('sorvena', text('chart.sorvena'), 'sorvena'),
      ...(hasGlobalChart ? [page('trending', text('chart.global'), pref)] : []),
      {
        path: 'marketDepth',
        title: text('chart.marketDepth'),
        component: <MarketDepthChart pair={pair} />,
      },
    ];
  }, [pairId, tvSymbol]);

  // The default must be an existing tab, so a pair without a global chart opens on `sorvena`. The
  // tether and rial pair opens there as well, even if it has a global chart.
  return (
    <SvTabView
      isV2
      tabs={tabs}
      defaultActiveTab={pairId === TETHER_RIAL_PAIR_ID || !hasGlobalChart ? 'sorvena' : 'trending'}
      autoWidth={!disableAutowidth}
      tabBarViewControllerProps={{ variant: isNarrow ? 'subtitle2-medium' : 'body1-medium' }}
      style={FILL}
      contentContainerStyle={FILL}
    />
  );
});
