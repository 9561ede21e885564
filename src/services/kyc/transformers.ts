/*
 * Maps KYC replies from the server's snake_case fields to the app's types. Some results are
 * wrapped under a key such as `user`, `kyc` or `levels`, and callers read them through it.
 * Personal info gets defaults for missing values, while the status flags are copied as they come.
 * The functions keep no state between calls.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { textBasedOnLang } from '#/utils/languageUtils';
import { readRows } from '../chapar/readRows';
import type {
  IdType,
  KYCLevel,
  KYCStatusRecord,
  KYCVideoResultRecord,
  PersonalInfo,
  ServerIdType,
  ServerKYCLevel,
  ServerKYCStatus,
  ServerKYCVideoResult,
  ServerPersonalInfo,
  ServerUserActions,
  UserActions,
} from './types';

/**
 * Null or absent text gets a string default, so readers need no null checks. `email_verify` may be
 * a number: 1 gives true, while 0, null and absent give false. `legalStatus` has no default and
 * can stay undefined.
 */
export const getPersonalInfoDTO = (info: ServerPersonalInfo): { user: PersonalInfo } => ({
  user: {
    name: info.name || EMPTY_STRING,
    birthday: info.birthday || EMPTY_STRING,
    sId: info.sid || '',
    email: info.email || '',
    nationalCode: info.national_code || '',
    cellNumber: info.cell_number || '',
    fullAddress: info.full_address || '',
    city: info.city || '',
    emailVerify: Boolean(info.email_verify),
    portfolioActivated: info.portfolio_activated || false,
    isLegal: info.is_legal ?? false,
    legalStatus: info.legal_verification_status,
  },
});

/**
 * No defaults are applied, so these flags are only as complete as the server's reply.
 */
export const getKYCStatusDTO = (status: ServerKYCStatus): { kyc: KYCStatusRecord } => ({
  kyc: {
    verifyEmailOrPhone: status.verify_email_or_cell_number,
    verifyPhone: status.verify_cell_number,
    verifyPersonalInfo: status.personal_info,
    ownerOfPhone: status.user_owns_cell_number,
    verifyIdentityImage: status.identity_image,
    completedKYC: status.completed_kyc_levels,
    videoUploaded: status.video_uploaded,
    statusId: status.status_id,
    foreignerSelfieImage: status.foreigner_selfie_image,
    isForeigner: status.is_foreigner,
    isRejected: status.is_rejected,
    pending: status.upgrade_pending,
    previousKYC: status.previous_kyc,
  },
});

export const kycLevelTransformer = (level: ServerKYCLevel): KYCLevel => ({
  id: level.id,
  accesses: {
    cryptoDeposit: level.accesses.crypto_deposit,
    cryptoWithdraw: level.accesses.crypto_withdraw,
    rialDeposit: level.accesses.rial_deposit,
    rialWithdraw: level.accesses.rial_withdraw,
  },
  title: { en: level.title_en, fa: level.title_fa },
});

export const getKYCLevelDTO = (levels: ServerKYCLevel[]): { levels: KYCLevel[] } => ({
  levels: readRows(levels, kycLevelTransformer),
});

/**
 * An absent reason becomes null, which leaves readers one empty case to test. `result` is copied
 * without a fallback because 0 is a meaningful value.
 */
export const getKYCVideoResultDTO = ({
  reason,
  result,
}: ServerKYCVideoResult): { result: KYCVideoResultRecord } => ({
  result: { reason: reason || null, result },
});

export const getUserActionsDTO = (actions: ServerUserActions): UserActions => ({
  hasFirstDeposit: actions.user_deposit_check,
  hasFirstTrade: actions.user_trade_check,
});

/**
 * The title is chosen while transforming, so the returned text does not follow a later language
 * change; KYC levels keep both languages instead.
 */
export const getIdTypesDTO = (types: ServerIdType[]): IdType[] =>
  types.map((type) => ({
    id: type.id,
    title: textBasedOnLang({ en: type.title_en, fa: type.title_fa }),
    sampleImage: type.url,
  }));
