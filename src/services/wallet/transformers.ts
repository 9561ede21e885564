/*
 * Turns wallet answers into the app's records, renaming fields and deriving the amount held in
 * orders. The `...DTO` functions take a whole answer and hand its rows to the transformers,
 * treating a missing list as empty. The balance transformer serves the answers for all accounts,
 * one account and one currency alike, so a change to it reaches all three.
 */
import type { AccountType } from '#/constants/enums';
import { BOT_TYPE_RESPONSE_TO_RESULT } from '#/constants/sharedSettings';
import { arrayToMap } from '#/utils/arrayUtils';
import { MathLib } from '#/utils/mathLib';
import { withoutPrototype } from '#/utils/objectUtils';
import { amountDTO, cursorPaginationDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { CursorPagedList } from '../chapar/types';
import type {
  AccountDetailRecord,
  AccountRecord,
  AccountTransactionRecord,
  ServerAccount,
  ServerAccountDetail,
  ServerAccountTransaction,
  ServerFundBalance,
  UserFundBalance,
} from './types';

/**
 * The lookup key comes from the server, and a plain object would also answer to inherited names
 * such as `constructor`.
 */
const BOT_TYPES = withoutPrototype(BOT_TYPE_RESPONSE_TO_RESULT);

export const accountTransformer = (account: ServerAccount): AccountRecord => ({
  // A missing type is treated like a type that the app doesn't know.
  accountType: account.account_type ?? ('' as AccountType),
  id: account.id,
  name: account.name,
});

/**
 * The amount in orders is derived, not sent: a total of 10 with 7.5 available gives `inOrder` 2.5.
 * Debt and interest use plain `Number`, which turns `null` into 0 but non-numeric text into `NaN`.
 */
export const userFundDetailBalanceTransformer = (balance: ServerFundBalance): UserFundBalance => {
  const total = amountDTO(balance.total_amount);
  const available = amountDTO(balance.available_amount);
  return {
    currencyId: balance.currency_id,
    accountId: balance.account_id,
    total,
    available,
    debt: Number(balance.debt_amount),
    interest: Number(balance.interest_amount),
    inOrder: MathLib.sub(total, available),
  };
};

/**
 * Spreading an undefined `metadata` adds nothing, so ordinary accounts have no such key at all.
 */
export const userFundDetailsTransformer = (account: ServerAccountDetail): AccountDetailRecord => ({
  ...accountTransformer(account),
  balances: readRows(account.balances ?? [], userFundDetailBalanceTransformer),
  ...(account.metadata && {
    metadata: {
      id: account.metadata.bot_id,
      type: BOT_TYPES[account.metadata.bot_type],
    },
  }),
});

/**
 * The three change amounts stay as received, possibly text. Convert them before adding, since `'1'
 * + '2'` gives `'12'`.
 */
export const accountTransactionTransformer = (
  transaction: ServerAccountTransaction,
): AccountTransactionRecord => ({
  id: transaction.id,
  currencyId: transaction.currency_id,
  txId: transaction.tx_id,
  txType: transaction.tx_type,
  createdAt: transaction.created_at,
  updatedAt: transaction.updated_at,
  total: transaction.total_change_amount,
  debt: transaction.debt_change_amount,
  interest: transaction.interest_change_amount,
  phase: transaction.phase,
  balanceAction: transaction.balance_action,
});

export const getAccountsDTO = (payload?: ServerAccount[]) => ({
  accounts: arrayToMap(payload, 'id', accountTransformer),
});

export const getUserFundDetailsDTO = (payload?: ServerAccountDetail[]) => ({
  funds: readRows(payload ?? [], userFundDetailsTransformer),
});

/**
 * Has no fallback, unlike the list versions: a missing payload throws when its first field is
 * read.
 */
export const getSingleUserFundDetailsDTO = (payload: ServerFundBalance) => ({
  fund: userFundDetailBalanceTransformer(payload),
});

export const getUserAccountFundDetailsDTO = (payload?: ServerFundBalance[]) =>
  readRows(payload ?? [], userFundDetailBalanceTransformer);

export const getAccountTransactionsDTO = (payload: {
  results?: ServerAccountTransaction[];
  next: string | null;
}): CursorPagedList<AccountTransactionRecord> => ({
  dataList: readRows(payload.results ?? [], accountTransactionTransformer),
  pagination: cursorPaginationDTO(payload),
});
