import type { AccountType } from '#/constants/enums';
import type { BotType } from '#/constants/sharedSettings';

export interface ServerAccount {
  account_type: AccountType;
  id: number;
  name: string;
}

export interface AccountRecord {
  accountType: AccountType;
  id: number;
  name: string;
}

export interface ServerFundBalance {
  currency_id: number;
  account_id: number;
  total_amount: number | string | null;
  available_amount: number | string | null;
  debt_amount: number | string | null;
  interest_amount: number | string | null;
}

/** The balance of one currency in one account. */
export interface UserFundBalance {
  currencyId: number;
  /** `null` for users without separate wallet accounts per product. */
  accountId: number | null;
  total: number;
  available: number;
  debt: number;
  interest: number;
  inOrder: number;
}

export interface ServerAccountDetail extends ServerAccount {
  balances?: ServerFundBalance[];
  /** Only set for a bot's account. */
  metadata?: { bot_id: number; bot_type: string };
}

export interface AccountDetailRecord extends AccountRecord {
  balances: UserFundBalance[];
  metadata?: { id: number; type?: BotType };
}

export interface ServerAccountTransaction {
  id: number;
  currency_id: number;
  tx_id: string;
  tx_type: string;
  created_at: string;
  updated_at: string;
  total_change_amount: number | string;
  debt_change_amount: number | string;
  interest_change_amount: number | string;
  phase: string;
  balance_action: string;
}

export interface AccountTransactionRecord {
  id: number;
  currencyId: number;
  txId: string;
  txType: string;
  createdAt: string;
  updatedAt: string;
  total: number | string;
  debt: number | string;
  interest: number | string;
  phase: string;
  balanceAction: string;
}

export interface AccountTransactionFilter {
  accountId: number;
  txType?: string;
  /** Only orders that borrowed money; overrides `txType`. */
  debt?: boolean;
  debtRepay?: boolean;
  currencyId?: number;
  /** The cursor from the next page's URL, still percent-encoded. */
  cursor?: string;
}
