/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import Big from 'big.js';
import { ROUTES } from '#/app/navigation/routes';
import { AccountType } from '#/constants/enums';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { RootRoute } from '#/constants/routes';
import { FundChapar } from '#/services/fund/fundChapar';
import { UserChapar } from '#/services/user/userChapar';
import { DictionaryActions } from '#/state/dictionaryActions';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import {
  disturb,
  eventually,
  exchange,
  openScreens,
  personOf,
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
// The module is required inside the factory because Jest lifts `jest.mock` above the imports,
// where an imported name could not be used yet.
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

// On a busy machine, part of a page may be rendered late.
jest.retryTimes(2);

/**
 * The types of `globalThis` know nothing of `stopClock`, hence the double cast. It is read while
 * the module loads, so it must exist before then.
 */
const { stopClock } = globalThis as unknown as { stopClock: (now: number) => void };

// Runs once for the whole file, and a retried test does not run it again. Orders, positions and
// withdrawals made here are the common ground of the snapshots, so a change to one of them can
// alter many pages.
beforeAll(async () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  // The clock stops before the reset and the first order, so times taken from it during the setup
  // are the same in each run.
  stopClock(Date.parse('2026-03-01T10:30:00Z'));
  // With `beat` doing nothing, the market does not move by it between two readings of a page.
  jest.spyOn(exchange.market, 'beat').mockReturnValue();
  exchange.reset();
  await store.dispatch(DictionaryActions.getLastTradesAction());

  await signInAs('margin');
  // Taken after the reset, so that the direct changes below work on the state and market the
  // exchange holds from then on.
  const { state, market } = exchange;
  const person = personOf('margin');
  const order = { pairId: TETHER_RIAL_PAIR_ID, side: 'BUY', type: 'LIMIT', accountId: 0 } as const;
  // The requests name no person: they are sent for whoever signed in last, here 'margin'. The two
  // prices lie far apart, 500,000 and 1,300,000, on the same side of the same pair.
  await UserChapar.submitOrder({ ...order, price: 500_000, amount: 100 });
  await UserChapar.submitOrder({ ...order, price: 1_300_000, amount: 7 });
  const [account] = accountsOf(state, person).filter(
    ({ type }) => type === AccountType.CROSS_MARGIN,
  );
  // Overrides the account of `order`. If the person had no cross margin account, the id would fall
  // back to 0 and the change of debt below would be skipped.
  const credit = { ...order, accountId: account?.id ?? 0, isCreditEnable: true };
  await UserChapar.submitOrder({ ...credit, price: 1_300_000, amount: 900 });
  await UserChapar.submitOrder({ ...credit, price: 600_000, amount: 8 });

  // Close to the liquidation.
  if (account) changeDebt(state, account, RIAL, new Big(8_200_000_000));

  // Pair 2 is also the one in `BITCOIN`, with which the rows for isolated margin open their page.
  const wish = { pairId: 2, fund: new Big(50_000_000), leverage: 4 };
  // Both entries fit between these limits: 80 billion is below 90 and 110 billion, and 120 billion
  // is above them.
  const prices = { takeProfit: 12e10, stopLoss: 8e10 };
  openPosition(state, market, person, { ...wish, side: 'buy', prices: { ...prices, entry: 9e10 } });
  const closing = { ...prices, entry: 11e10, close: 13e10 };
  // Unlike the first position, this one also has a closing price, 130 billion. The reason for
  // closing is set on the object that `openPosition` returns.
  openPosition(state, market, person, { ...wish, side: 'buy', prices: closing }).closingBy =
    'USER_REQUEST';

  // From here on the requests belong to 'authenticator', whose pages show withdrawals and
  // invitations.
  await signInAs('authenticator');
  // Both the coin and the name are compared, since a network name alone need not belong to one
  // coin.
  const trc20 = NETWORKS.find(({ currencyId, name }) => currencyId === TETHER && name === 'TRC20');
  const address = 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE';
  const withdrawal = { currencyId: TETHER, networkId: trc20?.id, address };
  const { data } = await FundChapar.requestWithdraw({ ...withdrawal, amount: 30 });
  // Cancelling needs the id from the answer to the first request, so these calls cannot run side
  // by side. The withdrawal of 30 ends up cancelled; the next one, of 20, is not.
  await FundChapar.cancelWithdraw({ withdrawId: data?.withdrawId ?? 0 });
  await FundChapar.requestWithdraw({ ...withdrawal, amount: 20 });
  await UserChapar.createInviteLink({
    description: 'Friends',
    isDefault: false,
    myBonusAmount: '10',
  });

  // A day, two hours, three minutes and four seconds later.
  stopClock(Date.now() + 93_784_000);
  // None of these needs the result of another, so they run together. Awaiting them has the store
  // filled before the first page opens.
  await Promise.all([
    store.dispatch(DictionaryActions.getPairsOHLCAction()),
    store.dispatch(DictionaryActions.getMaxLeverageAction()),
    store.dispatch(DictionaryActions.getLeveragePairsAction()),
  ]);
});

