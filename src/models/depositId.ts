/*
 * Keeps the details of a payment id, with the record's IBAN fields renamed to `sheba`, and answers
 * for its status. Both methods read `registryStatus`, which stays the server's plain string.
 */
import type { PaymentId } from '#/services/user/cards';
import { withoutPrototype } from '#/utils/objectUtils';
import { TextLang } from './textLang';

/**
 * In an ordinary object, a status such as "toString" would find an inherited function, and
 * `statusText` would take it for texts.
 */
const STATUS_TEXTS: Partial<Record<string, { en: string; fa: string }>> = withoutPrototype({
  WAITING_FOR_USER: { en: 'Waiting for deposit', fa: 'در انتظار تکمیل اطلاعات' },
  WAITING_FOR_VERIFICATION: { en: 'Waiting for verification', fa: 'در انتظار تایید اطلاعات' },
  VERIFIED: { en: 'Verified', fa: 'تایید شده' },
  REJECTED: { en: 'Rejected', fa: 'رد شده' },
  REVIEWING: { en: 'Reviewing', fa: 'در حال بررسی' },
});

/** Lets a user deposit rials by bank transfer, also above the daily limit of other deposits. */
export class DepositID {
  readonly userSheba: string;
  readonly userCard: string;
  readonly payId: string;
  readonly registryStatus: string;
  readonly destinationSheba: string;
  readonly userToken: string;
  readonly destinationDepositNumber: string;
  readonly destinationOwnerName: string;

  constructor(record: PaymentId) {
    this.userSheba = record.userIban;
    this.userCard = record.userCard;
    this.payId = record.payId;
    this.registryStatus = record.registryStatus;
    this.destinationSheba = record.destinationIban;
    this.userToken = record.userToken;
    this.destinationDepositNumber = record.destinationDepositNumber;
    this.destinationOwnerName = record.destinationOwnerName;
  }

  isVerified(): boolean {
    return this.registryStatus === 'VERIFIED';
  }

  statusText(): string {
    // A status without an entry gives an empty string, so callers get no error and no raw server
    // code.
    const texts = STATUS_TEXTS[this.registryStatus];
    return texts ? new TextLang(texts).text : '';
  }
}
