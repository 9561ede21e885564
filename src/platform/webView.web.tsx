import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isolatedPage, ownPage, postScriptMessage, preparePage, runScript } from './web/frame';
import { holdCookies } from './web/pageCookies';
import type { WebViewProps } from './webView';

export type { WebViewCookie, WebViewHandle, WebViewProps } from './webView';

/** What pages of others may do: not replace the app by leading the whole window elsewhere. */
const RIGHTS = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals';
const RIGHTS_OF_PAGES = `${RIGHTS} allow-same-origin allow-downloads`;
const POLICY = 'clipboard-write; fullscreen';
const FILL = { width: '100%', height: '100%', border: 0 } as const;
const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * A frame. Cookies, scripts and changes of address are known only for pages of the app's own origin;
 * other pages are shown as they are and can send messages.
 */
export const WebView = ({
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

  /** How far the page has come from where it began: going back further would move the app itself. */
  const depth = useRef(-1);
  const goingBack = useRef(false);
  const moved = (step: 'push' | 'back' | 'replace') => {
    if (goingBack.current) goingBack.current = false;
    else if (step === 'push') depth.current += 1;
    else if (step === 'back') depth.current = Math.max(depth.current - 1, 0);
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
      goBack: () => {
        const page = ownPage(frame.current);
        if (!page || depth.current <= 0) return;
        depth.current -= 1;
        goingBack.current = true;
        page.history.back();
      },
    }),
    [isPage],
  );

  const loaded = () => {
    const page = ownPage(frame.current);
    if (page) {
      preparePage(page, injectedBeforeLoad, moved);
      moved('push');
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
