/*
 * Sends the wallet requests for accounts, balances, transfers and transactions. Each method takes
 * a path from the endpoints and sends it through `chapar.sendChapar` to the wallet base URL with
 * `setToken` on. The reading methods also pass a transformer as `dto`, while `transfer` names
 * none. No state is kept here between calls.
 */
import type { AccountType } from '#/constants/enums';
import { chapar, DEFAULT_PAGINATION_LIMIT } from '../chapar/chapar';
import {
  GET_ACCOUNT_TRANSACTIONS_EP,
  GET_SINGLE_USER_FUND_DETAILS_EP,
  GET_USER_ACCOUNT_FUND_DETAILS_EP,
  GET_USER_FUND_DETAILS_EP,
  GET_WALLETS_EP,
  TRANSFER_EP,
} from './endpoints';
import {
  getAccountsDTO,
  getAccountTransactionsDTO,
  getSingleUserFundDetailsDTO,
  getUserAccountFundDetailsDTO,
  getUserFundDetailsDTO,
} from './transformers';
import type { AccountTransactionFilter } from './types';

/**
 * Flags that are off become `undefined`, not `'false'`. With `debt: true` and `txType: 'X'`, the
 * query holds `tx_type` `'ORDER'` and `debt` `'true'`. The cursor is decoded here, `%3D` to `=`,
 * and a malformed escape such as a lone `%` throws a `URIError`.
 */
const transactionQueries = (filter: AccountTransactionFilter) => ({
  page_size: String(DEFAULT_PAGINATION_LIMIT),
  phase: 'COMMIT,NONE',
  tx_type: filter.debt ? 'ORDER' : filter.txType,
  debt: filter.debt ? 'true' : undefined,
  debt_repay: filter.debtRepay ? 'true' : undefined,
  currency_id: filter.currencyId,
  cursor: filter.cursor && decodeURIComponent(filter.cursor),
});

export const WalletChapar = {
  getAccounts: () =>
    chapar.sendChapar(GET_WALLETS_EP, {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      dto: getAccountsDTO,
    }),

  getUserFundsDetails: ({ accountType }: { accountType?: AccountType } = {}) =>
    chapar.sendChapar(
      { url: GET_USER_FUND_DETAILS_EP, queries: { account_type: accountType } },
      {
        method: 'get',
        baseUrlType: 'WALLET_API_URL',
        setToken: true,
        headers: { 'Accept-Encoding': 'gzip' },
        dto: getUserFundDetailsDTO,
      },
    ),

  getSingleUserFundsDetails: ({
    currencyId,
    accountId,
  }: {
    currencyId: number;
    accountId: number;
  }) =>
    chapar.sendChapar(GET_SINGLE_USER_FUND_DETAILS_EP(accountId, currencyId), {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      dto: getSingleUserFundDetailsDTO,
    }),

  getUserAccountFundsDetails: ({ accountId }: { accountId: number }) =>
    chapar.sendChapar(GET_USER_ACCOUNT_FUND_DETAILS_EP(accountId), {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      dto: getUserAccountFundDetailsDTO,
    }),

  // The source account is in the path and only the target is in the body. `tx_id` comes from the
  // clock in milliseconds, so a repeated call normally carries a different id.
  transfer: ({
    currencyId,
    fromAccountId,
    toAccountId,
    amount,
  }: {
    currencyId: number | string;
    fromAccountId: number;
    toAccountId: number;
    /**
     * Converted with `Number`, which gives 0 for empty text and `NaN` for text such as `'1,000'`,
     * so pass a plain decimal number.
     */
    amount: number | string;
  }) =>
    chapar.sendChapar(TRANSFER_EP(fromAccountId, Number(currencyId)), {
      method: 'post',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      body: {
        amount: Number(amount),
        currency_id: Number(currencyId),
        to: toAccountId,
        tx_id: `Transfer_${Date.now()}`,
      },
      callTimingFn: true,
    }),

  getAccountTransactions: (filter: AccountTransactionFilter) =>
    chapar.sendChapar(
      { url: GET_ACCOUNT_TRANSACTIONS_EP(filter.accountId), queries: transactionQueries(filter) },
      {
        method: 'get',
        baseUrlType: 'WALLET_API_URL',
        setToken: true,
        dto: getAccountTransactionsDTO,
      },
    ),
};
