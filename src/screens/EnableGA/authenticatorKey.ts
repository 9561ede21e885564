import { useQuery } from '@tanstack/react-query';
import { WEB_DOMAIN } from '#/constants/settings';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import type { User } from '#/models/user';
import { UserChapar } from '#/services/user/userChapar';

/**
 * Each request creates a new key and invalidates the previous one, so a displayed key must not be
 * refetched. `gcTime: 0` removes the secret from the cache when the page closes.
 */
export const useAuthenticatorKey = () =>
  useQuery({
    queryKey: ['generate-ga-key'],
    queryFn: () => rejectIfFailed(UserChapar.generateGAPrivate()),
    select: ({ data }) => data?.privateKey,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    refetchOnReconnect: false,
    meta: { changesWhenRead: true },
  });

/** The URI that authenticator apps read from the QR code. */
export const provisioningUri = (key: string, user: User): string => {
  const label = user.userSecureId() || user.sId;
  return `otpauth://totp/${WEB_DOMAIN}:${label}?secret=${key}&issuer=${WEB_DOMAIN}`;
};
