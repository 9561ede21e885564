/*
 * Renders single components inside a made-up navigation, presses the listed labels and compares
 * what was sent with one expected request. The store is filled once when the module loads, while
 * the service calls are replaced before each test. The replaced calls that matter push their
 * arguments into the shared list `sent`, and the test empties that list before it renders. Since
 * the whole list is compared, a second request or an extra field with a value fails a test just as
 * a missing one does.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, type ReactElement } from 'react';
import { BotStopButton, CancelAllOrders, DepositDetails, TransferModal } from '#/components';
import i18n from '#/locales/i18n';
import { SpotGridBot } from '#/models/bots/spotGridBot';
import { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { Deposit } from '#/models/transaction';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { BotChapar } from '#/services/bot/botChapar';
import { FundChapar } from '#/services/fund/fundChapar';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import { OrdersChapar } from '#/services/orders/ordersChapar';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { currencyRecord, TETHER_MARKET } from '#/testing/dictionary';
import { findControl } from '#/testing/findControl';
import { renderInApp } from '#/testing/renderInApp';
import { DeviceFunction } from '#/utils/deviceFunction';
import { AdjustMargin } from './IsolatedMargin/Details/AdjustMargin';
import { OptionalInputsEdit } from './IsolatedMargin/Optionals/OptionalInputsEdit';
import { InfoMyOrdersTab } from './Market/info/InfoMyOrdersTab';
import { OrdersSpotProvider } from './OrdersSpot/OrdersSpotProvider';
import {
  useSpotOpenOrders,
  useSpotOrdersHistory,
  useSpotTradesHistory,
} from './OrdersSpot/spotOrders';
import { OrdersSpotFilterScreen } from './OrdersSpotFilter/OrdersSpotFilterScreen';
import { useMarginOpenOrders, useMarginOrdersHistory } from './TransactionsMargin/marginHistory';
import { TransactionsMarginProvider } from './TransactionsMargin/TransactionsMarginProvider';
import { WalletMarginIdHistoryView } from './Wallet/MarginId/WalletMarginIdHistoryView';

// The list calls below answer with empty pages, so the lists would show this component; here it
// renders nothing.
jest.mock('#/layouts/EmptyList', () => ({ EmptyList: () => null }));

/**
 * Filled by `record` and `popTo`. It is one array for all tests, so it has to be emptied in place.
 */
const sent: unknown[] = [];
/**
 * Makes a replacement for a service call that notes its arguments and reports success with `data`.
 * The cast to `never` lets the same function fit calls with different result types.
 */
const record =
  (data?: object) =>
  async (...details: unknown[]) => {
    // Arguments are spread, so a call with one argument adds one entry. A call without arguments
    // leaves no trace, and one with two would add two entries and fail the comparison.
    sent.push(...details);
    return { success: true, data } as never;
  };
/**
 * The filter screen hands over its result by navigating, not by a request. Noting the parameters
 * here lets that row be checked like the others; the target screen is not compared.
 */
const popTo = (_screen: string, params: object) => void sent.push(params);
/**
 * `addListener` has to return a function, because React Navigation's listeners are removed by
 * calling the result.
 */
const navigation = { isFocused: () => true, addListener: () => () => {}, goBack: () => {}, popTo };

// These values reappear in the rows: pair 11 is the market, currency 2 gives the label `IRR`, and
// the accounts 1 and 5 are the two ends of the transfer.
store.dispatch(DictionarySlice.setPairs({ 11: TETHER_MARKET }));
store.dispatch(
  DictionarySlice.setCurrencies({ 2: currencyRecord({ currencyId: 2, symbol: 'irr' }) }),
);
store.dispatch(PrefsSlice.changeAppLang('EN'));
store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
store.dispatch(AccountSlice.setMainAccountId(1));
store.dispatch(AccountSlice.setMarginAccountId(5));

