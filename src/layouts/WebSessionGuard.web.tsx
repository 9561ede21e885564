import { useEffect, useRef } from 'react';
import { dropCookie, dropUnusedCookie } from '#/platform/web/pageCookies';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { TOKEN_COOKIE } from '#/state/webSession';

/** A browser's tabs see for themselves who needs the cookie. */
export const markWebSession = () => {};

/**
 * The sign-in cookie goes with the last page that needs it, and with the person. A page that was left by a
 * reload or through the address bar had no time for that, so the start and every change of person see to it.
 */
export const WebSessionGuard = () => {
  const currentUser = useAppSelector(PrefsSelectors.currentUserSelector);
  const lastUser = useRef<string | null>(undefined);

  useEffect(() => {
    if (lastUser.current === undefined) void dropUnusedCookie(TOKEN_COOKIE);
    else if (lastUser.current !== currentUser) dropCookie(TOKEN_COOKIE);
    lastUser.current = currentUser;
  }, [currentUser]);

  return null;
};
