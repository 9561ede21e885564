export { OrdersSpotFilterProvider, useOrdersSpotFilterContext } from './OrdersSpotFilterProvider';
