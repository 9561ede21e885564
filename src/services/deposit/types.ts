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
  type: number;
}

/** A card or account of the exchange, to which users transfer rials. */
export interface DepositCard {
  cardId: number;
  bankName: string;
  accountNumber: string;
  sheba: string;
  cardNumber: string;
  cardOwner: string;
  createdAtMs: number;
  /** -1: rejected, 0: in progress, 1: verified. */
  statusId: number;
  cardStatus: number;
  shebaStatus: number;
  showStatus: number;
  /** 3: a complete record, 4: an account of a payment service. */
  type: number;
}
