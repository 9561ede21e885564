/*
 * Shows a website page and connects it to the app in both directions. After the first load the
 * user's token goes to the page as a script; in return, messages from the page are reduced to a
 * known request and carried out by the navigator. The page address is fixed at the first render,
 * so a change of theme or language does not reload it.
 */
import { useRef, useState } from 'react';
import { WEB_VIEW_BASE_URL } from '#/constants/env';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { messageScript } from '#/layouts/webAppPage';
import type { WebViewHandle } from '#/platform/webView';
import { readPageMessage, sitePageUrl } from './cardPage';
import { WebCard } from './WebCard';

/** A page of the website. It receives the user's token once and can open markets in the app. */
export const WebviewCard = ({ url }: { url: string }) => {
  const navigation = useAppNavigation();
  const { appTheme, appLang } = useAppTheme();
  const { isLoggedIn, userToken } = useUser();
  const webView = useRef<WebViewHandle>(null);
  // A ref, because remembering this must not cause a render.
  const isTold = useRef(false);
  const [address] = useState(() => sitePageUrl(url, { appTheme, appLang }));

  const tellToken = () => {
    if (isTold.current) return;
    // Set before the login check, so the first load end decides: for a guest nothing is sent, and
    // later loads do not try again.
    isTold.current = true;
    if (isLoggedIn && userToken?.token) {
      webView.current?.postScript(messageScript(userToken.token, WEB_VIEW_BASE_URL));
    }
  };

  // Messages with a foreign origin or unknown content yield undefined and end here. A request to
  // go back does nothing when there is no earlier screen.
  const obey = (text: string, origin: string) => {
    const wish = readPageMessage(text, origin);
    if (!wish) return;
    if ('screen' in wish) navigation.navigate(wish.screen, { pairId: wish.pairId });
    else if (navigation.canGoBack()) navigation.goBack();
  };

  return <WebCard ref={webView} url={address} onLoadEnd={tellToken} onMessage={obey} />;
};
