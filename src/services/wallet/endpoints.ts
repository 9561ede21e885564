/**
 * Holds the relative paths of the wallet requests. Where a path needs two ids, the account comes
 * before the currency; swapped arguments would still compile, as both are numbers.
 */
export const GET_WALLETS_EP = 'users/accounts';
export const GET_USER_FUND_DETAILS_EP = 'accounts/detail/';
export const GET_SINGLE_USER_FUND_DETAILS_EP = (accountId: number, currencyId: number) =>
  `accounts/${accountId}/balances/${currencyId}/`;
export const GET_USER_ACCOUNT_FUND_DETAILS_EP = (accountId: number) =>
  `accounts/${accountId}/balances/`;
export const TRANSFER_EP = (fromAccountId: number, currencyId: number) =>
  `accounts/${fromAccountId}/balances/${currencyId}/transferences/`;
export const GET_ACCOUNT_TRANSACTIONS_EP = (accountId: number) =>
  `accounts/${accountId}/transactions/`;
