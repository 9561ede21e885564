/**
 * Builds the portfolio request paths; a missing or zero day count reads as `last_day`.
 */
export const GET_PORTFOLIO_EP = (days?: number): string =>
  `portfolio/user/equivalent/me/${days || 'last_day'}`;
export const OVERVIEW_DATA_EP = 'portfolio/v1/user/pnl/';
export const ACCOUNTS_DATA_EP = (accountId?: number): string =>
  `portfolio/v1/accounts/${accountId}/pnl/`;
