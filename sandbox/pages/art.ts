/*
 * Draws SVG images as strings and serves them from two routes, one for currency coins and one for
 * the app's image folder. A request's path loses its extension, then its folder or its beginning
 * selects a drawing function, and `svg` wraps the result. Nothing is stored between requests: a
 * drawing depends on the name and on constant tables, so equal names give equal images.
 * `escapeHtml` is also used by the HTML pages.
 */
import type { FastifyInstance } from 'fastify';
import { FILLED_GLYPHS, OUTLINE_GLYPHS } from '../../src/assets/icons/glyphs';
import { CURRENCIES } from '../dictionary';
import { fields } from '../envelope';

/**
 * Turns each of the five signs into a numeric reference, so "<" becomes "&#60;". The single pass
 * matters: the "&" of a new reference is not escaped again. With both quotes covered, the result
 * fits in element text and in quoted attributes.
 */
export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The filled glyphs are spread last, so they win if a name is in both sets.
 */
const GLYPHS: Record<string, string> = { ...OUTLINE_GLYPHS, ...FILLED_GLYPHS };

/** Glyph for each tile of the home screen; the app sets the colour. */
const TILES: Record<string, string> = {
  accounts: 'person',
  'api-trade': 'code_blocks',
  authentication: 'fingerprint',
  blog: 'newsmode',
  bot: 'autorenew',
  cards: 'credit_card',
  club: 'emoji_events',
  commissions: 'page_info',
  'customer-service': 'headset_mic',
  deposit: 'download',
  'easy-trade': 'swap_vert',
  convert: 'repeat',
  faq: 'quiz',
  'margin-orders': 'list',
  markets: 'leaderboard',
  'spot-orders': 'list_alt',
  portfolio: 'chart_data',
  'pro-trade': 'insert_chart',
  referral: 'group_add',
  security: 'lock',
  settings: 'settings',
  transactions: 'history',
  'wallet-overview': 'account_balance_wallet',
  'wallet-spot': 'wallet',
  'wallet-margin': 'account_balance',
  'wallet-bot': 'space_dashboard_Fill',
  withdraw: 'upload',
  'more-actions': 'grid_view',
  'cross-margin': 'swap_vertical_circle',
  'isolated-margin': 'trending_up',
  quorrel: 'star',
  tessaly: 'grade',
  'edit-fav-actions': 'edit',
  'fav-action': 'check_circle_Fill',
  'not-fav-action': 'add_circle',
  'official-channels': 'comment',
  staking: 'hourglass',
};

/** Glyph for images whose path starts with the given text; the first match is used. */
const EMBLEMS: [start: string, glyph: string][] = [
  ['kyc/', 'face'],
  ['user-path/base-authenticate', 'fingerprint'],
  ['user-path/first-deposit', 'account_balance_wallet'],
  ['user-path/first-trade', 'insert_chart'],
  ['rating/', 'star_Fill'],
  ['dl-ga/', 'lock_Fill'],
  ['disclaimer/', 'school_Fill'],
  ['code-push/', 'downloading'],
  ['authentication/', 'videocam'],
  ['tutorial/', 'school_Fill'],
];

/** Names on the badges that link to the authenticator app in the stores. */
const STORES: Record<string, string> = {
  'dl-ga/google-play': 'Google Play',
  'dl-ga/bazar': 'Bazar',
  'dl-ga/app-store': 'App Store',
};

/** Returns the same colour for the same name. */
const hue = (name: string) =>
  [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 360, 7);

/**
 * The last two numbers of the box also become the width and height: "0 0 280 80" gives an image of
 * 280 by 80. The content is inserted as it is, so callers must escape text first.
 */
const svg = (box: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}" width="${box.split(' ')[2]}" height="${box.split(' ')[3]}">${content}</svg>`;

/**
 * The box starts at y = -960 because the glyph paths lie above the zero line. A glyph that isn't
 * in the table gives an empty path instead of the text "undefined".
 */
const tile = (glyph: string) => svg('0 -960 960 960', `<path d="${GLYPHS[glyph] ?? ''}"/>`);

/**
 * Scaled by .1, the glyph's 960 units become 96. The shift to (72, 168) makes it span 72 to 168 in
 * both directions, centred on the circles at 120.
 */
const emblem = (glyph: string) =>
  svg(
    '0 0 240 240',
    `<circle cx="120" cy="120" r="112" fill="#FFC117" fill-opacity=".14"/><circle cx="120" cy="120" r="80" fill="#FFC117" fill-opacity=".22"/><path transform="translate(72 168) scale(.1)" fill="#E0A100" d="${GLYPHS[glyph] ?? ''}"/>`,
  );

/**
 * The glyph is 960 × .045 = 43 units wide and starts at 18, so it ends near 61 and leaves a gap
 * before the text at 74.
 */
const badge = (store: string) =>
  svg(
    '0 0 280 80',
    `<rect x="1" y="1" width="278" height="78" rx="12" fill="#16181d" stroke="#8892a0"/><path transform="translate(18 62) scale(.045)" fill="#fff" d="${GLYPHS.download}"/><text x="74" y="41" fill="#fff" font-family="Mulish,system-ui,sans-serif" font-weight="700" font-size="28" dominant-baseline="central">${escapeHtml(store)}</text>`,
  );

/**
 * Runs from translucent white to translucent black, so it shades a coin of whatever colour lies
 * below. `coin` refers to it by the id "a".
 */
