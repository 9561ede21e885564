/*
 * Serves a page with a candle chart and the JSON candles that its script loads. The server sends a
 * frame of HTML with the settings of one market; in the browser, the script fetches a full list
 * whenever a time frame is chosen and then asks for the newest two candles every two seconds. Both
 * routes find the market by its joined symbol, so page and data agree. The page needs the chart
 * library at "/app/library/charts.js".
 */
import type { FastifyInstance } from 'fastify';
import { PAIRS, type Pair } from '../dictionary';
import { fields, ok, refuse } from '../envelope';
import { htmlPage, lookOf, toScript } from './layout';

/**
 * Length of one candle in seconds for each frame, such as 4 × 3600 = 14,400. The keys are also the
 * labels of the buttons, in this order, and the script starts with "1H", so that key must stay.
 */
const FRAMES = { '1m': 60, '15m': 900, '1H': 3600, '4H': 14_400, '1D': 86_400 };

/** A symbol joins those of both currencies, such as "BTCIRR". */
const findBySymbol = (symbol: string): Pair | undefined =>
  [...PAIRS.values()].find(
    ({ base, quote }) => `${base.symbol}${quote.symbol}` === symbol.toUpperCase(),
  );

/**
 * Stands in the body, after the styles of `htmlPage`, so its `body` rules win over the general
 * ones. `direction:ltr` keeps the chart left to right on a Persian page, and `min-height:0` lets
 * the chart shrink to the space below the header.
 */
const styles = `<style>
body { display:flex; flex-direction:column; height:100vh; overflow:hidden; background:var(--card); direction:ltr }
header { display:flex; flex-wrap:wrap; align-items:center; gap:2px 10px; padding:6px 8px; border-bottom:1px solid var(--line); font-size:12px }
header b { font-size:13px }
#frames { display:flex; margin-inline-start:auto }
#frames button { background:none; color:var(--soft); padding:4px 7px; font-size:12px }
#frames button[aria-pressed=true] { color:var(--strong); font-weight:700 }
#figures { width:100%; display:grid; grid-template-columns:1fr 1fr; column-gap:16px; font-size:11px; line-height:1.5; font-variant-numeric:tabular-nums }
#figures span { display:flex; justify-content:space-between; color:var(--soft) }
#figures i { font-style:normal; color:var(--text) }
#chart { flex:1; min-height:0 }
#empty { margin:auto; color:var(--soft); font-size:15px }
</style>`;

/**
 * At UTC+3:30 `zone` is -12,600, so subtracting it moves candles 3.5 hours ahead and the library's
 * UTC axis shows local time; `inWords` therefore formats as UTC too. After each load, `frame` is
 * compared again, since another button may have been tapped meanwhile. Polling asks for two
 * candles so that a finished one gets its last values when the next begins; older ones are dropped
 * because the library refuses to update them. A failed poll counts as no news. The suffix "55"
 * adds transparency, so `--up` and `--down` must be six-digit hex colours.
 */
