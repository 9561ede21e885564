/*
 * Builds the HTML pages for two kinds of trading bots and handles the requests that their buttons
 * send. The creation form posts JSON to its own address, `start` creates the bot, and the answer
 * names the bot's page, which the browser then opens. Viewing and stopping both go through
 * `findBot`, which brings the bot up to date before anything is read or stopped. The kind in the
 * path selects the words, the form fields and the bot functions throughout.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type Bot, resultOf } from '../bots';
import { RIAL } from '../coins';
import { currencyById } from '../dictionary';
import { fields, ok, refuse } from '../envelope';
import { pairById } from '../market';
import {
  martingaleBotsOf,
  startMartingaleBot,
  stopMartingaleBot,
  updateMartingaleBot,
} from '../martingaleBots';
import type { Person } from '../people';
import {
  rebalanceBotsOf,
  rebalanceWorth,
  startRebalanceBot,
  stopRebalanceBot,
  updateRebalanceBot,
} from '../rebalanceBots';
import { escapeHtml } from './art';
import { GO_BACK, htmlPage, type Look, lookOf, toScript } from './layout';
import { visitor } from './webApp';

/**
 * Serves both as the source of the type and as the list that `kindOf` checks at run time, so a new
 * kind starts here. The compiler then asks for its entry in `FIELDS`.
 */
const KINDS = ['martingale', 'rebalance'] as const;
type Kind = (typeof KINDS)[number];

/** `copied` is the member of a leaderboard row that fills the field when that bot is copied. */
type Field = { name: string; en: string; fa: string; value: number; copied?: string };

/**
 * `name` is the name of the input and also the key that `start` reads from the body, so the two
 * must change together. `value` is what the form shows at first; the limits are applied in
 * `start`.
 */
const FIELDS: Record<Kind, Field[]> = {
  martingale: [
    {
      name: 'target_profit',
      en: 'Take-profit (%)',
      fa: 'حد سود (٪)',
      value: 1.5,
      copied: 'targetProfit',
    },
    {
      name: 'max_losses',
      en: 'Further purchases',
      fa: 'تعداد خریدهای بعدی',
      value: 5,
      copied: 'maxLosses',
    },
    {
      name: 'decrease_price_step',
      en: 'Price step (%)',
      fa: 'گام کاهش قیمت (٪)',
      value: 2,
      copied: 'decreasePriceStep',
    },
    {
      name: 'invest_multiplier',
      en: 'Multiplier',
      fa: 'ضریب سرمایه',
      value: 1.4,
      copied: 'investMultiplier',
    },
    { name: 'max_round', en: 'Rounds', fa: 'تعداد دورها', value: 20, copied: 'maxRound' },
  ],
  rebalance: [
    {
      name: 'threshold',
      en: 'Threshold (%)',
      fa: 'حد انحراف (٪)',
      value: 5,
      copied: 'rebalanceThreshold',
    },
    {
      name: 'period',
      en: 'Period (hours)',
      fa: 'دوره (ساعت)',
      value: 0,
      copied: 'rebalancePeriod',
    },
  ],
};

/** Half bitcoin, half tether. */
const USUAL_BASKET = { 1: 50, 9: 50 };

/**
 * The keys `martingale` and `rebalance` must equal the kinds, since titles are read as
 * `words[kind]`. Both languages need the same keys, because the pages pick a language once and
 * then read from it without a fallback.
 */
const WORDS = {
  en: {
    martingale: 'Martingale bot',
    rebalance: 'Rebalance bot',
    create: 'Create bot',
    copied: 'The settings of the chosen bot were taken over.',
    stop: 'Stop bot',
    sure: 'Are you sure? When the bot stops, its assets go to your spot wallet.',
    confirm: 'Confirm',
    active: 'Active',
    stopped: 'Stopped',
    invested: 'Investment',
    worth: 'Current value',
    nobody: 'There is no such bot.',
    basket: 'Basket',
    market: 'Market',
    unanswered:
      'No answer came. It may have been done all the same: look at your Trader Robot wallet before you try again.',
  },
  fa: {
    martingale: 'ربات مارتینگل',
    rebalance: 'ربات ریبالانس',
    create: 'ساخت ربات',
    copied: 'تنظیمات ربات انتخابی وارد شد.',
    stop: 'توقف ربات',
    sure: 'مطمئن هستید؟ با توقف ربات، دارایی‌های آن به کیف پول اسپات شما منتقل می‌شود.',
    confirm: 'تایید',
    active: 'فعال',
    stopped: 'متوقف شده',
    invested: 'سرمایه',
    worth: 'ارزش فعلی',
    nobody: 'این ربات وجود ندارد.',
    basket: 'سبد',
    market: 'بازار',
    unanswered:
      'پاسخی نرسید. شاید درخواست شما انجام شده باشد؛ پیش از تلاش دوباره، کیف پول ربات معامله‌گر را ببینید.',
  },
};

