import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { HOST_NAME, WEB_VIEW_BASE_URL } from '#/constants/env';
import { WebView } from '#/platform/webView';
import { TOKEN_COOKIE, useIsWebSessionLeft, WebSession } from '#/state/webSession';

const UNSEEN = { position: 'absolute', width: 0, height: 0, opacity: 0 } as const;
/** In milliseconds: without a line no page loads, and the cookie is still there. */
const PAUSE = 10_000;

/** Runs after the cookie was taken away, unless the page is another one, such as a browser's own about a failure. */
const REPORT = `if (location.origin === ${JSON.stringify(HOST_NAME)}) window.ReactNativeWebView.postMessage('gone')`;

/** For whoever gives a web view the sign-in cookie. */
export const markWebSession = WebSession.begin;

/**
 * A phone's web view keeps its cookies for itself. Once somebody has left, their sign-in cookie is taken
 * away: by the app where it can, else by an unseen page. That says so itself, since Android first reports a
 * page as loaded that couldn't load.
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
