/** The app may stand in a folder of its site. */
const startPage = (): string => `${process.env.EXPO_BASE_URL ?? ''}/`;

export const restartApp = (): void => {
  window.location.replace(startPage());
};

/** A page cannot close the tab that a person opened. */
export const exitApp = (): boolean => false;

/** The bundler's loader accepts any response as code, and then never requests that file again. */
const isNoCode = (error: unknown) => /unknown module/.test(String(error));

const readScripts = (page: Document): (string | null)[] =>
  [...page.querySelectorAll('script[src*="/_expo/"]')].map((script) => script.getAttribute('src'));

/**
 * Whether code that failed to load can only be had by a restart, usually because a new build has
 * replaced this one. True at most once for each build: servers that serve two builds in turn must
 * not cause endless restarts.
 */
export const needsRestart = async (error: unknown): Promise<boolean> => {
  try {
    // Replaces the start page in the browser's cache, where the restart would find the old one.
    const response = await fetch(startPage(), { cache: 'reload' });
    const page = new DOMParser().parseFromString(await response.text(), 'text/html');
    const scripts = readScripts(page);
    // An error page, or the page of a gateway.
    if (!response.ok || !scripts.length) return false;
    const own = readScripts(document);
    if (scripts.every((script) => own.includes(script)) && !isNoCode(error)) return false;
    const mark = `restarted for ${scripts.join()}`;
    if (sessionStorage.getItem(mark)) return false;
    sessionStorage.setItem(mark, 'true');
    return true;
  } catch {
    return false;
  }
};
