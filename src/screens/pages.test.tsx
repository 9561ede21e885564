/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import Big from 'big.js';
import { ROUTES } from '#/app/navigation/routes';
import { AccountType } from '#/constants/enums';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { RootRoute } from '#/constants/routes';
import { FundChapar } from '#/services/fund/fundChapar';
import { UserChapar } from '#/services/user/userChapar';
import { DictionaryActions } from '#/state/dictionaryActions';
import { store } from '#/state/store';
import {
  disturb,
  exchange,
  openScreens,
  personOf,
  quiet,
  type Step,
  signInAs,
  take,
} from '#/testing/openScreens';
import { RIAL, RIPPLE, TETHER } from '../../sandbox/coins';
import { NETWORKS } from '../../sandbox/networks';
import { openPosition } from '../../sandbox/positions';
import { accountsOf, changeDebt } from '../../sandbox/state';

/*
 * The whole text of each page for users of the sandbox, whose clock stands still. After an intended
 * change, `npx jest pages -u` updates the snapshots; the difference shows what users will see.
 */

jest.mock('#/components/BotIcon/BotIcon', () => ({ BotIcon: () => null }));
jest.mock('#/platform/fonts', () => ({}));
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

const { stopClock } = globalThis as unknown as { stopClock: (now: number) => void };

beforeAll(async () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  stopClock(Date.parse('2026-03-01T10:30:00Z'));
  jest.spyOn(exchange.market, 'beat').mockReturnValue();
  exchange.reset();
  await store.dispatch(DictionaryActions.getLastTradesAction());

  await signInAs('margin');
  const { state, market } = exchange;
  const person = personOf('margin');
  const order = { pairId: TETHER_RIAL_PAIR_ID, side: 'BUY', type: 'LIMIT', accountId: 0 } as const;
  await UserChapar.submitOrder({ ...order, price: 500_000, amount: 100 });
  await UserChapar.submitOrder({ ...order, price: 1_300_000, amount: 7 });
  const [account] = accountsOf(state, person).filter(
    ({ type }) => type === AccountType.CROSS_MARGIN,
  );
  const credit = { ...order, accountId: account?.id ?? 0, isCreditEnable: true };
  await UserChapar.submitOrder({ ...credit, price: 1_300_000, amount: 900 });
  await UserChapar.submitOrder({ ...credit, price: 600_000, amount: 8 });

  // Close to the liquidation.
  if (account) changeDebt(state, account, RIAL, new Big(8_200_000_000));

  const wish = { pairId: 2, fund: new Big(50_000_000), leverage: 4 };
  const prices = { takeProfit: 12e10, stopLoss: 8e10 };
  openPosition(state, market, person, { ...wish, side: 'buy', prices: { ...prices, entry: 9e10 } });
  const closing = { ...prices, entry: 11e10, close: 13e10 };
  openPosition(state, market, person, { ...wish, side: 'buy', prices: closing }).closingBy =
    'USER_REQUEST';

  await signInAs('authenticator');
  const trc20 = NETWORKS.find(({ currencyId, name }) => currencyId === TETHER && name === 'TRC20');
  const address = 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE';
  const withdrawal = { currencyId: TETHER, networkId: trc20?.id, address };
  const { data } = await FundChapar.requestWithdraw({ ...withdrawal, amount: 30 });
  await FundChapar.cancelWithdraw({ withdrawId: data?.withdrawId ?? 0 });
  await FundChapar.requestWithdraw({ ...withdrawal, amount: 20 });

  // A day, two hours, three minutes and four seconds later.
  stopClock(Date.now() + 93_784_000);
  await Promise.all([
    store.dispatch(DictionaryActions.getPairsOHLCAction()),
    store.dispatch(DictionaryActions.getMaxLeverageAction()),
    store.dispatch(DictionaryActions.getLeveragePairsAction()),
  ]);
});

const LONGEST_TEXT = 60;

/** Texts and values of fields. Marks what is selected with "+" and what is disabled with "-". */
const readPage = () => {
  const texts: string[] = [];
  const nodes = document.createTreeWalker(
    document.body,
    NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT,
  );
  while (nodes.nextNode()) {
    const node = nodes.currentNode;
    if (node instanceof HTMLElement) {
      if (node.getAttribute('aria-disabled') === 'true') texts.push('-');
      if (node.matches('[aria-checked=true], [aria-selected=true]')) texts.push('+');
      if (node instanceof HTMLInputElement) texts.push(`[${node.value}]`);
    } else if (node.textContent?.trim()) {
      texts.push(node.textContent.trim().slice(0, LONGEST_TEXT));
    }
  }
  const text = texts.join(' | ').replace(/localhost:\d+/g, 'localhost');
  return text.replace(/(.{1,96})( |$)/g, '\n$1');
};

type Page = [name: string, person: string, route: RootRoute, params?: object, ...steps: Step[]];

const wallet = (name: string) => ({ screen: 'WALLET', params: { screen: `WALLET_${name}` } });
const trade = (name: string, pairId?: number) => ({
  screen: 'TRADE',
  params: { screen: `TRADE_${name}`, params: { pairId } },
});
const tab = (screen: string, currencyId?: number) => ({ screen, tab: screen, currencyId });
const bot = (botType: string, screen: string) => ({ botType, screen });
const marginHistory = (name: string): Page => [
  `margin history: ${name}`,
  'margin',
  'TRANSACTIONS_MARGIN',
  {},
  name,
];

