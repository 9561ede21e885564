export type PageAddress = {
  base: string;
  path: string;
  /** Appended to the path without encoding. */
  slug?: string;
  params?: Record<string, string | number>;
  disableAppbar?: boolean;
  disableCoreLoad?: boolean;
  isDark: boolean;
  isEn: boolean;
};

export const pageUrl = ({
  base,
  path,
  slug,
  params,
  disableAppbar,
  disableCoreLoad,
  isDark,
  isEn,
}: PageAddress): string => {
  const query = [
    'rn=true',
    disableAppbar && 'appbar=false',
    disableCoreLoad && 'pwv=true',
    `theme=${isDark ? 'dark' : 'light'}`,
    `language=${isEn ? 'en' : 'fa'}`,
    ...Object.entries(params ?? {}).map(
      ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
    ),
  ];
  return `${base}/${path}${slug ? `/${slug}` : ''}?${query.filter(Boolean).join('&')}`;
};

const ESCAPED: Record<string, string> = {
  '<': '\\u003c',
  '\u2028': '\\u2028',
  '\u2029': '\\u2029',
};

/** JSON that is safe inside a script, even if the script is part of an HTML page. */
const toScriptValue = (value: unknown): string =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (sign) => ESCAPED[sign] ?? sign);

/** A script that posts `message` to the page that it runs in. */
export const messageScript = (message: object | string, targetOrigin: string): string =>
  `window.postMessage(${toScriptValue(message)}, ${toScriptValue(targetOrigin)});`;
