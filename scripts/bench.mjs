import { existsSync } from 'node:fs';
import { join } from 'node:path';
import {
  ensureBrowser,
  fail,
  freePort,
  installMissing,
  quietExpo,
  root,
  run,
  startBeside,
  waitFor,
} from './tools.mjs';

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
const LOADS = 7;
/** The market whose book is followed. */
const BOOK = { pairId: 11, symbol: 'USDT' };
const PER_SECOND = 20;
const MEASURED_SECONDS = 30;

const MARKET_ROW = '[data-testid="market-row"]';
const pause = (seconds) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));
const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

const build = (folder, output) => {
  const args = ['expo', 'export', '--platform', 'web', '--output-dir', join(root, 'dist', output)];
  const isBuilt = run('npx', args, { ...quietExpo, CI: '1' }, folder);
  if (!isBuilt) fail(`The build of ${output} failed; the lines above say why.`);
};

const serve = async (folder, wantedPort) => {
  const port = await freePort(wantedPort);
  const env = { PORT: String(port), APP_DIR: `dist/${folder}` };
  startBeside('npx', ['tsx', 'sandbox/main.ts'], env, 'ignore');
  const url = `http://localhost:${port}`;
  if (!(await waitFor(`${url}/sandbox`, 30))) fail(`The sandbox for dist/${folder} did not start.`);
  return url;
};

/** Runs in the page and notes when it first shows the element; milliseconds since the navigation. */
const watchFor = (selector) => {
  const look = () => {
    if (document.querySelector(selector)) window.shownAt = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};

/** Loads a page for the first time: how long it takes, and what it fetches until then. */
const firstLoad = async (browser, url, selector) => {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.addInitScript(watchFor, selector);

  const line = await context.newCDPSession(page);
  await line.send('Network.enable');
  const responses = new Map();
  const files = [];
  line.on('Network.responseReceived', ({ requestId, type, response }) =>
    responses.set(requestId, { type, url: response.url }),
  );
  line.on('Network.loadingFinished', ({ requestId, encodedDataLength }) =>
    files.push({ ...responses.get(requestId), bytes: encodedDataLength }),
  );

  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.shownAt, undefined, { timeout: 30_000 });
  const loaded = [...files];
  const shownAt = await page.evaluate(() => window.shownAt);
  await context.close();
  return { shownAt, files: loaded };
};

/** Opens a page on which an order book is then measured for a while. */
const followBook = async (browser, openBook) => {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  // The chart is a page of the exchange, and busy in its own way.
  await page.route('**/app/chart*', (route) => route.abort());
  await page.addInitScript(() => {
    window.longTasks = [];
    new PerformanceObserver((list) => window.longTasks.push(...list.getEntries())).observe({
      type: 'longtask',
    });
  });
  let publications = 0;
  page.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => {
      publications += String(payload).split('"push":{"channel":"orderbook:').length - 1;
    }),
  );
  await openBook(page);
  const line = await context.newCDPSession(page);
  await line.send('Performance.enable');

  const read = async () => {
    const { metrics } = await line.send('Performance.getMetrics');
    const seconds = (name) => metrics.find((metric) => metric.name === name).value;
    return {
      publications,
      all: seconds('TaskDuration'),
      script: seconds('ScriptDuration'),
      layout: seconds('LayoutDuration') + seconds('RecalcStyleDuration'),
    };
  };

  /** Main-thread milliseconds for each publication, and the tasks above 50 ms. */
  return async () => {
    await page.evaluate(() => window.longTasks.splice(0));
    const before = await read();
    await pause(MEASURED_SECONDS);
    const after = await read();
    const longTasks = await page.evaluate(() => window.longTasks.length);
    await context.close();
    const count = after.publications - before.publications;
    const each = (name) => ((after[name] - before[name]) * 1000) / count;
    return { all: each('all'), script: each('script'), layout: each('layout'), longTasks };
  };
};

const ms = (value) => `${value.toFixed(1)} ms`;
const kB = (bytes) => `${Math.round(bytes / 1000)} kB`;
const sum = (files) => files.reduce((total, { bytes }) => total + bytes, 0);

const printSizes = (files) => {
  console.log(
    `\n(c) Loaded before the first screen: ${kB(sum(files))} compressed (aim: under 700 kB)`,
  );
  for (const type of new Set(files.map((file) => file.type))) {
    const ofType = files.filter((file) => file.type === type);
    console.log(`    ${type}: ${kB(sum(ofType))} in ${ofType.length}`);
  }
  const largest = files.toSorted((a, b) => b.bytes - a.bytes).slice(0, 8);
  for (const { url, bytes } of largest) console.log(`    ${kB(bytes)}  ${new URL(url).pathname}`);
};

installMissing();
const { chromium } = await import('@playwright/test');
const executablePath = await ensureBrowser();
if (!process.argv.includes('--no-build') || !existsSync(join(root, 'dist/web'))) {
  build(root, 'web');
  build(join(root, 'scripts/bench'), 'bare');
}
const app = await serve('web', 8300);
const bare = await serve('bare', 8350);
const browser = await chromium.launch({ executablePath });

const loads = { app: [], bare: [] };
for (let i = 0; i < LOADS; i += 1) {
  loads.bare.push(await firstLoad(browser, bare, '[data-testid="ready"]'));
  loads.app.push(await firstLoad(browser, app, MARKET_ROW));
}
const shown = (name) => median(loads[name].map(({ shownAt }) => shownAt));
console.log(
  `\n(a) First market row: ${ms(shown('app'))}; an empty page: ${ms(shown('bare'))}; ` +
    `ratio ${(shown('app') / shown('bare')).toFixed(2)} (aim: under 2)`,
);

await fetch(`${app}/sandbox/tempo`, {
  method: 'POST',
  headers: { 'content-type': 'application/json' },
  body: JSON.stringify({ perSecond: PER_SECOND }),
});
// Some books change more than others, so both pages follow the same one at the same time.
const [measureApp, measureBare] = await Promise.all([
  followBook(browser, async (page) => {
    await page.goto(app);
    await page.locator(MARKET_ROW, { hasText: `(${BOOK.symbol})` }).click();
  }),
  followBook(browser, (page) =>
    page.goto(`${bare}/?book=${new URL(app).host}/orderbook:${BOOK.pairId}`),
  ),
]);
await pause(3);
const [appBook, bareBook] = await Promise.all([measureApp(), measureBare()]);
const parts = ({ all, script, layout }) =>
  `${ms(all)} (script ${ms(script)}, layout ${ms(layout)})`;
console.log(
  `\n(b) Each order book at ${PER_SECOND} a second: ${parts(appBook)}; ` +
    `a bare list: ${parts(bareBook)}; ` +
    `ratio ${(appBook.all / bareBook.all).toFixed(2)} (aim: under 2); ` +
    `tasks over 50 ms in ${MEASURED_SECONDS} s: ${appBook.longTasks} (aim: none)`,
);

printSizes(loads.app[0].files);
await browser.close();
process.exit(0);
