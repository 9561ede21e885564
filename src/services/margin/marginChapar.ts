/*
 * Sends the margin requests to the wallet API. Calls about the user's own accounts, debts or
 * liquidations set `setToken`, while the general limits and lists of allowed ids do not ask for
 * it. Account and currency ids travel in the path. Replies that need reshaping name a transformer;
 * the others describe their payload in the type argument or leave it untyped.
 */
import { AccountType } from '#/constants/enums';
import { chapar } from '../chapar/chapar';
import {
  CREATE_MARGIN_ACCOUNT,
  GET_ALLOWED_TRADING_PAIRS_EP,
  GET_ALLOWED_TRANSFER_IDS_EP,
  GET_LIQUIDATION_HISTORY,
  GET_MAX_LEVERAGE_EP,
  GET_MAX_TRANSFER_ALLOWED_EP,
  GET_RATIO_EP,
  USER_MAX_ALLOWED_DEBT_EP,
} from './endpoints';
import {
  getAllowedTradingPairsDTO,
  getAllowedTransferIdsDTO,
  getLiquidationHistoryDTO,
  getMaxLeverageDTO,
} from './transformers';

/**
 * Both ids are plain numbers, so the compiler could not notice a swap between positional
 * arguments; passing them by name prevents that.
 */
interface AccountCurrency {
  accountId: number;
  currencyId: number;
}

export const MarginChapar = {
  /** The account's risk ratio. */
  getAccounts: ({ accountId }: { accountId: number }) =>
    chapar.sendChapar(GET_RATIO_EP(accountId), {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
    }),

  getMaxLeverage: () =>
    chapar.sendChapar(GET_MAX_LEVERAGE_EP, {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      dto: getMaxLeverageDTO,
    }),

  getAllowedTransferIds: () =>
    chapar.sendChapar(GET_ALLOWED_TRANSFER_IDS_EP, {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      dto: getAllowedTransferIdsDTO,
    }),

  getAllowedTradingPairs: () =>
    chapar.sendChapar(GET_ALLOWED_TRADING_PAIRS_EP, {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      dto: getAllowedTradingPairsDTO,
    }),

  // The limit holds for one currency in one account, so both ids are needed. The reply is a bare
  // `amount` and has no transformer.
  getMaxAllowedTransfer: ({ accountId, currencyId }: AccountCurrency) =>
    chapar.sendChapar<{ amount: number }>(GET_MAX_TRANSFER_ALLOWED_EP(accountId, currencyId), {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
    }),

  getLiquidationHistory: () =>
    chapar.sendChapar(GET_LIQUIDATION_HISTORY, {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      dto: getLiquidationHistoryDTO,
    }),

  getMaxAllowedDebtService: ({ accountId, currencyId }: AccountCurrency) =>
    chapar.sendChapar<{ amount: number }>(USER_MAX_ALLOWED_DEBT_EP(accountId, currencyId), {
      method: 'get',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
    }),

  // Takes no arguments: the type is fixed to cross margin and the name to 'margin'. Nothing here
  // checks for an existing account before the request is sent.
  createMarginAccountService: () =>
    chapar.sendChapar(CREATE_MARGIN_ACCOUNT, {
      method: 'post',
      baseUrlType: 'WALLET_API_URL',
      setToken: true,
      body: { account_type: AccountType.CROSS_MARGIN, name: 'margin' },
    }),
};
