/**
 * Holds the relative paths of the margin requests. The two per-currency limits share the prefix
 * built here: account 5 and currency 9 give 'margins/accounts/5/balances/9', to which each
 * endpoint adds its own ending.
 */
const balance = (accountId: number, currencyId: number) =>
  `margins/accounts/${accountId}/balances/${currencyId}`;

export const GET_RATIO_EP = (accountId: number) => `margins/accounts/${accountId}/ratio/`;
export const GET_MAX_LEVERAGE_EP = 'margins/max_lever/';
export const GET_ALLOWED_TRANSFER_IDS_EP = 'margins/allowed_transfer_ids/';
export const GET_ALLOWED_TRADING_PAIRS_EP = 'margins/allowed_trading_pairs/';
export const GET_MAX_TRANSFER_ALLOWED_EP = (accountId: number, currencyId: number) =>
  `${balance(accountId, currencyId)}/max_transfer_allowed/`;
export const USER_MAX_ALLOWED_DEBT_EP = (accountId: number, currencyId: number) =>
  `${balance(accountId, currencyId)}/max_debt_allowed/`;
export const GET_LIQUIDATION_HISTORY = 'margins/liquidation/summaries/';
export const CREATE_MARGIN_ACCOUNT = 'users/accounts';
