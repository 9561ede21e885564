import { createOrderFilter } from '#/components/OrderFilter/createOrderFilter';

export const [OrdersSpotFilterProvider, useOrdersSpotFilterContext] =
  createOrderFilter('ORDERS_SPOT');