/**
 * Counted in characters after trimming. A difference beyond the 60th character of a text does not
 * reach the snapshots.
 */
const LONGEST_TEXT = 60;

/** Texts and values of fields. Marks what is selected with "+" and what is disabled with "-". */
const readPage = (): string[] => {
  const texts: string[] = [];
  // The walker goes in document order and meets an element before its contents, so a mark stands
  // in front of the text it belongs to.
  const nodes = document.createTreeWalker(
    document.body,
    NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT,
  );
  while (nodes.nextNode()) {
    const node = nodes.currentNode;
    if (node instanceof HTMLElement) {
      // An element that is both disabled and selected yields "-" and then "+".
      if (node.getAttribute('aria-disabled') === 'true') texts.push('-');
      if (node.matches('[aria-checked=true], [aria-selected=true]')) texts.push('+');
      // The value of an input is not a text node, so it is read from the element. An empty field
      // gives "[]", which keeps it visible in the snapshot.
      if (node instanceof HTMLInputElement) texts.push(`[${node.value}]`);
    } else if (node.textContent?.trim()) {
      texts.push(node.textContent.trim().slice(0, LONGEST_TEXT));
    }
  }
  // Drops the port, which may differ between runs: "localhost:4321/a" becomes "localhost/a".
  return texts.map((text) => text.replace(/localhost:\d+/, 'localhost'));
};

/**
 * Breaks the joined text at spaces into lines of at most 96 characters, so that a small change
 * touches few lines of a snapshot. Each line begins with a line break, which lets `expectPage` put
 * the result right after the name of a step. An empty list gives an empty string.
 */
const inLines = (texts: string[]) => texts.join(' | ').replace(/(.{1,96})( |$)/g, '\n$1');

/** What has appeared on the page since `before`. */
const newSince = (before: string[], after = readPage()) =>
  after.filter((text) => {
    // Compares with repetition: from ['+', 'A'] to ['+', '+', 'A'] the first '+' uses up the known
    // one and the second is reported as new. Texts that vanished or only moved are not reported.
    const known = before.indexOf(text);
    // Shortens the caller's array, so `before` must not be used again afterwards.
    if (known >= 0) before.splice(known, 1);
    return known < 0;
  });

/**
 * `params` may be left out only when no steps follow, because steps are recognised by their
 * position.
 */
type Page = [name: string, person: string, route: RootRoute, params?: object, ...steps: Step[]];

/**
 * Navigation is nested: `wallet('SPOT')` sends the tab to WALLET, and that in turn to WALLET_SPOT.
 */