const PAGES: Page[] = [
  ['home', 'margin', 'MAIN_TAB', { screen: 'HOME' }],
  ['wallet', 'margin', 'MAIN_TAB', wallet('SPOT')],
  ['all wallets', 'margin', 'MAIN_TAB', wallet('OVERVIEW')],
  ['margin wallet', 'margin', 'MAIN_TAB', wallet('MARGIN')],
  ['transfer', 'margin', 'MAIN_TAB', wallet('MARGIN'), 'Transfer'],
  ['wallet of bots', 'bots', 'MAIN_TAB', wallet('BOT')],
  ['bot', 'bots', 'MAIN_TAB', wallet('BOT'), 'View Bot'],
  ['coin', 'margin', 'WALLET_SPOT_ID', { currencyId: TETHER }],
  ['withdrawals of a coin', 'authenticator', 'WALLET_SPOT_ID', { currencyId: TETHER }, 'Withdraws'],
  ['coin on margin', 'margin', 'WALLET_MARGIN_ID', { currencyId: TETHER }],
  ['spot market', 'margin', 'MAIN_TAB', trade('SPOT')],
  ['cross margin', 'margin', 'MAIN_TAB', trade('MARGIN')],
  ['isolated margin', 'margin', 'MAIN_TAB', trade('ISOLATED_MARGIN', 2)],
  ['closed positions', 'margin', 'MAIN_TAB', trade('ISOLATED_MARGIN', 2), 'Closed Positions'],
  ['conversion', 'margin', 'CONVERT', {}],
  ['open orders', 'margin', 'ORDERS_SPOT', {}],
  ['orders', 'margin', 'ORDERS_SPOT', {}, 'Orders history'],
  ['trades', 'margin', 'ORDERS_SPOT', {}, 'Trades history'],
  ['rial deposits', 'authenticator', 'TRANSACTIONS_SPOT', {}],
  ['coin withdrawals', 'authenticator', 'TRANSACTIONS_SPOT', {}, 'Withdraw', 'Cryptocurrency'],
  ...[
    'Order History',
    'Trade History',
    'Credit',
    'Repayment',
    'Transfers',
    'Interest',
    'Liquidation Orders',
    'Liquidation History',
  ].map(marginHistory),
  ['bank cards', 'cards', 'CREDIT_CARDS', {}],
  ['address book', 'authenticator', 'ADDRESS_MANAGEMENT', {}],
  ['gateway deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT')],
  ['card deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Card-to-Card'],
  ['account deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Account-to-Account'],
  ['coin deposit', 'cards', 'DEPOSIT', tab('CRYPTO_DEPOSIT', RIPPLE), /^Select Network/, 'Ripple'],
  ['rial withdrawal', 'authenticator', 'WITHDRAW', tab('RIAL_WITHDRAW')],
  [
    'coin withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('CRYPTO_WITHDRAW', RIPPLE),
    /^Select Network/,
    'Ripple',
  ],
  ['internal withdrawal', 'authenticator', 'WITHDRAW', tab('INTERNAL_WITHDRAW')],
  ['security', 'authenticator', 'SECURITY', {}],
  ['verification', 'verified', 'AUTHENTICATION', {}],
  ['sessions', 'verified', 'DEVICES', {}],
  ['login history', 'verified', 'LOGIN_HISTORY', {}],
  ['invitations', 'authenticator', 'REFERRAL', {}],
  ['running grid bots', 'bots', 'BOT', bot('spot-grid', 'ACTIVE')],
  ['stopped grid bots', 'bots', 'BOT', bot('spot-grid', 'HISTORY')],
  ['stopped grid bot', 'bots', 'BOT', bot('spot-grid', 'HISTORY'), /^Bot Spot Grid/],
  ['new grid bot', 'bots', 'BOT', bot('spot-grid', 'CREATE')],
  ['new martingale bot', 'bots', 'BOT', bot('martingale', 'CREATE')],
];

const screens = Object.fromEntries(ROUTES.map(({ name, component }) => [name, component]));

const expectPage = async ([, , route, params, ...steps]: Page) => {
  const { initialParams } = ROUTES.find(({ name }) => name === route) ?? {};
  await openScreens({ [route]: null, ...screens }, { ...initialParams, ...params });
  await quiet();
  await take(steps);
  await quiet();
  expect(readPage()).toMatchSnapshot();
};

test.each(PAGES.map((page) => ({ name: page[0], page })))('$name', async ({ page }) => {
  await signInAs(page[1]);
  await expectPage(page);
});

const PAGES_AT_REST = PAGES.filter(([, , , , ...steps]) => !steps.length);

test.each(PAGES_AT_REST.map((page) => ({ name: page[0], page })))(
  '$name, while the exchange refuses everything',
  async ({ page }) => {
    await signInAs(page[1]);
    disturb('refuse', '', { method: undefined, times: Number.POSITIVE_INFINITY });
    await expectPage(page);
  },
);
