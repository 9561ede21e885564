import { useQuery } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { KYC_STATUS_INTERVAL } from '#/constants/env';
import { User, UserAccount } from '#/models/user';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';
import { UserActions } from '#/state/userActions';
import { type UserAccountRecord, UserAccountsStorageModal } from '#/state/userRecords';

const toAccounts = (accounts: Record<string, UserAccountRecord> | null): UserAccount[] =>
  Object.values(accounts ?? {}).map((account) => new UserAccount(account));

/** The accounts stored on this device, in the order in which they were added. */
export const useUserAccounts = (enabled = true) => {
  const { data, isLoading, refetch } = useQuery({
    // No other query may have the empty key: both would share one cache entry.
    queryKey: [],
    queryFn: () => UserAccountsStorageModal.read(),
    enabled,
    select: toAccounts,
  });
  return { data, isLoading, refetch };
};

/** While enabled, refetches the personal record periodically; otherwise only `updateUser` does. */
export const useUserService = (enabled = false) => {
  const dispatch = useAppDispatch();
  useQuery({
    queryKey: ['personal-info'],
    queryFn: async () => {
      await dispatch(UserActions.getPersonalInfoAction());
      return null;
    },
    enabled,
    refetchInterval: KYC_STATUS_INTERVAL * 1000,
  });
  return {
    updateUser: useCallback(
      () => dispatch(UserActions.getPersonalInfoAction.afterChange()),
      [dispatch],
    ),
  };
};

/** `refreshPendingLegal` refetches a company's record periodically while it is under review. */
export const useUser = (refreshPendingLegal = false) => {
  const record = useAppSelector(UserSelectors.userSelector, shallowEqual);
  const userToken = useAppSelector(UserSelectors.userTokenSelector, shallowEqual);
  const twoFaStatus = useAppSelector(UserSelectors.twoFaStatusSelector, shallowEqual);
  const user = useMemo(() => record && new User(record), [record]);
  const { updateUser } = useUserService(refreshPendingLegal && user?.legalStatus === 'PENDING');
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  return { isLoggedIn, twoFaStatus, user, userToken, updateUser };
};