const SHADE =
  '<defs><linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".28"/><stop offset="1" stop-color="#000" stop-opacity=".16"/></linearGradient></defs>';

/**
 * The number of letters is the index of the font size: three letters give 18, and five or more
 * fall back to 12. `color` goes into the attribute unescaped, so it must be a plain CSS colour.
 */
const coin = (letters: string, color: string) =>
  svg(
    '0 0 64 64',
    `${SHADE}<circle cx="32" cy="32" r="32" fill="${color}"/><circle cx="32" cy="32" r="32" fill="url(#a)"/><circle cx="32" cy="32" r="26.5" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/><text x="32" y="33" fill="#fff" font-family="Vazirmatn,Mulish,system-ui,sans-serif" font-weight="800" font-size="${[0, 30, 23, 18, 14][letters.length] ?? 12}" text-anchor="middle" dominant-baseline="central">${escapeHtml(letters)}</text>`,
  );

/**
 * The name determines the colours, and the title is optional text that moves the line down by 20
 * to make room.
 */
export const scene = (name: string, title = '') => {
  // For the name "a" this is (7 × 31 + 97) % 360 = 314. The gradient's second colour is 50 degrees
  // further, and the modulo there brings 364 back to 4.
  const color = hue(name);
  return svg(
    '0 0 360 160',
    `<defs><linearGradient id="b" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="hsl(${color} 62% 46%)"/><stop offset="1" stop-color="hsl(${(color + 50) % 360} 66% 30%)"/></linearGradient></defs><rect width="360" height="160" fill="url(#b)"/><path transform="translate(0 ${title ? 20 : 0})" d="M20 118l52-30 44 18 58-52 46 26 62-50 58 22" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/><g fill="#fff" fill-opacity=".12"><circle cx="316" cy="132" r="64"/><circle cx="40" cy="18" r="42"/></g><text x="336" y="46" fill="#fff" font-family="Vazirmatn,system-ui,sans-serif" font-weight="700" font-size="18" direction="rtl">${escapeHtml(title)}</text>`,
  );
};

/**
 * Rises from (24, 150) to (282, 60). The loss picture reuses it upside down: its matrix turns y
 * into 200 - y, so that line falls from 50 to 140.
 */
const WAY_UP = 'M24 150l44-26 38 14 50-52 40 20 52-58 34 12';

/** Images for sharing a position: one for a profit, one for a loss, and the exchange's logo. */
const POSITION_PICTURES: Record<string, string> = {
  'positive-position': svg(
    '0 0 303 192',
    `<circle cx="152" cy="104" r="86" fill="#FFC118" fill-opacity=".14"/><path d="${WAY_UP}" fill="none" stroke="#FFC118" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  'negative-position': svg(
    '0 0 303 192',
    `<circle cx="152" cy="104" r="86" fill="#DB3242" fill-opacity=".16"/><path transform="matrix(1 0 0 -1 0 200)" d="${WAY_UP}" fill="none" stroke="#DB3242" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  logo: svg(
    '0 0 72 24',
    '<text x="36" y="17" fill="#FFC118" font-family="Mulish,system-ui,sans-serif" font-weight="800" font-size="15" text-anchor="middle">Sorvena</text>',
  ),
};

/** `name` is the path below the image folder, without the file extension. */
const picture = (name: string): string => {
  // Deeper path segments are left out of `file`, but the lookups by `name` below still see the
  // whole path.
  const [folder, file = ''] = name.split('/');
  if (folder === 'quick-actions') return tile(TILES[file] ?? 'circle');
  if (folder === 'banks') return coin(file.slice(0, 1).toUpperCase(), `hsl(${hue(file)} 55% 42%)`);
  if (folder === 'isolated-margin') return POSITION_PICTURES[file] ?? scene(name);
  if (folder === 'banners') return scene(name, file);
  // Must come before the search in `EMBLEMS`, where "dl-ga/" matches these names too and would
  // give a lock instead of a badge.
  if (STORES[name]) return badge(STORES[name]);
  const glyph = EMBLEMS.find(([start]) => name.startsWith(start))?.[1];
  // A path that no rule knows still gets a picture, so the route needs no "not found" answer.
  return glyph ? emblem(glyph) : scene(name);
};

export const HEADERS = {
  'content-type': 'image/svg+xml',
  'cache-control': 'public, max-age=86400',
};

/** Images of the exchange's public hosts, generated as SVG for each request. */
export const registerArt = (app: FastifyInstance) => {
  // Built once at registration. The colours are stored without "#", which the route adds.
  const colors = new Map([...CURRENCIES.values()].map(({ symbol, color }) => [symbol, color]));

  app.get('/public/currencies/logo/:file', async (request, reply) => {
    // "btc.png" becomes "BTC". The lookup is exact, so the case has to be settled here.
    const symbol = fields(request.params)
      .text('file')
      .replace(/\.\w+$/, '')
      .toUpperCase();
    // The colour is looked up by the full symbol, while the coin shows at most four letters.
    // Unknown symbols become grey.
    return reply
      .headers(HEADERS)
      .send(coin(symbol.slice(0, 4), `#${colors.get(symbol) ?? '8892a0'}`));
  });

  // The wildcard includes slashes, so "kyc/front.png" reaches `picture` as "kyc/front".
  app.get('/statics/app/v1/images/*', async (request, reply) =>
    reply.headers(HEADERS).send(
      picture(
        fields(request.params)
          .text('*')
          .replace(/\.\w+$/, ''),
      ),
    ),
  );
};
