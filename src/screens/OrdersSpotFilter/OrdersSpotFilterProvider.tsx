/*
 * Creates the filter's provider and hook, tied to the ORDERS_SPOT route.
 */
import { createOrderFilter } from '#/components';

export const [OrdersSpotFilterProvider, useOrdersSpotFilterContext] =
  createOrderFilter('ORDERS_SPOT');
