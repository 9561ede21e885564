import { useQuery } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { SvView } from '#/kit';
import { CoreChapar } from '#/services/core/coreChapar';
import type { NavDayRecord } from '#/services/core/types';
import { BASE_SPACE } from '#/theme/globalStyles';
import type { ChartPoint } from './CartesianChart';
import { lazyChart } from './LazyChart';

const CartesianChart = lazyChart(async () => (await import('#/components/charts')).CartesianChart);

/** The records have no dates: the first one is today's, and each further one is a day older. */
const navPoints = (history: NavDayRecord[] = []): ChartPoint[] =>
  history.map(({ navInIRR }, daysAgo) => {
    const date = new Date();
    date.setDate(date.getDate() - daysAgo);
    return { x: date.getTime(), y: navInIRR };
  });

/** The value of a savings box over the last days, in rial. */
export const ChartQuorrel = memo(({ currencyId }: { currencyId: number }) => {
  const { data, isPending } = useQuery({
    queryKey: ['crypto-box-nav-history', currencyId],
    queryFn: () => rejectIfFailed(CoreChapar.getNavHistory({ currencyId })),
  });
  const points = useMemo(() => navPoints(data?.data?.history), [data]);
  return (
    <SvView style={{ height: 300, flexShrink: 1 }}>
      {!isPending && <CartesianChart data={points} padding={4 * BASE_SPACE} />}
    </SvView>
  );
});
