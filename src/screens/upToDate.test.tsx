/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { onlineManager } from '@tanstack/react-query';
import { act } from 'react';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { navigationRef } from '#/data/ui/navigationRef';
import { OrderbookFunctions } from '#/models/orderbook';
import { ConvertChapar } from '#/services/convert/convertChapar';
import { UserChapar } from '#/services/user/userChapar';
import { DictionaryActions } from '#/state/dictionaryActions';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { persistedMMKVStorage } from '#/state/storages';
import { store } from '#/state/store';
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
import {
  disturb,
  eventually,
  exchange,
  expectUpToDate,
  openScreens,
  personOf,
  quiet,
  type Step,
  see,
  signInAs,
  take,
} from '#/testing/openScreens';
import { positionsOf } from '../../sandbox/positions';
import { accountOf, moveMoney } from '../../sandbox/state';
import { BotStack } from './Bot/BotStack';
import { ConvertScreen } from './Convert/ConvertScreen';
import { CreditCardsScreen } from './CreditCards/CreditCardsScreen';
import { TradeIsolatedMarginPositionScreen } from './IsolatedMargin/Details/TradeIsolatedMarginPositionScreen';
import { TradeIsolatedMarginScreen } from './IsolatedMargin/TradeIsolatedMarginScreen';
import { OrdersIdScreen } from './OrdersId/OrdersIdScreen';
import { OrdersSpotScreen } from './OrdersSpot/OrdersSpotScreen';
import { TradeMarginScreen } from './Trade/TradeMarginScreen';
import { TradeSpotScreen } from './Trade/TradeSpotScreen';
import { TradeStack } from './Trade/TradeStack';
import { TransactionsSpotScreen } from './TransactionsSpot/TransactionsSpotScreen';
import { WalletStack } from './Wallet/WalletStack';
import { WithdrawStack } from './Withdraw/WithdrawStack';

// The module is loaded with `require` inside the function because Jest may run the function before
// the imports of this file are ready.
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

// The order matters: the exchange gets a new state first, then its messages and price changes are
// stopped, and only then does the person sign in to it. With both sources of change silent, a page
// can become current only through the app's own reloading.
beforeEach(async () => {
  exchange.reset();
  // Otherwise messages from the exchange would also refresh the pages.
  exchange.realtime.cut(Number.POSITIVE_INFINITY);
  // The allowed debt depends on the prices.
  jest.spyOn(exchange.market, 'beat').mockReturnValue();
  await signInAs('margin');
});

// Brings back the replaced functions, among them `beat` and those that single tests replace, so
// that no answer leaks into the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Marks the person's first position as being closed by its stop loss, directly in the state of the
 * exchange. The app isn't told, so the steps that follow have to load the data again. Without a
 * position it does nothing.
 */
const closeByExchange = () => {
  const [position] = positionsOf(exchange.state, personOf('margin'));
  if (position) position.closingBy = 'STOP_LOSS';
};

/**
 * Takes 20 tethers from the account behind the app's back. The balance of 2,450.75 falls to
 * 2,430.75, the number that the tests then look for.
 */
const payTethers = () => {
  const account = accountOf(exchange.state, personOf('margin'));
  moveMoney(exchange.state, { currencyId: 9, from: { account }, kind: 'WITHDRAW', amount: 20 });
};

/**
 * React Query reloads when the connection returns, but it reacts only to a change of the state.
 * Going offline first is what makes the second call count.
 */
const reconnect = () =>
  act(async () => {
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  });

/**
 * The arguments of `openScreens` as a tuple: the screens by route name, then optionally the
 * parameters. Tests spread it into the call.
 */
type Page = Parameters<typeof openScreens>;

const TETHER = { pairId: TETHER_RIAL_PAIR_ID };
/**
 * The second screen is registered because the steps move from the list to the page of one order.
 */
