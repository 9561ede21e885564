/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { testPages } from '#/testing/pages';
import { TETHER } from '../../sandbox/coins';

/**
 * Opens a screen inside the `WALLET` tab: `wallet('SPOT')` leads to `WALLET_SPOT`. Tabs such as
 * `HOME` are given by a plain `screen`, as no inner screen is chosen there.
 */
const wallet = (name: string) => ({ screen: 'WALLET', params: { screen: `WALLET_${name}` } });

// Rows have the same form as on the trading pages: name, person, route, parameters, steps. The
// order of the steps matters in the row for tether: it presses `Rial` and then `Tether`, changes
// to the overview, and presses the same two labels the other way round before it returns to
// `Spot`, so both directions of the switch are covered.
testPages([
  ['home', 'margin', 'MAIN_TAB', { screen: 'HOME' }],
  ['own coins in the markets', 'margin', 'MAIN_TAB', { screen: 'MARKETS' }, 'Assets'],
  ['profile', 'margin', 'MAIN_TAB', { screen: 'PROFILE' }],
  ['wallet', 'margin', 'MAIN_TAB', wallet('SPOT')],
  [
    'wallet in tether',
    'margin',
    'MAIN_TAB',
    wallet('SPOT'),
    'Rial',
    'Tether',
    'Overview',
    'Tether',
    'Rial',
    'Spot',
  ],
  ['all wallets', 'margin', 'MAIN_TAB', wallet('OVERVIEW')],
  ['account in the overview', 'margin', 'MAIN_TAB', wallet('OVERVIEW'), /^Margin[\d,]/],
  ['value of each coin', 'margin', 'MAIN_TAB', wallet('OVERVIEW'), 'Currencies', /^USDT/],
  ['margin wallet', 'margin', 'MAIN_TAB', wallet('MARGIN')],
  ['debts', 'margin', 'MAIN_TAB', wallet('MARGIN'), 'Filter', 'Only Show Debts'],
  ['transfer', 'margin', 'MAIN_TAB', wallet('MARGIN'), 'Transfer', ['Transfer Amount', '7000000']],
  [
    'coins for a transfer',
    'margin',
    'MAIN_TAB',
    wallet('MARGIN'),
    ...['Transfer', /^Currency/],
    ['Search...', 'usdt'],
    ...[/^Tether/, /^Currency/],
  ],
  ['wallet of bots', 'bots', 'MAIN_TAB', wallet('BOT')],
  ['other kinds of bots', 'bots', 'MAIN_TAB', wallet('BOT'), 'Martingale', 'Spot Grid'],
  ['bot', 'bots', 'MAIN_TAB', wallet('BOT'), 'View Bot', 'Open Orders', 'History', 'Stop Bot'],
  ['coin', 'margin', 'WALLET_SPOT_ID', { currencyId: TETHER }],
  [
    'history of a coin',
    'authenticator',
    'WALLET_SPOT_ID',
    { currencyId: TETHER },
    'Withdraws',
    'Trades',
  ],
  ['coin on margin', 'margin', 'WALLET_MARGIN_ID', { currencyId: TETHER }],
  ['small balances', 'margin', 'SMALL_FUNDS', {}],
  ['profit', 'margin', 'PORTFOLIO', {}],
]);
