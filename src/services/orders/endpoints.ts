/**
 * Holds the path for cancelling spot orders in bulk.
 */
export const CANCEL_ALL_ORDERS_EP = 'orders/spot/cancel/all';
