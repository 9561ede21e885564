/**
 * Paths for networks and their tips, requested by TransactionChapar from different base URLs.
 */
export const GET_NETWORKS_EP = 'networks';
export const GET_NETWORK_TIPS_EP = 'tips';