const orders: Page = [{ ORDERS_SPOT: OrdersSpotScreen, ORDERS_ID: OrdersIdScreen }];
const spot: Page = [{ MAIN_TAB: TradeSpotScreen }, TETHER];
const crossMargin: Page = [{ MAIN_TAB: TradeMarginScreen }, TETHER];
const isolatedMargin: Page = [
  {
    MAIN_TAB: TradeIsolatedMarginScreen,
    TRADE_ISOLATED_MARGIN_POSITION: TradeIsolatedMarginPositionScreen,
  },
  { pairId: 2 },
];
const wallet: Page = [{ MAIN_TAB: WalletStack }];
const withdrawal: Page = [{ WITHDRAW: WithdrawStack, TRANSACTIONS_SPOT: TransactionsSpotScreen }];
const conversion: Page = [{ CONVERT: ConvertScreen }];

/**
 * Opens the optional field and fills it in. Used where the prices of an existing position are
 * changed.
 */
const takeProfit: Step[] = ['Stop at Profit', ['optional-takeProfit', '900000000000']];
/** Otherwise the app would warn before the same withdrawal is made again. */
const untilSettled = () =>
  eventually(() => expect(persistedMMKVStorage.getString('UNFINISHED_WITHDRAWS')).toBe('[]'));

// A row holds a name, the page, the steps and, where it helps, a text that must be visible at the
// end. That text shows that the change itself has arrived: `5673`, for example, is the end of the
// new card's number. In the row about the lost connection, `quiet` comes before the payment, as a
// response still under way could otherwise already contain the new balance. The withdrawal is
// checked twice, before and after the code is entered.
test.each<[string, Page, Step[], string?]>([
  ['an order', spot, order],
  ['an order on margin', crossMargin, order],
  ['cancelling an order', spot, ['Cancel', untilCancelled]],
  ['cancelling it on its page', orders, cancelOnItsPage],
  ['cancelling all orders', spot, ['Cancel All Orders', /^Cancel All Open Orders in This/]],
  ['a transfer', wallet, ['Margin', ...transfer], 'Asset Amount120,100,000'],
  [
    'a withdrawal',
    withdrawal,
    [...withdraw, expectUpToDate, ...enterCode, untilSettled],
    'Rial (IRR)',
  ],
  ['cancelling a withdrawal', withdrawal, [...withdraw, 'Cancel Withdraw', untilSettled]],
  [
    'a payment while the connection was lost',
    [{ MAIN_TAB: TradeSpotScreen }, { pairId: 3 }],
    ['Assets', quiet, payTethers, reconnect],
    'Tether2,430.75',
  ],
  ['a conversion', conversion, convert],
  [
    'adding a bank card',
    [{ CREDIT_CARDS: CreditCardsScreen }],
    ['Add New Card', ['Card Number', '6219 8610 1234 5673'], 'Calculate Iban', 'Calculate Iban'],
    '5673',
  ],
  ['opening a position', isolatedMargin, [...position, 'Open Long Position']],
  ['changing its prices', isolatedMargin, ['Edit', ...takeProfit, 'Confirm Changes']],
  ['closing a position', isolatedMargin, ['Close Position', 'close-confirm']],
  ['the exchange has closed a position', isolatedMargin, [closeByExchange, 'Refresh']],
])('after %s, the pages are up to date', async (_name, page, steps, text = '') => {
  // An open order to buy 100 at 500,000 gives the rows about cancelling something to cancel. It
  // goes straight to the service, before any page is open, so the pages find it on their first
  // load.
  const waiting = { side: 'BUY', type: 'LIMIT', price: 500_000, amount: 100 } as const;
  await UserChapar.submitOrder({ ...TETHER, ...waiting, accountId: 0 });
  await openScreens(...page);
  // Waits for the first loads to end, so that what is compared later depends on the steps.
  await quiet();
  await take(steps);
  await expectUpToDate();
  await see(text);
});

/**
 * Returns a step instead of running at once: the rows are built before any screen is open, so the
 * check must wait until its turn comes.
 */
const shows = (text: string) => () => see(text);
/**
 * Also a step. The control is searched for again on each try, because it may be missing or
 * replaced while the page updates.
 */
const has = (control: string | RegExp, attribute: string, value: string) => () =>
  eventually(() => expect(findControl(control).getAttribute(attribute)).toBe(value));
/**
 * Changes the parameters of the screen that is already open. It isn't left and opened anew, so
 * entries that belong to the old parameters would still be seen.
 */
