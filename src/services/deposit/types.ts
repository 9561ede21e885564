export type DepositKind = 'card' | 'account' | 'bridge';

export interface ServerDepositCard {
  id: number;
  bank_name: string;
  account_number: string;
  sheba_number: string;
  card_number: string;
  card_owner: string;
  created_at_ms: number;
  status: number;
  card_status: number;
  sheba_status: number;
  show_status: number;
  type: string;
}

/** The exchange's card or account to which a user transfers rials. */
export interface DepositCard {
  cardId: number;
  bankName: string;
  accountNumber: string;
  sheba: string;
  cardNumber: string;
  cardOwner: string;
  createdAtMs: number;
  /** -1 rejected, 0 in progress, 1 verified. */
  statusId: number;
  cardStatus: number;
  shebaStatus: number;
  showStatus: number;
  type: string;
}
