import { useEffect, useState } from 'react';
import { host } from './host';

export type WebViewCookie = { name: string; value: string /** In seconds. */; maxAge: number };

/**
 * Cookie attributes that both functions below must use: with another path, the page would get two
 * cookies of the same name.
 */
const pagesOf = (origin: string): string =>
  `path=/${origin.startsWith('https:') ? '; Secure' : ''}`;

/** Checks the origin, because the page may lead to another site, which must not get the cookies. */
export const cookieScript = (cookies: WebViewCookie[], origin: string): string =>
  `if (location.origin === ${JSON.stringify(origin)}) {
    ${JSON.stringify(cookies)}.forEach(function (cookie) {
      var end = new Date(Date.now() + cookie.maxAge * 1000).toUTCString();
      document.cookie = cookie.name + '=' + cookie.value + '; expires=' + end + '; ${pagesOf(origin)}';
    });
  }`;

/**
 * Returns true once the page can be loaded. On Android `cookieScript` runs after the first scripts
 * of the page, so the native module sets the cookies in advance.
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