const reopenWith = (params: object) => () => act(() => navigationRef.setParams(params));
/**
 * Loads the queries again without pressing anything on the page.
 */
const refetch = () => act(() => queryClient.refetchQueries());
const risks = /^I have read the Terms/;

/** Opens the spot orders, checks what is shown before the response, and goes back. */
const glance = (text: string) => async () => {
  // Loads still under way must end first, or one of them could use up the single delayed answer
  // below.
  await quiet();
  // On a second glance in the same test this is already the spy. That works, because its delayed
  // answer is used up once it is called, and the inner call then reaches the real function.
  const { getOrders } = UserChapar;
  let respond = () => {};
  // The function given to a promise runs at once, so `respond` can release the answer before the
  // screen is opened.
  const seen = new Promise<void>((resolve) => (respond = resolve));
  jest
    .spyOn(UserChapar, 'getOrders')
    .mockImplementationOnce((filter) => seen.then(() => getOrders(filter)));
  await act(async () => navigationRef.navigate('ORDERS_SPOT', {}));
  // The answer is still held back here, so the text comes from what the app already had: `No Items
  // Found` if it kept an empty list, `(--)` if it has no list to show.
  await see(text);
  respond();
  await quiet();
  await act(async () => navigationRef.goBack());
};

// These steps contain their own checks. In the first row, the first glance finds no list yet and
// shows `(--)`, the second finds the empty list that was kept, and after the order `(--)` is back
// because that list is no longer used. In the row about a late price, the answer is delayed by a
// second, and the amount changes only after `times` has reached 0, so the old request is already
// on its way.
test.each<[string, Page, Step[]]>([
  [
    'an empty list that an order has changed is loaded again before it is shown',
    [{ MAIN_TAB: TradeSpotScreen, ORDERS_SPOT: OrdersSpotScreen }, TETHER],
    [glance('Open orders (--)'), glance('No Items Found'), ...order, glance('Open orders (--)')],
  ],
  [
    'each type of order has its own confirmation',
    spot,
    [
      () => void store.dispatch(PrefsSlice.toggleOrderConfirmation('LIMIT')),
      ...['Limit', 'Market'],
      ['order-amount', '3'],
      'submit-BUY',
      shows('Order Confirmation'),
    ],
  ],
  [
    'the leverage button keeps the side of the order',
    spot,
    [
      () => act(() => store.dispatch(DictionaryActions.getLeveragePairsAction())),
      reopenWith({ side: 'SELL' }),
      /^\d+X/,
      () => expect(JSON.stringify(navigationRef.getCurrentRoute()?.params)).toContain('"SELL"'),
    ],
  ],
  [
    'the risks of each kind of margin are accepted separately',
    [{ MAIN_TAB: TradeStack }],
    [
      ...['Cross Margin', risks, 'Confirm and Continue', 'Isolated Margin'],
      has(risks, 'aria-checked', 'false'),
    ],
  ],
  [
    'the maximum of a position includes its leverage',
    isolatedMargin,
    [
      ['position-guarantee', '1500000000'],
      'position-submit',
      shows('The maximum value for a position'),
    ],
  ],
  [
    'a position in another market starts with an empty form',
    isolatedMargin,
    [
      ['position-guarantee', '10000000'],
      reopenWith(TETHER),
      has('position-guarantee', 'value', ''),
    ],
  ],
  [
    'the open page of a position shows that the exchange has closed it',
    isolatedMargin,
    [/^position-\d/, quiet, closeByExchange, refetch, shows('Close Price:')],
  ],
  [
    'a conversion can use the whole balance of the currency that is chosen',
    conversion,
    ['USDT', /BTC$/, /^Fund: BTC 0.0421/, has('Convert To:', 'value', '0.04210000')],
  ],
  [
    'a price that arrives after a change of the amount is not offered',
    conversion,
    [
      () => disturb('delay', 'conversion/convert', { seconds: 1 }),
      ...convert.slice(0, 2),
      () => eventually(() => expect(exchange.interference.disturbances[0]?.times).toBe(0)),
      ['Convert From:', '60000000'],
      quiet,
      () => expect(document.body.textContent).not.toContain('Convert ('),
    ],
  ],
  [
    'a withdrawal of another coin starts without an amount',
    [{ WITHDRAW: WithdrawStack }, { screen: 'CRYPTO_WITHDRAW', currencyId: 9 }],
    [['Withdraw Amount', '3'], /^Select Crypto/, /^Bitcoin/, has('Withdraw Amount', 'value', '')],
  ],
  [
    'a transfer in the other direction starts without an amount',
    wallet,
    [
      ...['Margin', 'Transfer'],
      ['Transfer Amount', '3'],
      'Swap',
      has('Transfer Amount', 'value', ''),
    ],
  ],
  [
    'the wallet lists all coins again after a search',
    wallet,
    ['Spot', 'Search', ['Search', 'btc'], 'Search', () => eventually(() => findControl(/^IRR/))],
  ],
  [
    'a bot is offered only in a market where bots can run',
    [{ BOT: BotStack }],
    [quiet, /^USDT.*IRR$/, ['Search...', 'tsl'], /^TSL/, expectUpToDate],
  ],
  [
    'the limits of price tracking are ignored while it is off',
    [{ BOT: BotStack }],
    [
      ...['Manual', 'Auto Fill', quiet, 'Price Tracking'],
      ['Price Rise', '50'],
      ...['Price Tracking', /^[\d,]+ IRR$/, 'Create Bot', 'Confirm'],
      shows('Bot Spot Grid'),
    ],
  ],
])('%s', async (_name, page, steps) => {
  // Nothing waits for the first loads here and nothing compares the pages afterwards; rows that
  // need this list `quiet` or `expectUpToDate` among their steps.
  await openScreens(...page);
  await take(steps);
});

