/*
 * Turns one server record into what a card list shows: bank, status look and formatted numbers.
 * The constructor copies the record and resolves the status once; the getters and methods derive
 * the rest from these read-only fields whenever they are read. Missing or unknown data gives null,
 * undefined or dashes instead of an error.
 */
import { BANKS, type Bank } from '#/constants/banks';
import type { DepositCard } from '#/services/deposit/types';
import type { CreditCardRecord } from '#/services/user/cards';
import type { ColorToken } from '#/theme/tokens';
import { textBasedOnLang } from '#/utils/languageUtils';

type CardStatus = 'rejected' | 'inProgress' | 'verified';

/**
 * Partial because the server may send other ids; those leave `statusType` undefined, and with it
 * the icon and its color.
 */
const STATUS_TYPES: Partial<Record<number, CardStatus>> = {
  [-1]: 'rejected',
  0: 'inProgress',
  1: 'verified',
};

const STATUS_LOOKS = {
  inProgress: { icon: 'hourglass_empty', color: 'iconSecondary' },
  rejected: { icon: 'cancel', color: 'error' },
  verified: { icon: 'check_circle', color: 'success' },
} as const satisfies Record<CardStatus, { icon: string; color: ColorToken }>;

const VERIFIED = 1;
const COMPLETE_TYPE = 3;
const VANDAR_TYPE = 4;

/** A bank card, IBAN or Vandar account: the user's own, or one of the exchange for deposits. */
export class CreditCard {
  readonly cardId: number;
  /** The server's name for the bank; may be empty. */
  readonly bankName: string;
  readonly accountNumber: string;
  readonly cardOwner: string;
  /** The IBAN without "IR", or the id of a Vandar account. */
  readonly sheba: string;
  readonly cardNumber: string;
  readonly createdAtMs: number;
  readonly statusId: number;
  readonly cardStatus: number;
  readonly shebaStatus: number;
  readonly showStatus: number;
  readonly type: number;
  readonly statusType?: CardStatus;

  constructor(
    record: CreditCardRecord & Partial<Pick<DepositCard, 'accountNumber' | 'cardOwner'>>,
  ) {
    this.cardId = record.cardId;
    this.bankName = record.bankName;
    this.accountNumber = record.accountNumber ?? '';
    this.cardOwner = record.cardOwner ?? '';
    this.sheba = record.sheba;
    this.cardNumber = record.cardNumber;
    this.createdAtMs = record.createdAtMs;
    this.statusId = record.statusId;
    this.cardStatus = record.cardStatus;
    this.shebaStatus = record.shebaStatus;
    this.showStatus = record.showStatus;
    this.type = record.type;
    this.statusType = STATUS_TYPES[record.statusId];
  }

  /** The bank, found by the card number's prefix or, without a card number, by the IBAN. */
  get bankInfo(): Bank | null {
    const { cardNumber, sheba } = this;
    // The first match in `BANKS` wins. The `code &&` guard matters because every string starts
    // with an empty one. A card number with an unknown prefix does not fall back to the IBAN.
    // Without "IR", the bank's digits are at index 3 and 4: "12017..." gives "17".
    const bank = cardNumber
      ? BANKS.find(({ code }) => code && cardNumber.startsWith(code))
      : BANKS.find(({ id }) => id && sheba?.slice(3, 5).includes(id));
    return bank ?? null;
  }

  get bankNameBaseOnLang(): string {
    const bank = this.bankInfo;
    return bank ? textBasedOnLang({ en: bank.name, fa: bank.persianName }) : '--';
  }

  get statusIcon() {
    return this.statusType && STATUS_LOOKS[this.statusType].icon;
  }

  get statusIconColor() {
    return this.statusType && STATUS_LOOKS[this.statusType].color;
  }

  get isVandar(): boolean {
    return this.type === VANDAR_TYPE;
  }

  /**
   * A Vandar account has an id instead of an IBAN, so it gets no "IR".
   */
  shebaStr(): string {
    if (!this.sheba) return '-';
    return this.isVandar ? this.sheba : `IR${this.sheba}`;
  }

  isComplete(): boolean {
    return this.type === COMPLETE_TYPE;
  }

  isVerified(): boolean {
    return this.statusId === VERIFIED;
  }

  /**
   * Groups of four from the left, the last one possibly shorter: "1234567890" becomes "1234 5678
   * 90".
   */
  cardNumberStr(separator = ' '): string {
    return this.cardNumber ? (this.cardNumber.match(/.{1,4}/g) ?? []).join(separator) : '--';
  }
}
