/*
 * Renders pages and cards that show money and compares the text they produce with expected
 * sentences. While the module loads, it fills the shared store with currencies, markets, fees and
 * prices, and the tables then build their content from the same records. Each test first prepares
 * answers, through spies on services or entries in the query cache, then renders with open, reads
 * the text and removes the page. The store and the cache outlive a test: the first table relies on
 * the price set at load, and the later tests set their own price before rendering.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, Fragment, type ReactElement } from 'react';
import { DepositCard, OrderCard, OrderDetails } from '#/components';
import { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY, GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import i18n from '#/locales/i18n';
import { SpotGridBot } from '#/models/bots/spotGridBot';
import { SpotGridBotStatusEnum } from '#/models/bots/spotGridStatus';
import { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { Pair } from '#/models/pair';
import { Deposit } from '#/models/transaction';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { UserFund } from '#/models/userFund';
import { UserOrder } from '#/models/userOrder';
import { BotChapar } from '#/services/bot/botChapar';
import { CoreChapar } from '#/services/core/coreChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { currencyRecord, marketSide, pairRecord, TETHER_MARKET } from '#/testing/dictionary';
import { findControl } from '#/testing/findControl';
import { renderInApp } from '#/testing/renderInApp';
import { BotDetails } from './BotDetails/BotDetails';
import { BotDetailsSpotGridView } from './BotDetails/BotDetailsSpotGridView';
import { BotHistoryOrders } from './BotDetails/BotHistoryOrders';
import { ConvertHistoryListItem } from './Convert/ConvertHistoryListItem';
import { Convert } from './Convert/convertOrder';
import { HomeWalletOverviewView } from './Home/HomeWalletOverviewView';
import {
  IsolatedMarginPositionIdBalanceInfoView,
  IsolatedMarginPositionIdOrderInfoView,
  IsolatedMarginPositionIdPriceInfoView,
} from './IsolatedMargin/Details/sections';
import { PositionInfo } from './IsolatedMargin/Positions/PositionInfo';
import { InfoOrderbookTab } from './Market/info/InfoOrderbookTab';
import { MarketOverviewView } from './Market/MarketOverviewView';
import { OrderbookData } from './Trade/Orderbook/OrderbookData';
import { type TradeContextProps, TradeContextProvider } from './Trade/OrderForm/TradeContext';
import { TradeFormOrderFormView } from './Trade/OrderForm/TradeFormOrderFormView';
import { TradeFormProvider } from './Trade/OrderForm/TradeFormProvider';
import { WalletItem as MarginItem } from './Wallet/Margin/WalletItem';
import { WalletMarginContextProvider } from './Wallet/Margin/WalletMarginContext';
import { WalletMarginHeader } from './Wallet/Margin/WalletMarginHeader';
import { WalletMarginIdOverviewView } from './Wallet/MarginId/WalletMarginIdOverviewView';
import { WalletContextProvider } from './Wallet/Overview/WalletContext';
import { WalletHeader } from './Wallet/Overview/WalletHeader';
import { WalletItem as SpotItem } from './Wallet/Spot/WalletItem';
import { WalletSpotIdOverviewView } from './Wallet/SpotId/WalletSpotIdOverviewView';

/*
 * The text of pages about money. In the records no two figures are alike, so that a wrong figure or
 * currency shows.
 */

jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));
// Both components are replaced by nothing, so their content can't get between the figures that are
// compared.
jest.mock('#/components/BotIcon/BotIcon', () => ({ BotIcon: () => null }));
jest.mock('#/components/YesterdayPNL/YesterdayPNL', () => ({ YesterdayPNL: () => null }));
// The same object each time: a new function would render the pages again without new prices.
const mockJob = { service: () => undefined };
// Jest lets a factory refer to an outer variable only if its name begins with "mock". The variable
// is read when the hook is called, by which time it has its value, although the factory itself may
// run earlier.
jest.mock('#/jobs/cacheInterval', () => ({ useFocusCacheInterval: () => mockJob }));

/**
 * The arguments are the id, the number of decimals and the symbol. Bitcoin has 4 decimals and the
 * rial none, so 5 is shown as 5.0000 BTC and a sum in rials has no fraction.
 */
const BTC = marketSide(1, 4, 'btc');
const IRR = marketSide(2, 0, 'irr');
const MARKET = pairRecord({ pairId: 1, baseCurrency: BTC, quoteCurrency: IRR });
const DOLLAR_MARKET = pairRecord({
  pairId: 3,
  baseCurrency: BTC,
  quoteCurrency: marketSide(9, 2, 'usdt'),
});

