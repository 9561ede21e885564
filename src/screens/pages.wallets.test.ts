/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { testPages } from '#/testing/pages';
import { TETHER } from '../../sandbox/coins';

const wallet = (name: string) => ({ screen: 'WALLET', params: { screen: `WALLET_${name}` } });

testPages([
  ['home', 'margin', 'MAIN_TAB', { screen: 'HOME' }],
  ['wallet', 'margin', 'MAIN_TAB', wallet('SPOT')],
  ['wallet in tether', 'margin', 'MAIN_TAB', wallet('SPOT'), 'Rial', 'Tether', 'Overview'],
  ['all wallets', 'margin', 'MAIN_TAB', wallet('OVERVIEW')],
  ['margin wallet', 'margin', 'MAIN_TAB', wallet('MARGIN')],
  ['debts', 'margin', 'MAIN_TAB', wallet('MARGIN'), 'Filter', 'Only Show Debts'],
  ['transfer', 'margin', 'MAIN_TAB', wallet('MARGIN'), 'Transfer', ['Transfer Amount', '7000000']],
  ['wallet of bots', 'bots', 'MAIN_TAB', wallet('BOT')],
  ['bot', 'bots', 'MAIN_TAB', wallet('BOT'), 'View Bot'],
  ['coin', 'margin', 'WALLET_SPOT_ID', { currencyId: TETHER }],
  ['coin on margin', 'margin', 'WALLET_MARGIN_ID', { currencyId: TETHER }],
]);
