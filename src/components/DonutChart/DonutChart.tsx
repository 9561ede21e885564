import { lazyChart } from '#/components/MarketChart/LazyChart';
import { SvView } from '#/kit';
import type { DonutChartProps } from './Donut';

const Donut = lazyChart(async () => (await import('../charts')).Donut);

/** It has its room before it is drawn. */
export const DonutChart = (props: DonutChartProps) => (
  <SvView style={{ width: props.size, height: props.size, justifyContent: 'center' }}>
    <Donut {...props} />
  </SvView>
);
