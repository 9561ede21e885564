/** A script address would run in the app's own page. */
const OPENABLE = /^(https?|tel|mailto|sms):/i;

export const openLink = async (url: string): Promise<void> => {
  if (!OPENABLE.test(url)) throw new Error('The browser cannot open this kind of link');
  if (!/^http/i.test(url)) {
    window.location.assign(url);
    return;
  }
  // Asked for without an opener, browsers don't say whether they have opened it.
  const page = window.open(url, '_blank');
  if (!page) throw new Error('The browser has blocked the page');
  page.opener = null;
};

export const openAppSettings = async (): Promise<void> => {
  throw new Error('A page cannot open the browser settings');
};

/** Read while the module loads: the app rewrites the address as soon as it navigates. */
const startAddress = typeof window === 'undefined' ? null : window.location.href;

export const getInitialLink = async (): Promise<string | null> => startAddress;

/** A restart leaves the address behind. */
export const markLinkFollowed = (): void => {};

export const onLink = (callback: (url: string) => void): (() => void) => {
  const listener = () => callback(window.location.href);
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};
