import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { WEB_VIEW_BASE_URL } from '#/constants/env';
import { WebView } from '#/platform/webView';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { TOKEN_COOKIE, WebSession } from '#/state/webSession';

const UNSEEN = { position: 'absolute', width: 0, height: 0, opacity: 0 } as const;
/** In milliseconds: without a line no page loads, and the cookie is still there. */
const PAUSE = 10_000;

const CookieRemoval = ({ onEnd }: { onEnd: (isGone: boolean) => void }) => {
  const hasFailed = useRef(false);
  return (
    <View aria-hidden pointerEvents="none" style={UNSEEN}>
      <WebView
        source={{ uri: `${WEB_VIEW_BASE_URL}/robots.txt` }}
        cookies={[{ name: TOKEN_COOKIE, value: '', maxAge: 0 }]}
        onError={() => {
          hasFailed.current = true;
        }}
        // A load that has failed ends too.
        onLoadEnd={() => onEnd(!hasFailed.current)}
      />
    </View>
  );
};

/** For whoever gives a web view the sign-in cookie. */
export const markWebSession = WebSession.begin;

/**
 * A phone's web view keeps its cookies for itself. Once somebody else or nobody is signed in, an
 * unseen page takes the last person's sign-in cookie away.
 */
export const WebSessionGuard = () => {
  const currentUser = useAppSelector(PrefsSelectors.currentUserSelector);
  const [leaving, setLeaving] = useState(false);
  const [failures, setFailures] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of person is when one may have left
  useEffect(() => {
    const timer = setTimeout(() => setLeaving(WebSession.isLeft()), failures > 0 ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [currentUser, failures]);

  const ended = (isGone: boolean) => {
    setLeaving(false);
    if (!isGone) setFailures((count) => count + 1);
    // The next person may have opened a page meanwhile: the cookie is theirs then.
    else if (WebSession.isLeft()) WebSession.forget();
  };

  return leaving ? <CookieRemoval onEnd={ended} /> : null;
};
