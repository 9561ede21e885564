import type { ComponentType } from 'react';
import { createLazyModule, useLazyModule } from '#/data/ui/lazyModule';
import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const ChartLoading = () => (
  <SvView style={GlobalStyles.center}>
    <SvActivityIndicator size="small" />
  </SvView>
);

/** Creates a chart component whose code is loaded on first use. */
export const lazyChart = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const chart = createLazyModule(load);
  // biome-ignore lint/correctness/noComponentHookFactories: called once per chart, when its module is loaded
  const LazyChart = (props: Props) => {
    const Chart = useLazyModule(chart);
    return Chart ? <Chart {...props} /> : <ChartLoading />;
  };
  return LazyChart;
};
