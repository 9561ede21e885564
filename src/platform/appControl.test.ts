/*
 * Checks when a failed load of code makes the web app restart. A mocked `fetch` serves a start
 * page, and `needsRestart` compares the scripts in it with those of the test document, which plays
 * the running build.
 */
import { needsRestart } from './appControl';

const page = (...scripts: string[]) =>
  `<!doctype html><body>${scripts.map((src) => `<script src="${src}"></script>`).join('')}`;
const OWN = page('/_expo/runtime-1.js', '/_expo/index-1.js');
const NEXT = page('/_expo/runtime-1.js', '/_expo/index-2.js');

const notLoaded = new Error('Loading module /_expo/later-1.js failed');
const noCode = new Error('Requiring unknown module "7".');

test.each<[string, number, string, Error, boolean]>([
  ['a new build', 200, NEXT, notLoaded, true],
  ['the build that runs', 200, OWN, notLoaded, false],
  ['the build that runs, after a page in place of code', 200, OWN, noCode, true],
  ['an error page', 502, page(), noCode, false],
  ['an error page with the scripts of a new build', 503, NEXT, notLoaded, false],
  ['the page of a captive portal', 200, page('/portal.js'), noCode, false],
  ['nothing', 0, '', notLoaded, false],
])('code that failed to load needs a restart when the server has %s', async (...row) => {
  const [, status, body, error, isNeeded] = row;
  // Both pages share the runtime script, so only the index script tells the builds apart.
  document.documentElement.innerHTML = OWN;
  // Restart marks are kept here and would outlast a row.
  sessionStorage.clear();
  global.fetch = jest.fn(async () => {
    // Status 0 means no connection: `fetch` rejects, and `needsRestart` must answer false instead
    // of rejecting too.
    if (!status) throw new TypeError('Failed to fetch');
    return { ok: status === 200, text: async () => body } as Response;
  });
  expect(await needsRestart(error)).toBe(isNeeded);
  // The restart may have loaded the same build again, so the second call must not restart.
  expect(await needsRestart(error)).toBe(false);
});
