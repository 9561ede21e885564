/*
 * Shows a page of the web app and signs the user in there through a cookie. Users who aren't
 * logged in are sent to the login screen, unless `disableAuth` is set. The token from the store
 * becomes the cookie list, and the web view mounts only while `isFree` is true. A loader covers it
 * until shortly after the page has loaded. Parents talk to the page through the ref, whose methods
 * post messages as scripts.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import {
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { HOST_NAME, WEB_VIEW_BASE_URL, WEB_VIEW_URLS } from '#/constants/env';
import { HAS_COOKIE_KEY } from '#/constants/settings';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvCard, SvLoader } from '#/kit';
import { WebView, type WebViewCookie, type WebViewHandle } from '#/platform/webView';
import { useWindowSize } from '#/platform/windowSize';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';
import { TOKEN_COOKIE, useWebSession } from '#/state/webSession';
import { GlobalStyles } from '#/theme/globalStyles';
import { StringUtils } from '#/utils/stringUtils';
import { markWebSession } from './WebSessionGuard';
import { messageScript, type PageAddress, pageUrl } from './webAppPage';

export type WebAppViewHandle = {
  navigateBack: () => void;
  sendMessage: (type: string, data: unknown) => void;
};

/**
 * The omitted parts of the address are filled in here, from `page`, the environment and the
 * current theme and language.
 */
type WebAppViewProps = Omit<PageAddress, 'path' | 'base' | 'isDark' | 'isEn'> & {
  ref?: Ref<WebAppViewHandle>;
  page: keyof typeof WEB_VIEW_URLS;
  /** Loads the page without the sign-in cookie, also for unauthenticated users. */
  disableAuth?: boolean;
  usesCamera?: boolean;
  onNavigate?: (state: { url: string }) => void;
  onLoaded?: () => void;
};

/**
 * In seconds (86,400), whereas `LOADER_LINGERS` is in milliseconds.
 */
const ONE_DAY = 24 * 60 * 60;
const LOADER_LINGERS = 1000;

/**
 * Covers the upper 90% of the window, so 720 of 800 points. It is rendered before the web view and
 * needs its `zIndex` to lie on top.
 */
const WebViewLoader = () => {
  const { width, height } = useWindowSize();
  return (
    <SvCard
      bgColor="backgroundPaper"
      style={[
        GlobalStyles.justifyContentCenter,
        GlobalStyles.alignItemsCenter,
        { position: 'absolute', top: 0, width, height: height * 0.9, zIndex: 10 },
      ]}
    >
      <SvLoader size={42} />
    </SvCard>
  );
};

/** The web app's pages identify the user by a cookie that contains the encrypted tokens. */
const useTokenCookie = (disableAuth: boolean): WebViewCookie[] => {
  const userToken = useAppSelector(UserSelectors.userTokenSelector);
  // Keeps the same array while the token is unchanged; a new one on each render would rerun the
  // layout effect that marks the session.
  return useMemo(() => {
    if (disableAuth || !userToken || !HAS_COOKIE_KEY) return [];
    const value = StringUtils.encryptAES(JSON.stringify(userToken));
    return [{ name: TOKEN_COOKIE, value, maxAge: ONE_DAY }];
  }, [disableAuth, userToken]);
};

export const WebAppView = ({
  ref,
  page,
  slug,
  params,
  disableAppbar,
  disableCoreLoad,
  disableAuth = false,
  usesCamera,
  onNavigate,
  onLoaded,
}: WebAppViewProps) => {
  const navigation = useNavigation();
  const { appTheme, appLang } = useAppTheme();
  const isLoggedIn = useIsLoggedIn();
  const cookies = useTokenCookie(disableAuth);
  const { isFree, isApart } = useWebSession();
  const webView = useRef<WebViewHandle>(null);
  const loaderTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [loading, setLoading] = useState(true);
  // Built once, when the component mounts. Later changes of the props, theme or language don't
  // alter the address, so they don't reload a page in use.
  const [url] = useState(() =>
    pageUrl({
      base: WEB_VIEW_BASE_URL,
      path: WEB_VIEW_URLS[page],
      slug,
      params,
      disableAppbar,
      disableCoreLoad,
      isDark: appTheme === 'DARK',
      isEn: appLang === 'EN',
    }),
  );
  const mayShow = disableAuth || isLoggedIn;

  // Also runs when the user signs out while the page is open. `replace` takes this screen off the
  // stack, so going back from the login doesn't return to it.
  useEffect(() => {
    if (!mayShow) navigation.dispatch(StackActions.replace('LOGIN_SIGNUP'));
  }, [mayShow, navigation]);
  // A layout effect, because `markWebSession` has to run before the web view sets the cookie. While
  // `isApart`, the mark must not change: it says that the previous user's cookie is to be removed.
  useLayoutEffect(() => {
    if (!isApart && cookies.length > 0) markWebSession();
  }, [cookies, isApart]);
  useEffect(() => () => clearTimeout(loaderTimer.current), []);

  // The empty dependency list is enough because `post` reads `webView.current` at the time of the
  // call. Messages sent while no web view is mounted are dropped silently.
  useImperativeHandle(ref, () => {
    const post = (message: object) =>
      webView.current?.postScript(messageScript(message, HOST_NAME));
    return {
      navigateBack: () => post({ type: 'navigateBack' }),
      sendMessage: (type, data) => post({ type, data }),
    };
  }, []);

  const pageLoaded = () => {
    onLoaded?.();
    // `??=` starts the timer for the first load only, while `onLoaded` runs for every one. With
    // loads ending at 0 and 400 ms, the loader goes at 1000 ms, not at 1400.
    loaderTimer.current ??= setTimeout(() => setLoading(false), LOADER_LINGERS);
  };

  // Renders nothing while the effect above replaces the screen, so the page never starts to load
  // without a login.
  if (!mayShow) return null;
  return (
    <>
      {loading ? <WebViewLoader /> : null}
      {isFree ? (
        <WebView
          ref={webView}
          source={{ uri: url }}
          cookies={cookies}
          isApart={isApart}
          allowedOrigins={[WEB_VIEW_BASE_URL, url]}
          usesCamera={usesCamera}
          onNavigate={(address) => {
            onNavigate?.({ url: address });
          }}
          onLoadEnd={pageLoaded}
        />
      ) : null}
    </>
  );
};
