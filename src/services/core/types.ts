/*
 * Describes market data on both sides of the API boundary: types named `Server…` keep the spelling
 * and loose types of the replies, and their counterparts hold the same data in camelCase with
 * stricter types. Flags that arrive as booleans or numbers become plain booleans, and several
 * optional lists become required ones. The conversion between the two has to supply defaults and
 * coerce values, because these declarations vanish at compile time and check no payload at run
 * time.
 */
import type { BilingualText } from '../chapar/types';

export type Side = 'BUY' | 'SELL';

export interface ServerCurrency {
  id: number;
  name: BilingualText;
  precision: number;
  /**
   * May be missing here, while `relatedPairs` in the record is required, so a conversion has to
   * fall back to an empty list.
   */
  related_pairs?: number[];
  rial_related_pair?: number;
  symbol: string;
  color: string;
  /**
   * Arrives as a boolean or a number, so a test such as `=== true` would miss 1; the record's
   * `hasDeposit` is a plain boolean.
   */
  deposit: boolean | number;
  withdraw: boolean | number;
  currency_box?: boolean | number;
  logo: string;
  slug: string;
}

export interface CurrencyRecord {
  currencyId: number;
  name: BilingualText;
  precision: number;
  relatedPairs: number[];
  /** Id of the currency's rial market; 0 if there is none. */
  rialRelatedPair: number;
  symbol: string;
  /** Hexadecimal color without a leading "#". */
  color: string;
  hasDeposit: boolean;
  hasWithdraw: boolean;
  currencyBox: boolean;
  logo: string;
  slug: string;
}

export interface ServerPairCurrency {
  id: number;
  precision: number;
  symbol: BilingualText;
}

export interface PairCurrencyRecord {
  currencyId: number;
  precision: number;
  symbol: BilingualText;
}

export interface ChartSource {
  symbol: string;
  source: string;
}

export interface ServerPair {
  id: number;
  base_currency: ServerPairCurrency;
  quote_currency: ServerPairCurrency;
  crypto_box?: boolean | number;
  name: BilingualText;
  /**
   * Optional at each level down to `trendora`. The record's `tvSymbol` is flatter: the object
   * itself is required, and `trendora` moves up out of `charts`.
   */
  trading_chart_settings?: {
    sorvena?: string;
    international?: string;
    charts?: { trendora?: ChartSource };
  };
  logo: string;
  slug: string;
}

export interface PairRecord {
  pairId: number;
  /** Position in the server's list, which is the default order of markets. */
  serverIdx: number;
  baseCurrency: PairCurrencyRecord;
  quoteCurrency: PairCurrencyRecord;
  cryptoBox: boolean;
  name: BilingualText;
  tvSymbol: { trendora?: ChartSource; international?: string; sorvena?: string };
  logo: string;
  slug: string;
}

/**
 * Fields are found by position and the labels are just documentation. The unused slot at index 4
 * has to stay, or `percent` would no longer be read from index 5.
 */
export type ServerOrderbookRow = [
  price: number | string,
  amount: number | string,
  total: number | string,
  isForCurrentUser: boolean | number,
  unused: unknown,
  percent: number | string,
];

/**
 * Either side may be missing; `Orderbook` requires both, so an empty side there is an empty array.
 */
export interface ServerOrderbook {
  buys?: ServerOrderbookRow[];
  sells?: ServerOrderbookRow[];
}

export interface OldOrderbookRow {
  id: string;
  price: number;
  amount: number;
  totalPrice: number;
  isForCurrentUser: boolean | number;
  percentage: number;
}

/**
 * Narrows the inherited `isForCurrentUser` to a boolean. A row of this type can therefore be used
 * as an `OldOrderbookRow`, but not the other way round.
 */
export interface OrderbookRow extends OldOrderbookRow {
  isForCurrentUser: boolean;
  cumulative: { amount: number; avePrice: number; percent: number };
  orderSide: Side;
}

export interface Orderbook {
  buys: OrderbookRow[];
  sells: OrderbookRow[];
}

/** `date` is "YYYY-MM-DD HH:mm:ss" in UTC. */
export type ServerTradeRow = [
  price: number | string,
  amount: number | string,
  date: string,
  side: string,
  unused: unknown,
  id: number | string,
];

export interface TradeRecord {
  /**
   * Keeps whichever type the server sent, so compare ids with care: 5 and "5" are not strictly
   * equal.
   */
  id: number | string;
  price: number;
  amount: number;
  date: string;
  orderSide: Side;
}

export interface ServerZone {
  id: number;
  name: BilingualText;
  pairs: number[];
  top_pair: number;
}

export interface ZoneRecord {
  id: number;
  name: BilingualText;
  pairs: number[];
  topPair: number;
}

/** Statistics of a market's last 24 hours. */
export interface PairFinancial {
  baseVolume: number;
  changePercent: number;
  close: number;
  highest: number;
  lowest: number;
  open: number;
  quoteVolume: number;
}

