/*
 * Turns a numeric KYC status id into one of three authentication levels, and holds the user's
 * verification flags and the outcome of the video check. One lookup table decides the level: the
 * functions on `KYCStatusFunctions` go through its `authLevel`, and the matching `KYCStatus`
 * methods pass it their `statusId`, so a change to the table reaches both. `KYCVideoResult` stands
 * apart and works from its own result number. The constructors copy records into readonly fields,
 * so newer data calls for a new instance.
 */
import type { KYCStatusRecord, KYCVideoResultRecord } from '#/services/kyc/types';
import type { ColorToken } from '#/theme/tokens';
import { TextLang } from './textLang';

export type KYCAuthLevel = 'PRO_AUTHENTICATED' | 'AUTHENTICATED' | 'NOT_AUTHENTICATED';

/**
 * Ids without an entry fall back to NOT_AUTHENTICATED in `authLevel`, so 1 and 7 are treated
 * alike.
 */
const LEVELS: Partial<Record<number, KYCAuthLevel>> = {
  2: 'AUTHENTICATED',
  3: 'PRO_AUTHENTICATED',
};

/**
 * `satisfies` demands a text for each level, so a level added to `KYCAuthLevel` does not compile
 * until it has one here.
 */
const LEVEL_TEXTS = {
  NOT_AUTHENTICATED: 'notAuthenticated',
  AUTHENTICATED: 'baseAuthenticated',
  PRO_AUTHENTICATED: 'proAuthenticated',
} as const satisfies Record<KYCAuthLevel, string>;

/** The verification level of a status id, for callers that have no `KYCStatus`. */
export const KYCStatusFunctions = {
  // A null or undefined id is looked up as 0, which has no entry and so gives NOT_AUTHENTICATED.
  authLevel: (statusId?: number | null): KYCAuthLevel =>
    LEVELS[statusId ?? 0] ?? 'NOT_AUTHENTICATED',
  isNotAuthenticated: (statusId?: number | null): boolean =>
    KYCStatusFunctions.authLevel(statusId) === 'NOT_AUTHENTICATED',
  // True for ids 2 and 3, whereas `isBaseAuthenticated` is an exact match and is false for 3.
  isAuthenticated: (statusId?: number | null): boolean =>
    KYCStatusFunctions.authLevel(statusId) !== 'NOT_AUTHENTICATED',
  isBaseAuthenticated: (statusId?: number | null): boolean =>
    KYCStatusFunctions.authLevel(statusId) === 'AUTHENTICATED',
  isProAuthenticated: (statusId?: number | null): boolean =>
    KYCStatusFunctions.authLevel(statusId) === 'PRO_AUTHENTICATED',
  authLevelText: (statusId?: number | null) => LEVEL_TEXTS[KYCStatusFunctions.authLevel(statusId)],
};

/** The user's identity verification (KYC). */
export class KYCStatus implements KYCStatusRecord {
  readonly verifyEmailOrPhone: boolean;
  readonly verifyPhone: boolean;
  readonly verifyPersonalInfo: boolean;
  readonly ownerOfPhone: boolean;
  readonly verifyIdentityImage: boolean;
  readonly completedKYC: boolean;
  readonly videoUploaded: boolean;
  readonly statusId: number;
  readonly foreignerSelfieImage: boolean;
  readonly isForeigner: boolean;
  readonly isRejected: boolean;
  readonly pending: boolean;
  readonly previousKYC: boolean;

  constructor(record: KYCStatusRecord) {
    this.verifyEmailOrPhone = record.verifyEmailOrPhone;
    this.verifyPhone = record.verifyPhone;
    this.verifyPersonalInfo = record.verifyPersonalInfo;
    this.ownerOfPhone = record.ownerOfPhone;
    this.verifyIdentityImage = record.verifyIdentityImage;
    this.completedKYC = record.completedKYC;
    this.videoUploaded = record.videoUploaded;
    this.statusId = record.statusId;
    this.foreignerSelfieImage = record.foreignerSelfieImage;
    this.isForeigner = record.isForeigner;
    this.isRejected = record.isRejected;
    this.pending = record.pending;
    this.previousKYC = record.previousKYC;
  }

  authLevel() {
    return KYCStatusFunctions.authLevel(this.statusId);
  }

  isNotAuthenticated() {
    return KYCStatusFunctions.isNotAuthenticated(this.statusId);
  }

  isAuthenticated() {
    return KYCStatusFunctions.isAuthenticated(this.statusId);
  }

  isBaseAuthenticated() {
    return KYCStatusFunctions.isBaseAuthenticated(this.statusId);
  }

  isProAuthenticated() {
    return KYCStatusFunctions.isProAuthenticated(this.statusId);
  }

  authLevelText() {
    return KYCStatusFunctions.authLevelText(this.statusId);
  }

  /** True while the request of a foreign national is under review. */
  isForeignerPending(): boolean {
    return Boolean(this.pending && this.isForeigner && this.foreignerSelfieImage);
  }

  /**
   * A foreigner whose `pending` is set but who has no selfie image is pending neither here nor in
   * `isForeignerPending`.
   */
  isUserPending(): boolean {
    return Boolean(this.pending && !this.isForeigner);
  }

  /** `skipsLevel` is set for legal entities, which skip one level. */
  nextLevelId(skipsLevel = false): number {
    // From status 2 this gives 3, or 4 when a level is skipped. The sum is not checked against
    // `LEVELS`.
    return this.statusId + (skipsLevel ? 2 : 1);
  }
}

/**
 * 0 is a meaningful result, so the methods below compare with `===` instead of testing for
 * truthiness.
 */
const UNDER_REVIEW = 0;
const REJECTED = -1;

/** The result of the selfie video's review. */
export class KYCVideoResult {
  readonly result: number;
  readonly reason: TextLang;

  constructor({ result, reason }: KYCVideoResultRecord) {
    this.result = result;
    // A missing reason becomes an empty text, so readers of `reason` need no null check.
    this.reason = new TextLang(reason ?? {});
  }

  /** A translation key; "" when the video is neither under review nor rejected. */
  statusStr(): 'kycPending' | 'kycRejected' | '' {
    if (this.result === UNDER_REVIEW) return 'kycPending';
    return this.result === REJECTED ? 'kycRejected' : '';
  }

  statusColor(): ColorToken {
    if (this.result === UNDER_REVIEW) return 'primary';
    return this.result === REJECTED ? 'error' : 'textPrimary';
  }

  /**
   * Must cover the same results as `statusStr`: a result of 1 gives "" there and false here.
   */
  showStatus(): boolean {
    return this.result === UNDER_REVIEW || this.result === REJECTED;
  }
}
