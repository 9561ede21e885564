import { useQuery } from '@tanstack/react-query';
import { WEB_DOMAIN } from '#/constants/settings';
import { answered } from '#/data/requests/answered';
import type { User } from '#/models/user';
import { UserChapar } from '#/services/user/userChapar';

/**
 * Asking makes a new key and the one before it useless. So it is asked for once an opening, and the
 * secret leaves the cache with the page.
 */
export const useAuthenticatorKey = () =>
  useQuery({
    queryKey: ['generate-ga-key'],
    queryFn: () => answered(UserChapar.generateGAPrivate()),
    select: ({ data }) => data?.privateKey,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    refetchOnReconnect: false,
    meta: { changesWhenRead: true },
  });

/** What authenticator apps read from a QR code. */
export const provisioningUri = (key: string, user: User): string => {
  const label = user.userSecureId() || user.sId;
  return `otpauth://totp/${WEB_DOMAIN}:${label}?secret=${key}&issuer=${WEB_DOMAIN}`;
};
