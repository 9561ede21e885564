import type { WebViewCookie } from '../webView';

const SECURE = location.protocol === 'https:' ? '; Secure' : '';

const write = ({ name, value, maxAge }: WebViewCookie): void => {
  // biome-ignore lint/suspicious/noDocumentCookie: the other way is unknown to several browsers
  document.cookie = `${name}=${value}; max-age=${maxAge}; path=/; SameSite=Lax${SECURE}`;
};

/** The frames of all tabs share it while they need cookies. Browsers know locks on secure origins only. */
const LOCK = 'page cookies';
const locks: LockManager | undefined = navigator.locks;

/** Takes a cookie away, whoever needs it. */
export const dropCookie = (name: string): void => write({ name, value: '', maxAge: 0 });

/** Takes a cookie away unless a frame needs it, in this tab or another. */
export const dropUnusedCookie = async (name: string): Promise<void> => {
  if (!locks) return dropCookie(name);
  await locks.request(LOCK, { ifAvailable: true }, (free) => {
    if (free) dropCookie(name);
  });
};

/** Sets cookies on the app's own origin for a frame, which may load then; returns the way to end that. */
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
