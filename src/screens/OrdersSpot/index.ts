export { OrdersSpotProvider, useOrdersSpotContext } from './OrdersSpotProvider';
