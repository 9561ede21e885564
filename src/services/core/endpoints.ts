/*
 * Builds the paths of the core calls, relative to the base URL that `CoreChapar` selects. Values
 * passed into a query are percent-encoded, while ids within the path are inserted as they are.
 */
import { SPREADSHEET_API_ID } from '#/constants/settings';
import { plainText } from '../chapar/chapar';

type Id = number | string;

export const GET_CURRENCIES_EP = 'currencies/';
export const GET_PAIRS_EP = 'pairs/';
export const GET_ORDERBOOK_EP = (pairId: Id, type: 'buys' | 'sells') =>
  `orderbooks/${pairId}/${type}`;
export const GET_ORDERBOOK2_EP = (pairId: Id) => `orderbooks/${pairId}/buys_sells`;
export const GET_TRADES_EP = (pairId: Id) => `orderbooks/${pairId}/trades`;
export const GET_ZONES_EP = 'zones/';
export const GET_BANNERS_EP = 'announcement-banners';
/**
 * The `_fields[]` entries limit each post to the four members that `newsTransformer` reads. A
 * further member must be added here first.
 */
export const GET_NEWS_EP =
  'wp-json/wp/v2/posts/?categories=16&_fields[]=id&_fields[]=title&_fields[]=link&_fields[]=date';
/**
 * Asks for 30 days, of which `getNavHistoryDTO` keeps the latest 7.
 */
export const GET_NAV_HISTORY_EP = (currencyId: Id) =>
  `get_nav_history?currency_id=${encodeURIComponent(currencyId)}&days=30`;
export const GET_FAV_MARKETS_EP = 'fav_markets/all';
export const TOGGLE_FAV_MARKET_EP = 'fav_markets/toggle';
export const GET_PAIRS_OHLC_EP = 'chart/statistics-24';
export const GET_LAST_TRADE_EP = 'orderbooks/allTrades';
export const GET_PAIR_STATEMENT_EP = (pairId: Id) =>
  `pair_notifications?pair_id=${encodeURIComponent(pairId)}`;
export const GET_COMMISSION_LEVELS = 'trade_fees';
export const GET_USER_CONFIG_EP = 'config';
export const GET_CURRENCY_TIP_EP = (currencyId: Id) => `currencies/${currencyId}/tip`;
/**
 * The amount goes through `plainText` first, since a template alone would write 0.0000001 as
 * "1e-7".
 */
export const GET_MARKET_BUY_PRICE_EP = (pairId: Id, amount: Id) =>
  `orderbooks/${pairId}/market_buy_price?amount2=${encodeURIComponent(plainText(amount))}`;
export const GET_MARKET_SELL_PRICE_EP = (pairId: Id, amount: Id) =>
  `orderbooks/${pairId}/market_sell_price?amount2=${encodeURIComponent(plainText(amount))}`;
export const GET_BETA_SERVICES_EP = (sId: string) =>
  `betaTestService?sid=${encodeURIComponent(sId)}`;
/**
 * The id is the whole path below `GOOGLE_SHEET_URL`, encoded once when the module loads.
 */
export const SEND_FEEDBACK = encodeURIComponent(SPREADSHEET_API_ID);
