/** The URL of the app, which may be in a subfolder of the site. */
const startPage = (): string => `${process.env.EXPO_BASE_URL ?? ''}/`;

export const restartApp = (): void => {
  window.location.replace(startPage());
};

/** Pages can't close a tab that the user has opened. */
export const exitApp = (): boolean => false;

/**
 * The bundler's loader accepts any response as code, even an error page, and never requests the
 * file again.
 */
const isNoCode = (error: unknown) => /unknown module/.test(String(error));

const readScripts = (page: Document): (string | null)[] =>
  [...page.querySelectorAll('script[src*="/_expo/"]')].map((script) => script.getAttribute('src'));

/**
 * Whether only a restart can load the missing code, usually because a new build has replaced this
 * one. Returns true once per build, so that a server that alternates between two builds doesn't
 * cause endless restarts. Returns false if the code is no longer wanted when the server responds.
 */
export const needsRestart = async (error: unknown, isWanted = () => true): Promise<boolean> => {
  try {
    // Updates the start page in the browser's cache. Otherwise the restart would load the old one.
    const response = await fetch(startPage(), { cache: 'reload' });
    const page = new DOMParser().parseFromString(await response.text(), 'text/html');
    const scripts = readScripts(page);
    // An error page or the page of a captive portal doesn't show which build is online.
    if (!response.ok || !scripts.length) return false;
    const own = readScripts(document);
    if (scripts.every((script) => own.includes(script)) && !isNoCode(error)) return false;
    const mark = `restarted for ${scripts.join()}`;
    if (!isWanted() || sessionStorage.getItem(mark)) return false;
    sessionStorage.setItem(mark, 'true');
    return true;
  } catch {
    return false;
  }
};
