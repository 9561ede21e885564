import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { KYCStatus, KYCStatusFunctions, KYCVideoResult } from '#/models/kycStatus';
import { EMPTY_SIDE } from '#/models/textLang';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { KYCChapar } from '#/services/kyc/kycChapar';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { useKYCService } from './kyc';

type KYCOptions = {
  /** Refetches the status periodically while a verification request is under review. */
  checkPending?: boolean;
  /** Fetches the review of the selfie video when the status changes to one with a review. */
  fetchVideoResult?: boolean;
};

type KYCPage =
  | 'basePhone'
  | 'baseConfirm'
  | 'baseInfo'
  | 'baseDoc'
  | 'proPhone'
  | 'proConfirm'
  | 'proSelect'
  | 'proInfo'
  | 'proVideo'
  | 'proSelfie';

/**
 * Verification pages that are completed or can't be opened yet; empty while the status is unknown.
 */
const pageDisallowOf = (kyc: KYCStatus | null): Partial<Record<KYCPage, boolean>> => {
  if (!kyc) return {};
  const isAuthenticated = kyc.isAuthenticated();
  const isPro = kyc.isProAuthenticated();
  const isPending = kyc.isUserPending();
  const hasPhone = kyc.verifyPhone || isAuthenticated;
  const ownsPhone = kyc.ownerOfPhone || isPro;
  const isSent = kyc.completedKYC || isPending || isPro;
  return {
    basePhone: hasPhone,
    baseConfirm: hasPhone,
    baseInfo: kyc.verifyPersonalInfo || isAuthenticated,
    baseDoc: (kyc.isForeigner && kyc.foreignerSelfieImage && !kyc.isRejected) || isPro,
    proPhone: ownsPhone,
    proConfirm: ownsPhone,
    proSelect: isPending || isPro || kyc.pending,
    proInfo: isSent,
    proVideo: isSent,
    proSelfie: isSent || !kyc.verifyIdentityImage,
  };
};

/** The transfers that the user isn't allowed to make. */
export const transactionDisallowOf = (kyc: KYCStatus | null, twoFa: TwoFaStatus | null) => {
  const rial = kyc?.isNotAuthenticated() ?? false;
  const isSecured = Boolean(twoFa?.isGAuthEnable && twoFa.isApproved);
  return {
    deposit: { rial, crypto: false },
    withdraw: {
      rial,
      crypto: (kyc?.isBaseAuthenticated() ?? false) || !isSecured,
      gold: !kyc?.isProAuthenticated(),
    },
  };
};

const fetchVideoReview = async (): Promise<KYCVideoResult | null> => {
  const { data } = await rejectIfFailed(KYCChapar.getKYCVideoResult());
  return data?.result ? new KYCVideoResult(data.result) : null;
};

const VIDEO_REVIEW = { queryKey: ['kyc-video-result'], queryFn: fetchVideoReview };

/** Why the user's verification request was rejected; undefined while unknown. */
export const useRefusalReason = (): string | undefined => {
  const { data } = useQuery(VIDEO_REVIEW);
  const reason = data?.reason.text;
  return reason === EMPTY_SIDE ? undefined : reason;
};

/**
 * Whether the exchange is reviewing the user's documents. A company's review is recorded in its
 * personal data, which is fetched separately: until both records agree, the review counts as
 * running.
 */
export const isUnderReview = (kyc?: KYCStatusRecord | null, legalStatus?: string): boolean =>
  Boolean(kyc?.pending) ||
  legalStatus === 'PENDING' ||
  (legalStatus === 'VERIFIED' && !KYCStatusFunctions.isProAuthenticated(kyc?.statusId));

/** The user's verification status, with the pages and transfers that it rules out. */
export const useKYC = ({ checkPending = false, fetchVideoResult = false }: KYCOptions = {}) => {
  const record = useAppSelector(UserSelectors.kycStatusSelector, shallowEqual);
  const twoFaRecord = useAppSelector(UserSelectors.twoFaStatusSelector, shallowEqual);
  const legalStatus = useAppSelector(({ User }) => User.user?.legalStatus);
  const { updateKYCStatus } = useKYCService(checkPending && isUnderReview(record, legalStatus));
  const { data: videoResult, refetch } = useQuery({ ...VIDEO_REVIEW, enabled: false });

  const seenRecord = useRef(record);
  useEffect(() => {
    if (seenRecord.current === record) return;
    seenRecord.current = record;
    if (fetchVideoResult && record?.videoUploaded && !record.completedKYC) void refetch();
  }, [record, fetchVideoResult, refetch]);

  const derived = useMemo(() => {
    const kycStatus = record && new KYCStatus(record);
    const twoFa = twoFaRecord && new TwoFaStatus(twoFaRecord);
    return {
      kycStatus,
      twoFa,
      pageDisallow: pageDisallowOf(kycStatus),
      transactionDisallow: transactionDisallowOf(kycStatus, twoFa),
    };
  }, [record, twoFaRecord]);

  return { ...derived, videoResult, updateKYCStatus };
};