/**
 * Changes only the price of pair 1. The tether market, pair 11, stays at 100 rials, so at a price
 * of 1,000 a bitcoin is worth 10 USDT, which agrees with pair 3.
 */
const setPrice = (price: number) => {
  const trade = { amount: 1, type: 'BUY' } as const;
  store.dispatch(
    DictionarySlice.setLastTrades({
      1: { ...trade, pairId: 1, price },
      3: { ...trade, pairId: 3, price: 10 },
      11: { ...trade, pairId: 11, price: 100 },
    }),
  );
};

/**
 * The last argument names the market that gives the currency its value in rials; 0 means that
 * there is none, as for the rial itself.
 */
const currency = ({ currencyId, precision, symbol }: typeof IRR, rialRelatedPair = 0) =>
  currencyRecord({ currencyId, precision, name: symbol, symbol: symbol.en, rialRelatedPair });
/**
 * The percentage is 0.1, not a fraction: the fee on 100.0001 BTC is 0.100000 BTC.
 */
const rate = { percent: 0.1, bot_percent: 0 };
const fees = { maker: { buy: rate, sell: rate }, taker: { buy: rate, sell: rate } };

store.dispatch(DictionarySlice.setCurrencies({ 1: currency(BTC, 1), 2: currency(IRR) }));
store.dispatch(DictionarySlice.setPairs({ 1: MARKET, 3: DOLLAR_MARKET, 11: TETHER_MARKET }));
// Neighbouring figures reveal a swapped field. The page of the market has to show the volume of 67
// in the quote currency, not the 66 in the base currency.
store.dispatch(
  DictionarySlice.setPairsFinancial({
    1: {
      open: 61,
      close: 62,
      lowest: 63,
      highest: 64,
      changePercent: 65,
      baseVolume: 66,
      quoteVolume: 67,
    },
  }),
);
store.dispatch(
  UserSlice.setUserCommissionFees({ quotes: { rial: fees, tether: fees }, specialMarkets: {} }),
);
// The first table sets no price of its own, so its values in rials rest on this 1,000.
setPrice(1000);
beforeAll(() => i18n.changeLanguage('EN'));

/**
 * Takes the place of a real navigator. The listener has to return a function, because effects call
 * it to unsubscribe when the page is removed.
 */
const navigation = { isFocused: () => true, addListener: () => () => {}, navigate: () => {} };

// The query cache notifies its subscribers in a separate task.
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));

/**
 * Waits after rendering until the query cache has delivered its answers, so the first reading
 * already has the loaded figures. The caller has to read before it removes the page.
 */
const open = async (content: ReactElement) => {
  const { page, remove } = await renderInApp(
    <NavigationContext.Provider value={navigation as never}>{content}</NavigationContext.Provider>,
  );
  await settle();
  // Visits the text nodes in document order and joins them with spaces. The textContent of the
  // page would run neighbours together, as in 5.0000BTC. Being a function, it gives the text at
  // the time of the call, so a test can read again after a change.
  const read = () => {
    const texts: string[] = [];
    const nodes = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
    while (nodes.nextNode()) texts.push(nodes.currentNode.textContent?.trim() ?? '');
    return texts.join(' ');
  };
  return { read, remove };
};

/**
 * All amounts are 0 unless given, so a test names just those that its text depends on.
 */
const balance = ({ currencyId }: typeof IRR, amounts: object) => ({
  currencyId,
  accountId: 5,
  total: 0,
  available: 0,
  debt: 0,
  interest: 0,
  inOrder: 0,
  ...amounts,
});

/**
 * The total of 8 is made up of 5 available and 3 in orders. Less the debt of 2, the net amount is
 * 6, so at a price of 1,000 the pages show 8,000, 2,000 and 6,000 rials.
 */
const HELD = balance(BTC, { total: 8, available: 5, inOrder: 3, debt: 2 });

/**
 * Of 5 ordered, 2 are filled: that is 40%, with 3 left over. The filled part is worth 2 × 1,050 =
 * 2,100, while totalPayment is 2,101, so the text tells which was used: a purchase shows 2,101 and
 * a sale 2,100. The fee of 3.4 is in bitcoin for a purchase and in rials for a sale, where it
 * appears as 3.
 */
