import type { WebViewCookie } from '../webView';

/** How many frames need a cookie; it goes with the last of them. */
const users = new Map<string, number>();

const write = ({ name, value, maxAge }: WebViewCookie): void => {
  // biome-ignore lint/suspicious/noDocumentCookie: the other way is unknown to several browsers
  document.cookie = `${name}=${value}; max-age=${maxAge}; path=/; SameSite=Lax`;
};

/** Sets cookies on the app's own origin; returns the way to take them back. */
export const holdCookies = (cookies: WebViewCookie[]): (() => void) => {
  for (const cookie of cookies) {
    users.set(cookie.name, (users.get(cookie.name) ?? 0) + 1);
    write(cookie);
  }
  return () => {
    for (const { name } of cookies) {
      const left = (users.get(name) ?? 1) - 1;
      users.set(name, left);
      if (left === 0) write({ name, value: '', maxAge: 0 });
    }
  };
};
