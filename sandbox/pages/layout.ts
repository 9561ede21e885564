import type { FastifyRequest } from 'fastify';
import { fields } from '../envelope';
import { escapeHtml } from './art';

export type Look = { isDark: boolean; language: 'fa' | 'en' };

/**
 * Reads the theme and the language that the app adds to the URLs of the web app's pages. Without
 * them, a page is light and Persian.
 */
export const lookOf = (request: FastifyRequest): Look => {
  const query = fields(request.query);
  return {
    isDark: query.optionalText('theme') === 'dark',
    language: query.optionalText('language') === 'en' ? 'en' : 'fa',
  };
};

/** Serializes data for an inline script; escapes characters that could end the script element. */
export const toScript = (value: unknown): string =>
  JSON.stringify(value).replace(
    /[<>\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

export const htmlPage = (
  { isDark, language }: Look,
  title: string,
  body: string,
): string => `<!doctype html>
<html lang="${language}" dir="${language === 'fa' ? 'rtl' : 'ltr'}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
@font-face { font-family:Vazirmatn; src:url(/app/library/font.woff2) format('woff2'); font-weight:100 900 }
:root { ${
  isDark
    ? '--paper:#15181d; --card:#1f242b; --text:#e8eaed; --soft:#98a1ad; --line:#2e353e;'
    : '--paper:#f6f7f9; --card:#fff; --text:#1c2128; --soft:#69727d; --line:#e3e6ea;'
} --up:#16a36a; --down:#e0483e; --main:#FFC117; --strong:${isDark ? '#FFC117' : '#A87900'}; color-scheme:${isDark ? 'dark' : 'light'} }
* { box-sizing:border-box }
body { margin:0; min-height:100vh; background:var(--paper); color:var(--text); font:15px/1.7 Vazirmatn,Mulish,system-ui,sans-serif }
main { max-width:480px; margin:auto; padding:20px 16px }
h1 { font-size:19px; margin:0 0 12px }
.card { background:var(--card); border:1px solid var(--line); border-radius:14px; padding:16px; margin-bottom:12px }
.row { display:flex; justify-content:space-between; gap:16px; padding:6px 0; margin:0 }
.row b { overflow-wrap:anywhere }
.row span { flex-shrink:0 }
.soft { color:var(--soft) }
button { font:inherit; border:0; border-radius:10px; padding:11px 16px; background:var(--main); color:#1c2128; cursor:pointer }
button:disabled { opacity:.5 }
[hidden] { display:none !important }
button.plain { background:transparent; color:var(--text); border:1px solid var(--line) }
</style>
${body}
</html>`;

/**
 * Script for the message "navigateBack": goes back only within the page. A page in a frame shares
 * its history with the surrounding app, which must not navigate.
 */
export const GO_BACK =
  '{ if (!globalThis.navigation) history.back(); else if (navigation.canGoBack) navigation.back(); }';
