/*
 * Loads market data, banners, news and user settings, and has two posts: one toggles a favourite
 * market, one sends feedback. Each method passes an endpoint and its options to
 * `chapar.sendChapar`, which does the request. Where the reply needs converting, a DTO from `dto`
 * goes along, and that in turn uses `transformers` for single rows. Methods without `baseUrlType`
 * leave the choice of the server to `chapar`.
 */
import { chapar } from '../chapar/chapar';
import type { BilingualText } from '../chapar/types';
import {
  getBannersDTO,
  getBetaServiceDTO,
  getCommissionLevelsDTO,
  getCurrenciesDTO,
  getFavMarketsDTO,
  getLastTradesDTO,
  getMarketPriceDTO,
  getNavHistoryDTO,
  getNewsDTO,
  getOrderbookDTO,
  getPairStatementDTO,
  getPairsDTO,
  getPairsOHLCDTO,
  getTradesDTO,
  getUserConfigDTO,
  getZonesDTO,
} from './dto';
import {
  GET_BANNERS_EP,
  GET_BETA_SERVICES_EP,
  GET_COMMISSION_LEVELS,
  GET_CURRENCIES_EP,
  GET_CURRENCY_TIP_EP,
  GET_FAV_MARKETS_EP,
  GET_LAST_TRADE_EP,
  GET_MARKET_BUY_PRICE_EP,
  GET_MARKET_SELL_PRICE_EP,
  GET_NAV_HISTORY_EP,
  GET_NEWS_EP,
  GET_ORDERBOOK_EP,
  GET_ORDERBOOK2_EP,
  GET_PAIR_STATEMENT_EP,
  GET_PAIRS_EP,
  GET_PAIRS_OHLC_EP,
  GET_TRADES_EP,
  GET_USER_CONFIG_EP,
  GET_ZONES_EP,
  SEND_FEEDBACK,
  TOGGLE_FAV_MARKET_EP,
} from './endpoints';
import type { FeedbackRow, ServerOrderbook, Side } from './types';

/**
 * A number and its text are interchangeable here: 5 and "5" give the same path.
 */
type Id = number | string;

