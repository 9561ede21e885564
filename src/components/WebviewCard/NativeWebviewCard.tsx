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

/** A web page that closes itself. The back button only navigates inside the page. */
export const NativeWebviewCard = ({ url }: { url: string }) => {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { appTheme, appLang } = useAppTheme();
  const { userToken } = useUser();
  const webView = useRef<WebViewHandle>(null);
  // Kept from the first render: a new URL would reload the page and lose what the user did in it.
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
