import type { WebViewCookie } from '../webView';

const SECURE = location.protocol === 'https:' ? '; Secure' : '';

const write = ({ name, value, maxAge }: WebViewCookie): void => {
  // biome-ignore lint/suspicious/noDocumentCookie: several browsers don't have the Cookie Store API
  document.cookie = `${name}=${value}; max-age=${maxAge}; path=/; SameSite=Lax${SECURE}`;
};

/**
 * Frames in all tabs share this lock while they need cookies. Browsers support locks only on secure
 * origins.
 */
const LOCK = 'page cookies';
const locks: LockManager | undefined = navigator.locks;

/** Deletes a cookie, even if a frame still needs it. */
export const dropCookie = (name: string): void => write({ name, value: '', maxAge: 0 });

/** Deletes a cookie unless a frame in this or another tab needs it. */
export const dropUnusedCookie = async (name: string): Promise<void> => {
  if (!locks) return dropCookie(name);
  await locks.request(LOCK, { ifAvailable: true }, (free) => {
    if (free) dropCookie(name);
  });
};

/**
 * Sets cookies on the app's own origin for a frame, which can load once `onSet` is called. Returns
 * a function that releases the cookies.
 */
export const holdCookies = (cookies: WebViewCookie[], onSet: () => void): (() => void) => {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const hold = () => {
    cookies.forEach(write);
    onSet();
    return released;
  };
  const held = locks ? locks.request(LOCK, { mode: 'shared' }, hold).catch(hold) : hold();
  void held.then(() => Promise.all(cookies.map(({ name }) => dropUnusedCookie(name))));
  return release;
};