const order = (changes: object) => {
  const shown = new UserOrder({
    pairId: 1,
    status: 'EXECUTED',
    amount: 5,
    filled: 2,
    price: 1100,
    executedPrice: 1050,
    commission: 3.4,
    percent: 40,
    totalPayment: 2101,
    ...changes,
  } as never);
  return (
    <>
      <OrderDetails pair={new Pair(MARKET)} order={shown} />
      <OrderCard variant="traded" order={shown} />
    </>
  );
};

/**
 * The long position holds 16 BTC, worth 16,000, and owes 12,000, which leaves 4,000; over the
 * margin of 2,500 that is a profit of 1,500, or 60%. The short one holds 18,000 and owes 14 BTC,
 * with the same result. Both have an order value of 2,500 × 5 = 12,500. The closed position uses
 * its closing price of 950: 2 × 950 + 700 = 2,600, a profit of 100 or 4%.
 */
const position = (changes: object) => {
  const shown = new IsolatedMarginPosition({
    leverage: 5,
    pairId: 1,
    guarantee: 2500,
    openPrice: 900,
    liquidPrice: 1200,
    riskRatio: 1.5,
    botStatus: 'ACTIVE',
    closeBalances: {},
    ...changes,
  } as never);
  return (
    <>
      <IsolatedMarginPositionIdBalanceInfoView position={shown} />
      <IsolatedMarginPositionIdPriceInfoView position={shown} />
      <IsolatedMarginPositionIdOrderInfoView position={shown} />
      <PositionInfo position={shown} />
    </>
  );
};

/**
 * The entry investments, 52 to 54, belong to the settings, and the current ones, 55 to 57, to the
 * assets, so each text shows whether a view took the wrong group. Ranges are shown with the larger
 * figure first, as in 48 - 47.
 */
const BOT = {
  id: 41,
  pairId: 1,
  status: SpotGridBotStatusEnum.NORMAL_RUNNING,
  isAlive: true,
  gridNumber: 42,
  profit: 43,
  profitPercent: 44,
  apr: 45,
  entryPrice: 46,
  upperPrice: 48,
  lowerPrice: 47,
  minOrderProfit: 49,
  maxOrderProfit: 50,
  perGridVolume: 51,
  entryBaseInvestment: 52,
  entryQuoteInvestment: 53,
  entryTotalInvestment: 54,
  baseInvestment: 55,
  quoteInvestment: 56,
  totalInvestment: 57,
  slug: 'abc',
} as never;

/**
 * The volume is in bitcoin, and the price and total are in rials; the expected text checks the
 * currency beside each figure.
 */
const BOT_ORDER = { orderSide: 'BUY', volume: 61, executedPrice: 62, totalPrice: 63 } as never;

/** The highest price comes first on both sides. */
const levels = (highest: number) =>
  Array.from({ length: 31 }, (_, index) => [highest - index, 1, 0, 0, 0, 0] as never);
/**
 * Sells run from 231 down to 201 and buys from 200 down to 170, so the best sell is the last of
 * its list and the best buy the first. With 31 levels and thirty shown a side, the worst of each
 * is dropped: the lowest buy on the page is 171.
 */
const BOOK = { sells: levels(231), buys: levels(200) };

