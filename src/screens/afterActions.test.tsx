/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { StackActions } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { act } from 'react';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { RootRoute } from '#/constants/routes';
import { navigationRef } from '#/data/ui/navigationRef';
import { FundChapar } from '#/services/fund/fundChapar';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import {
  cancelOnItsPage,
  convert,
  enterCode,
  order,
  position,
  transfer,
  untilCancelled,
  withdraw,
} from '#/testing/actions';
import { findControl } from '#/testing/findControl';
import { openPage } from '#/testing/openPage';
import {
  disturb,
  eventually,
  exchange,
  expectUpToDate,
  personOf,
  quiet,
  type Step,
  see,
  signInAs,
  take,
} from '#/testing/openScreens';
import { AppUtils } from '#/utils/appUtils';
import { cardsOf } from '../../sandbox/cards';
import { RIAL } from '../../sandbox/coins';
import { accountOf, accountsOf, moveMoney } from '../../sandbox/state';

jest.mock('#/platform/fonts', () => ({}));
// Jest lifts these calls above the imports, so a factory can't use an imported name and has to
// call require itself.
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

/**
 * No import provides this function. It has to be on the global object before this module runs, and
 * the cast only tells the type checker so.
 */
const { stopClock } = globalThis as unknown as { stopClock: (now: number) => void };
/**
 * Tests set the clock to NOW plus an offset, not to the current time plus one, so repeating the
 * same call moves nothing.
 */
const NOW = Date.parse('2026-03-02T12:33:04Z');

/** Waits for its codes, as the user's two orders wait for their price. */
let withdrawId = 0;
/**
 * Found again before each test. It stays 0 if the person has no cross margin account, and then
 * both orders below would go to account 0.
 */
let marginId = 0;

beforeEach(async () => {
  // Pages request a balance at most once in 5 seconds. With stopped clocks, this also applies to
  // tests that take longer.
  stopClock(NOW);
  exchange.reset();
  // Otherwise messages from the exchange would also refresh the pages.
  exchange.realtime.cut(Number.POSITIVE_INFINITY);
  await signInAs('margin');

  const person = personOf('margin');
  const margin = accountsOf(exchange.state, person).find(({ type }) => type === 'CROSS_MARGIN');
  marginId = margin?.id ?? 0;
  const waiting = { side: 'BUY', type: 'LIMIT', price: 500_000, amount: 100 } as const;
  // One order per account, so that the spot list and the margin history each have something to
  // cancel.
  for (const accountId of [0, marginId]) {
    await UserChapar.submitOrder({ ...waiting, pairId: TETHER_RIAL_PAIR_ID, accountId });
  }
  const address = cardsOf(exchange.state, person)[0]?.sheba ?? '';
  const withdrawal = { currencyId: RIAL, address, amount: 5_000_000 };
  // Sent through the service, without the step that enters codes, so the tests find the withdrawal
  // still waiting.
  const { data } = await FundChapar.requestWithdraw(withdrawal);
  withdrawId = data?.withdrawId ?? 0;
});

// Undoes the spies of single tests, whose recorded calls would otherwise count in the next one.
afterEach(() => jest.restoreAllMocks());

type Page = [route: RootRoute, params?: object];

/** Opens another page above the current one, takes the steps there, and goes back. */
const visit =
  ([route, params]: Page, ...steps: Step[]): Step =>
  async () => {
    await quiet();
    // A push adds a screen even if the route is already in the stack. Visiting one tab from
    // another therefore leaves the first page mounted below, and that is the page under test.
    await act(async () => navigationRef.dispatch(StackActions.push(route, params)));
    await quiet();
    await take(steps);
    await quiet();
    // The steps may have opened further pages, such as the history after a withdrawal, so going
    // back once might not reach the first page.
    await act(async () => navigationRef.dispatch(StackActions.popToTop()));
  };

/**
 * Nests the parameters as the navigators expect them: tab('TRADE', 'SPOT') gives MAIN_TAB with the
 * screen TRADE, whose own params name the screen TRADE_SPOT. Without an inner screen, params is
 * undefined.
 */