/**
 * The colour variable is defined by `htmlPage`, so the inputs follow the light or dark theme.
 */
const INPUT_STYLE =
  'font:inherit;width:7.5em;min-width:0;padding:6px 10px;border:1px solid var(--line);border-radius:8px;background:transparent;color:inherit;text-align:end';

/**
 * Escapes both parts, so callers pass plain text, not markup. With `dir="auto"` the value takes
 * its direction from its own letters, which keeps Latin symbols and amounts readable on a Persian
 * page.
 */
const row = (name: string, value: string) =>
  `<p class="row"><span class="soft">${escapeHtml(name)}</span><b dir="auto">${escapeHtml(value)}</b></p>`;

/** Asks for confirmation. The question replaces the button, so a double tap can't confirm it. */
const stopButton = (words: (typeof WORDS)[Look['language']]) =>
  `<button class="plain" style="width:100%" onclick="this.hidden = true; this.nextElementSibling.hidden = false">${words.stop}</button>
<section class="card" hidden><p style="margin:0 0 16px;min-height:50px">${words.sure}</p><button id="stop" style="width:100%" onclick="send(this, {})">${words.confirm}</button></section>`;

/** Sends each tapped action once, and handles the app's messages `navigateBack` and `copyBot`. */
const scriptIn = (
  language: Look['language'],
) => `<p id="problem" role="alert" style="color:var(--down)"></p><script>
const send = async (button, body) => {
  button.disabled = true;
  const answer = await fetch(location.pathname, { method:'POST', headers:{ 'content-type':'application/json' }, body:JSON.stringify(body) })
    .then((reply) => reply.json())
    .catch(() => undefined);
  // A bot's own page tells whether it was stopped.
  if (!answer && button.id === 'stop') { location.reload(); return; }
  if (answer?.status === 0) { location.assign(answer.data.address + location.search); return; }
  document.getElementById('problem').textContent = answer ? answer.description?.[document.documentElement.lang] ?? '' : ${toScript(WORDS[language].unanswered)};
  // The second half of a double tap is no second request.
  setTimeout(() => { button.disabled = false; }, 700);
};
addEventListener('message', ({ data, origin }) => {
  if (origin !== location.origin || !data) return;
  if (data.type === 'navigateBack') ${GO_BACK}
  if (data.type === 'copyBot') globalThis.copyBot?.(data.data.botData);
});
</script>`;

/**
 * The markup holds two scripts that work together: `scriptIn` defines `send` and the message
 * handler, and the page's own script adds the form. `copyBot` is assigned without a declaration on
 * purpose: that makes it a property of `globalThis`, where the handler looks for it, while a
 * `const` would not be found there. Members that the copied bot lacks become 0, but missing ratios
 * leave the basket as it was.
 */