// Each row holds the name, the content and a part of the text. The elements are created while the
// file loads but rendered in the test, so the spies are in place when a page asks for data.
test.each([
  [
    'a purchase',
    order({ side: 'BUY' }),
    `Value 5.0000 BTC Filled 2.0000 BTC Left Over 3.0000 BTC Percent 40% Order Price 1,100 IRR
     Executed Price 1,050 IRR Total Price 2,101 IRR Fee 3.4000 BTC Status Executed / irr Buy --
     Executed Price (irr) 1,050 Filled (btc) 2.0000 Fee (btc) 3.4000 Total Price (irr) 2,101`,
  ],
  [
    'a sale',
    order({ side: 'SELL' }),
    `Total Price 2,100 IRR Fee 3 IRR Status Executed / irr Sell -- Executed Price (irr) 1,050
     Filled (btc) 2.0000 Fee (irr) 3 Total Price (irr) 2,100`,
  ],
  [
    'a long position',
    position({
      orderSide: 'BUY',
      balances: [balance(BTC, { total: 16 }), balance(IRR, { debt: 12_000, interest: 17 })],
    }),
    `Margin: 2,500 IRR Net Assets: 4,000 IRR Asset: 16.0000 BTC Debt: 12,000 IRR Safety Index: 1.50
     Estimated Profit/Loss: 60% 1,500 IRR Prices Entry Price: 900 IRR Current Price: 1,000 IRR
     Estimated Liquidation Price: 1,200 IRR Order Volume & Value Total Order Value: ≈ 12,500 IRR
     Total Order Volume: 16.0000 BTC Position Holding Fee: 17 IRR`,
  ],
  [
    'a short position',
    position({
      orderSide: 'SELL',
      balances: [balance(IRR, { total: 18_000 }), balance(BTC, { debt: 14, interest: 0.15 })],
    }),
    `Margin: 2,500 IRR Net Assets: 4,000 IRR Asset: 18,000 IRR Debt: 14.0000 BTC Safety Index: 1.50
     Estimated Profit/Loss: 60% 1,500 IRR Prices Entry Price: 900 IRR Current Price: 1,000 IRR
     Estimated Liquidation Price: 1,200 IRR Order Volume & Value Total Order Value: ≈ 12,500 IRR
     Total Order Volume: 14.0000 BTC Position Holding Fee: 0.150000 BTC`,
  ],
  [
    'a closed position',
    position({
      orderSide: 'BUY',
      botStatus: 'DELETED',
      closePrice: 950,
      balances: [],
      transferredBackBalances: { 1: 2, 2: 700 },
    }),
    `Estimated Profit/Loss: 4% 100 IRR Margin: 2,500 IRR irr transferred to Spot: 700 IRR
     btc transferred to Spot: 2.0000 BTC Prices Open Price: 900 IRR Close Price: 950 IRR`,
  ],
  [
    'a market',
    <MarketOverviewView key="market" pairId={1} />,
    'Trade Volume 67 Minimum Price 63 Maximum Price 64 1,000 10.00 USDT 65%',
  ],
  [
    'the order book of a market: thirty best prices a side',
    <InfoOrderbookTab key="book" pairId={1} isActive />,
    '1.0000 171 201 1.0000 202 1.0000',
  ],
  [
    'the order book beside the order form',
    <OrderbookData
      key="book"
      pair={new Pair(MARKET)}
      count={2}
      showBuy
      showSell
      isAll
      isFocused
      accountType={AccountType.MAIN}
      isCreditEnable={false}
      onOrderbookClick={() => {}}
    />,
    '201 1.0000 202 1.0000 1,000 ≈ 10 USDT 200 1.0000 199 1.0000',
  ],
  [
    'a deposit that has failed',
    <DepositCard
      key="deposit"
      deposit={new Deposit({ currencyId: 1, amount: 71, confirm: 0 } as never)}
    />,
    'Amount 71.0000 Status Unsuccessful',
  ],
  [
    'a conversion',
    <ConvertHistoryListItem
      key="conversion"
      order={
        new Convert({
          baseId: 2,
          quoteId: 1,
          baseSymbol: 'irr',
          quoteSymbol: 'btc',
          baseAmount: 1200,
          quoteAmount: 3,
        } as never)
      }
    />,
    '1,200 IRR = 3.0000 BTC -- irr btc',
  ],
  [
    'a coin in the lists of the wallets',
    <Fragment key="rows">
      <MarginItem fund={new UserFund(HELD)} />
      <SpotItem isLast fund={new UserFund(HELD)} />
    </Fragment>,
    `Asset Amount 8.0000 Available 5.0000 Credit Amount 2.0000 Pure Asset 6.0000
     btc 6.0000 6,000 IRR`,
  ],
  [
    'what a bot holds',
    <BotDetailsSpotGridView key="assets" id={41} />,
    `Profit and Loss (44.00%) 43 irr Annual Profit Rate (APR) 45.00% Total Investment 54 irr
     Current Asset ≈ 57 irr 56 irr + 55.0000 btc 41 Active Market: btc BTC IRR Created At: --
     Execution Time: -- Current Asset Value: 57 IRR`,
  ],
  [
    'the settings of a bot',
    <BotDetails key="settings" loading={false} bot={new SpotGridBot(BOT)} />,
    `Price Range 48 - 47 irr Number of Orders 42 Volume per Order 51.0000 btc Profit per Order 50.00%
     - 49.00% Initial Investment ≈ 54 irr 53 irr + 52.0000 btc Bot Start Price 46 irr`,
  ],
  [
    'an order of a bot',
    <BotHistoryOrders key="order" botId={41} market={new Pair(MARKET)} />,
    'Buy Average Price 62 irr Trade Volume 61.0000 btc Trade Value 63 irr',
  ],
])('figures and currencies of %s', async (_name, content, text) => {
  // All three answers are prepared for every row, including rows that request none of them, so
  // that one test body serves the whole table.
  jest.spyOn(BotChapar, 'getSpotGridSingleBot').mockResolvedValue({ success: true, data: BOT });
  jest.spyOn(BotChapar, 'getBotExecutedOrders').mockResolvedValue({
    success: true,
    data: { dataList: [BOT_ORDER], pagination: { count: 1 } },
  });
  jest.spyOn(CoreChapar, 'getOrderbook2').mockResolvedValue({ success: true, data: BOOK });
  const { read, remove } = await open(content);
  const shown = read();
  // Removes the page before the comparison, so a failed row doesn't leave a page subscribed to the
  // store that the next one uses.
  await remove();
  // The expected texts are wrapped over several lines in the table, so each run of whitespace
  // becomes one space before the comparison.
  expect(shown).toContain(text.replace(/\s+/g, ' '));
});

