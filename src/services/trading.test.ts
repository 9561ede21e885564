/** @jest-environment ./src/testing/networkEnvironment.ts */
import { AccountType, MarketType } from '#/constants/enums';
import { FIRST_PAGE, keep, testSandboxCalls } from '#/testing/sandboxCalls';
import { CODE } from '../../sandbox/people';
import { accountOf, balanceOf, moveMoney, type State } from '../../sandbox/state';
import { AppChapar } from './app/appChapar';
import { ConvertChapar } from './convert/convertChapar';
import { CoreChapar } from './core/coreChapar';
import { FundChapar } from './fund/fundChapar';
import { MarginChapar } from './margin/marginChapar';
import { OrdersChapar } from './orders/ordersChapar';
import { UserChapar } from './user/userChapar';
import { WalletChapar } from './wallet/walletChapar';

/**
 * Ids of two currencies and of the pair they form. The expected paths below spell them out as
 * digits, such as balances/2 and orderbooks/11, so changing one here means changing those strings
 * too.
 */
const RIAL = 2;
const TETHER = 9;
const TETHER_RIAL = 11;
/**
 * Expected in the bodies of the withdrawal request and its resend, although neither call passes
 * it.
 */
const NATIVE = { sorvena_client_type: 'native' };

/** Ids and amounts that later calls and checks need. */
const known: Record<string, number> = {};
/**
 * Assigned by the setup callback at the end, after the table has been built. Anything that depends
 * on it must therefore sit inside a function.
 */
let exchange: State;

/**
 * Searches the accounts anew at each call and takes the first match for person 5. When nothing
 * matches it gives 0 instead of throwing, so a failed lookup shows up as account 0 in a path or
 * body.
 */
const accountId = (type: string) =>
  [...exchange.accounts.values()].find((one) => one.type === type && one.personId === 5)?.id ?? 0;
/**
 * These two are functions because exchange is still undefined while the table literal is
 * evaluated.
 */
const main = () => accountId('MAIN');
const margin = () => accountId('CROSS_MARGIN');

