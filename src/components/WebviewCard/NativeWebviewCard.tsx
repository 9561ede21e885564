import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { NATIVE_WEB_VIEW_BASE_URL } from '#/constants/env';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { onBackPress } from '#/platform/backButton';
import type { WebViewHandle } from '#/platform/webView';
import { nativePageUrl } from './cardPage';
import { WebCard } from './WebCard';

/** A page that decides itself when it is left; the back button only walks through its history. */
export const NativeWebviewCard = ({ url }: { url: string }) => {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { appTheme, appLang } = useAppTheme();
  const { userToken } = useUser();
  const webView = useRef<WebViewHandle>(null);
  // A changed address would load the page anew and lose what was done in it.
  const [address] = useState(() =>
    nativePageUrl(url, { appTheme, appLang, token: userToken?.token }),
  );

  useEffect(() => {
    if (!isFocused) return;
    return onBackPress(() => {
      webView.current?.goBack();
      return true;
    });
  }, [isFocused]);

  return (
    <WebCard
      ref={webView}
      url={address}
      onNavigate={(current) => {
        if (current !== NATIVE_WEB_VIEW_BASE_URL) return true;
        if (navigation.canGoBack()) navigation.goBack();
        return false;
      }}
    />
  );
};
