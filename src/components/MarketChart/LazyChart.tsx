import type { ComponentType } from 'react';
import { createLater, useLater } from '#/data/ui/later';
import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const ChartLoading = () => (
  <SvView style={GlobalStyles.center}>
    <SvActivityIndicator size="small" />
  </SvView>
);

/** Creates a chart component whose code is loaded on first use. */
export const lazyChart = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const chart = createLater(load);
  // biome-ignore lint/correctness/noComponentHookFactories: called once per chart, when its module is loaded
  const LazyChart = (props: Props) => {
    const Chart = useLater(chart);
    return Chart ? <Chart {...props} /> : <ChartLoading />;
  };
  return LazyChart;
};
