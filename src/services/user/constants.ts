/*
 * Maps the server's order status codes and preference names to the app's own. The two order tables
 * mirror each other, so a new status belongs in both.
 */
import type { OrderStatus, PreferenceFlagKey } from './types';

/**
 * `Partial` because the server may send a code that is not listed; the lookup then gives
 * undefined.
 */
export const ORDER_STATUS_SERVER_CLIENT_MAP: Partial<Record<number, OrderStatus>> = {
  1: 'OPEN',
  2: 'CANCELED',
  3: 'EXECUTED',
  4: 'PARTIALLY_EXECUTED',
  5: 'PENDING',
  6: 'FAILED',
};

/**
 * `ALL` exists only in this direction, as a filter value; no order has it as its status.
 */
export const ORDER_STATUS_CLIENT_SERVER_MAP: Record<OrderStatus | 'ALL', number> = {
  ALL: 0,
  OPEN: 1,
  CANCELED: 2,
  EXECUTED: 3,
  PARTIALLY_EXECUTED: 4,
  PENDING: 5,
  FAILED: 6,
};

/** Server name of each flag. A flag with an empty name needs no consent and is loaded as true. */
export const PREFERENCE_FLAGS_KEY_MAP: Record<PreferenceFlagKey, string> = {
  'cross-margin': 'disclaimer_margin_filled',
  'isolated-margin': 'disclaimer_isolatedMargin_filled',
  'spot-grid': 'disclaimer_spotGrid_filled',
  'spot-trade': '',
  'crypto-deposit-withdraw': '',
  'rial-deposit-withdraw': '',
  ai: 'disclaimer_ai_filled',
  favoriteAddress: 'show_favorite_address_message',
  martingale: 'disclaimer_martingale_filled',
  rebalance: 'disclaimer_rebalance_filled',
  whitelist: 'disclaimer_whitelist_filled',
};
