import { useEffect, useRef } from 'react';
import { dropCookie, dropUnusedCookie } from '#/platform/web/pageCookies';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { TOKEN_COOKIE } from '#/state/webSession';

/** Browsers need no mark: their tabs find out by themselves whether the cookie is in use. */
export const markWebSession = () => {};

/**
 * Removes the sign-in cookie when the user changes. At start-up it also removes one that no tab
 * uses: a page that was reloaded or left through the address bar had no time to do so.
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
