/*
 * Describes the KYC data in the shapes it takes on its way through the app. The `Server` types
 * mirror the replies with their snake_case names, and the transformers turn them into the
 * camelCase types beside them. The form types go the other way: they hold what the user entered
 * until it is sent as form fields.
 */
import type { PickedFile } from '#/platform/pickers';

/**
 * Any field may be missing, and all but `legal_verification_status` may also be null;
 * `getPersonalInfoDTO` fills the gaps.
 */
export interface ServerPersonalInfo {
  name?: string | null;
  birthday?: string | null;
  sid?: string | null;
  email?: string | null;
  national_code?: string | null;
  cell_number?: string | null;
  full_address?: string | null;
  city?: string | null;
  /**
   * Can be a number as well as a boolean, so it is converted with `Boolean` before use.
   */
  email_verify?: boolean | number | null;
  portfolio_activated?: boolean | null;
  is_legal?: boolean | null;
  legal_verification_status?: string;
}

/**
 * Fields are always present after the transformer, except `legalStatus`.
 */
export interface PersonalInfo {
  name: string;
  birthday: string;
  sId: string;
  email: string;
  nationalCode: string;
  cellNumber: string;
  fullAddress: string;
  city: string;
  emailVerify: boolean;
  portfolioActivated: boolean;
  isLegal: boolean;
  /**
   * Verification status of a legal entity: "BASIC_INFO", "CONTACT_INFO", "CARD_INFO", "PENDING",
   * "VERIFIED" or "REJECTED".
   */
  legalStatus?: string;
}

export interface ServerKYCStatus {
  verify_email_or_cell_number: boolean;
  verify_cell_number: boolean;
  personal_info: boolean;
  user_owns_cell_number: boolean;
  identity_image: boolean;
  completed_kyc_levels: boolean;
  video_uploaded: boolean;
  /**
   * Copied unchanged to `statusId`, whose codes are listed on `KYCStatusRecord`.
   */
  status_id: number;
  foreigner_selfie_image: boolean;
  is_foreigner: boolean;
  is_rejected: boolean;
  upgrade_pending: boolean;
  previous_kyc: boolean;
}

export interface KYCStatusRecord {
  verifyEmailOrPhone: boolean;
  verifyPhone: boolean;
  verifyPersonalInfo: boolean;
  ownerOfPhone: boolean;
  verifyIdentityImage: boolean;
  completedKYC: boolean;
  videoUploaded: boolean;
  /** 3: pro level, 2: base level, other values: not verified. */
  statusId: number;
  foreignerSelfieImage: boolean;
  isForeigner: boolean;
  isRejected: boolean;
  pending: boolean;
  previousKYC: boolean;
}

export interface ServerKYCLevel {
  id: number;
  accesses: {
    crypto_deposit: boolean;
    crypto_withdraw: boolean;
    rial_deposit: boolean;
    rial_withdraw: boolean;
  };
  title_en: string;
  title_fa: string;
}

export interface KYCLevel {
  id: number;
  accesses: {
    cryptoDeposit: boolean;
    cryptoWithdraw: boolean;
    rialDeposit: boolean;
    rialWithdraw: boolean;
  };
  /**
   * Both languages are kept, so the choice is left to the reader of the level.
   */
  title: { en: string; fa: string };
}

export interface ServerKYCVideoResult {
  reason?: { en: string; fa: string } | null;
  /**
   * Uses the same codes as `KYCVideoResultRecord`, since the value is copied unchanged.
   */
  result: number;
}

export interface KYCVideoResultRecord {
  reason: { en: string; fa: string } | null;
  /** 0: under review, -1: rejected. */
  result: number;
}

export interface ServerUserActions {
  user_deposit_check: boolean;
  user_trade_check: boolean;
}

export interface UserActions {
  hasFirstDeposit: boolean;
  hasFirstTrade: boolean;
}

export interface ServerIdType {
  id: number;
  title_en: string;
  title_fa: string;
  url: string;
}

export interface IdType {
  id: number;
  /**
   * A single text, already picked from the server's English and Persian titles.
   */
  title: string;
  sampleImage: string;
}

/**
 * `isForeigner` decides which optional fields are sent: `idType` and `idImage` when it is true,
 * `nationalCode` and `birthDate` otherwise. The name is sent in both cases, trimmed.
 */
export interface PersonalInfoForm {
  name: string;
  isForeigner?: boolean;
  nationalCode?: string;
  birthDate?: Date;
  idType?: number;
  idImage?: PickedFile;
}

/**
 * All three are required because each one is sent with every submission.
 */
export interface UserIdForm {
  idType: number;
  idImage: PickedFile;
  oldNationalCard: boolean;
}
