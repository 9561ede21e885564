import { useEffect, useState } from 'react';
import { host } from './host';

export type WebViewCookie = { name: string; value: string /** In seconds. */; maxAge: number };

/** Both ways to set a cookie have to say the same here: else a page would get two of one name. */
const pagesOf = (origin: string): string =>
  `path=/${origin.startsWith('https:') ? '; Secure' : ''}`;

/** The page may lead elsewhere: the cookies are for their own origin only. */
export const cookieScript = (cookies: WebViewCookie[], origin: string): string =>
  `if (location.origin === ${JSON.stringify(origin)}) {
    ${JSON.stringify(cookies)}.forEach(function (cookie) {
      var end = new Date(Date.now() + cookie.maxAge * 1000).toUTCString();
      document.cookie = cookie.name + '=' + cookie.value + '; expires=' + end + '; ${pagesOf(origin)}';
    });
  }`;

/**
 * Whether the page may be asked for. On Android the script above comes after the page's own first ones, so
 * the app sets the cookies before.
 */
export const useCookies = (
  cookies: WebViewCookie[],
  origin: string,
  onSet?: () => void,
): boolean => {
  const [areSet, setAreSet] = useState(!host || cookies.length === 0);
  const texts = JSON.stringify(
    cookies.map(
      ({ name, value, maxAge }) => `${name}=${value}; max-age=${maxAge}; ${pagesOf(origin)}`,
    ),
  );
  useEffect(() => {
    const setAll = async () => {
      for (const text of JSON.parse(texts)) await host?.setCookie(origin, text);
      if (host) onSet?.();
    };
    const goOn = () => setAreSet(true);
    setAll().then(goOn, goOn);
  }, [texts, origin, onSet]);
  return areSet;
};