const tab = (screen: string, inner?: string, params?: object): Page => [
  'MAIN_TAB',
  { screen, params: inner && { screen: `${screen}_${inner}`, params } },
];
const SPOT = tab('TRADE', 'SPOT');
const CROSS_MARGIN = tab('TRADE', 'MARGIN');
const ISOLATED_MARGIN = tab('TRADE', 'ISOLATED_MARGIN', { pairId: 2 });
const MARKET: Page = ['MARKET', { pairId: TETHER_RIAL_PAIR_ID }];
const NEW_BOT: Page = ['BOT', { botType: 'spot-grid', screen: 'CREATE' }];
const WITHDRAWAL: Page = ['WITHDRAW', { screen: 'RIAL_WITHDRAW', tab: 'RIAL_WITHDRAW' }];
const WITHDRAWALS: Page = ['TRANSACTIONS_SPOT', { tab: 'withdraw' }];
const RIALS: Page = ['WALLET_SPOT_ID', { currencyId: RIAL }];
const RIALS_ON_MARGIN: Page = ['WALLET_MARGIN_ID', { currencyId: RIAL }];

const cancel: Step[] = ['Cancel', untilCancelled];
const sell = async () => {
  await quiet();
  await act(async () => navigationRef.setParams({ side: 'SELL' }));
};
/**
 * A pair fills in a field and a plain string presses a control. The limit of 1,300,000 is below
 * the 1,400,000 that fillSale sets, so the order is filled while the settings cover the form.
 */
const sale: Step[] = [['order-price', '1300000'], ['order-amount', '5'], 'submit-SELL', 'Confirm'];
const fillSale = () => exchange.market.setPrice(TETHER_RIAL_PAIR_ID, 1_400_000);
/**
 * The service call in the middle bypasses the page, which still offers the button for a withdrawal
 * that is already cancelled. Pressing it must make it disappear; findControl throws once it is
 * gone.
 */
const cancelTwice: Step[] = [
  /Waiting/,
  () => FundChapar.cancelWithdraw({ withdrawId }),
  'Cancel Withdraw',
  () => eventually(() => expect(() => findControl('Cancel Withdraw')).toThrow()),
];

const payElsewhere: Step[] = [
  quiet,
  () => {
    const account = accountOf(exchange.state, personOf('margin'));
    moveMoney(exchange.state, { currencyId: RIAL, to: { account }, kind: 'DEPOSIT', amount: 5 });
    // A minute exceeds the 5 seconds during which a balance isn't requested again. Without this
    // step, regaining focus would change nothing.
    stopClock(NOW + 60_000);
  },
  () =>
    act(async () => {
      // The focus manager notifies its listeners only when the value changes, so focus has to be
      // lost before it can return.
      focusManager.setFocused(false);
      focusManager.setFocused(true);
    }),
];

