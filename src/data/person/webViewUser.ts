/*
 * Gathers the session, theme and language from the store into one object for web pages, next to
 * the user data that screens read directly.
 */
import { useMemo } from 'react';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { useUser } from './user';

/** The user data that pages of the web app need. */
export const useWebviewUser = () => {
  const { isLoggedIn, twoFaStatus, user, userToken } = useUser();
  const appTheme = useAppSelector(PrefsSelectors.appThemeSelector);
  const appLang = useAppSelector(PrefsSelectors.appLangSelector);

  const userWebviewData = useMemo(() => {
    // Without a token or a second-factor status the object is empty, so theme and language are
    // missing too.
    if (!userToken || !twoFaStatus) return {};
    // Any theme but DARK becomes light, and any language but EN becomes fa.
    return {
      token: {
        token: userToken.token,
        refreshToken: userToken.refreshToken,
        twoFaChecked: new TwoFaStatus(twoFaStatus).isTwoFaConfirmed(),
      },
      theme: appTheme === 'DARK' ? 'dark' : 'light',
      language: appLang === 'EN' ? 'en' : 'fa',
    };
  }, [appLang, appTheme, twoFaStatus, userToken]);

  return { isLoggedIn, twoFaStatus, user, userWebviewData };
};
