/*
 * Registers the market routes and a few per-user ones, and turns dictionary records into the JSON
 * shapes the app reads. A market route takes its pair from the path through `pairIdOf`, asks the
 * shared `market` for figures and wraps the answer with `ok`; the blog list and the feedback post
 * answer without that wrapper. What outlives a request is kept in `domainState` (the day
 * statistics and the feedback list) or on the person (favourite pairs). Links to images and posts
 * are built from the host the request came in on.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { GOLD, RIAL, TETHER } from '../coins';
import { CURRENCIES, type Currency, findPair, PAIRS, type Pair, ZONES } from '../dictionary';
import { auth, bearerToken, fields, ok, page } from '../envelope';
import { FEE_LEVELS } from '../feeLevels';
import { pairById } from '../market';
import { BLOG, CONTENT, MAIN, MAIN_V2, SHEET } from '../paths';
import { domainState } from '../state';

const logo = (symbol: string) => `/public/currencies/logo/${symbol}.png`;

/**
 * A currency counts as related to a pair only as its base, so one that serves purely as a quote
 * gets an empty `related_pairs`. `rial_related_pair` is 0 when no pair against the rial exists.
 * Box currencies can be neither deposited nor withdrawn.
 */
const currencyToWire = (currency: Currency, origin: string) => {
  // Compares object identity, not ids: `pair.base` has to be the very object held in `CURRENCIES`,
  // or the list comes out empty.
  const pairs = [...PAIRS.values()].filter((pair) => pair.base === currency);
  return {
    id: currency.id,
    name: currency.name,
    precision: currency.precision,
    related_pairs: pairs.map((pair) => pair.id),
    rial_related_pair: findPair(currency.id, RIAL)?.id ?? 0,
    symbol: currency.symbol,
    color: currency.color,
    deposit: !currency.isBox,
    withdraw: !currency.isBox,
    currency_box: currency.isBox,
    logo: origin + logo(currency.symbol),
    slug: currency.slug,
  };
};

/**
 * The quote's `precision` is the pair's `priceDecimals`, not the quote currency's own precision,
 * because it governs how prices on this pair are shown. The Persian name mentions the quote for
 * tether pairs alone, while the chart symbol ends in USDT whatever the quote is.
 */
const pairToWire = ({ base, quote, ...pair }: Pair, origin: string) => {
  const symbol = (currency: Currency) => ({ en: currency.symbol, fa: currency.name.fa });
  return {
    id: pair.id,
    base_currency: { id: base.id, precision: base.precision, symbol: symbol(base) },
    quote_currency: { id: quote.id, precision: pair.priceDecimals, symbol: symbol(quote) },
    crypto_box: base.isBox,
    name: {
      en: `${base.symbol}/${quote.symbol}`,
      fa: quote.id === TETHER ? `${base.name.fa} / ${quote.name.fa}` : base.name.fa,
    },
    trading_chart_settings: {
      sorvena: `${base.symbol}${quote.symbol}`,
      international: pair.international,
      charts: { trendora: { symbol: `${base.symbol}USDT`, source: 'sandbox' } },
    },
    logo: origin + logo(base.symbol),
    slug: `${base.slug}-${quote.slug}`,
  };
};

/**
 * Built from the Host header, so links keep working under whichever name or port the client used
 * to reach the sandbox.
 */
const originOf = (request: FastifyRequest) => `http://${request.headers.host ?? 'localhost'}`;
/**
 * Resolves the path number through `pairById` and takes the id from the record found, so the
 * market is asked about a pair from the dictionary rather than a raw number.
 */
const pairIdOf = (request: FastifyRequest) => pairById(fields(request.params).number('pair')).id;

/**
 * Order matters: index 0 becomes the newest post, and each later title is dated one day earlier.
 * The third title holds HTML entities, so the app has to decode them as it would for rendered
 * titles.
 */
