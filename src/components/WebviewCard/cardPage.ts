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

/** The token may only be sent to our own hosts, and only over https. */
const mayHoldToken = (url: string, hosts: string[]): boolean =>
  hosts.some((host) => host.startsWith('https://') && `${url}/`.startsWith(`${host}/`));

/** URL of a web-app page. It contains the user's token if the page is on one of our own hosts. */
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

/** URL of a page of the website. */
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

/** The navigation that a message from the website requests. Ignores messages of other origins. */
export const readPageMessage = (text: string, origin: string): PageWish | undefined => {
  if (!`${WEB_VIEW_BASE_URL}/`.startsWith(`${origin}/`)) return undefined;
  if (text === 'goBack') return { goBack: true };
  const message = parse(text);
  return message?.route === 'market' && typeof message.id === 'number'
    ? { screen: WEB_VIEW_TO_SCREEN.market, pairId: message.id }
    : undefined;
};
