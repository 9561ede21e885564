import { OrderFilterForm } from '#/components/OrderFilter/OrderFilterForm';
import { SvCard } from '#/kit';
import { useOrdersSpotFilterContext } from './OrdersSpotFilterProvider';

export const OrdersSpotFilterView = () => (
  <SvCard fullscreen>
    <OrderFilterForm
      filter={useOrdersSpotFilterContext()}
      statuses={['OPEN', 'CANCELED', 'EXECUTED', 'PARTIALLY_EXECUTED']}
      cellWidth="30%"
      columnGap={40}
    />
  </SvCard>
);
