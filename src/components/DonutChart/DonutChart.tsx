import { lazyChart } from '#/components/MarketChart/LazyChart';
import { SvView } from '#/kit';
import type { DonutChartProps } from './Donut';

const Donut = lazyChart(async () => (await import('../charts')).Donut);

/** The chart's code is loaded when it is needed; its room is kept free, so that nothing moves then. */
export const DonutChart = (props: DonutChartProps) => (
  <SvView style={{ width: props.size, height: props.size, justifyContent: 'center' }}>
    <Donut {...props} />
  </SvView>
);
