import type { DepositCard, ServerDepositCard } from './types';

/** `null` if the exchange currently offers no card or account to deposit to. */
export const getDepositCardDTO = (card: ServerDepositCard | null): DepositCard | null =>
  card && {
    cardId: card.id,
    bankName: card.bank_name,
    accountNumber: card.account_number,
    sheba: card.sheba_number,
    cardNumber: card.card_number,
    cardOwner: card.card_owner,
    createdAtMs: card.created_at_ms,
    statusId: card.status,
    cardStatus: card.card_status,
    shebaStatus: card.sheba_status,
    showStatus: card.show_status,
    type: card.type,
  };
