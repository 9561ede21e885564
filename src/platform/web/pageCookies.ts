import type { WebViewCookie } from '../webView';

/** How many frames need a cookie; it goes with the last of them. */
const users = new Map<string, number>();

const SECURE = location.protocol === 'https:' ? '; Secure' : '';

const write = ({ name, value, maxAge }: WebViewCookie): void => {
  // biome-ignore lint/suspicious/noDocumentCookie: the other way is unknown to several browsers
  document.cookie = `${name}=${value}; max-age=${maxAge}; path=/; SameSite=Lax${SECURE}`;
};

/** Other tabs see by it that a page needs a cookie. Browsers know locks on secure origins only. */
const locks: LockManager | undefined = navigator.locks;
const lockOf = (name: string) => `cookie ${name}`;

const lock = (name: string): (() => void) => {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  locks?.request(lockOf(name), { mode: 'shared' }, () => released).catch(() => undefined);
  return release;
};

/** Sets cookies on the app's own origin; returns the way to take them back. */
export const holdCookies = (cookies: WebViewCookie[]): (() => void) => {
  const releases = cookies.map(({ name }) => lock(name));
  for (const cookie of cookies) {
    users.set(cookie.name, (users.get(cookie.name) ?? 0) + 1);
    write(cookie);
  }
  return () => {
    for (const release of releases) release();
    for (const { name } of cookies) {
      users.set(name, (users.get(name) ?? 1) - 1);
      dropCookie(name);
    }
  };
};

/** Takes a cookie away unless a frame here needs it. */
export const dropCookie = (name: string): void => {
  if (!users.get(name)) write({ name, value: '', maxAge: 0 });
};

/** The same for the start of the app, when frames of other tabs may need it too. */
export const dropForgottenCookie = async (name: string): Promise<void> => {
  if (!locks) return dropCookie(name);
  await locks.request(lockOf(name), { ifAvailable: true }, (free) => {
    if (free) dropCookie(name);
  });
};