const NEWS = [
  'صرافی آزمایشی آماده است',
  'چگونه یک سفارش محدود ثبت کنیم؟',
  'بازارهای تازه &#8211; طلا &amp; نقره',
  'کارمزد معامله چگونه حساب می‌شود؟',
  'امنیت حساب خود را بیشتر کنید',
  'معامله با اعتبار چیست؟',
];

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // Makes signing in optional: without a bearer token there is no reader, and with one the request
  // goes through `auth`.
  const readerOf = (request: FastifyRequest) => (bearerToken(request) ? auth(request) : undefined);

  app.get(`${MAIN_V2}/currencies`, async (request) =>
    ok({
      currencies: [...CURRENCIES.values()].map((one) => currencyToWire(one, originOf(request))),
    }),
  );

  app.get(`${MAIN_V2}/pairs`, async (request) =>
    ok({ pairs: [...PAIRS.values()].map((pair) => pairToWire(pair, originOf(request))) }),
  );

  // Of the three book routes this one passes the reader on to `market.book`; the two below ask for
  // the book without a reader and return one half of it.
  app.get(`${MAIN}/orderbooks/:pair/buys_sells`, async (request) =>
    ok(market.book(pairIdOf(request), readerOf(request))),
  );
  app.get(`${MAIN}/orderbooks/:pair/buys`, async (request) =>
    ok(market.book(pairIdOf(request)).buys),
  );
  app.get(`${MAIN}/orderbooks/:pair/sells`, async (request) =>
    ok(market.book(pairIdOf(request)).sells),
  );
  app.get(`${MAIN}/orderbooks/:pair/trades`, async (request) =>
    ok(market.trades(pairIdOf(request))),
  );

  // `market_sell_price` is the price for buyers; `amount2` is then in the quote currency.
  app.get(`${MAIN}/orderbooks/:pair/market_sell_price`, async (request) => {
    // A missing `amount2` becomes 0, so `averagePrice` has to cope with a zero amount.
    const amount = fields(request.query).optionalNumber('amount2') ?? 0;
    return ok({ price: market.averagePrice(pairIdOf(request), 'buy', amount) });
  });
  // The mirror of the route above: the side is `'sell'`, so this is the price that someone selling
  // gets.
  app.get(`${MAIN}/orderbooks/:pair/market_buy_price`, async (request) => {
    const amount = fields(request.query).optionalNumber('amount2') ?? 0;
    return ok({ price: market.averagePrice(pairIdOf(request), 'sell', amount) });
  });

  app.get(`${MAIN}/orderbooks/allTrades`, async () => {
    const last = [...PAIRS.keys()].map((pairId) => {
      // The tuple's third element is skipped on purpose; the positions here must stay in step with
      // what `lastTrade` returns.
      const [price, amount, , side] = market.lastTrade(pairId);
      return [pairId, { PairId: pairId, Price: price, Amount: amount, Type: side }] as const;
    });
    return ok(Object.fromEntries(last));
  });

  app.get(`${MAIN}/chart/statistics-24`, async () => {
    // Caches the figures of every pair between requests. `at` starts at 0, so the first request
    // always computes them; after that a request 10,000 ms later still gets the stored figures and
    // one at 10,001 ms recomputes.
    const day = domainState(state, 'day', () => ({ at: 0, figures: {} as object }));
    if (Date.now() - day.at > 10_000) {
      const figures = [...PAIRS.keys()].map((id) => [id, market.statistics(id)] as const);
      // Writes into the stored object instead of replacing it, since a new object bound to `day`
      // would be lost when the request ends.
      Object.assign(day, { at: Date.now(), figures: Object.fromEntries(figures) });
    }
    return ok(day.figures);
  });

  app.get(`${MAIN}/zones`, async () => ok(ZONES));

  // Renames `lessThan` to `less_than` and passes the other properties of a level through
  // unchanged, so a property added to `FEE_LEVELS` also reaches the app.
  app.get(`${MAIN}/trade_fees`, async () =>
    ok(
      FEE_LEVELS.map(({ lessThan, ...level }) => ({
        ...level,
        description: '',
        less_than: lessThan,
      })),
    ),
  );

  // The image's file name is the Persian title itself, hence the percent-encoding; changing a
  // title also changes the picture it asks for.
  app.get(`${CONTENT}/announcement-banners`, async (request) =>
    ok(
      ['معامله با تتر', 'گواهی طلا', 'دعوت از دوستان'].map((title, i) => ({
        id: i + 1,
        image: `${originOf(request)}/statics/app/v1/images/banners/${encodeURIComponent(title)}.png`,
        custom_title: title,
        url: `${originOf(request)}/blog/${i + 1}`,
      })),
    ),
  );

  // The blog is a separate service, whose responses have no envelope.
  app.get(`${BLOG}/wp-json/wp/v2/posts`, async (request) =>
    NEWS.map((title, i) => ({
      id: i + 1,
      title: { rendered: title },
      link: `${originOf(request)}/blog/${i + 1}`,
      date: new Date(Date.now() - i * 86_400_000).toISOString().slice(0, 19),
    })),
  );

  app.get(`${MAIN}/get_nav_history`, async (request) => {
    const query = fields(request.query);
    const currencyId = query.number('currency_id');
    const pair = findPair(currencyId, RIAL);
    // Defaults to 30 and is clamped to 1 through 365: 0 becomes 1 and 1000 becomes 365.
    const days = Math.min(Math.max(query.optionalNumber('days') ?? 30, 1), 365);
    // Uses the same candle length and count as the currency's own candles, because the two series
    // are joined by index below. A shorter series here would make `tether[i]` undefined and fail
    // the request.
    const tether = market.candles(11, 86_400, days);
    // A currency without a rial pair gets an empty history rather than an error. Otherwise each
    // candle's close is the value in rials, and dividing it by the same day's close from pair 11
    // gives the value in tether: 12,000,000 / 600,000 = 20.
    const history = (pair ? market.candles(pair.id, 86_400, days) : []).map((day, i) => ({
      currency_id: currencyId,
      day: i + 1,
      pair_id: pair?.id,
      amounts_in_unit_index: { [GOLD]: 0.6, [TETHER]: 0.4 },
      percents: { [GOLD]: 60, [TETHER]: 40 },
      prices_in_usdt: { [GOLD]: CURRENCIES.get(GOLD)?.price, [TETHER]: 1 },
      colors: { [GOLD]: '#D9A441', [TETHER]: '#26A17B' },
      tether_mean: tether[i].close,
      nav_in_irr: day.close,
      nav_in_usdt: day.close / tether[i].close,
    }));
    return ok({ nav_history: history });
  });

  app.get(`${MAIN}/fav_markets/all`, async (request) =>
    ok({ favorites: auth(request).favoritePairs.map((id) => ({ id })) }),
  );
  app.post(`${MAIN}/fav_markets/toggle`, async (request) => {
    const person = auth(request);
    // Looks the pair up before the favourites are touched, so what gets stored is the id of a pair
    // record.
    const { id } = pairById(fields(request.body).number('pair_id'));
    // Builds a new array in both cases. Removing and re-adding moves a pair to the end: toggling 5
    // twice turns [2, 5, 7] into [2, 7] and then [2, 7, 5].
    person.favoritePairs = person.favoritePairs.includes(id)
      ? person.favoritePairs.filter((one) => one !== id)
      : [...person.favoritePairs, id];
    return ok();
  });

  app.get(`${MAIN}/pair_notifications`, async (request) => {
    const pair = pairById(fields(request.query).number('pair_id'));
    // Keeps the same shape as the enabled answer, so the app can read `questions` without checking
    // for it.
    if (!pair.hasRiskStatement) return ok({ enable: false, title: '', version: 1, questions: [] });
    // `answer_index` counts from zero: 0 marks `answer1` as correct and 1 marks `answer2`. That
    // makes "yes" right for the first question below and "no" for the second.
    const question = (text: string, answer1: string, answer2: string, answer_index: number) => ({
      question: text,
      answers: { answer1, answer2, answer_index },
    });
    return ok({
      enable: true,
      title: `بیانیه ریسک ${pair.base.name.fa}`,
      version: 1,
      questions: [
        question('آیا می‌دانید قیمت این ارز بسیار پرنوسان است؟', 'بله', 'خیر', 0),
        question('سود این بازار تضمین شده است؟', 'بله', 'خیر', 1),
      ],
    });
  });

  app.get(`${MAIN}/currencies/:currency/tip`, async (request) => {
    // Decided by membership of zone 5, comparing the base currency of its pairs with the one asked
    // about. A zone entry whose id is not in `PAIRS` yields undefined and simply never matches.
    const isMeme = ZONES.some(
      (zone) =>
        zone.id === 5 &&
        zone.pairs.some(
          (id) => PAIRS.get(id)?.base.id === fields(request.params).number('currency'),
        ),
    );
    return ok(
      isMeme
        ? { en: 'The price of this coin swings strongly.', fa: 'قیمت این ارز نوسان زیادی دارد.' }
        : { en: '', fa: '' },
    );
  });

  app.get(`${MAIN}/betaTestService`, async (request) =>
    ok({ services_status: auth(request).services }),
  );

  app.get(`${MAIN_V2}/config`, async (request) => {
    // Called for its check alone; the limits are the same for everyone.
    auth(request);
    return ok({ config: { order: { limitation: { rial: 100_000, tether: 1 } } } });
  });

  // Stores the app's feedback in place of the spreadsheet service; `/sandbox/feedback` lists it.
  const feedback = () => domainState(state, 'feedback', (): unknown[] => []);
  app.post(`${SHEET}/:sheet`, async (request) => {
    // Puts the newest entry first, which is the order in which the list route pages through them.
    feedback().unshift(request.body);
    return { created: 1 };
  });
  app.get('/sandbox/feedback', async (request) => page(feedback(), request.query, (row) => row));
}