// The two texts of a row belong to the prices 1,000 and 2,000. For a net amount of 6 BTC, they are
// 6,000 and 12,000.
test.each([
  [
    'the total on the home page',
    <HomeWalletOverviewView key="home" />,
    ['6,000 Rial', '12,000 Rial'],
  ],
  [
    'the total of the wallet',
    <WalletContextProvider key="wallet">
      <WalletHeader />
    </WalletContextProvider>,
    ['6,000 Rial', '12,000 Rial'],
  ],
  [
    'the margin wallet',
    <WalletMarginContextProvider key="margin">
      <WalletMarginHeader />
    </WalletMarginContextProvider>,
    [
      '8,000 ≈ 80 USDT The amount of the original asset (Rial) 6,000 Debt amount (Rial) 2,000',
      '16,000 ≈ 160 USDT The amount of the original asset (Rial) 12,000 Debt amount (Rial) 4,000',
    ],
  ],
  [
    'a coin in the spot wallet',
    <WalletSpotIdOverviewView key="spot coin" currencyId={1} />,
    [
      '8.0000 BTC ≈ 8,000 Rial Available 5.0000 In Transaction 3.0000',
      '8.0000 BTC ≈ 16,000 Rial Available 5.0000 In Transaction 3.0000',
    ],
  ],
  [
    'a coin in the margin wallet',
    <WalletMarginIdOverviewView key="margin coin" currencyId={1} />,
    [
      `8.0000 BTC ≈ 8,000 Rial Available 5.0000 In Transaction 3.0000 Credit 2.0000
       Pure Asset 6.0000 Credit Value (irr) 2,000 Pure Asset Value (irr) 6,000`,
      'Credit Value (irr) 4,000 Pure Asset Value (irr) 12,000',
    ],
  ],
])(
  '%s follows the market, and can be hidden',
  async (_name, content, [before = '', after = '']) => {
    // One object serves both kinds of query: pages with a list read funds, and pages of a single
    // coin read fund.
    const data = {
      funds: [{ accountType: 'MAIN', id: 5, name: '', balances: [HELD] }],
      fund: HELD,
    };
    // The account type is part of the key, and pages differ in the type they ask for. An entry
    // under each key lets every row find the same balance.
    for (const type of [undefined, 'MAIN', 'CROSS_MARGIN']) {
      queryClient.setQueryData([GET_FUNDS_QUERY_KEY, type], { success: true, data });
      queryClient.setQueryData([GET_FUND_QUERY_KEY, 1, type], { success: true, data });
    }
    // The previous row has left the price at 2,000.
    setPrice(1000);
    const { read, remove } = await open(content);
    expect(read()).toContain(before.replace(/\s+/g, ' '));
    // Changes the price while the page is open. The new value has to come from the store, since
    // the balances in the cache stay the same.
    await act(async () => setPrice(2000));
    // This text is compared as it stands, unlike the first one, so it has to be written on one
    // line in the table.
    expect(read()).toContain(after);

    await act(async () => void store.dispatch(PrefsSlice.togglePrivacyMode()));
    // Not a single digit may remain, which covers amounts, values in rials and values in tether
    // alike.
    expect(read()).not.toMatch(/\d/);
    // Switches the mode back, because the store is shared and the figures of the next row would be
    // hidden from the start.
    await act(async () => void store.dispatch(PrefsSlice.togglePrivacyMode()));
    await remove();
  },
);

