import { lazyChart } from '#/components/MarketChart/LazyChart';
import { SvView } from '#/kit';
import type { DonutChartProps } from './Donut';

const Donut = lazyChart(async () => (await import('#/components/charts')).Donut);

/** Loads the chart's code on first use. The fixed size prevents a layout shift when it appears. */
export const DonutChart = (props: DonutChartProps) => (
  <SvView style={{ width: props.size, height: props.size, justifyContent: 'center' }}>
    <Donut {...props} />
  </SvView>
);
