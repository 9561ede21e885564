import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { WEB_VIEW_BASE_URL } from '#/constants/env';
import { WebView } from '#/platform/webView';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { forgetWebSession, TOKEN_COOKIE, webSessionOwner } from './webSession';

const UNSEEN = { position: 'absolute', width: 0, height: 0, opacity: 0 } as const;

/**
 * A phone's web view keeps its cookies for itself. Once somebody else or nobody is signed in, an
 * unseen page takes the last person's sign-in cookie away.
 */
export const WebSessionGuard = () => {
  const currentUser = useAppSelector(PrefsSelectors.currentUserSelector);
  const [cleaning, setCleaning] = useState(false);

  useEffect(() => {
    const owner = webSessionOwner();
    setCleaning(Boolean(owner) && owner !== currentUser);
  }, [currentUser]);

  if (!cleaning) return null;
  return (
    <View aria-hidden pointerEvents="none" style={UNSEEN}>
      <WebView
        source={{ uri: `${WEB_VIEW_BASE_URL}/robots.txt` }}
        cookies={[{ name: TOKEN_COOKIE, value: '', maxAge: 0 }]}
        onLoadEnd={() => {
          forgetWebSession();
          setCleaning(false);
        }}
      />
    </View>
  );
};
