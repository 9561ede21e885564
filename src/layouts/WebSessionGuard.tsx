import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { HOST_NAME, WEB_VIEW_BASE_URL } from '#/constants/env';
import { WebView } from '#/platform/webView';
import { TOKEN_COOKIE, useIsWebSessionLeft, WebSession } from '#/state/webSession';

const UNSEEN = { position: 'absolute', width: 0, height: 0, opacity: 0 } as const;
/** Milliseconds between attempts: while offline no page loads, and the cookie stays. */
const PAUSE = 10_000;

/** Script of the invisible page: reports the cookie as removed, but not from an error page. */
const REPORT = `if (location.origin === ${JSON.stringify(HOST_NAME)}) window.ReactNativeWebView.postMessage('gone')`;

/** Stores that web views have a sign-in cookie, which has to be removed when the user signs out. */
export const markWebSession = WebSession.begin;

/**
 * Web views on phones keep their cookies in a store of their own. When the user signs out or
 * switches accounts, the app removes the sign-in cookie directly where it can, otherwise through an
 * invisible page. That page confirms it, because Android reports even a failed page as loaded.
 */
export const WebSessionGuard = () => {
  const isLeft = useIsWebSessionLeft();
  const [isPausing, setIsPausing] = useState(false);

  useEffect(() => {
    if (!isPausing) return;
    const timer = setTimeout(() => setIsPausing(false), PAUSE);
    return () => clearTimeout(timer);
  }, [isPausing]);

  if (!isLeft || isPausing) return null;
  return (
    <View aria-hidden pointerEvents="none" style={UNSEEN}>
      <WebView
        source={{ uri: `${WEB_VIEW_BASE_URL}/robots.txt` }}
        cookies={[{ name: TOKEN_COOKIE, value: '', maxAge: 0 }]}
        onCookiesSet={WebSession.forget}
        injectedBeforeLoad={REPORT}
        onMessage={WebSession.forget}
        onError={() => setIsPausing(true)}
      />
    </View>
  );
};