const script = (settings: object) => `<script src="/app/library/charts.js"></script><script>
const { symbol, decimals, frames, isEnglish } = ${toScript(settings)};
const css = (name) => getComputedStyle(document.documentElement).getPropertyValue(name).trim();
const [up, down] = [css('--up'), css('--down')];
const locale = isEnglish ? 'en' : 'fa-IR-u-nu-latn';
const inWords = (seconds) => {
  const moment = new Date(seconds * 1000);
  const time = moment.toLocaleTimeString(locale, { timeStyle: 'short', timeZone: 'UTC' });
  return moment.toLocaleDateString(locale, { timeZone: 'UTC' }) + ' ' + time;
};
const chart = LightweightCharts.createChart(document.getElementById('chart'), {
  autoSize: true,
  layout: { background: { color: css('--card') }, textColor: css('--soft'), fontSize: 11, attributionLogo: false },
  grid: { vertLines: { color: css('--line') }, horzLines: { color: css('--line') } },
  rightPriceScale: { borderColor: css('--line') },
  timeScale: { borderColor: css('--line'), timeVisible: true, secondsVisible: false },
  // The library's own date would put a Persian month beside a Gregorian day.
  localization: { locale, timeFormatter: inWords },
});
const digits = new Intl.NumberFormat('en', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
const priceFormat = { type: 'custom', formatter: (price) => digits.format(price), minMove: 10 ** -decimals };
const candles = chart.addSeries(LightweightCharts.CandlestickSeries, {
  upColor: up, downColor: down, wickUpColor: up, wickDownColor: down, borderVisible: false, priceFormat,
});
const volumes = chart.addSeries(LightweightCharts.HistogramSeries, { priceScaleId: '', priceFormat: { type: 'volume' }, lastValueVisible: false, priceLineVisible: false });
volumes.priceScale().applyOptions({ scaleMargins: { top: 0.82, bottom: 0 } });

// The library draws times as UTC.
const zone = new Date().getTimezoneOffset() * 60;
const load = async (frame, count) => {
  const answer = await fetch('/app/chart/candles?' + new URLSearchParams({ symbol, seconds: frames[frame], count }));
  const { data } = await answer.json();
  return data.map((candle) => ({ ...candle, time: candle.time - zone }));
};
const toBar = ({ time, volume, open, close }) => ({ time, value: volume, color: (close < open ? down : up) + '55' });
// The app's address of the chart doesn't tell the language: these letters are read in both.
const words = ['O', 'H', 'L', 'C'];
const write = (candle) => {
  if (!candle) return;
  const figures = document.getElementById('figures');
  figures.dir = 'ltr';
  const values = [candle.open, candle.high, candle.low, candle.close];
  figures.replaceChildren(...values.map((value, i) => {
    const [line, figure] = ['span', 'i'].map((name) => document.createElement(name));
    figure.textContent = digits.format(value);
    line.append(words[i], figure);
    return line;
  }));
};

let frame = '1H';
let last;
const show = async (name) => {
  frame = name;
  for (const button of document.querySelectorAll('#frames button')) button.setAttribute('aria-pressed', button.textContent === name);
  const list = await load(name, 400);
  if (frame !== name) return;
  candles.setData(list);
  volumes.setData(list.map(toBar));
  last = list.at(-1);
  write(last);
  chart.timeScale().setVisibleLogicalRange({ from: list.length - 70, to: list.length + 3 });
};
chart.subscribeCrosshairMove(({ seriesData }) => write(seriesData.get(candles) ?? last));
for (const name of Object.keys(frames)) {
  const button = document.createElement('button');
  button.textContent = name;
  button.onclick = () => show(name);
  document.getElementById('frames').append(button);
}
show(frame);
setInterval(async () => {
  const name = frame;
  const news = await load(name, 2).catch(() => []);
  if (document.hidden || frame !== name || !last) return;
  for (const candle of news.filter((one) => one.time >= last.time)) {
    candles.update(candle);
    volumes.update(toBar(candle));
    last = candle;
  }
}, 2000);
</script>`;

export const registerChart = (app: FastifyInstance) => {
  const { market } = app.sandbox;

  // The script reads the list from the `data` member of the answer and expects `time` in seconds,
  // oldest candle first.
  app.get('/app/chart/candles', async (request) => {
    const query = fields(request.query);
    // A frame shorter than a minute is raised to 60 seconds; without the parameter a candle covers
    // an hour.
    const seconds = Math.max(60, query.optionalNumber('seconds') ?? 3600);
    // Keeps the count between 1 and 1000: 0 becomes 1, 5000 becomes 1000, and a missing count
    // means 300. The page's own requests, for 400 and 2, pass unchanged.
    const count = Math.min(Math.max(1, query.optionalNumber('count') ?? 300), 1000);
    const pair = findBySymbol(query.text('symbol'));
    // Data requests are refused for an unknown market, while the page below answers with a
    // readable text.
    if (!pair) throw refuse({ en: 'There is no such market', fa: 'این بازار وجود ندارد' });
    return ok(market.candles(pair.id, seconds, count));
  });

  app.get('/app/chart', async (request, reply) => {
    const look = lookOf(request);
    const isEnglish = look.language === 'en';
    // A missing symbol is treated like an unknown one, so it leads to the page with the message
    // instead of an error.
    const symbol = fields(request.query).optionalText('symbol') ?? '';
    const pair = findBySymbol(symbol);
    // Set before the branch because both results are strings, which Fastify would otherwise send
    // as plain text.
    reply.type('text/html; charset=utf-8');
    if (!pair) {
      const text = isEnglish ? 'There is no chart for this market' : 'این بازار نموداری ندارد';
      return htmlPage(look, text, `${styles}<p id="empty">${text}</p>`);
    }
    const title = `${pair.base.symbol} / ${pair.quote.symbol}`;
    // The symbol is passed on as it was requested; the candle route ignores its case again. With 2
    // decimals, the script shows prices like "1,234.50" and uses 0.01 as the smallest step.
    const settings = { symbol, decimals: pair.priceDecimals, frames: FRAMES, isEnglish };
    // The script comes last because it runs as soon as it is parsed and looks up `frames`,
    // `figures` and `chart` by id. The title is built from the symbols of the pair, not from the
    // text of the request.
    return htmlPage(
      look,
      title,
      `${styles}<header><b>${title}</b><span id="frames"></span><span id="figures"></span></header><div id="chart"></div>${script(settings)}`,
    );
  });
};
