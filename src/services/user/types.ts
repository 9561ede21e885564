/*
 * Declares the shapes of a user's orders, fees, logins, sessions and preference switches, with no
 * runtime code. The `Server...` interfaces hold fields as they arrive, and the matching
 * `...Record` interfaces hold the app's camelCase form. A mapping between the two has to settle
 * the looser server values, since prices that may be missing, `null` or text on one side are plain
 * numbers on the other.
 */
import type { MarketType } from '#/constants/enums';
import type { BilingualText } from '../chapar/types';
import type { Side } from '../core/types';

export type OrderStatus =
  'OPEN' | 'CANCELED' | 'EXECUTED' | 'PARTIALLY_EXECUTED' | 'PENDING' | 'FAILED';

export interface ServerOrder {
  id: number;
  /**
   * May arrive as text, while `pairId` in `OrderRecord` is a number, so convert it before
   * comparing with `===`.
   */
  pair_id: number | string;
  account_id: number;
  type_en: string;
  type_v2_all_lang?: { en?: string; fa?: string };
  status?: { id: number };
  /** In seconds, despite its name. */
  created_at_ms: number;
  stop_price?: number | string | null;
  limit_price?: number | string | null;
  stop_limit_price?: number | string | null;
  net_received_nr: number;
  amount_nr: number;
  amount_quote_nr: number;
  order_price_nr: number;
  average_price_nr: number;
  filled_nr: number;
  commission_nr: number;
  total_payment_nr: number;
  percent_num: number | string;
}

export interface OrderRecord {
  id: number;
  pairId: number;
  stopPrice: number;
  limitPrice: number;
  stopLimitPrice: number;
  netReceived: number;
  side?: Side;
  /** For example "LIMIT" or "MARKET". */
  orderType?: string;
  createdAtMS: number;
  amount: number;
  price: number;
  executedPrice: number;
  filled: number;
  commission: number;
  percent: number;
  isMargin: boolean;
  accountId: number;
  status?: OrderStatus;
  totalPayment: number;
  amountQuote: number;
}

export interface OrderFilter {
  /** Page index, from 0. */
  offset?: number;
  limit?: number;
  /**
   * `'ALL'` isn't an `OrderStatus`, so no record's `status` equals it; handle it before matching
   * orders by state.
   */
  states?: (OrderStatus | 'ALL')[];
  pairs?: number[];
  currencies?: number[];
  side?: Side;
  accountId?: number;
  marketType?: MarketType;
  /** Only orders that the exchange placed to liquidate a margin account. */
  isLiquid?: boolean;
}

export interface OrderRequest {
  amount: number;
  price: number;
  pairId: number;
  side: Side;
  type: string;
  accountId: number;
  /** Allows a cross-margin order to borrow the missing amount. */
  isCreditEnable?: boolean;
  source?: string;
}

export interface TurnOver {
  volume: number;
  nextLevelTurnover: number;
  ninetyDayTurnover: number;
}

export interface SideFee {
  percent: number;
  bot_percent: number;
}

export interface FeePair {
  /**
   * The role comes first and the side second, as in `quotes.rial.maker.buy.percent`.
   */
  maker: Record<'buy' | 'sell', SideFee>;
  taker: Record<'buy' | 'sell', SideFee>;
}

export interface CommissionFees {
  quotes: { rial: FeePair; tether: FeePair };
  /** By pair id. */
  specialMarkets: Record<string, FeePair>;
}

export interface ServerLogin {
  id: number;
  created_at_ms: number;
  agent: string;
  ip: string;
  status_name: BilingualText;
}

export interface LoginRecord {
  id: number;
  createdAt: number;
  agent: string;
  ip: string;
  /**
   * Holds text in two languages, whereas `status` in `SessionRecord` is a number and the text is
   * in `statusName`.
   */
  status: BilingualText;
}

export interface ServerSession extends ServerLogin {
  current: boolean;
  status: number;
}

export interface SessionRecord {
  id: number;
  createdAt: number;
  agent: string;
  ip: string;
  statusName: BilingualText;
  /** The session of this device. */
  current: boolean;
  status: number;
}

/** A flag is on once the user has accepted the product's disclaimer or dismissed the notice. */
export type PreferenceFlagKey =
  | 'cross-margin'
  | 'isolated-margin'
  | 'spot-grid'
  | 'spot-trade'
  | 'crypto-deposit-withdraw'
  | 'rial-deposit-withdraw'
  | 'ai'
  | 'favoriteAddress'
  | 'martingale'
  | 'rebalance'
  | 'whitelist';

/**
 * An object of this type has to list every key, so adding a key to `PreferenceFlagKey` makes the
 * compiler point out incomplete literals. `undefined` stays distinct from `false`.
 */
export type PreferenceFlags = Record<PreferenceFlagKey, boolean | undefined>;

/**
 * Keys are open, so reading one gives `boolean | undefined`, and callers must handle an absent
 * setting.
 */
export type ServerSettings = Partial<Record<string, boolean>>;
