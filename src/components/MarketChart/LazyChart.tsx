import { type ComponentType, lazy, Suspense } from 'react';
import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { loadPatiently } from '#/utils/loadPatiently';

export const ChartLoading = () => (
  <SvView style={GlobalStyles.center}>
    <SvActivityIndicator size="small" />
  </SvView>
);

/** A chart whose drawing code is loaded when the first one is shown. */
export const lazyChart = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Chart = lazy(async () => ({ default: await loadPatiently(load) }));
  // biome-ignore lint/correctness/noComponentHookFactories: called once a chart, while its module loads
  const LazyChart = (props: Props) => (
    <Suspense fallback={<ChartLoading />}>
      <Chart {...(props as React.ComponentProps<typeof Chart>)} />
    </Suspense>
  );
  return LazyChart;
};