// The entries form one continuous story on shared state: orders, then margin, conversion and
// withdrawals. Later ones rely on balances and ids left by earlier ones, so moving, removing or
// running one alone can break others. Where sends, body or returns needs such a value, it is a
// function that reads it late.
testSandboxCalls(
  'margin',
  {
    getAppInitBannerService: {
      call: () => AppChapar.getAppInitBannerService(),
      sends: 'GET CMS_URL app-banners/init',
      token: 'none',
      returns: { appBanner: { bannerEnable: true, modalEnable: false } },
    },
    getCurrencies: {
      call: () => CoreChapar.getCurrencies(),
      sends: 'GET MAIN_API_URL_V2 currencies/',
      token: 'none',
      returns: {
        currencies: {
          6: {
            currencyId: 6,
            name: { en: 'Binance Coin' },
            hasDeposit: true,
            currencyBox: false,
          },
        },
      },
    },
    getPairs: {
      call: () => CoreChapar.getPairs(),
      sends: 'GET MAIN_API_URL_V2 pairs/',
      token: 'none',
      returns: {
        pairs: {
          2: {
            pairId: 2,
            serverIdx: 0,
            baseCurrency: { currencyId: 1 },
            quoteCurrency: { currencyId: RIAL },
            tvSymbol: { trendora: { symbol: 'BTCUSDT' }, sorvena: 'BTCIRR' },
          },
        },
      },
    },
    getOrderbook: {
      // A negative precision widens the match: closeTo(x, -5) accepts a difference below 10^5 / 2
      // = 50,000, so this price may lie between 1,000,000 and 1,100,000.
      call: () => CoreChapar.getOrderbook({ pairId: TETHER_RIAL, type: 'buys' }),
      sends: 'GET PUBLIC_API_URL orderbooks/11/buys',
      token: 'none',
      returns: {
        orderbook: { 0: { price: expect.closeTo(1_050_000, -5) } },
      },
    },
    getOrderbook2: {
      // Here a row is positional, with the price at index 0, whereas getOrderbook gives rows with
      // a named price. The accepted ranges can't overlap: buys stay below 1,100,000 and sells
      // above 1,110,000, so swapped sides would fail.
      call: () => CoreChapar.getOrderbook2({ pairId: TETHER_RIAL }),
      sends: 'GET PUBLIC_API_URL orderbooks/11/buys_sells',
      returns: {
        buys: { 0: { 0: expect.closeTo(1_050_000, -5) } },
        sells: { 0: { 0: expect.closeTo(1_160_000, -5) } },
      },
    },
    getTrades: {
      // One trade with a date of this shape is enough for arrayContaining. The pattern has no end
      // anchor, so whatever follows the hour and its colon is left open.
      call: () => CoreChapar.getTrades({ pairId: TETHER_RIAL }),
      sends: 'GET PUBLIC_API_URL orderbooks/11/trades',
      token: 'none',
      returns: {
        trades: expect.arrayContaining([
          expect.objectContaining({ date: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:/) }),
        ]),
      },
    },
    getZones: {
      call: () => CoreChapar.getZones(),
      sends: 'GET PUBLIC_API_URL zones/',
      token: 'none',
      returns: {
        zones: expect.arrayContaining([expect.objectContaining({ topPair: expect.any(Number) })]),
      },
    },
    getPairsOHLC: {
      call: () => CoreChapar.getPairsOHLC(),
      sends: 'GET PUBLIC_API_URL chart/statistics-24',
      token: 'none',
      returns: { pairsFinancial: { 11: { changePercent: expect.any(Number) } } },
    },
    getLastTrades: {
      call: () => CoreChapar.getLastTrades(),
      sends: 'GET PUBLIC_API_URL orderbooks/allTrades',
      token: 'none',
      returns: { lastTrades: { 11: { pairId: 11, price: expect.any(Number) } } },
    },
    getCommissionLevels: {
      call: () => CoreChapar.getCommissionLevels(),
      sends: 'GET PUBLIC_API_URL trade_fees',
      token: 'none',
      returns: { levels: expect.arrayContaining([expect.objectContaining({ lessThan: 1e9 })]) },
    },
    'getMarketPrice of a purchase': {
      // A purchase asks for market_sell_price and a sale for market_buy_price. The tiny amount
      // checks number formatting: plain string conversion of 1e-7 gives "1e-7", but the query must
      // carry 0.0000001.
      call: () =>
        CoreChapar.getMarketPrice({ pairId: TETHER_RIAL, amount: 1e-7, orderSide: 'BUY' }),
      sends: 'GET PUBLIC_API_URL orderbooks/11/market_sell_price?amount2=0.0000001',
      token: 'none',
      returns: expect.closeTo(1_050_000, -5),
    },
    'getMarketPrice of a sale': {
      // The plus sign must go out as %2B, because a bare plus in a query string is commonly read
      // as a space.
      call: () =>
        CoreChapar.getMarketPrice({ pairId: TETHER_RIAL, amount: '+5', orderSide: 'SELL' }),
      sends: 'GET PUBLIC_API_URL orderbooks/11/market_buy_price?amount2=%2B5',
      token: 'none',
    },
    getBanners: {
      call: () => CoreChapar.getBanners(),
      sends: 'GET CMS_URL announcement-banners',
      token: 'none',
      returns: {
        sliders: expect.arrayContaining([expect.objectContaining({ isEnabled: true })]),
      },
    },
    getNews: {
      // The numeric key is a position, so the check covers the list's length of five and the title
      // of its third item.
      call: () => CoreChapar.getNews(),
      sends:
        'GET BLOG_URL wp-json/wp/v2/posts/?categories=16&_fields[]=id&_fields[]=title&_fields[]=link&_fields[]=date',
      token: 'none',
      returns: { dataList: { length: 5, 2: { title: 'بازارهای تازه – طلا & نقره' } } },
    },
    getNavHistory: {
      // The call passes no number of days, yet days=30 is sent. Seven entries are expected
      // counting down from day 30, which puts day 24 at index 6 (30 - 6).
      call: () => CoreChapar.getNavHistory({ currencyId: 406 }),
      sends: 'GET MAIN_API_URL get_nav_history?currency_id=406&days=30',
      token: 'none',
      returns: { history: { length: 7, 0: { day: 30, pairId: 614 }, 6: { day: 24 } } },
    },
    toggleFavMarket: {
      // The argument is called marketId but travels as pair_id. The next entry expects exactly
      // this one favorite, so it depends on this toggle having run once.
      call: () => CoreChapar.toggleFavMarket({ marketId: TETHER_RIAL }),
      sends: 'POST MAIN_API_URL fav_markets/toggle',
      body: { pair_id: TETHER_RIAL },
    },
    getFavMarkets: {
      call: () => CoreChapar.getFavMarkets(),
      sends: 'GET MAIN_API_URL fav_markets/all',
      returns: { favorites: [TETHER_RIAL] },
    },
    getPairStatement: {
      call: () => CoreChapar.getPairStatement({ pairId: TETHER_RIAL }),
      sends: 'GET MAIN_API_URL pair_notifications?pair_id=11',
      token: 'none',
      returns: { statement: { enable: false, questions: [] } },
    },
    getCurrencyTip: {
      call: () => CoreChapar.getCurrencyTip({ currencyId: 10 }),
      sends: 'GET MAIN_API_URL currencies/10/tip',
      token: 'none',
      returns: { en: expect.stringContaining('swings') },
    },
    getBetaService: {
      // Each special character in the id has to be escaped. Left bare, the ampersand would begin a
      // second parameter and the hash would cut off the rest of the query.
      call: () => CoreChapar.getBetaService({ sId: 'SV 1&x=#' }),
      sends: 'GET MAIN_API_URL betaTestService?sid=SV%201%26x%3D%23',
      returns: { betaServices: { subAccount: true, ordersWebsocket: true } },
    },
    getUserConfigService: {
      call: () => CoreChapar.getUserConfigService(),
      sends: 'GET MAIN_API_URL_V2 config',
      returns: { order: { limitation: { rial: 100_000, tether: 1 } } },
    },
    sendFeedback: {
      // The camelCase fields are renamed to capitalised ones, including sId to SId and oS to OS.
      // Empty strings must still be sent, not dropped.
      call: () =>
        CoreChapar.sendFeedback({
          rating: 5,
          comment: 'خوب',
          sId: '',
          device: 'd',
          browser: '',
          oS: 'o',
          dashboard: 'App-Native',
          date: '1404/01/01 - 10:00',
        }),
      sends: 'POST GOOGLE_SHEET_URL sandboxsheet1',
      token: 'none',
      isOutside: true,
      body: {
        Rating: 5,
        Comment: 'خوب',
        SId: '',
        Device: 'd',
        Browser: '',
        OS: 'o',
        Dashboard: 'App-Native',
        Date: '1404/01/01 - 10:00',
      },
    },

    'submitOrder that waits': {
      // The price of 500,000 is less than half of the roughly 1,050,000 seen in the order book, so
      // the purchase stays open. Its order fields are copied into known, which gives the following
      // entries orderId. Account 0 must reach the body as 0 and not be left out as a falsy value.
      call: () =>
        keep(
          UserChapar.submitOrder({
            amount: 100,
            price: 500_000,
            pairId: TETHER_RIAL,
            side: 'BUY',
            type: 'LIMIT',
            accountId: 0,
          }),
          ({ order }) => Object.assign(known, order),
        ),
      sends: 'POST MAIN_API_URL users/me/orders/limit',
      body: { price: 500_000, amount: 100, pair_id: 11, type: 'buy', account_id: 0 },
      returns: { order: { orderId: expect.any(Number) } },
    },
    'getOrders that wait': {
      // Names are translated for the request: OPEN becomes 1 and BUY becomes true, each wrapped in
      // an array.
      call: () =>
        UserChapar.getOrders({ states: ['OPEN'], side: 'BUY', marketType: MarketType.SPOT }),
      sends: 'POST MAIN_API_URL users/me/main-orders3',
      body: { ...FIRST_PAGE, states: [1], isBuy: [true], market_type: 'spot' },
      // A plain object would read known.orderId while the table is being built, before any order
      // exists, and would expect undefined.
      returns: () => ({
        dataList: [{ id: known.orderId, status: 'OPEN', side: 'BUY', orderType: 'LIMIT' }],
        pagination: { count: 1 },
      }),
    },
    'getSingleFund with an order open': {
      // The request names no currency, so the rial entry has to be picked out of the summary on
      // the client.
      call: () => FundChapar.getSingleFund({ currencyId: RIAL }),
      sends: 'GET MAIN_API_URL users/me/funds/summaryDesktop',
      // The open order holds 100 * 500,000 = 50,000,000 rials. The total stays at the opening
      // balance and only the available part shrinks by that amount.
      returns: () => ({
        fund: {
          total: known.rials,
          inOrder: 50_000_000,
          available: expect.closeTo(known.rials - 50_000_000),
        },
      }),
    },
    cancelOrder: {
      // Must come after the two checks that need the order open, and before the one that expects
      // its rials to be released.
      call: () => UserChapar.cancelOrder({ orderId: known.orderId }),
      sends: () => `POST MAIN_API_URL users/me/orders/${known.orderId}/cancel`,
    },
    'getAvailableFund after cancelling': {
      // With the order cancelled, the whole opening balance is available again. This has to
      // precede the market sale below, which changes the rial balance.
      call: () => FundChapar.getAvailableFund({ currencyId: RIAL }),
      sends: 'GET MAIN_API_URL users/me/funds/available/currency/2',
      returns: () => ({ fund: { currencyId: RIAL, available: known.rials } }),
    },
    'submitOrder at market': {
      // Sells 10 tethers from the main account. The check after converting subtracts these 10, so
      // the two amounts must change together. The placeholder price of 1 is sent even though the
      // order is at market.
      call: () =>
        UserChapar.submitOrder({
          amount: 10,
          price: 1,
          pairId: TETHER_RIAL,
          side: 'SELL',
          type: 'MARKET',
          accountId: main(),
          isCreditEnable: false,
        }),
      sends: 'POST MAIN_API_URL_V2 users/me/orders/market',
      body: () => ({
        price: 1,
        amount: 10,
        pair_id: 11,
        type: 'sell',
        account_id: main(),
        allow_debt: false,
      }),
    },
    'submitOrder on credit': {
      // Spends 200 million rials from a margin account that holds 120 million, so 80 million is
      // borrowed. The debt, transfer and repayment checks further down all build on this order.
      call: () =>
        UserChapar.submitOrder({
          amount: 200_000_000,
          price: 1,
          pairId: TETHER_RIAL,
          side: 'BUY',
          type: 'MARKET',
          source: 'easy-trade',
          accountId: margin(),
          isCreditEnable: true,
        }),
      sends: 'POST MAIN_API_URL users/me/orders/market',
      body: expect.objectContaining({ allow_debt: true }),
    },
    'getOrders that were executed': {
      // Finds the market sale of 10 tethers made above, completely filled. EXECUTED becomes 3 and
      // SELL becomes false, and without a marketType the body has no market_type.
      call: () =>
        UserChapar.getOrders({ states: ['EXECUTED'], side: 'SELL', accountId: main(), limit: 5 }),
      sends: 'POST MAIN_API_URL users/me/main-orders3',
      body: () => ({ offset: 0, limit: 5, states: [3], isBuy: [false], account_ids: [main()] }),
      returns: {
        dataList: [{ side: 'SELL', filled: 10, percent: 100, pairId: TETHER_RIAL }],
      },
    },
    exportUserOrders: {
      // The dot doesn't match a line break, so the purchase has to be on the second line, directly
      // below the header.
      call: () => UserChapar.exportUserOrders(),
      sends: 'GET MAIN_API_URL users/me/export_user_transactions',
      returns: expect.stringMatching(/^Id,Time.*\n.*USDT\/IRR,buy/),
    },
    getTurnOver: {
      // The threshold of 1e9 is the same one that getCommissionLevels lists as lessThan.
      call: () => UserChapar.getTurnOver(),
      sends: 'GET MAIN_API_URL users/me/orders/turnover?readable=0&days=30&pa=1',
      returns: { turnOver: { volume: expect.any(Number), nextLevelTurnover: 1e9 } },
    },
    getCommissionFee: {
      call: () => UserChapar.getCommissionFee(),
      sends: 'GET MAIN_API_URL_V2 user/fee',
      returns: { quotes: { rial: { maker: { buy: { percent: 0.2 } } } }, specialMarkets: {} },
    },
    cancelAllOrders: {
      call: () => OrdersChapar.cancelAllOrders({ pairId: TETHER_RIAL }),
      sends: 'POST MAIN_API_URL_V2 orders/spot/cancel/all',
      body: { pair_id: TETHER_RIAL },
    },
    'cancelAllOrders of every market': {
      // Without a pair the body must be an empty object, with no pair_id key at all.
      call: () => OrdersChapar.cancelAllOrders(),
      sends: 'POST MAIN_API_URL_V2 orders/spot/cancel/all',
      body: {},
    },

    getAccounts: {
      call: () => WalletChapar.getAccounts(),
      sends: 'GET WALLET_API_URL users/accounts',
      // The result is keyed by account id, hence the computed key. It can only be worked out once
      // the setup has assigned exchange.
      returns: () => ({
        accounts: { [margin()]: { accountType: 'CROSS_MARGIN', id: margin() } },
      }),
    },
    getUserFundsDetails: {
      // The key 1 under balances isn't a currency id, since the balance found there is that of
      // currency 2.
      call: () => WalletChapar.getUserFundsDetails({ accountType: AccountType.MAIN }),
      sends: 'GET WALLET_API_URL accounts/detail/?account_type=MAIN',
      returns: { funds: [{ accountType: 'MAIN', balances: { 1: { currencyId: RIAL } } }] },
    },
    'getMaxAllowedTransfer out of a debt': {
      // Has to run before the transfer below, while the margin account still owes rials.
      call: () => MarginChapar.getMaxAllowedTransfer({ accountId: margin(), currencyId: TETHER }),
      sends: () =>
        `GET WALLET_API_URL margins/accounts/${margin()}/balances/9/max_transfer_allowed/`,
      returns: { amount: expect.any(Number) },
    },
    transfer: {
      // The source account goes into the path and the target into the body. The amount is given as
      // a string but must be sent as a number with its fraction intact, and a tx_id made of
      // Transfer_ and digits is added by the client.
      call: () =>
        WalletChapar.transfer({
          currencyId: RIAL,
          fromAccountId: main(),
          toAccountId: margin(),
          amount: '100000000.5',
        }),
      sends: () => `POST WALLET_API_URL accounts/${main()}/balances/2/transferences/`,
      body: () => ({
        amount: 100_000_000.5,
        currency_id: RIAL,
        to: margin(),
        tx_id: expect.stringMatching(/^Transfer_\d+$/),
      }),
    },
    'getSingleUserFundsDetails after the debt was paid back': {
      // A precision of -5 accepts totals within 50,000 of 20 million, so the extra half rial and
      // other small differences don't matter.
      call: () => WalletChapar.getSingleUserFundsDetails({ accountId: margin(), currencyId: RIAL }),
      sends: () => `GET WALLET_API_URL accounts/${margin()}/balances/2/`,
      // In rials: 120 million, minus 200 million spent, plus 100 million transferred.
      returns: { fund: { debt: 0, total: expect.closeTo(20_000_000, -5), inOrder: 0 } },
    },
    getUserAccountFundsDetails: {
      call: () => WalletChapar.getUserAccountFundsDetails({ accountId: margin() }),
      sends: () => `GET WALLET_API_URL accounts/${margin()}/balances/`,
      returns: expect.arrayContaining([expect.objectContaining({ currencyId: RIAL })]),
    },
    'getAccountTransactions that took a debt': {
      // With debt set, the request asks for ORDER transactions even though the caller passes
      // TRANSFER. The first entry's 80,000,000 is the 200 million spent minus the 120 million
      // held.
      call: () =>
        WalletChapar.getAccountTransactions({
          accountId: margin(),
          debt: true,
          txType: 'TRANSFER',
          currencyId: RIAL,
        }),
      sends: () =>
        `GET WALLET_API_URL accounts/${margin()}/transactions/?page_size=30&phase=COMMIT%2CNONE&tx_type=ORDER&debt=true&currency_id=2`,
      returns: {
        dataList: [
          { debt: '80000000', txType: 'ORDER' },
          { debt: expect.stringMatching(/^\d+$/), txType: 'ORDER' },
        ],
        pagination: { next: null },
      },
    },
    'getAccountTransactions that paid it back': {
      // The cursor is already percent-encoded and must pass through unchanged; encoding it again
      // would turn %3D into %253D. Without debt or txType, no tx_type is sent.
      call: () =>
        WalletChapar.getAccountTransactions({
          accountId: margin(),
          debtRepay: true,
          cursor: 'OTk5OTk5OTk%3D',
        }),
      // Repayments carry a negative debt. The pattern accepts amounts from 79,000,000 up to just
      // under 80 million, slightly less than what was borrowed.
      sends: () =>
        `GET WALLET_API_URL accounts/${margin()}/transactions/?page_size=30&phase=COMMIT%2CNONE&debt_repay=true&cursor=OTk5OTk5OTk%3D`,
      returns: {
        dataList: expect.arrayContaining([
          expect.objectContaining({ debt: expect.stringMatching(/^-79\d{6}/) }),
        ]),
      },
    },
    'margin ratio': {
      call: () => MarginChapar.getAccounts({ accountId: margin() }),
      sends: () => `GET WALLET_API_URL margins/accounts/${margin()}/ratio/`,
    },
    getMaxLeverage: {
      call: () => MarginChapar.getMaxLeverage(),
      sends: 'GET WALLET_API_URL margins/max_lever/',
      token: 'none',
      returns: { maxLevel: 3 },
    },
    getAllowedTransferIds: {
      call: () => MarginChapar.getAllowedTransferIds(),
      sends: 'GET WALLET_API_URL margins/allowed_transfer_ids/',
      token: 'none',
      returns: { allowedTransferIds: expect.arrayContaining([RIAL, TETHER]) },
    },
    getAllowedTradingPairs: {
      call: () => MarginChapar.getAllowedTradingPairs(),
      sends: 'GET WALLET_API_URL margins/allowed_trading_pairs/',
      token: 'none',
      returns: { allowedTradingPairs: expect.arrayContaining([TETHER_RIAL]) },
    },
    getMaxAllowedDebtService: {
      call: () => MarginChapar.getMaxAllowedDebtService({ accountId: margin(), currencyId: RIAL }),
      sends: () => `GET WALLET_API_URL margins/accounts/${margin()}/balances/2/max_debt_allowed/`,
      returns: { amount: expect.any(Number) },
    },
    getLiquidationHistory: {
      // A precision of -8 allows a difference below 50 million. The ratio agrees with the two
      // amounts: 1.97e9 / 1.8e9 is about 1.094, given as 1.09.
      call: () => MarginChapar.getLiquidationHistory(),
      sends: 'GET WALLET_API_URL margins/liquidation/summaries/',
      returns: [
        {
          rialTotalAmount: expect.closeTo(1.97e9, -8),
          rialDebtAmount: expect.closeTo(1.8e9, -8),
          ratio: 1.09,
          balances: { 1: { initialTotal: 0.02, finalTotal: 0 } },
        },
      ],
    },
    createMarginAccountService: {
      // Type and name are filled in by the client, as the call takes no arguments. The path is
      // that of getAccounts, told apart by the method.
      call: () => MarginChapar.createMarginAccountService(),
      sends: 'POST WALLET_API_URL users/accounts',
      body: { account_type: 'CROSS_MARGIN', name: 'margin' },
    },

    getConvertAvailableCurrencies: {
      call: () => ConvertChapar.getConvertAvailableCurrencies(),
      sends: 'GET API_MAIN_API_URL_V1 conversion/currencies',
      token: 'none',
      returns: expect.arrayContaining([RIAL, TETHER]),
    },
    getConversionRate: {
      // Only one side of the conversion is sent: the zero fromAmount is left out of the query, and
      // the string '5' comes back as a number.
      call: () =>
        ConvertChapar.getConversionRate({
          baseId: RIAL,
          quoteId: TETHER,
          fromAmount: 0,
          toAmount: '5',
        }),
      sends: 'GET API_MAIN_API_URL_V1 conversion/price/2/9?to_amount=5',
      token: 'none',
      returns: { toAmount: 5, baseMaxLimit: { perConvert: 5_000_000_000 } },
      rejects: true,
    },
    createConvert: {
      // Keeps the quote's id for verifying and its toAmount for the history and balance checks.
      // The amount travels in the query although this is a POST.
      call: () =>
        keep(
          ConvertChapar.createConvert({ baseId: RIAL, quoteId: TETHER, fromAmount: 50_000_000 }),
          ({ id, toAmount }) => Object.assign(known, { convertId: id, toAmount }),
        ),
      sends: 'POST API_MAIN_API_URL_V1 conversion/convert/2/9?from_amount=50000000',
      // Being a function, this reads the clock when it is called, not when the table is built. The
      // expiry is in seconds, and a precision of -2 accepts 50 seconds either way.
      returns: () => ({
        fromAmount: 50_000_000,
        expiresAt: expect.closeTo(Date.now() / 1000 + 30, -2),
      }),
    },
    verifyConvert: {
      // The history and balance checks that follow count on this conversion having been confirmed.
      call: () => ConvertChapar.verifyConvert(known.convertId),
      sends: () => `POST API_MAIN_API_URL_V1 conversion/verify/${known.convertId}`,
    },
    getConvertHistory: {
      // History amounts are strings, so the number kept from createConvert is converted before
      // comparing.
      call: () => ConvertChapar.getConvertHistory({ offset: '0', limit: 5 }),
      sends: 'GET API_MAIN_API_URL_V1 conversion/history?offset=0&limit=5',
      returns: () => ({
        dataList: [{ baseId: RIAL, baseAmount: '50000000', quoteAmount: String(known.toAmount) }],
        pagination: { count: 1 },
      }),
    },
    'getFunds after converting': {
      call: () => FundChapar.getFunds({ complete: true }),
      sends: 'GET MAIN_API_URL users/me/funds/summaryDesktop',
      // Opening tethers, minus the 10 sold, plus those gained by converting. Tethers bought on
      // credit don't count, as that order used the margin account. The withdrawal of 100 comes
      // later and would upset this sum.
      returns: () => ({
        funds: [
          {
            accountType: 'MAIN',
            id: 0,
            balances: expect.arrayContaining([
              expect.objectContaining({
                currencyId: TETHER,
                total: expect.closeTo(known.tethers - 10 + known.toAmount),
              }),
            ]),
          },
        ],
      }),
    },

    getDeposits: {
      // The currency type goes into the query, while paging and the currency list go into the
      // body.
      call: () => FundChapar.getDeposits({ currencyId: RIAL, currencyType: 'rial', limit: 5 }),
      sends: 'POST MAIN_API_URL users/me/funds/deposits?currency_type=rial',
      body: { offset: 0, limit: 5, currencies: [RIAL] },
      returns: { dataList: [{ type: 'deposit', confirm: 1, amount: 850_000_000 }] },
    },
    requestWithdraw: {
      // No tag is given, so no_tag must be true. The withdrawId is kept for the resend and
      // verification entries.
      call: () =>
        keep(
          FundChapar.requestWithdraw({
            address: 'Tsandbox',
            amount: 100,
            currencyId: TETHER,
            networkId: 903,
          }),
          ({ withdrawId }) => Object.assign(known, { withdrawId }),
        ),
      sends: 'POST API_MAIN_API_URL_V1 users/me/funds/withdraws/currency/9?send-sms=true',
      body: {
        address: 'Tsandbox',
        amount: 100,
        currency_id: TETHER,
        network_id: 903,
        no_tag: true,
        ...NATIVE,
      },
      returns: { smsVerification: true, otp: { expireTime: 120 } },
    },
    resendRequestWithdraw: {
      call: () => FundChapar.resendRequestWithdraw({ withdrawId: known.withdrawId }),
      sends: () => `POST MAIN_API_URL users/me/send_withdraw_confirmation_code/${known.withdrawId}`,
      body: NATIVE,
      returns: { phone: '09120000005', otp: { expireTime: 120 } },
    },
    verifyWithdraw: {
      // Completes the first withdrawal. It must run before the next request, which overwrites
      // known.withdrawId.
      call: () =>
        FundChapar.verifyWithdraw({ withdrawId: known.withdrawId, smsCode: CODE, gaCode: '5' }),
      sends: () => `POST MAIN_API_URL users/me/funds/withdraws/${known.withdrawId}/verify`,
      body: { code: CODE, gaCode: '5' },
    },
    'requestWithdraw with a memo': {
      // Replaces the kept withdrawId, so the cancellation below hits this withdrawal and not the
      // verified one. Its 5 units come out of the 20 deposited during setup, and a tag turns
      // no_tag to false.
      call: () =>
        keep(
          FundChapar.requestWithdraw({
            address: 'rsandbox',
            amount: '5',
            currencyId: 5,
            networkId: 506,
            tag: '123',
          }),
          ({ withdrawId }) => Object.assign(known, { withdrawId }),
        ),
      sends: 'POST API_MAIN_API_URL_V1 users/me/funds/withdraws/currency/5?send-sms=true',
      body: expect.objectContaining({ no_tag: false, tag: '123' }),
    },
    cancelWithdraw: {
      call: () => FundChapar.cancelWithdraw({ withdrawId: known.withdrawId }),
      sends: () => `POST MAIN_API_URL users/me/funds/withdraws/${known.withdrawId}/cancel`,
    },
    getWithdraws: {
      // Newest first: the cancelled withdrawal with a memo has status 7, and the verified one
      // before it has status 2 and can't be cancelled any more. The cryptocurrency type is sent as
      // exclude_rial=1.
      call: () => FundChapar.getWithdraws({ currencyType: 'cryptocurrency', limit: 5 }),
      sends: 'GET MAIN_API_URL users/me/funds/withdraws?offset=0&limit=5&exclude_rial=1',
      returns: {
        dataList: [
          { statusId: 7, hasTag: true },
          { statusId: 2, canBeCanceled: false },
        ],
      },
    },
    'getWithdraws of rials': {
      // The rial type wins over the currency passed along with it: the query asks for currency 2,
      // not 9.
      call: () => FundChapar.getWithdraws({ currencyType: 'rial', currencyId: TETHER }),
      sends: 'GET MAIN_API_URL users/me/funds/withdraws?offset=0&limit=30&currency_id=2',
      returns: { dataList: [], pagination: { count: 0 } },
    },
    getUserCommission: {
      call: () => FundChapar.getUserCommission(),
      sends: 'GET MAIN_API_URL users/me/funds/commissions/level/',
      returns: { commission: { current: { name: { en: 'VIP 0' } }, isLastLevel: false } },
    },
    getReferralBonuses: {
      // The offset given is a page index, and the body carries the row offset: page 1 of 15 rows
      // becomes 1 * 15 = 15.
      call: () => FundChapar.getReferralBonuses({ offset: 1, limit: 15 }),
      sends: 'POST MAIN_API_URL users/me/funds/bonuses',
      body: { offset: 15, limit: 15 },
      returns: { dataList: [], pagination: { count: 0 } },
    },
  },
  async ({ state, url }) => {
    // Keeps a reference to the state, not a copy, so that the account lookups above can use it.
    exchange = state;
    // The sandbox generates its users' history at the first request.
    await fetch(`${url}/sandbox`);
    // Balances must be read after the request above, since generating the history could still
    // change them.
    const account = accountOf(state, state.people[4]);
    // Funds the withdrawal with a memo, which takes 5 of this currency.
    moveMoney(state, { currencyId: 5, amount: 20, to: { account }, kind: 'DEPOSIT' });
    // Both opening balances are stored as plain numbers before the entries trade, so later
    // expectations can be computed from them.
    known.rials = balanceOf(account, RIAL).available.toNumber();
    known.tethers = balanceOf(account, TETHER).available.toNumber();
  },
);
