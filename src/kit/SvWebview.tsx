/*
 * Wraps the web view with a script that reports errors, a list of allowed origins and a message
 * handler, and renders nothing while the web session is not free. The caller's props are spread
 * last, so they can replace these settings and even the source.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { WEB_VIEW_BASE_URL, WEB_VIEW_STAGING_BASE_URL } from '#/constants/env';
import { WebView } from '#/platform/webView';
import { useWebSession } from '#/state/webSession';

type SvWebviewProps = Partial<ComponentProps<typeof WebView>> & { url: string };

/**
 * Returning true suppresses the browser's default handling of the error.
 */
const SHOW_SCRIPT_ERRORS = `window.onerror = function (message, source, line, column) {
  alert('Message: ' + message + ' - Source: ' + source + ' Line: ' + line + ':' + column);
  return true;
};`;

/** A web page that can close its screen by posting the message "goBack". */
export const SvWebview = ({ url, ...webViewProps }: SvWebviewProps) => {
  const navigation = useNavigation();
  const { isFree, isApart } = useWebSession();
  if (!isFree) return null;
  return (
    <WebView
      source={{ uri: url }}
      isApart={isApart}
      injectedBeforeLoad={SHOW_SCRIPT_ERRORS}
      allowedOrigins={[WEB_VIEW_BASE_URL, WEB_VIEW_STAGING_BASE_URL, url]}
      onMessage={(text) => {
        // Going back is only requested if the navigator has a screen to return to.
        if (text === 'goBack' && navigation.canGoBack()) navigation.goBack();
      }}
      {...webViewProps}
    />
  );
};
