import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { WebView as DeviceWebView } from 'react-native-webview';
import { requestCameraPermission } from './cameraView';
import { openLink } from './links';
import { cookieScript, useCookies, type WebViewCookie } from './webViewCookies';

export type { WebViewCookie } from './webViewCookies';

export type WebViewHandle = {
  /** Runs a script in the page that is shown. */
  postScript(script: string): void;
  reload(): void;
  /** Goes back in the page's own history, if it has one. */
  goBack(): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** An address, or a whole page. */
  source: { uri: string } | { html: string };
  style?: StyleProp<ViewStyle>;
  /** Runs in every page before its content; in browsers as early as they allow. */
  injectedBeforeLoad?: string;
  /** Set on the source's own origin before its page loads. */
  cookies?: WebViewCookie[];
  /** When the app itself has set them, before the page is asked for. Not every phone can. */
  onCookiesSet?: () => void;
  /** The page finds no cookies of earlier pages; in browsers it does. */
  isApart?: boolean;
  /** Other origins are left to the system instead of being shown here; all are shown by default. */
  allowedOrigins?: string[];
  /** The page may ask for the camera; all others are refused it. */
  usesCamera?: boolean;
  onMessage?: (text: string, origin: string) => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  /** Every change of address; `false` stops the change where the platform asks beforehand. */
  onNavigate?: (url: string) => unknown;
};

const originOf = (url: string): string => /^[a-z][\w+.-]*:\/\/[^/?#]+/i.exec(url)?.[0] ?? '';

/**
 * Android gives every page the camera as soon as the app itself may use it, and the library has no
 * say in that: so the page loses the way to ask.
 */
const NO_CAMERA = `if (window.MediaDevices) {
    MediaDevices.prototype.getUserMedia = function () {
      return Promise.reject(new DOMException('This page may not use the camera', 'NotAllowedError'));
    };
    delete Navigator.prototype.getUserMedia;
    delete Navigator.prototype.webkitGetUserMedia;
  }`;

/** A page's upload button does nothing on Android while the app itself may not use the camera. */
const useCameraQuestion = (usesCamera: boolean): boolean => {
  const [isSettled, setIsSettled] = useState(!usesCamera || Platform.OS !== 'android');
  useEffect(() => {
    if (isSettled) return;
    const settle = () => setIsSettled(true);
    requestCameraPermission().then(settle, settle);
  }, [isSettled]);
  return isSettled;
};

/** Links that no page can show: the phone has apps for them. */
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
  /** The last address that was reported, and that of a change which the platform has asked about. */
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
          // Android asks about whole pages only, and leaves out that they are.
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
      // Android asks about links only: whatever else begins, a reload too, is first heard of here.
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

/** In milliseconds: a page that ends sooner would do so again and again, so the next one waits as long. */
const LASTING = 30_000;

/**
 * The system ends pages at will, mostly while the app is out of sight. They stay white, and Android wants
 * them gone: a new page takes their place once somebody can see it.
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
