/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import type { Step } from '#/testing/openScreens';
import { testPages } from '#/testing/pages';

/**
 * Builds nested navigation parameters for `MAIN_TAB`: the outer `screen` picks the tab, the inner
 * one a screen inside it, and `params` reaches that inner screen. `trade('SPOT', { side: 'SELL'
 * })` gives `TRADE`, then `TRADE_SPOT`, then the side.
 */
const trade = (name: string, params = {}) => ({
  screen: 'TRADE',
  params: { screen: `TRADE_${name}`, params },
});
/**
 * The `BOT` route takes its bot type and screen flat, without the nesting that `trade` builds.
 */
const bot = (botType: string, screen: string) => ({ botType, screen });
const BITCOIN = { pairId: 2 };
/**
 * A pair enters text into the named control. These steps fill in the order but don't send it, so a
 * row adds `submit-BUY` or `submit-SELL` for its own side.
 */
const ORDER: Step[] = [
  ['order-price', '1060000'],
  ['order-amount', '10'],
];

// A row holds a name, the person who is signed in, a route, its parameters and then the steps in
// the order they are taken. A string or a pattern presses the control it matches, and a pair types
// into one. Labels that are merely grouped must therefore be spread: `['Manual', 'Auto Fill']`
// without the dots would be one step that types `Auto Fill` into `Manual`.
testPages([
  ['spot market', 'margin', 'MAIN_TAB', trade('SPOT')],
  ['assets on the spot market', 'margin', 'MAIN_TAB', trade('SPOT'), 'Assets'],
  ['menu of a market', 'margin', 'MAIN_TAB', trade('SPOT'), 'More', 'Withdraw'],
  [
    'layout of a market',
    'margin',
    'MAIN_TAB',
    trade('SPOT'),
    'book-view-buy',
    ...['More', 'Layout', 'Same Level'],
    ...['More', 'Layout', 'Left'],
  ],
  ['sale', 'margin', 'MAIN_TAB', trade('SPOT', { side: 'SELL' }), ...ORDER, 'submit-SELL'],
  ['cross margin', 'margin', 'MAIN_TAB', trade('MARGIN')],
  ['tether market', 'margin', 'MAIN_TAB', trade('SPOT', { pairId: 3 })],
  ['history of margin orders', 'margin', 'MAIN_TAB', trade('MARGIN'), 'Orders'],
  ['assets on margin', 'margin', 'MAIN_TAB', trade('MARGIN'), 'Assets'],
  ['credit', 'margin', 'MAIN_TAB', trade('MARGIN'), 'Enable Credit', ...ORDER, 'submit-BUY'],
  ['isolated margin', 'margin', 'MAIN_TAB', trade('ISOLATED_MARGIN', BITCOIN)],
  [
    'long position',
    'margin',
    'MAIN_TAB',
    trade('ISOLATED_MARGIN', BITCOIN),
    ['position-guarantee', '10000000'],
    /^Leverage/,
    ['Leverage', '3'],
    'Confirm',
    'position-submit',
  ],
  [
    'short position with the stop loss of a long one',
    'margin',
    'MAIN_TAB',
    trade('ISOLATED_MARGIN', BITCOIN),
    ['position-guarantee', '10000000'],
    /^Other Settings/,
    'Stop at Loss',
    ['optional-stopLoss', '90000000000'],
    'Confirm Changes',
    'Short',
    'position-submit',
  ],
  ['position', 'margin', 'MAIN_TAB', trade('ISOLATED_MARGIN', BITCOIN), /^BTCIRRLong5X/],
  ['end of a position', 'margin', 'MAIN_TAB', trade('ISOLATED_MARGIN', BITCOIN), 'Close Position'],
  [
    'closed positions',
    'margin',
    'MAIN_TAB',
    trade('ISOLATED_MARGIN', BITCOIN),
    'Closed Positions',
    'Share',
  ],
  ['conversion', 'margin', 'CONVERT', {}],
  ['conversion into a part of a coin', 'margin', 'CONVERT', {}, ['Convert To:', '1.25']],
  ['conversion of other coins', 'margin', 'CONVERT', {}, 'IRR', /XRP$/, 'XRP', /ADA$/],
  ['question before orders', 'margin', 'ORDER_CONFIRMATION', {}, /Limit/, /Limit/],

  ['running grid bots', 'bots', 'BOT', bot('spot-grid', 'ACTIVE')],
  ['stopped grid bots', 'bots', 'BOT', bot('spot-grid', 'HISTORY')],
  ['stopped grid bot', 'bots', 'BOT', bot('spot-grid', 'HISTORY'), /^Bot Spot Grid/],
  ['new grid bot', 'bots', 'BOT', bot('spot-grid', 'CREATE')],
  [
    'grid bot by hand',
    'bots',
    'BOT',
    bot('spot-grid', 'CREATE'),
    ...['Manual', 'Auto Fill'],
    ['Number of Orders', '5'],
  ],
  ['new martingale bot', 'bots', 'BOT', bot('martingale', 'CREATE')],
  ['market', 'margin', 'MARKET', BITCOIN],
  ['fees', 'margin', 'COMMISSIONS', {}],
  ['bots of others', 'bots', 'BOTS', {}],
  ['copy of a bot', 'bots', 'BOT_WEB_VIEW', { botType: 'martingale', botData: BITCOIN }],
  [
    'confirmed conversion',
    'margin',
    'CONVERT',
    {},
    ['Convert From:', '50000000'],
    ...['Final Conversion Review', /^Convert \(/],
  ],
]);
