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
/** The market whose order book is measured. */
const BOOK = { pairId: 11, symbol: 'USDT' };
/**
 * With these coins the sandbox has about 650 currencies and 1,300 markets, like a real exchange.
 */
const MORE_COINS = 590;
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
  const env = { PORT: String(port), APP_DIR: `dist/${folder}`, MORE_COINS: String(MORE_COINS) };
  startBeside('npx', ['tsx', 'sandbox/main.ts'], env, 'ignore');
  const url = `http://localhost:${port}`;
  if (!(await waitFor(`${url}/sandbox`, 30))) fail(`The sandbox for dist/${folder} did not start.`);
  return url;
};

/**
 * Runs in the page; stores when the element first appears, in milliseconds since the navigation.
 */
const watchFor = (selector) => {
  const look = () => {
    if (document.querySelector(selector)) window.shownAt = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};

/** Returns a function that reads the CPU time of the page's main thread so far, in seconds. */
const watchMainThread = async (page) => {
  const line = await page.context().newCDPSession(page);
  await line.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await line.send('Performance.getMetrics');
    const seconds = (name) => metrics.find((metric) => metric.name === name).value;
    return {
      all: seconds('TaskDuration'),
      script: seconds('ScriptDuration'),
      layout: seconds('LayoutDuration') + seconds('RecalcStyleDuration'),
    };
  };
};

/**
 * Loads a page with an empty cache. Returns the time until `selector` appears, the main thread's
 * CPU time until then, which varies less on a busy computer, and the requested files.
 */
const firstLoad = async (browser, url, selector) => {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.addInitScript(watchFor, selector);
  const readMainThread = await watchMainThread(page);

  const line = await context.newCDPSession(page);
  await line.send('Network.enable');
  const files = new Map();
  line.on('Network.requestWillBeSent', ({ requestId, type, request }) =>
    files.set(requestId, { type, url: request.url }),
  );
  line.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    files.get(requestId).bytes = encodedDataLength;
  });

  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.shownAt, undefined, { timeout: 30_000 });
  const busy = (await readMainThread()).all * 1000;
  const asked = [...files.values()].filter(({ type }) => type !== 'WebSocket');
  const shownAt = await page.evaluate(() => window.shownAt);
  // Requests still in progress count in full; otherwise the total size would vary between runs.
  for (let i = 0; i < 50 && asked.some(({ bytes }) => bytes === undefined); i += 1)
    await pause(0.1);
  await context.close();
  return { shownAt, busy, files: asked.filter(({ bytes }) => bytes) };
};

/** Opens a page with an order book and returns a function that measures its updates. */
const followBook = async (browser, openBook) => {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  // The chart is a page of its own, and its CPU time must not be included.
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
  const readMainThread = await watchMainThread(page);
  const read = async () => ({ publications, ...(await readMainThread()) });

  /**
   * CPU time of the main thread per publication in milliseconds, and the number of tasks over 50
   * ms.
   */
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
    `\n(c) Loaded before the first screen: ${kB(sum(files))} compressed (aim: under 650 kB)`,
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
const compare = (figure) => {
  const [ofApp, ofBare] = ['app', 'bare'].map((name) =>
    median(loads[name].map((load) => load[figure])),
  );
  return `${ms(ofApp)}; an empty page: ${ms(ofBare)}; ratio ${(ofApp / ofBare).toFixed(2)}`;
};
console.log(`\n(a) Work until the first market row: ${compare('busy')} (aim: under 3)`);
console.log(`    Time until then: ${compare('shownAt')}`);

await fetch(`${app}/sandbox/tempo`, {
  method: 'POST',
  headers: { 'content-type': 'application/json' },
  body: JSON.stringify({ perSecond: PER_SECOND }),
});
// Order books change at different rates, so both pages follow the same one at the same time.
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
    `ratio ${(appBook.all / bareBook.all).toFixed(2)} (aim: under 1.5); ` +
    `tasks over 50 ms in ${MEASURED_SECONDS} s: ${appBook.longTasks} (aim: none)`,
);

printSizes(loads.app.at(-1).files);
await browser.close();
process.exit(0);