test.each<[string, string, Page, Step[], string?]>([
  ['cancelling an order', 'the order form', SPOT, [visit(['ORDERS_SPOT'], ...cancel)]],
  [
    'cancelling an order',
    "the market's page",
    MARKET,
    ['Spot Orders', visit(['ORDERS_SPOT'], ...cancel)],
  ],
  [
    'cancelling the last order',
    'the empty list',
    SPOT,
    [sell, visit(['ORDERS_SPOT'], ...cancelOnItsPage)],
  ],
  [
    'cancelling an order on margin',
    'the order form',
    CROSS_MARGIN,
    [visit(['TRANSACTIONS_MARGIN'], ...cancel)],
  ],
  [
    'an order on margin',
    'the margin wallet',
    tab('WALLET', 'MARGIN'),
    [visit(CROSS_MARGIN, ...order)],
  ],
  [
    'a sale that was filled later',
    'the order form',
    SPOT,
    [sell, ...sale, visit(['SETTINGS'], fillSale)],
  ],
  [
    'selecting another market',
    'the list of assets',
    SPOT,
    ['Assets', quiet, /^USDT \/ IRR/, /^BTC/],
    'Bitcoin0.0421',
  ],
  ['a conversion', 'the home page', tab('HOME'), [visit(['CONVERT'], ...convert)]],
  [
    'a conversion',
    'the list of markets',
    tab('MARKETS'),
    ['Assets', visit(['CONVERT'], ...convert)],
  ],
  [
    'opening a position',
    'the spot wallet',
    tab('WALLET', 'SPOT'),
    [visit(ISOLATED_MARGIN, ...position, 'Open Long Position')],
  ],
  [
    'closing a position',
    'the overview of wallets',
    tab('WALLET', 'OVERVIEW'),
    [visit(ISOLATED_MARGIN, 'Close Position', 'close-confirm')],
  ],
  [
    'starting a bot',
    'the wallet of bots',
    tab('WALLET', 'BOT'),
    [visit(NEW_BOT, ['Available', '30000000'], 'Create Bot', 'Confirm')],
  ],
  [
    'a transfer',
    "the currency's page",
    RIALS_ON_MARGIN,
    [visit(tab('WALLET', 'MARGIN'), ...transfer)],
  ],
  [
    'a withdrawal',
    "the currency's page",
    RIALS,
    ['Withdraws', visit(WITHDRAWAL, ...withdraw, ...enterCode)],
  ],
  [
    'a withdrawal that is cancelled at once',
    'the history',
    WITHDRAWALS,
    [visit(WITHDRAWAL, ...withdraw, 'Cancel Withdraw')],
  ],
  [
    'cancelling a withdrawal',
    'the form for another',
    WITHDRAWAL,
    [visit(WITHDRAWALS, /Waiting/, 'Cancel Withdraw')],
  ],
  ['a payment in another app', 'the conversion', ['CONVERT'], payElsewhere],
  ['a payment in another app', 'the withdrawal', WITHDRAWAL, payElsewhere],
  [
    'cancelling a withdrawal that another device has cancelled',
    'its page',
    WITHDRAWALS,
    cancelTwice,
  ],
  [
    'cancelling a withdrawal that another device has cancelled',
    'its sheet',
    RIALS,
    ['Withdraws', ...cancelTwice],
  ],
])('after %s, %s is up to date', async (_action, _name, page, steps, text = '') => {
  await openPage(...page);
  await take(steps);
  // A visit ends on the page that was opened first, so this examines the page that was covered
  // during the action.
  await expectUpToDate();
  await see(text);
});

test('after an order, no error of a hidden page is shown', async () => {
  const show = jest.spyOn(AppUtils, 'showSnackbar');
  const refuseMargin = () =>
    disturb('refuse', `accounts/${marginId}/`, { method: 'GET', times: Number.POSITIVE_INFINITY });
  const expectNoError = () =>
    expect(show).not.toHaveBeenCalledWith(expect.objectContaining({ variant: 'error' }));
  await openPage(...CROSS_MARGIN);
  // The margin page loads normally and stays mounted below. Its requests are refused only once the
  // spot page covers it, and the check runs before the visit goes back, while the margin page is
  // still hidden.
  await take(['Enable Credit', visit(SPOT, refuseMargin, ...order, quiet, expectNoError)]);
});

test('after a withdrawal, no balance is requested for a form without a currency', async () => {
  const request = jest.spyOn(WalletChapar, 'getSingleUserFundsDetails');
  await openPage('WITHDRAW', { screen: 'CRYPTO_WITHDRAW', tab: 'CRYPTO_WITHDRAW' });
  await take([visit(WITHDRAWAL, ...withdraw)]);
  // Shows that the spy sees the balance requests at all; without it, the next expectation could
  // pass because nothing was recorded.
  expect(request).toHaveBeenCalledWith(expect.objectContaining({ currencyId: RIAL }));
  expect(request).not.toHaveBeenCalledWith(expect.objectContaining({ currencyId: 0 }));
});

test('a page that is opened again at once requests no balance, even after a refused request', async () => {
  const request = jest.spyOn(WalletChapar, 'getSingleUserFundsDetails');
  await openPage(...SPOT);
  await quiet();
  request.mockClear();
  disturb('refuse', '', { method: 'GET', times: Number.POSITIVE_INFINITY });
  // Makes the first balance old enough to be requested again on the first return. The clock then
  // stands still, so the second return falls within the limit, and the total stays at one although
  // that request was refused.
  stopClock(NOW + 60_000);
  await take([visit(['SETTINGS']), quiet]);
  expect(request).toHaveBeenCalledTimes(1);
  await take([visit(['SETTINGS']), quiet]);
  expect(request).toHaveBeenCalledTimes(1);
});