const wallet = (name: string) => ({ screen: 'WALLET', params: { screen: `WALLET_${name}` } });
const trade = (name: string, params = {}) => ({
  screen: 'TRADE',
  params: { screen: `TRADE_${name}`, params },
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

const BITCOIN = { pairId: 2 };
/**
 * Shared by the sale and the credit, 10 at 1,060,000 each. The submitting step has to come after
 * it in a row.
 */
const ORDER: Step[] = [
  ['order-price', '1060000'],
  ['order-amount', '10'],
];

/**
 * Titles become test names, under which Jest files the snapshots, so renaming a row leaves its old
 * snapshot behind. Rows without steps are tested a second time with a refusing exchange.
 */
const PAGES: Page[] = [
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

  ['spot market', 'margin', 'MAIN_TAB', trade('SPOT')],
  ['sale', 'margin', 'MAIN_TAB', trade('SPOT', { side: 'SELL' }), ...ORDER, 'submit-SELL'],
  ['cross margin', 'margin', 'MAIN_TAB', trade('MARGIN')],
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
  ['question before orders', 'margin', 'ORDER_CONFIRMATION', {}, /Limit/, /Limit/],

  ['open orders', 'margin', 'ORDERS_SPOT', {}],
  ['orders', 'margin', 'ORDERS_SPOT', {}, 'Orders history', /7.00/],
  ['trades', 'margin', 'ORDERS_SPOT', {}, 'Trades history'],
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
  ['deposits', 'authenticator', 'TRANSACTIONS_SPOT', {}],
  ['deposit', 'authenticator', 'TRANSACTIONS_SPOT', {}, /850,000,000/],
  ['withdrawals', 'authenticator', 'TRANSACTIONS_SPOT', {}, 'Withdraw', 'Cryptocurrency', /20.00/],

  ['gateway deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT')],
  [
    'payment',
    'cards',
    'DEPOSIT',
    tab('RIAL_DEPOSIT'),
    'Select Card',
    /6037/,
    ['Deposit Amount', '5000000'],
    'Pay',
  ],
  ['card deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Card-to-Card'],
  ['account deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Account-to-Account'],
  ['coin deposit', 'cards', 'DEPOSIT', tab('CRYPTO_DEPOSIT', RIPPLE), /^Select Network/, 'Ripple'],
  ['rial withdrawal', 'authenticator', 'WITHDRAW', tab('RIAL_WITHDRAW')],
  [
    'confirmation of a rial withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('RIAL_WITHDRAW'),
    ['Withdraw Amount', '50000000'],
    'Request Withdrawal',
  ],
  [
    'coin withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('CRYPTO_WITHDRAW', RIPPLE),
    /^Select Network/,
    'Ripple',
    ['Withdraw Amount', '0.1'],
    'Request Withdrawal',
    'Select Address',
    /20417/,
    ['Withdraw Amount', '30'],
    'Request Withdrawal',
  ],
  [
    'internal withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('INTERNAL_WITHDRAW'),
    /^Select Crypto/,
    /USDT/,
    'Email',
    ['Withdraw Amount', '3'],
    'Request Withdrawal',
  ],
  ['bank cards', 'cards', 'CREDIT_CARDS', {}],
  ['new bank card', 'cards', 'CREDIT_CARDS', {}, 'Add New Card', ['Card Number', '621986101234']],
  ['address book', 'authenticator', 'ADDRESS_MANAGEMENT', {}],

  ['running grid bots', 'bots', 'BOT', bot('spot-grid', 'ACTIVE')],
  ['stopped grid bots', 'bots', 'BOT', bot('spot-grid', 'HISTORY')],
  ['stopped grid bot', 'bots', 'BOT', bot('spot-grid', 'HISTORY'), /^Bot Spot Grid/],
  ['new grid bot', 'bots', 'BOT', bot('spot-grid', 'CREATE')],
  ['grid bot by hand', 'bots', 'BOT', bot('spot-grid', 'CREATE'), 'Manual', 'Auto Fill'],
  ['new martingale bot', 'bots', 'BOT', bot('martingale', 'CREATE')],

  ['security', 'authenticator', 'SECURITY', {}],
  ['new pin', 'authenticator', 'SECURITY', {}, 'Pin Code', '1', '2'],
  ['verification of a new user', 'new', 'AUTHENTICATION', {}],
  ['verification', 'verified', 'AUTHENTICATION', {}],
  ['verification of a company', 'company', 'AUTHENTICATION', {}],
  ['sessions', 'verified', 'DEVICES', {}],
  ['login history', 'verified', 'LOGIN_HISTORY', {}],
  ['invitations', 'authenticator', 'REFERRAL', {}],
  ['new invitation', 'authenticator', 'REFERRAL', {}, 'Create Invite Link'],
];

const screens = Object.fromEntries(ROUTES.map(({ name, component }) => [name, component]));

/** Waits until no request is running and the page no longer changes. */
const settle = async () => {
  // Starting from an empty string, the first reading of a page with any text counts as a change.
  let shown = '';
  let checks = 0;
  await eventually(() => {
    const before = shown;
    shown = readPage().join();
    // A running query or a changed text sets the count back to 0, so the five quiet checks must
    // follow one another. A single quiet check could fall between two requests.
    checks = queryClient.isFetching() || shown !== before ? 0 : checks + 1;
    expect(checks).toBe(5);
  });
};

const expectPage = async ([, , route, params, ...steps]: Page) => {
  const { initialParams } = ROUTES.find(({ name }) => name === route) ?? {};
  // The null only reserves the first place: the spread then puts the component there, since an
  // existing key keeps its position. With SETTINGS as the route, SETTINGS comes first and the
  // other screens follow. Params of the row win over the initial ones.
  await openScreens({ [route]: null, ...screens }, { ...initialParams, ...params });
  await settle();
  // Without steps the whole page is compared; with steps, only what each of them brought.
  if (!steps.length) expect(inLines(readPage())).toMatchSnapshot();
  const changes = [];
  // One step at a time, each settled before the next, because a step may need what the previous
  // one opened.
  for (const step of steps) {
    const before = readPage();
    await take([step]);
    await settle();
    // A pair is written with a comma, as in "> Leverage,3", and a pattern with its slashes. A step
    // that brings nothing new leaves just its own line.
    changes.push(`> ${step}${inLines(newSince(before))}`);
  }
  if (steps.length) expect(changes.join('\n')).toMatchSnapshot();
};

// Rows are wrapped in objects so that `$name` can fill the title; Jest would spread a bare array
// into separate arguments.
test.each(PAGES.map((page) => ({ name: page[0], page })))('$name', async ({ page }) => {
  await signInAs(page[1]);
  await expectPage(page);
});

/**
 * The four empty places skip title, person, route and params, leaving the steps to be counted.
 */
const PAGES_AT_REST = PAGES.filter(([, , , , ...steps]) => !steps.length);

test.each(PAGES_AT_REST.map((page) => ({ name: page[0], page })))(
  '$name, while the exchange refuses everything',
  async ({ page }) => {
    await signInAs(page[1]);
    // Comes after signing in, which would otherwise meet the refusals too. The endless count means
    // that repeated requests are refused as well, so the page settles on what it shows without
    // answers.
    disturb('refuse', '', { method: undefined, times: Number.POSITIVE_INFINITY });
    await expectPage(page);
  },
);