// The rows look for English labels, so the language must be ready before the first render.
beforeAll(() => i18n.changeLanguage('EN'));
beforeEach(() => {
  jest.useFakeTimers();
  // One empty page serves both the order lists and the account transactions.
  const page = { dataList: [], pagination: { count: 0 } };
  jest.spyOn(UserChapar, 'getOrders').mockImplementation(record(page));
  jest.spyOn(WalletChapar, 'getAccountTransactions').mockImplementation(record(page));
  jest.spyOn(DeviceFunction, 'setCopiedText').mockImplementation(record());
  jest.spyOn(OrdersChapar, 'cancelAllOrders').mockImplementation(record());
  jest.spyOn(WalletChapar, 'transfer').mockImplementation(record());
  jest.spyOn(BotChapar, 'spotGridStop').mockImplementation(record());
  jest.spyOn(IsolatedMarginChapar, 'addGuarantee').mockImplementation(record());
  jest.spyOn(IsolatedMarginChapar, 'setPositionOptionalParameters').mockImplementation(record());

  // One answer fits four calls: `funds` is for those that read a list and `fund` for those that
  // read a single balance. They don't use `record`, so loading a balance never counts as a sent
  // request. The 100 is what `Balance: IRR 100` shows and what is then added to the position.
  const balances = { success: true, data: { funds: [], fund: { available: 100 } } } as never;
  jest.spyOn(FundChapar, 'getFunds').mockResolvedValue(balances);
  jest.spyOn(FundChapar, 'getSingleFund').mockResolvedValue(balances);
  jest.spyOn(WalletChapar, 'getUserFundsDetails').mockResolvedValue(balances);
  jest.spyOn(WalletChapar, 'getSingleUserFundsDetails').mockResolvedValue(balances);
  // `Maximum Available Balance` takes this 30, which the transfer sends as the string `'30'`.
  const maximum = { success: true, data: { amount: 30 } };
  jest.spyOn(MarginChapar, 'getMaxAllowedTransfer').mockResolvedValue(maximum);
});
afterEach(() => jest.useRealTimers());

/**
 * Moves the fake clock, so `pass(2)` skips 2000 ms without waiting. The asynchronous variant also
 * lets promises settle between timers, and `act` applies the React updates that follow.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = async (label: string) => {
  // A new button ignores presses at first.
  await pass(2);
  // The control is looked up after the pause, so a label may belong to something that the previous
  // press has opened, as `Confirm Changes` does after `Edit`.
  await act(async () => findControl(label).click());
};

/**
 * A long position whose prices are in a plausible order: liquidation 50, stop loss 90, opening
 * 100, take profit 110. Its `botId` 31 is the `id` that the requests are expected to carry.
 */
const POSITION = {
  botId: 31,
  accountId: 32,
  pairId: 11,
  orderSide: 'BUY',
  botStatus: 'ACTIVE',
  openPrice: 100,
  liquidPrice: 50,
  stopLossPrice: 90,
  takeProfitPrice: 110,
  balances: [],
};
const position = new IsolatedMarginPosition(POSITION as never);
/**
 * Renders the price form for the same position in another state. `changes` is spread last, so it
 * wins over `POSITION`.
 */
const limited = (changes: object) => (
  <OptionalInputsEdit position={new IsolatedMarginPosition({ ...POSITION, ...changes } as never)} />
);
const deposit = new Deposit({ currencyId: 2, address: '12345' } as never);
/**
 * Serves twice: as the route parameters around every row, from which the order lists take their
 * filter, and as the expected result of the filter screen that is confirmed untouched.
 */
const filter = { pairId: 11, orderSide: 'SELL', orderStatus: ['CANCELED'], tab: 'ordersHistory' };

/**
 * Hooks run only inside a component, so this one calls the given hook and shows nothing. It must
 * be rendered below the provider that the hook reads from.
 */
const List = ({ useList }: { useList: () => unknown }) => {
  useList();
  return null;
};
const spotList = (useList: () => unknown) => (
  <OrdersSpotProvider>
    <List useList={useList} />
  </OrdersSpotProvider>
);
const marginList = (useList: () => unknown) => (
  <TransactionsMarginProvider>
    <List useList={useList} />
  </TransactionsMarginProvider>
);
/**
 * The route's `filter` as the order requests express it: `pairId: 11` becomes `pairs: [11]`,
 * `orderSide` becomes `side`, and offset 0 asks for the first page. The status `CANCELED` shows up
 * only in the rows for past orders; open orders and trades bring their own states.
 */
const filtered = { pairs: [11], side: 'SELL', offset: 0 };
/**
 * Arrays are compared in order. The trades on a currency's margin page send these two states the
 * other way round, so that row spells them out.
 */
const traded = ['PARTIALLY_EXECUTED', 'EXECUTED'];

