import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackFrameHistory } from './backButton.web';
import { isolatedPage, ownPage, postScriptMessage, preparePage, runScript } from './web/frame';
import { holdCookies } from './web/pageCookies';
import type { WebViewProps } from './webView';

export type { WebViewCookie, WebViewHandle, WebViewProps } from './webView';

/**
 * Sandbox permissions for pages of other origins. They must not navigate the whole window, which
 * would replace the app.
 */
const RIGHTS = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals';
const RIGHTS_OF_PAGES = `${RIGHTS} allow-same-origin allow-downloads`;
const POLICY = 'clipboard-write; fullscreen';
const FILL = { width: '100%', height: '100%', border: 0 } as const;
const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * Whether going back could navigate this frame. As long as such a frame is open, the history
 * entries of removed frames are kept.
 */
const mayGoBack = (frame: HTMLIFrameElement) => ownPage(frame)?.navigation?.canGoBack ?? true;

const Frame = ({
  ref,
  source,
  style,
  injectedBeforeLoad = '',
  cookies = [],
  usesCamera = false,
  onMessage,
  onLoadEnd,
  onError,
  onNavigate,
}: WebViewProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const isPage = 'uri' in source;
  const origin = isPage ? new URL(source.uri, window.location.href).origin : 'null';
  const isOwn = origin === window.location.origin;

  const rights = isOwn ? undefined : isPage ? RIGHTS_OF_PAGES : RIGHTS;

  const latest = useRef({ onMessage, onNavigate });
  latest.current = { onMessage, onNavigate };

  const moved = () => {
    const page = ownPage(frame.current);
    if (page) latest.current.onNavigate?.(page.location.href);
  };

  const [ready, setReady] = useState(!isOwn);
  const cookieText = JSON.stringify(cookies);
  useEffect(() => {
    if (isOwn) return holdCookies(JSON.parse(cookieText), () => setReady(true));
  }, [cookieText, isOwn]);

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      const isFrame = event.source === frame.current?.contentWindow && event.origin === origin;
      if (isFrame && typeof event.data === 'string') {
        latest.current.onMessage?.(event.data, event.origin);
      }
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [origin]);

  useEffect(() => {
    const forgetSteps = trackFrameHistory();
    return () => {
      if (![...document.querySelectorAll('iframe')].some(mayGoBack)) forgetSteps();
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      postScript: (script) => {
        const page = ownPage(frame.current);
        if (page) runScript(page.document, script);
        else if (frame.current && !isPage) postScriptMessage(frame.current, script);
      },
      reload: () => {
        const page = ownPage(frame.current);
        if (page) page.location.reload();
        else if (frame.current) frame.current.src += '';
      },
      // The browser goes back within the page by itself. The app is notified only when the page has
      // no earlier entry.
      goBack: () => undefined,
    }),
    [isPage],
  );

  const loaded = () => {
    const page = ownPage(frame.current);
    if (page) {
      preparePage(page, injectedBeforeLoad, moved);
      moved();
    } else if (isOwn) {
      onError?.();
    }
    onLoadEnd?.();
  };

  return (
    <View style={[styles.fill, style]}>
      {ready && (
        <iframe
          ref={frame}
          title="page"
          sandbox={rights}
          allow={usesCamera ? `${POLICY}; camera` : POLICY}
          {...(isPage
            ? { src: source.uri }
            : { srcDoc: isolatedPage(source.html, injectedBeforeLoad) })}
          onLoad={loaded}
          style={FILL}
        />
      )}
    </View>
  );
};

/**
 * An iframe. `cookies` and `onNavigate` work only for pages of the app's own origin, scripts also
 * for pages passed as HTML; all other pages can only send messages. Each source gets a new frame,
 * because loading it in the same frame would add a history entry.
 */
export const WebView = (props: WebViewProps) => (
  <Frame key={'uri' in props.source ? props.source.uri : props.source.html} {...props} />
);
