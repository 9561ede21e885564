import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { WebView as DeviceWebView } from 'react-native-webview';
import { requestCameraPermission } from './cameraView';
import { openLink } from './links';
import { cookieScript, useCookies, type WebViewCookie } from './webViewCookies';

export type { WebViewCookie } from './webViewCookies';

export type WebViewHandle = {
  /** Runs a script in the current page. */
  postScript(script: string): void;
  reload(): void;
  /** Goes back in the page's own history, if it has one. */
  goBack(): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** A URL, or the HTML of a page. */
  source: { uri: string } | { html: string };
  style?: StyleProp<ViewStyle>;
  /** Script that runs in every page: on iOS before its content, elsewhere as soon as possible. */
  injectedBeforeLoad?: string;
  /** Set on the origin of `source` before its page loads. */
  cookies?: WebViewCookie[];
  /**
   * Called when the app itself has set the cookies, before it requests the page. Never called
   * without `modules/host`.
   */
  onCookiesSet?: () => void;
  /** Opens the page incognito, without the cookies of earlier pages. Ignored in browsers. */
  isApart?: boolean;
  /**
   * The origins that are shown here; pages of other origins open outside the app. Without this, and
   * in browsers, all are shown.
   */
  allowedOrigins?: string[];
  /** Lets the page request the camera; otherwise it is refused. */
  usesCamera?: boolean;
  onMessage?: (text: string, origin: string) => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  /**
   * Called with each new URL. Returning `false` cancels the navigation if the platform reports it
   * in advance.
   */
  onNavigate?: (url: string) => unknown;
};

const originOf = (url: string): string => /^[a-z][\w+.-]*:\/\/[^/?#]+/i.exec(url)?.[0] ?? '';

/**
 * On Android every web page may use the camera once the app has the permission, and the library
 * can't prevent it. So this script removes the functions that open the camera.
 */
const NO_CAMERA = `if (window.MediaDevices) {
    MediaDevices.prototype.getUserMedia = function () {
      return Promise.reject(new DOMException('This page may not use the camera', 'NotAllowedError'));
    };
    delete Navigator.prototype.getUserMedia;
    delete Navigator.prototype.webkitGetUserMedia;
  }`;

/**
 * Requests the camera permission on Android: without it, buttons of web pages that take a photo do
 * nothing. Returns whether the page can be shown.
 */
const useCameraQuestion = (usesCamera: boolean): boolean => {
  const [isSettled, setIsSettled] = useState(!usesCamera || Platform.OS !== 'android');
  useEffect(() => {
    if (isSettled) return;
    const settle = () => setIsSettled(true);
    requestCameraPermission().then(settle, settle);
  }, [isSettled]);
  return isSettled;
};

/** Links that open in other apps. */
const FOR_OTHER_APPS = /^(tel|mailto|sms):/i;

const Page = ({
  ref,
  source,
  style,
  injectedBeforeLoad = '',
  cookies = [],
  onCookiesSet,
  isApart = false,
  allowedOrigins,
  usesCamera = false,
  onMessage,
  onLoadEnd,
  onError,
  onNavigate,
  onEnded,
}: WebViewProps & { onEnded: () => void }) => {
  const view = useRef<DeviceWebView<object>>(null);
  /**
   * `reported` is the last URL passed to `onNavigate`. `asked` is a URL that
   * `onShouldStartLoadWithRequest` has allowed, so that `onLoadStart` doesn't report it again.
   */
  const reported = useRef('');
  const asked = useRef('');

  useImperativeHandle(
    ref,
    () => ({
      postScript: (script) => view.current?.injectJavaScript(`${script};true;`),
      reload: () => view.current?.reload(),
      goBack: () => view.current?.goBack(),
    }),
    [],
  );

  const report = (url: string): boolean => {
    reported.current = url;
    return onNavigate?.(url) !== false;
  };

  const isAllowed = (url: string): boolean => {
    const origin = originOf(url);
    return !origin || !allowedOrigins || allowedOrigins.map(originOf).includes(origin);
  };

  const origin = 'uri' in source ? originOf(source.uri) : '';
  const cookiePart = origin && cookies.length ? cookieScript(cookies, origin) : '';
  const areCookiesSet = useCookies(origin ? cookies : [], origin, onCookiesSet);
  const isCameraSettled = useCameraQuestion(usesCamera);
  const cameraPart = usesCamera ? '' : NO_CAMERA;

  if (!isCameraSettled || !areCookiesSet) return null;
  return (
    <DeviceWebView<object>
      ref={view}
      source={source}
      style={style}
      originWhitelist={['*']}
      injectedJavaScriptBeforeContentLoaded={`${cameraPart};${cookiePart};${injectedBeforeLoad};true;`}
      mediaCapturePermissionGrantType={usesCamera ? 'prompt' : 'deny'}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (!FOR_OTHER_APPS.test(url)) {
          // Android calls this only for whole pages, not for frames, and without `isTopFrame`.
          if (isTopFrame === false) return true;
          if (isAllowed(url)) {
            const goesOn = report(url);
            asked.current = goesOn ? url : '';
            return goesOn;
          }
        }
        openLink(url).catch(() => undefined);
        return false;
      }}
      // On Android `onShouldStartLoadWithRequest` is only called for links. Other navigation, such
      // as a reload, is first reported here.
      onLoadStart={({ nativeEvent: { url } }) => {
        if (url !== asked.current) report(url);
        asked.current = '';
      }}
      onNavigationStateChange={({ url }) => {
        if (url !== reported.current) report(url);
      }}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data, originOf(nativeEvent.url))}
      onLoadEnd={onLoadEnd}
      onError={onError}
      onContentProcessDidTerminate={onEnded}
      onRenderProcessGone={onEnded}
      incognito={isApart}
      domStorageEnabled
      nestedScrollEnabled
      textZoom={100}
    />
  );
};

/**
 * In milliseconds. If two pages end within this time, the next one would probably end too, so it is
 * loaded only after the same time.
 */
const LASTING = 30_000;

/**
 * The system may end a web page's process, mostly while the app is in the background. The page
 * stays blank and must be removed on Android; a new one is loaded once the app is active.
 */
export const WebView = (props: WebViewProps) => {
  const [hasEnded, setHasEnded] = useState(false);
  const lastEnd = useRef(0);
  const pause = useRef(0);

  useEffect(() => {
    if (!hasEnded) return;
    const begin = () => {
      if (AppState.currentState === 'active') setHasEnded(false);
    };
    const timer = setTimeout(begin, pause.current);
    const subscription = AppState.addEventListener('change', begin);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [hasEnded]);

  const ended = () => {
    const now = Date.now();
    pause.current = now - lastEnd.current < LASTING ? LASTING : 0;
    lastEnd.current = now;
    setHasEnded(true);
  };

  return hasEnded ? null : <Page {...props} onEnded={ended} />;
};
