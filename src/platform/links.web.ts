/** Other URLs are refused: a `javascript:` URL would run in the app's own page. */
const OPENABLE = /^(https?|tel|mailto|sms):/i;

export const openLink = async (url: string): Promise<void> => {
  if (!OPENABLE.test(url)) throw new Error('The browser cannot open this kind of link');
  if (!/^http/i.test(url)) {
    window.location.assign(url);
    return;
  }
  // With `noopener`, `window.open` returns null even if the page was opened.
  const page = window.open(url, '_blank');
  if (!page) throw new Error('The browser has blocked the page');
  page.opener = null;
};

export const openAppSettings = async (): Promise<void> => {
  throw new Error('A page cannot open the browser settings');
};

/** The URL with which the page was opened. */
const startAddress = typeof window === 'undefined' ? null : window.location.href;

export const getInitialLink = async (): Promise<string | null> => startAddress;

/** Does nothing: a restart loads the start page, whose URL contains no link. */
export const markLinkFollowed = (): void => {};

export const onLink = (callback: (url: string) => void): (() => void) => {
  const listener = () => callback(window.location.href);
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};
