/*
 * Turns stored personal data into read-only models that can identify a user in full or masked. The
 * phone number comes before the e-mail address in both forms, and an empty string means that the
 * user has none. UserAccount builds a User and a KYCStatus from plain records, because those have
 * no methods.
 */
import type { PersonalInfo } from '#/services/kyc/types';
import type { UserAccountRecord } from '#/state/userRecords';
import { KYCStatus } from './kycStatus';

const HIDDEN = '***';

/** The signed-in user, or another user whose account is stored on this device. */
export class User implements PersonalInfo {
  readonly name: string;
  readonly birthday: string;
  readonly sId: string;
  readonly email: string;
  readonly nationalCode: string;
  readonly cellNumber: string;
  readonly fullAddress: string;
  readonly city: string;
  readonly emailVerify: boolean;
  readonly portfolioActivated: boolean;
  readonly isLegal: boolean;
  readonly legalStatus?: string;

  constructor(record: PersonalInfo) {
    this.name = record.name;
    this.birthday = record.birthday;
    this.sId = record.sId;
    this.email = record.email;
    this.nationalCode = record.nationalCode;
    this.cellNumber = record.cellNumber;
    this.fullAddress = record.fullAddress;
    this.city = record.city;
    // A missing flag becomes false here, whereas isLegal and legalStatus are taken over as they
    // are.
    this.emailVerify = Boolean(record.emailVerify);
    this.portfolioActivated = Boolean(record.portfolioActivated);
    this.isLegal = record.isLegal;
    this.legalStatus = record.legalStatus;
  }

  /**
   * Keeps the first and the last four digits: '09121234567' becomes '0912***4567'.
   */
  userSecurePhone(): string {
    return `${this.cellNumber.slice(0, 4)}${HIDDEN}${this.cellNumber.slice(-4)}`;
  }

  userSecureEmail(): string {
    const domainStart = Math.max(this.email.indexOf('@'), 0);
    return `${this.email.slice(0, 2)}${HIDDEN}${this.email.slice(domainStart)}`;
  }

  hasEmail(): boolean {
    return this.email !== '';
  }

  hasPhone(): boolean {
    return this.cellNumber !== '';
  }

  /**
   * The unmasked counterpart of userSecureId(); an empty phone number falls through to the e-mail
   * address.
   */
  userId(): string {
    return this.cellNumber || this.email;
  }

  /** The masked phone number or, without one, the masked e-mail address. */
  userSecureId(): string {
    if (this.cellNumber) return this.userSecurePhone();
    return this.email ? this.userSecureEmail() : '';
  }
}

/** An account that is stored on this device. */
export class UserAccount {
  readonly username: string;
  readonly user: User;
  readonly kycStatus: KYCStatus;

  constructor({ username, user, kycStatus }: UserAccountRecord) {
    this.username = username;
    this.user = new User(user);
    this.kycStatus = new KYCStatus(kycStatus);
  }
}
