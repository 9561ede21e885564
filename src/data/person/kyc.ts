/*
 * Gives screens the user's verification levels from a cached query, and the user's id, name and
 * verification status from the store. The status query caches nothing of use: it only dispatches
 * an action, and readers take the status from the store through the selectors.
 */
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { KYC_STATUS_INTERVAL } from '#/constants/env';
import { KYCLevel } from '#/models/kycLevel';
import { KYCStatusFunctions } from '#/models/kycStatus';
import type { ChaparResult } from '#/services/chapar/types';
import { KYCChapar } from '#/services/kyc/kycChapar';
import type { KYCLevel as KYCLevelRecord } from '#/services/kyc/types';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { UserActions } from '#/state/userActions';
import { rejectIfFailed } from '../requests/rejectIfFailed';

/**
 * One shared array, so that the result keeps its identity between renders after a failure.
 */
const NO_LEVELS: KYCLevel[] = [];

const toLevels = ({ data }: ChaparResult<{ levels: KYCLevelRecord[] }>): KYCLevel[] =>
  data?.levels.map((level) => new KYCLevel(level)) ?? [];

export const useKYCLevels = () => {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ['kyc-levels'],
    queryFn: () => rejectIfFailed(KYCChapar.getKYCLevel()),
    select: toLevels,
  });
  // Without data, `undefined` means no answer yet and an empty list means that loading failed.
  // Levels loaded earlier survive a failed refetch, and refetching them doesn't count as loading.
  return {
    kycLevels: data ?? (isError ? NO_LEVELS : undefined),
    kycLevelsLoading: isFetching && !data,
    refetchKYCLevels: refetch,
  };
};

export const useKYCLevel = (levelId?: number) => {
  const { kycLevels } = useKYCLevels();
  return { kycLevel: kycLevels?.find(({ id }) => id === levelId) };
};

export const useUserSId = () => useAppSelector(({ User }) => User.user?.sId);

export const useUserName = () => useAppSelector(({ User }) => User.user?.name);

export const useKYCStatusStatusId = () => useAppSelector(({ User }) => User.kycStatus?.statusId);

export const useKYCStatusIsNotAuthenticated = () =>
  KYCStatusFunctions.isNotAuthenticated(useKYCStatusStatusId());

export const useKYCStatusAuthLevelText = () =>
  KYCStatusFunctions.authLevelText(useKYCStatusStatusId());

/**
 * While enabled, refetches the verification status periodically; else only `updateKYCStatus` does.
 */
export const useKYCService = (enabled = false) => {
  const dispatch = useAppDispatch();
  useQuery({
    queryKey: ['kyc-status'],
    // A query function must not resolve to `undefined`, hence the null.
    queryFn: async () => {
      await dispatch(UserActions.getKYCStatusAction());
      return null;
    },
    enabled,
    refetchInterval: KYC_STATUS_INTERVAL * 1000,
  });
  return {
    updateKYCStatus: useCallback(
      () => dispatch(UserActions.getKYCStatusAction.afterChange()),
      [dispatch],
    ),
  };
};