// A row holds a name, the content, the labels to press in order and the single expected request.
// With no labels, the request is the one that loading the content sends. `toEqual` treats a field
// that is `undefined` like an absent one, so `{ pairId: undefined }` means that no market is
// named. A `null`, as in `userEntryPrice: null`, must really be sent: it is what removes the limit
// price.
test.each<[string, ReactElement, string[], object | string]>([
  [
    'cancelling the orders of a market',
    <CancelAllOrders key="market" pairId={11} hideOthers />,
    ['Cancel All Orders', 'Cancel All Open Orders in This Market'],
    { pairId: 11 },
  ],
  [
    'cancelling the orders of all markets',
    <CancelAllOrders key="markets" pairId={11} />,
    ['Cancel All Orders', 'Cancel All Open Orders in All Markets'],
    { pairId: undefined },
  ],
  [
    'a transfer of all that the margin wallet can spare',
    <TransferModal key="transfer" variant="button" />,
    ['Transfer', 'Swap', 'Maximum Available Balance', 'Transfer'],
    { amount: '30', currencyId: 2, fromAccountId: 5, toAccountId: 1 },
  ],
  [
    'stopping a bot',
    <BotStopButton
      key="bot"
      type="spot-grid"
      bot={new SpotGridBot({ id: 41, accountId: 42, pairId: 11 } as never)}
    />,
    ['Stop Bot', 'Confirm'],
    { id: 41, type: 'both' },
  ],
  [
    'adding to the margin of a position',
    <AdjustMargin key="margin" position={position} />,
    ['Increase Margin', 'Balance: IRR 100', 'Confirm and Transfer'],
    { id: 31, amount: 100, currencyId: 2 },
  ],
  [
    'prices of a position that are confirmed as they were',
    <OptionalInputsEdit key="prices" position={position} />,
    ['Edit', 'Confirm Changes'],
    { id: 31, stopLoss: 90, takeProfit: 110 },
  ],
  [
    'removing the limit price of a long that is being opened',
    limited({ botStatus: 'INITED', status: 'OPEN_PENDING', userEntryPrice: 101 }),
    ['Edit', 'Maximum Buy Price', 'Confirm Changes'],
    { id: 31, stopLoss: 90, takeProfit: 110, userEntryPrice: null },
  ],
  [
    'removing the limit price of a long that is being closed',
    limited({ botStatus: 'DELETING', userClosePrice: 99 }),
    ['Edit', 'Minimum Sell Price', 'Confirm Changes'],
    { id: 31, stopLoss: 90, takeProfit: 110, userClosePrice: null },
  ],
  [
    'a filter of orders that is confirmed as it was',
    <OrdersSpotFilterScreen key="filter" route={{ params: filter } as never} />,
    ['Confirm'],
    filter,
  ],
  [
    'copying the card of a deposit',
    <DepositDetails key="card" deposit={deposit} />,
    ['Copy'],
    '12345',
  ],
  [
    'open spot orders',
    spotList(useSpotOpenOrders),
    [],
    { ...filtered, states: ['OPEN'], marketType: 'spot' },
  ],
  [
    'past spot orders',
    spotList(useSpotOrdersHistory),
    [],
    { ...filtered, states: ['CANCELED'], marketType: 'spot' },
  ],
  [
    'spot trades',
    spotList(useSpotTradesHistory),
    [],
    { ...filtered, states: traded, marketType: 'spot' },
  ],
  [
    'open margin orders',
    marginList(useMarginOpenOrders),
    [],
    { ...filtered, states: ['OPEN'], marketType: 'cross_margin' },
  ],
  [
    'past margin orders',
    marginList(() => useMarginOrdersHistory('executed')),
    [],
    { ...filtered, states: ['CANCELED'], marketType: 'cross_margin', isLiquid: false },
  ],
  [
    'trades of a liquidation',
    marginList(() => useMarginOrdersHistory('liquid')),
    [],
    { ...filtered, states: traded, marketType: 'cross_margin', isLiquid: true },
  ],
  [
    "the transfers on a currency's margin page",
    <WalletMarginIdHistoryView key="transfers" currencyId={2} />,
    [],
    { txType: 'TRANSFER', currencyId: 2, accountId: 5 },
  ],
  [
    "the trades on a currency's margin page",
    <WalletMarginIdHistoryView key="trades" currencyId={9} />,
    [],
    {
      states: ['EXECUTED', 'PARTIALLY_EXECUTED'],
      currencies: [9],
      marketType: 'cross_margin',
      offset: 0,
    },
  ],
  [
    'all orders of a market',
    <InfoMyOrdersTab key="all" pairId={11} isActive />,
    [],
    { offset: 0, limit: 25, pairs: [11] },
  ],
  [
    'the spot orders of the same market',
    <InfoMyOrdersTab key="spot" pairId={11} isActive showSpotOnly />,
    [],
    { offset: 0, limit: 25, pairs: [11], marketType: 'spot' },
  ],
])('the whole request: %s', async (_name, content, labels, request) => {
  // Must come before the render, because rows without labels send their request while they are
  // being rendered.
  sent.length = 0;
  const app = await renderInApp(
    <NavigationContext.Provider value={navigation as never}>
      <NavigationRouteContext.Provider value={{ key: '', name: '', params: filter }}>
        {content}
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>,
  );
  // One press after the other: a later label may not exist until the earlier press has taken
  // effect.
  for (const label of labels) await press(label);
  // Gives the last press, or the render itself, time to finish its timers and promises.
  await pass(1);
  // The content is removed before the comparison, so a failed expectation doesn't leave it mounted
  // for the next row.
  await app.remove();
  expect(sent).toEqual([request]);
});