/**
 * Keys start with a capital here, unlike the other server types. Property names are
 * case-sensitive, so reading `price` instead of `Price` gives undefined.
 */
export interface ServerLastTrade {
  Amount: number;
  PairId: number;
  Price: number;
  /**
   * Any string as far as the type goes; the record allows just "BUY" or "SELL".
   */
  Type: string;
}

export interface LastTradeRecord {
  amount: number;
  pairId: number;
  price: number;
  type: Side;
}

export interface ServerBanner {
  id: number;
  image: string;
  custom_title: string;
  url: string;
}

/**
 * Has fields without a counterpart in `ServerBanner`, such as `nativeLink`, `isEnabled` and
 * `createdAtMs`, and a bilingual title where the server has one string. Code that builds a record
 * must fill them itself.
 */
export interface BannerRecord {
  id: number;
  image: string;
  title: BilingualText;
  pwaLink: string;
  nativeLink: string;
  isEnabled: boolean;
  createdAtMs: number;
  description: string;
  url: string;
}

export interface ServerNewsPost {
  id: number;
  /**
   * The text is wrapped in an object; the record holds it as a plain string.
   */
  title: { rendered: string };
  link: string;
  date: string;
}

export interface NewsRecord {
  id: number;
  createdAt: number;
  title: string;
  link: string;
}

/**
 * Numbers may arrive as strings, in which case `+` would join them instead of adding, so they need
 * converting before any arithmetic.
 */
export interface ServerNavDay {
  currency_id: number | string;
  day: number | string;
  pair_id?: number | string;
  /**
   * Typed `unknown` here and in the record, so code that reads it has to narrow it first.
   */
  amounts_in_unit_index: unknown;
  percents: unknown;
  prices_in_usdt: unknown;
  colors: unknown;
  tether_mean: number | string;
  nav_in_irr: number | string;
  nav_in_usdt: number | string;
}

export interface NavDayRecord {
  currencyId: number;
  day: number;
  pairId: number;
  amountsInUnit: unknown;
  percents: unknown;
  pricesInUSDT: unknown;
  colors: unknown;
  tetherMean: number;
  navInIRR: number;
  navInUSDT: number;
}

export interface ServerCommissionLevel {
  id: number;
  name: string;
  description: string;
  less_than: number;
  maker: number;
  taker: number;
}

/** A level of the trade fee table. */
export interface CommissionLevelRecord {
  id: number;
  name: string;
  description: string;
  lessThan: number;
  maker: number;
  taker: number;
}

export interface ServerPairStatement {
  enable: boolean;
  title: string;
  version: number | string;
  /**
   * May be missing here but not in `PairStatement`, whose readers can loop over the questions
   * without a check.
   */
  questions?: {
    question: string;
    answers: { answer1: string; answer2: string; answer_index: number };
  }[];
}

export interface PairStatement {
  enable: boolean;
  title: string;
  version: number | string;
  questions: {
    question: string;
    answers: { answer1: string; answer2: string; answerIndex: number };
  }[];
}

/**
 * Spelling is mixed: some keys are snake_case, others already camelCase, and `subaccount` becomes
 * `subAccount`. A mechanical change of case would not produce the keys of `BetaServices`, so they
 * need mapping by name.
 */
export interface ServerBetaServices {
  chart?: boolean;
  club?: boolean;
  crypto_box?: boolean;
  jibitPaymentID?: boolean;
  last_trades?: boolean;
  portfolio_v2?: boolean;
  stopLoss?: boolean;
  subaccount?: boolean;
  websocket?: boolean;
  card_to_card_deposit?: boolean;
  done_withdraw_after_deposit?: boolean;
  account_to_account_deposit?: boolean;
  ipg_deposit?: boolean;
  orders_websocket?: boolean;
  bridge_deposit?: boolean;
}

/** Features that are enabled for this user. */
export interface BetaServices {
  /**
   * Each flag is optional, and a missing one is falsy. Test for truthiness, since `=== false`
   * would not match a missing flag.
   */
  chart?: boolean;
  club?: boolean;
  cryptoBox?: boolean;
  jibitPaymentID?: boolean;
  lastTrades?: boolean;
  portfolioV2?: boolean;
  stopLoss?: boolean;
  subAccount?: boolean;
  websocket?: boolean;
  cardToCardDeposit?: boolean;
  doneWithdrawAfterDeposit?: boolean;
  accountToAccountDeposit?: boolean;
  ipgDeposit?: boolean;
  ordersWebsocket?: boolean;
  bridgeDeposit?: boolean;
}

/** Minimum order total per quote currency. */
export interface UserConfigRecord {
  order: { limitation: { rial: number; tether: number } };
}

export interface FeedbackRow {
  rating: number;
  comment: string;
  sId: string;
  device: string;
  browser: string;
  oS: string;
  dashboard: string;
  date: string;
}