export const CoreChapar = {
  // The result holds a record keyed by currency id, not a list.
  getCurrencies: () =>
    chapar.sendChapar(GET_CURRENCIES_EP, {
      method: 'get',
      baseUrlType: 'MAIN_API_URL_V2',
      dto: getCurrenciesDTO,
    }),

  getPairs: () =>
    chapar.sendChapar(GET_PAIRS_EP, {
      method: 'get',
      baseUrlType: 'MAIN_API_URL_V2',
      dto: getPairsDTO,
    }),

  // Loads one side per call. `getOrderbook2` gets both sides in one request but leaves the rows
  // unconverted.
  getOrderbook: ({ pairId, type }: { pairId: Id; type: 'buys' | 'sells' }) =>
    chapar.sendChapar(GET_ORDERBOOK_EP(pairId, type), {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getOrderbookDTO,
    }),

  /** Raw rows in the format of the realtime publications; `OrderbookFunctions` converts both. */
  getOrderbook2: ({ pairId }: { pairId: Id }) =>
    chapar.sendChapar<ServerOrderbook>(GET_ORDERBOOK2_EP(pairId), {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      setToken: true,
    }),

  // Trades arrive as arrays whose meaning depends on position; `tradeTransformer` gives the values
  // names.
  getTrades: ({ pairId }: { pairId: Id }) =>
    chapar.sendChapar(GET_TRADES_EP(pairId), {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getTradesDTO,
    }),

  // Unlike currencies and pairs, zones stay a list in the order of the server.
  getZones: () =>
    chapar.sendChapar(GET_ZONES_EP, {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getZonesDTO,
    }),

  getPairsOHLC: () =>
    chapar.sendChapar(GET_PAIRS_OHLC_EP, {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getPairsOHLCDTO,
    }),

  getLastTrades: () =>
    chapar.sendChapar(GET_LAST_TRADE_EP, {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getLastTradesDTO,
    }),

  getCommissionLevels: () =>
    chapar.sendChapar(GET_COMMISSION_LEVELS, {
      method: 'get',
      baseUrlType: 'PUBLIC_API_URL',
      dto: getCommissionLevelsDTO,
    }),

  /** A purchase is matched with sell orders, so its price comes from the sell price endpoint. */
  getMarketPrice: ({
    pairId,
    amount,
    orderSide,
  }: {
    pairId: Id;
    /**
     * Sent as the `amount2` query for both order sides.
     */
    amount: number | string;
    /**
     * The side of the user's own order. "BUY" leads to `market_sell_price` and "SELL" to
     * `market_buy_price`; passing the side of the matching orders instead would return the wrong
     * price.
     */
    orderSide: Side;
  }) =>
    chapar.sendChapar(
      orderSide === 'BUY'
        ? GET_MARKET_SELL_PRICE_EP(pairId, amount)
        : GET_MARKET_BUY_PRICE_EP(pairId, amount),
      { method: 'get', baseUrlType: 'PUBLIC_API_URL', dto: getMarketPriceDTO },
    ),

  getBanners: () =>
    chapar.sendChapar(GET_BANNERS_EP, {
      method: 'get',
      baseUrlType: 'CMS_URL',
      dto: getBannersDTO,
    }),

  // The DTO keeps a few posts only, however many the server sends.
  getNews: () =>
    chapar.sendChapar(GET_NEWS_EP, { method: 'get', baseUrlType: 'BLOG_URL', dto: getNewsDTO }),

  getNavHistory: ({ currencyId }: { currencyId: Id }) =>
    chapar.sendChapar(
      { url: GET_NAV_HISTORY_EP(currencyId) },
      { method: 'get', dto: getNavHistoryDTO },
    ),

  // Returns bare ids instead of full market records.
  getFavMarkets: () =>
    chapar.sendChapar(GET_FAV_MARKETS_EP, { method: 'get', setToken: true, dto: getFavMarketsDTO }),

  // `marketId` is a pair id, sent as `pair_id`. This post isn't marked `readsOnly` as
  // `sendFeedback` is: a toggle that is sent twice ends where it began.
  toggleFavMarket: ({ marketId }: { marketId: Id }) =>
    chapar.sendChapar(TOGGLE_FAV_MARKET_EP, {
      method: 'post',
      setToken: true,
      body: { pair_id: marketId },
    }),

  // Even without a payload, the DTO returns a statement with an empty list of questions.
  getPairStatement: ({ pairId }: { pairId: Id }) =>
    chapar.sendChapar(GET_PAIR_STATEMENT_EP(pairId), { method: 'get', dto: getPairStatementDTO }),

  // Needs no DTO, since the reply already has the form of `BilingualText`.
  getCurrencyTip: ({ currencyId }: { currencyId: Id }) =>
    chapar.sendChapar<BilingualText>(GET_CURRENCY_TIP_EP(currencyId), { method: 'get' }),

  // The `sId` goes into the query in addition to the token in the header.
  getBetaService: ({ sId }: { sId: string }) =>
    chapar.sendChapar(GET_BETA_SERVICES_EP(sId), {
      method: 'get',
      setToken: true,
      dto: getBetaServiceDTO,
    }),

  getUserConfigService: () =>
    chapar.sendChapar(GET_USER_CONFIG_EP, {
      method: 'get',
      baseUrlType: 'MAIN_API_URL_V2',
      setToken: true,
      dto: getUserConfigDTO,
    }),

  // Goes to a spreadsheet, not to the API of the exchange. The body has its own capitalised keys,
  // so a new member of `FeedbackRow` isn't sent until it is added below.
  sendFeedback: (row: FeedbackRow) =>
    chapar.sendChapar(SEND_FEEDBACK, {
      method: 'post',
      // Sending the same row twice does no harm.
      readsOnly: true,
      onlyStatusCounts: true,
      baseUrlType: 'GOOGLE_SHEET_URL',
      headers: { 'Content-Type': 'application/json' },
      body: {
        Rating: row.rating,
        Comment: row.comment,
        SId: row.sId,
        Device: row.device,
        Browser: row.browser,
        OS: row.oS,
        Dashboard: row.dashboard,
        Date: row.date,
      },
    }),
};