const createPage = (kind: Kind, pairId: number, request: FastifyRequest) => {
  const look = lookOf(request);
  const words = WORDS[look.language];
  const { base, quote } = pairById(pairId);
  // A martingale bot is paid in the quote currency of its pair, a rebalance bot in rial whatever
  // pair the address names.
  const paid = kind === 'martingale' ? quote : currencyById(RIAL);
  const label = `${words.invested} (${paid.symbol})`;
  // The label is already in the page's language. Storing it under both keys lets the investment go
  // through the same mapping as the entries of `FIELDS`.
  const investment = { name: 'investment', en: label, fa: label };
  // The suggested amount depends on the currency: 90,000,000 for rial, 100 for others. In the
  // callback, `label` is the rest of the entry, so it hides the outer `label` and is indexed by
  // language.
  const inputs = [
    { ...investment, value: paid.id === RIAL ? 90_000_000 : 100 },
    ...FIELDS[kind],
  ].map(
    ({ name, value, ...label }) =>
      `<label class="row" style="align-items:center"><span class="soft">${label[look.language]}</span><input name="${name}" type="number" step="any" min="0" value="${value}" style="${INPUT_STYLE}"></label>`,
  );
  // Symbols for the basket's text, by currency id. The browser shows the bare id for a currency
  // that isn't listed here.
  const names = Object.fromEntries(
    [1, 2, 3, 7, 9, 10, 12].map((id) => [id, currencyById(id).symbol]),
  );
  // The basket stays empty in the markup because copying a bot can change it; `showBasket` fills
  // it in the browser. On a martingale page the element doesn't exist, and `showBasket` then does
  // nothing.
  const head =
    kind === 'martingale'
      ? row(words.market, `${base.symbol} / ${quote.symbol}`)
      : `<p class="row"><span class="soft">${words.basket}</span><b id="basket" dir="ltr"></b></p>`;
  return htmlPage(
    look,
    words[kind],
    `<main><h1>${words[kind]}</h1><p id="copied" class="card" hidden>${words.copied}</p>
<form class="card">${head}${inputs.join('')}</form><button id="create" style="width:100%">${words.create}</button>${scriptIn(look.language)}
<script>
const copied = ${toScript(FIELDS[kind])}, names = ${toScript(names)};
let ratios = ${toScript(USUAL_BASKET)};
const showBasket = () => {
  const place = document.getElementById('basket');
  if (place) place.textContent = Object.entries(ratios).map(([id, share]) => (names[id] ?? id) + ' ' + share + '%').join(' + ');
};
showBasket();
copyBot = (bot) => {
  for (const field of copied) if (field.copied) document.forms[0].elements[field.name].value = bot[field.copied] ?? 0;
  ratios = bot.targetRatios ?? ratios;
  showBasket();
  document.getElementById('copied').hidden = false;
};
document.getElementById('create').onclick = ({ target }) => send(target, { ...Object.fromEntries(new FormData(document.forms[0])), ratios });
</script></main>`,
  );
};