test('no position is opened at an unknown price', async () => {
  // A best price of 0 on both sides means that none is known. The form is filled in completely, so
  // the missing price is what keeps the button disabled.
  jest.spyOn(OrderbookFunctions, 'bestPrices').mockReturnValue({ BUY: 0, SELL: 0 });
  await openScreens(...isolatedMargin);
  await take([...position, has('Open Long Position', 'aria-disabled', 'true')]);
});

// The two limits trade places. The amount of 10,000,001 is one above the smaller limit and far
// below the larger, so the message shows which of the two was applied.
test.each([
  [{ perConvert: 10_000_000, daily: 20_000_000 }, 'maximum Convert limit. (10,000,000'],
  [{ perConvert: 20_000_000, daily: 10_000_000 }, 'maximum daily Convert limit. (10,000,000'],
])('a conversion stays within both limits: %j', async (limit, message) => {
  // A rate of one to one, with limits for the first currency and none for the second.
  const data = { fromAmount: 1, toAmount: 1, baseMaxLimit: limit, quoteMaxLimit: {} };
  jest.spyOn(ConvertChapar, 'getConversionRate').mockResolvedValue({ success: true, data });
  await openScreens(...conversion);
  await take([['Convert From:', '10000001'], 'Final Conversion Review', shows(message)]);
});

test('stopped bots never stand in the list of active ones', async () => {
  // Replaces the person whom `beforeEach` has signed in.
  await signInAs('bots');
  await openScreens({ BOT: BotStack });
  // The text must be seen in the history first; otherwise its absence from the active bots would
  // prove nothing.
  await take(['History', shows('Investment:60,000,000'), 'Active Bots']);
  expect(document.body.textContent).not.toContain('Investment:60,000,000');
});

test('a withdrawal in another browser tab changes the balance in the form', async () => {
  const tab = 'CRYPTO_WITHDRAW';
  await openScreens({ WITHDRAW: WithdrawStack }, { screen: tab, tab, currencyId: 9 });
  await see('Maximum Balance: USDT 2,450.75');
  payTethers();
  // Browsers send `storage` events only to the other tabs, so the test sends one itself. The key
  // is `persisted`, a single backslash and the name of the stored entry.
  dispatchEvent(new StorageEvent('storage', { key: 'persisted\\UNFINISHED_WITHDRAWS' }));
  await see('Maximum Balance: USDT 2,430.75');
});
