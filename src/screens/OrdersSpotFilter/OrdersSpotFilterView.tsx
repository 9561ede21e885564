/*
 * Renders the shared order filter form with the spot statuses. The hook is called inside the JSX
 * but unconditionally, and needs OrdersSpotFilterProvider above it.
 */
import { OrderFilterForm } from '#/components';
import { SPOT_STATUSES } from '#/data/money/orderLists';
import { SvCard } from '#/kit';
import { useOrdersSpotFilterContext } from './OrdersSpotFilterProvider';

export const OrdersSpotFilterView = () => (
  <SvCard fullscreen>
    <OrderFilterForm
      filter={useOrdersSpotFilterContext()}
      statuses={SPOT_STATUSES}
      cellWidth="30%"
      columnGap={40}
    />
  </SvCard>
);
