import { WEB_VIEW_BASE_URL, WEB_VIEW_STAGING_BASE_URL, WEB_VIEW_TO_SCREEN } from '#/constants/env';

type Look = { appTheme: string; appLang: string };

const withQuery = (url: string, query: Record<string, string | undefined>): string => {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`);
  return `${url}?${pairs.join('&')}`;
};

const lookOf = ({ appTheme, appLang }: Look) => ({
  theme: appTheme.toLowerCase(),
  language: appLang.toLowerCase(),
});

/** An address is read by whoever it leads to and by everybody on the way. */
const mayHoldToken = (url: string, hosts: string[]): boolean =>
  hosts.some((host) => host.startsWith('https://') && `${url}/`.startsWith(`${host}/`));

/** A page that learns from its address who is signed in, if it is one of the exchange's own. */
export const nativePageUrl = (
  url: string,
  { token, ...look }: Look & { token?: string },
  hosts = [WEB_VIEW_BASE_URL, WEB_VIEW_STAGING_BASE_URL],
): string =>
  withQuery(url, {
    webview: 'true',
    rn: 'true',
    ...lookOf(look),
    token: token && mayHoldToken(url, hosts) ? token : undefined,
  });

/** A page of the web site, by its path. */
export const sitePageUrl = (path: string, look: Look): string =>
  withQuery(`${WEB_VIEW_BASE_URL}/${path}`, {
    webview: 'true',
    authenticated: 'true',
    ...lookOf(look),
  });

type PageWish = { goBack: true } | { screen: 'MARKET'; pairId: number };

const parse = (text: string): { route?: unknown; id?: unknown } | null => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

/** What a message of the web site asks for; other pages and other messages ask for nothing. */
export const readPageMessage = (text: string, origin: string): PageWish | undefined => {
  if (!`${WEB_VIEW_BASE_URL}/`.startsWith(`${origin}/`)) return undefined;
  if (text === 'goBack') return { goBack: true };
  const message = parse(text);
  return message?.route === 'market' && typeof message.id === 'number'
    ? { screen: WEB_VIEW_TO_SCREEN.market, pairId: message.id }
    : undefined;
};