/** Pages of the web app to create, view and stop martingale and rebalance bots. */
export const registerBotPages = (app: FastifyInstance) => {
  // Read once at registration, so `app.sandbox` must be set before this function runs.
  const { state, market } = app.sandbox;

  // Narrows the free text of the path to a `Kind`. Other text ends the request here, so the
  // lookups by kind that follow can't miss.
  const kindOf = (request: FastifyRequest): Kind => {
    const kind = KINDS.find((one) => one === fields(request.params).text('kind'));
    if (!kind) throw refuse({ en: 'There is no such page', fa: 'این صفحه وجود ندارد' }, 404);
    return kind;
  };
  // Both `start` and `findBot` call this first, so no bot is created, updated or stopped without a
  // signed-in person. The empty creation form doesn't need one.
  const personIn = (request: FastifyRequest): Person => {
    const person = visitor(request);
    if (!person) throw refuse({ en: 'Please sign in again', fa: 'لطفاً دوباره وارد شوید' }, 401);
    return person;
  };

  // Limits the values of the form on the server, since the inputs in the browser only ask for a
  // minimum of 0.
  const start = (kind: Kind, request: FastifyRequest): Bot => {
    const person = personIn(request);
    const body = fields(request.body);
    if (kind === 'rebalance') {
      // A threshold of 0.2 is raised to 0.5. `Object(...)` turns missing ratios into an empty
      // object, where `Object.entries` would throw on undefined, and `Number` accepts shares sent
      // as text, such as "50".
      return startRebalanceBot(state, market, person, body.amount('investment'), {
        threshold: Math.max(0.5, body.number('threshold')),
        period: body.number('period'),
        ratios: Object.fromEntries(
          Object.entries(Object(body.raw('ratios'))).map(([id, share]) => [id, Number(share)]),
        ),
      });
    }
    // Only this kind trades on the pair in the path; the rebalance branch has returned by now.
    const pair = pairById(fields(request.params).number('pair'));
    // Further purchases have an upper limit, so 30 becomes 20; the other form values have lower
    // limits, so a multiplier of 0.5 becomes 1. The stop loss and the cool-down are fixed, as the
    // form doesn't offer them.
    return startMartingaleBot(state, market, person, pair, body.amount('investment'), {
      targetProfit: Math.max(0.1, body.number('target_profit')),
      maxLosses: Math.min(20, body.number('max_losses')),
      decreasePriceStep: Math.max(0.1, body.number('decrease_price_step')),
      investMultiplier: Math.max(1, body.number('invest_multiplier')),
      maxRound: Math.max(1, body.number('max_round')),
      stopLoss: null,
      coolDownSeconds: 60,
    });
  };

  /** Finds the requested bot, after letting it trade at the current price. */
  const findBot = (request: FastifyRequest) => {
    // The search covers just this person's bots, so the id of somebody else's bot gives undefined,
    // like an id that doesn't exist. The callers decide what that means: a message on the page, or
    // a refusal when stopping.
    const person = personIn(request);
    // Kept as text and compared with `String(one.id)`, so "07" doesn't match bot 7.
    const id = fields(request.params).text('id');
    if (kindOf(request) === 'rebalance') {
      const bot = rebalanceBotsOf(state, person).find((one) => String(one.id) === id);
      if (!bot) return undefined;
      updateRebalanceBot(market, bot);
      // Built after the update, so the worth includes trades that the update has just made.
      return {
        bot,
        worth: rebalanceWorth(market, bot),
        // A function, so that viewing the page doesn't stop the bot. It also spares the routes
        // from knowing which kind they hold.
        stop: () => stopRebalanceBot(state, market, bot),
      };
    }
    // The same steps with the functions for martingale bots. The kind in the path decides which
    // list is searched, so an id is looked up within its kind only.
    const bot = martingaleBotsOf(state, person).find((one) => String(one.id) === id);
    if (!bot) return undefined;
    updateMartingaleBot(state, market, bot);
    return {
      bot,
      worth: resultOf(market, bot).worth,
      stop: () => stopMartingaleBot(state, market, bot),
    };
  };

  // The character set is named because the pages contain Persian text.
  const PAGE = 'text/html; charset=utf-8';

  app.get('/app/markets/:pair/:kind', async (request, reply) =>
    reply
      .type(PAGE)
      .send(createPage(kindOf(request), fields(request.params).number('pair'), request)),
  );
  // The answer carries an address instead of a redirect because the page sends this request with
  // `fetch` and navigates itself.
  app.post('/app/markets/:pair/:kind', async (request) => {
    // Checked before `start`, so an unknown kind is refused before a bot can exist. Bot 7 of kind
    // "martingale" gives "/app/bots/martingale/7"; the browser appends its own query, which keeps
    // theme and language.
    const kind = kindOf(request);
    return ok({ address: `/app/bots/${kind}/${start(kind, request).id}` });
  });

  app.get('/app/bots/:kind/:id', async (request, reply) => {
    const look = lookOf(request);
    const words = WORDS[look.language];
    // Even viewing has an effect: the bot may trade here before its figures are shown.
    const found = findBot(request);
    const title = words[kindOf(request)];
    // Rounds to the precision of the quote currency, then groups the digits: with a precision of
    // 2, 1234.5 becomes "1234.50" and finally "1,234.5". It is called only when a bot was found;
    // the `?.` and the 0 are there for the type checker.
    const money = (value: { toFixed: (digits: number) => string }) =>
      `${Number(value.toFixed(found?.bot.pair.quote.precision ?? 0)).toLocaleString('en')} ${found?.bot.pair.quote.symbol}`;
    // A stopped bot gets no stop button. If there is no bot, the page still includes the script,
    // so the app's message for going back keeps working.
    const content = found
      ? `<section class="card">${row(`#${found.bot.id}`, found.bot.endedAt ? words.stopped : words.active)}
${row(words.invested, money(found.bot.invested))}${row(words.worth, money(found.worth))}</section>
${found.bot.endedAt ? '' : stopButton(words)}`
      : `<p class="card">${words.nobody}</p>`;
    return reply
      .type(PAGE)
      .send(
        htmlPage(look, title, `<main><h1>${title}</h1>${content}${scriptIn(look.language)}</main>`),
      );
  });
  // The bot first trades at the current price inside `findBot` and is stopped after that.
  app.post('/app/bots/:kind/:id', async (request) => {
    const found = findBot(request);
    if (!found) throw refuse({ en: 'There is no such bot', fa: 'این ربات وجود ندارد' });
    found.stop();
    // The query is cut off because the browser adds its own to this address; otherwise it could
    // appear twice.
    return ok({ address: request.url.split('?')[0] });
  });
};
