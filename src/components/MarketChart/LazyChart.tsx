import { type ComponentType, lazy, Suspense } from 'react';
import { SvActivityIndicator } from '#/kit';
import { loadPatiently } from '#/utils/loadPatiently';

const loading = <SvActivityIndicator size="small" />;

/** A chart whose drawing code is loaded when the first one is shown. */
export const lazyChart = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Chart = lazy(async () => ({ default: await loadPatiently(load) }));
  // biome-ignore lint/correctness/noComponentHookFactories: called once a chart, while its module loads
  const LazyChart = (props: Props) => (
    <Suspense fallback={loading}>
      <Chart {...(props as React.ComponentProps<typeof Chart>)} />
    </Suspense>
  );
  return LazyChart;
};