// New credit is what the order needs beyond the available balance. The purchase costs 100,100
// rials with 2 available, so 100,098 are borrowed; the sale needs 100.0001 BTC with 1 available,
// so 99.0001 are. The tether purchase costs 1.00 with 9 available and borrows nothing.
test.each<[string, TradeContextProps, string]>([
  [
    'a purchase',
    { pair: new Pair(MARKET) },
    `IRR BTC IRR Available For Purchase IRR 2 Max Buy with Credit IRR 500,002
     Approximate Commission 0.100000 BTC New Credit 100,098 IRR Buy
     Buy Order Confirmation Limit | Buy Amount 100.0001 BTC Price 1,001 IRR
     Total Price 100,100 IRR New Credit 100,098 IRR`,
  ],
  [
    'a sale',
    { pair: new Pair(MARKET), side: 'SELL' },
    `IRR BTC IRR Can be Sold BTC 1.0000 Max Sell with Credit BTC 500,001.0000
     Approximate Commission 100.00 IRR New Credit 99.0001 BTC Sell
     Sell Order Confirmation Limit | Sell Amount 100.0001 BTC Price 1,001 IRR
     Total Price 100,100 IRR New Credit 99.0001 BTC`,
  ],
  [
    'a purchase for tether',
    { pair: new Pair(DOLLAR_MARKET) },
    `USDT BTC USDT Available For Purchase USDT 9 Max Buy with Credit USDT 500,009.00
     Approximate Commission 0.000100 BTC New Credit 0.00 USDT Buy
     Buy Order Confirmation Limit | Buy Amount 0.1001 BTC Price 10.01 USDT
     Total Price 1.00 USDT New Credit 0.00 USDT`,
  ],
  [
    'a purchase at market price',
    { pair: new Pair(MARKET), type: 'MARKET' },
    `Best Market Price IRR Available For Purchase IRR 2 Max Buy with Credit IRR 500,002
     Approximate Commission 0.001112 BTC New Credit 999 IRR Buy
     Buy Order Confirmation Market | Buy Price Best Market Price
     Approximate Total Price 1,001 IRR New Credit 999 IRR`,
  ],
])('%s on credit: the smallest order and its confirmation', async (_name, order, text) => {
  // The largest permitted debt is added to the available balance for the maximum: 500,000 + 2
  // gives 500,002 rials for a purchase, and 500,000 + 1 gives 500,001 bitcoins for a sale.
  const debt = { success: true, data: { amount: 500_000 } };
  jest.spyOn(MarginChapar, 'getMaxAllowedDebtService').mockResolvedValue(debt);
  // The price depends on the amount, and there is none for no amount.
  jest
    .spyOn(CoreChapar, 'getMarketPrice')
    .mockImplementation(async ({ amount }) => ({ success: true, data: amount ? 900 : 0 }));
  // The tests before this one end with the price at 2,000. The form starts from the market price,
  // so the expected 1,001 needs 1,000 here.
  setPrice(1000);
  store.dispatch(PrefsSlice.changeAppLang('EN'));
  // The token, the second factors and the margin account describe a signed-in user who can trade
  // on margin.
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  store.dispatch(AccountSlice.setMarginAccountId(5));
  for (const currencyId of [1, 2, 9]) {
    // The available amount equals the id of the currency: 1 BTC, 2 IRR and 9 USDT. The figure in
    // the form thus tells whose balance was read.
    const data = { fund: { currencyId, available: currencyId } };
    queryClient.setQueryData([GET_FUND_QUERY_KEY, currencyId, 'CROSS_MARGIN'], { data });
  }
  const { read, remove } = await open(
    <TradeFormProvider>
      <TradeContextProvider {...order} accountType={AccountType.CROSS_MARGIN} isCreditEnable>
        <TradeFormOrderFormView />
      </TradeContextProvider>
    </TradeFormProvider>,
  );
  // A market order has no price to raise. Its amount follows from the quoted price of 900: 1,001
  // rials buy about 1.1122 BTC, of which the fee of 0.1% is 0.001112.
  const price = order.type === 'MARKET' ? [] : ['Increase Price'];
  // One step up from the market price gives 1,001, or 10.01 in tether. The price comes before the
  // amount, and the submission comes last because it opens the confirmation.
  for (const name of [...price, 'Increase Amount', /^submit/]) {
    await act(async () => findControl(name).click());
    // Lets each click take effect, including the answers it requests, before the next control is
    // looked up.
    await settle();
  }
  // A single reading covers the form and the confirmation together, so the two have to agree on
  // the amount, price and new credit.
  const shown = read();
  await remove();
  expect(shown).toContain(text.replace(/\s+/g, ' '));
});
