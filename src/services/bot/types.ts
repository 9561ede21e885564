/*
 * Describes the data of spot grid, martingale and rebalance bots as types alone, so nothing here
 * checks a reply at run time. Interfaces with the prefix `Server` have the snake_case names and
 * text dates of the replies, and their partners without it have camelCase names and `Date`
 * objects. Replies are converted from the first form to the second, while request types such as
 * `SpotGridStartRequest` go the other way and are sent in snake_case. Amounts typed `Numeric` may
 * still be text after conversion, so they need parsing before arithmetic.
 */
import type { BotBalanceType } from '#/constants/enums';

/** A number or decimal text, as the bot services send it. */
export type Numeric = number | string;

/**
 * Server types declare the side as plain `string`, so it has to be narrowed to this union. Order
 * records leave the field optional, and their readers must cope with `undefined`.
 */
export type BotOrderSide = 'SELL' | 'BUY';
export type BotOrderType = 'LIMIT' | 'MARKET';

/** `status` "active" lists running bots, any other value ended ones. */
export interface BotListArgs {
  status: string;
  /** Page index, from 0. */
  offset?: number | string;
  /**
   * `offset` counts pages, not rows, so the first row depends on this value:
   * `setPaginationQueries` turns page 1 with limit 15 into row 15, and uses 30 if no limit is
   * given.
   */
  limit?: number;
}

/* Spot grid */

export interface ServerSpotGridBot {
  id: number;
  apr: number;
  pair_id: number;
  account_id: number;
  slug_id: string;
  started_at: string;
  active: boolean;
  /**
   * Separate from `active`; the record keeps both flags, so neither can stand in for the other.
   */
  alive: boolean;
  grid_number: number;
  created_at: string;
  /**
   * Null or absent while the bot has not ended.
   */
  ended_at?: string | null;
  /**
   * May arrive as text, where `+` would join instead of add: '1' + 2 gives '12'.
   */
  profit: Numeric;
  /**
   * This and many fields below may be null or absent, yet `SpotGridBotRecord` requires most of
   * them, so the conversion has to supply a value.
   */
  lower_price?: Numeric | null;
  upper_price?: Numeric | null;
  profit_percent?: number | null;
  entry_price?: Numeric | null;
  start_price?: Numeric | null;
  executed_orders_count?: number | null;
  /**
   * The whole group can be missing, not just its members. The record holds its two numbers flat,
   * as `minOrderProfit` and `maxOrderProfit`.
   */
  grid_info?: {
    min_profit_per_grid_percent?: number | null;
    max_profit_per_grid_percent?: number | null;
  } | null;
  status: number;
  per_grid_volume?: Numeric | null;
  entry_base_investment?: Numeric | null;
  entry_quote_investment?: Numeric | null;
  entry_total_investment?: Numeric | null;
  total_investment?: Numeric | null;
  quote_investment?: Numeric | null;
  base_investment?: Numeric | null;
  exit_base_investment?: Numeric | null;
  exit_quote_investment?: Numeric | null;
  exit_total_investment?: Numeric | null;
  hunt_price_enabled: boolean;
  hunt_price_lower_percent?: Numeric | null;
  hunt_price_upper_percent?: Numeric | null;
}

export interface SpotGridBotRecord {
  id: number;
  apr: number;
  pairId: number;
  accountId: number;
  slug: string;
  startDate: Date;
  isActive: boolean;
  isAlive: boolean;
  gridNumber: number;
  createdAt: Date;
  /**
   * Has no `undefined` case, so a check against `null` is enough here, unlike in the leaderboard
   * records.
   */
  endedAt: Date | null;
  profit: Numeric;
  lowerPrice: Numeric;
  upperPrice: Numeric;
  profitPercent: number;
  entryPrice: Numeric;
  startPrice: Numeric;
  executedOrdersCount: number;
  minOrderProfit: number;
  maxOrderProfit: number;
  /** A `SpotGridBotStatusEnum` value. */
  status: number;
  /**
   * Stays optional and nullable although the neighbouring amounts are required, so readers must
   * handle its absence.
   */
  perGridVolume?: Numeric | null;
  entryBaseInvestment: Numeric;
  entryQuoteInvestment: Numeric;
  entryTotalInvestment: Numeric;
  totalInvestment: Numeric;
  quoteInvestment: Numeric;
  baseInvestment: Numeric;
  exitBaseInvestment: Numeric;
  exitQuoteInvestment: Numeric;
  exitTotalInvestment: Numeric;
  enableHuntPrice: boolean;
  /** Limits of price tracking in percent; `null` if not set. */
  huntPriceLower: Numeric | null;
  /**
   * A percentage and not a price: a bot started with an upper value of 4 is read back with 4.
   */
  huntPriceUpper: Numeric | null;
}

/**
 * The part that open and executed orders share. Times and the submitted price differ between the
 * two and are left to the extending types.
 */
interface ServerBotOrder {
  id: number;
  volume: Numeric;
  order_side: string;
  order_type: string;
  executed_price?: Numeric | null;
  status: number;
}

export interface ServerBotOpenOrder extends ServerBotOrder {
  submit_price: Numeric;
  initiate_time: string;
}

/**
 * Has no `submit_price`, which is why `submitPrice` is null in the record of an executed order.
 */
export interface ServerBotExecutedOrder extends ServerBotOrder {
  quote_volume: Numeric;
  created_at: string;
  executed_at?: string | null;
}

/**
 * One record serves both open and executed orders. Fields that only one of the two kinds can fill
 * are nullable, so test them before calculating.
 */
export interface SpotGridBotOrderRecord {
  id: number;
  volume: Numeric;
  orderSide?: BotOrderSide;
  orderType?: BotOrderType;
  executedPrice?: Numeric | null;
  submitPrice: Numeric | null;
  totalPrice: Numeric | null;
  /** The name of a `BotOrderStatusEnum` member. */
  status?: string;
  /**
   * Required for both kinds, though an open order carries its time as `initiate_time` and an
   * executed one as `created_at`.
   */
  createdAt: Date;
  executedAt: Date | null;
}

export interface ServerSpotGridLeaderboardRow {
  pair_id: number;
  upper_price: Numeric;
  lower_price: Numeric;
  grid_number: number;
  entry_price: Numeric;
  executed_orders_count: number;
  profit_percent: number;
  apr: number;
  started_at: string;
  ended_at?: string | null;
  copy_attributes: { grid_number: number; lower_price: Numeric; upper_price: Numeric };
}

export interface SpotGridLeaderboardRecord {
  /**
   * Server rows carry no id. The first two records have 0 and 1, their places in the list, so this
   * can serve as a list key but not to request a bot.
   */
  id: number;
  pairId: number;
  upperPrice: Numeric;
  lowerPrice: Numeric;
  gridNumber: number;
  entryPrice: Numeric;
  executedOrdersCount: number;
  profitPercent: number;
  apr: number;
  startedAt: Date;
  /**
   * Absent for a bot that has not ended, where `SpotGridBotRecord` would have `null`.
   */
  endedAt?: Date;
  /** Settings for starting a copy of the bot. */
  copyAttributes: { gridNumber: number; lowerPrice: Numeric; upperPrice: Numeric };
}

export interface ServerGridInfo {
  grids_interval: Numeric;
  min_profit_per_grid_percent: number;
  max_profit_per_grid_percent: number;
  minimum_required_total_investment: Numeric;
}

export interface SpotGridInfo {
  /**
   * The price step between neighbouring grid lines: a range of 900,000 to 1,250,000 with 10 grids
   * gives 350,000 / 10 = 35,000.
   */
  gridInterval: Numeric;
  /**
   * Equal price steps yield less in percent near the upper price. Before costs, 35,000 is 2.8% of
   * 1,250,000 but about 3.9% of 900,000.
   */
  minOrderProfit: number;
  maxOrderProfit: number;
  minInvestment: Numeric;
}

export interface ServerAutoParameters extends ServerGridInfo {
  grid_number: number;
  lower_price: Numeric;
  upper_price: Numeric;
  hunt_price_lower_percent: Numeric;
  hunt_price_upper_percent: Numeric;
}

export interface SpotGridAutoParameters {
  gridNumber: number;
  lowerPrice: Numeric;
  upperPrice: Numeric;
  /**
   * The counterpart of `grids_interval`, which `SpotGridInfo` calls `gridInterval`.
   */
  orderPriceDiff: Numeric;
  minOrderProfit: number;
  maxOrderProfit: number;
  minInvestment: Numeric;
  /**
   * A percentage in spite of its name, as the server field `hunt_price_lower_percent` shows.
   */
  lowerHuntingPrice: Numeric;
  upperHuntingPrice: Numeric;
}

export interface ServerStartParameters {
  parameters: {
    limit_order_price_abs: Numeric;
    market_order_volume_abs: Numeric;
    market_order_side: string;
  };
}

export interface SpotGridStartParameters {
  /**
   * The only price in the server's reply is `limit_order_price_abs`, so the two names differ.
   */
  marketOrderPrice: Numeric;
  marketOrderVolume: Numeric;
  /**
   * Gives the direction, since the volume has no sign. Investing 20,000,000 of quote currency and
   * no base currency leads to 'BUY'.
   */
  marketOrderSide: BotOrderSide;
}

export interface SpotGridPriceRange {
  pairId: number;
  lowerPrice: Numeric;
  upperPrice: Numeric;
}

export interface SpotGridInvestment {
  pairId: number;
  /**
   * `spotGridGetStartParameters` sends 0 if this is left out.
   */
  baseInvestment?: Numeric;
  gridNumber?: Numeric;
  lowerPrice?: Numeric;
  quoteInvestment?: Numeric;
  upperPrice?: Numeric;
}

export interface SpotGridStartRequest extends SpotGridInvestment {
  lowerHuntingPrice?: Numeric;
  upperHuntingPrice?: Numeric;
}

export interface UserBotOverview {
  activeBotCount: number;
  totalInvestment: Numeric;
  totalProfit: Numeric;
}

/* Martingale */

export interface ServerMartingaleBalance {
  id: Numeric;
  type: BotBalanceType;
  available: Numeric;
  bot: number;
  total: Numeric;
  currency_id: number;
}

/**
 * Differs from the server form only in the name of `currencyId`.
 */
export interface MartingaleBotBalanceRecord {
  id: Numeric;
  type: BotBalanceType;
  available: Numeric;
  bot: number;
  total: Numeric;
  currencyId: number;
}

export interface ServerMartingaleBot {
  id: number;
  slug_id: string;
  executed_orders_count: number;
  alive: boolean;
  active: boolean;
  status: number;
  balances: ServerMartingaleBalance[];
  latest_aggregated_balance: ServerMartingaleBalance;
  profit: Numeric;
  profit_percent: number;
  apr: number;
  created_at: string;
  started_at: string;
  ended_at?: string | null;
  pair_id: number;
  entry_price: Numeric;
  target_profit: Numeric;
  max_losses: Numeric;
  decrease_price_step: Numeric;
  invest_multiplier: Numeric;
  max_round: number;
  stop_loss_price?: Numeric | null;
  current_round_number: number;
  /**
   * 0 is a valid setting, so test for null and not for truthiness.
   */
  cool_down_seconds?: number | null;
}

export interface MartingaleBotRecord {
  id: number;
  /**
   * Calls for rounds, stop loss and stopping address the bot by this text, while the call for a
   * single bot takes `id`.
   */
  slug: string;
  executedOrdersCount: number;
  isAlive: boolean;
  isActive: boolean;
  /** A `MartingaleBotStatusEnum` value. */
  status: number;
  balances: MartingaleBotBalanceRecord[];
  latestAggregatedBalance: MartingaleBotBalanceRecord;
  profit: Numeric;
  profitPercent: number;
  apr: number;
  createdAt: Date;
  startedAt: Date;
  endedAt: Date | null;
  pairId: number;
  entryPrice: Numeric;
  targetProfit: Numeric;
  maxLosses: Numeric;
  decreasePriceStep: Numeric;
  investMultiplier: Numeric;
  maxRound: number;
  stopLoss?: Numeric | null;
  currentRound: number;
  coolDownSeconds?: number | null;
}

export interface MartingaleStartRequest {
  pairId: number;
  quoteInvestment: Numeric;
  targetProfit: Numeric;
  maxLosses: Numeric;
  decreasePriceStep: Numeric;
  investMultiplier: Numeric;
  maxRound: number;
  stopLoss?: Numeric;
  coolDownSeconds?: number;
}

export interface ServerMartingaleOrder {
  id: number;
  pair_id: number;
  order_side: string;
  order_type: string;
  executed_base_volume?: Numeric | null;
  volume: Numeric;
  executed_price?: Numeric | null;
  submit_price: Numeric;
  status: number;
  updated_at: string;
}

export interface MartingaleOrderRecord {
  id: number;
  pairId: number;
  orderSide?: BotOrderSide;
  orderType?: BotOrderType;
  volume: Numeric;
  /**
   * One price, where the server sends a required `submit_price` and an `executed_price` that may
   * be null.
   */
  price: Numeric;
  /**
   * Remains a number, whereas `SpotGridBotOrderRecord` holds the name of its status.
   */
  status: number;
  updatedAt: Date;
}

export interface ServerMartingaleRound {
  average_price: Numeric;
  current_level: number;
  ended_at?: string | null;
  end_price?: Numeric | null;
  executed_buy_orders_count: number;
  orders: ServerMartingaleOrder[];
  first_order_investment: Numeric;
  is_operating: boolean;
  profit: Numeric;
  profit_percent: number;
  round_number: number;
  started_at: string;
  start_price: Numeric;
}

/** One cycle of buying and selling. */
export interface MartingaleRoundRecord {
  averagePrice: Numeric;
  currentLevel: number;
  /**
   * Null while `isOperating` is true, since the round is still open.
   */
  endedAt: Date | null;
  endPrice?: Numeric | null;
  executedBuyOrdersCount: number;
  orders: MartingaleOrderRecord[];
  firstOrderInvestment: Numeric;
  isOperating: boolean;
  profit: Numeric;
  profitPercent: number;
  roundNumber: number;
  startedAt: Date;
  startPrice: Numeric;
}

export interface ServerMartingaleStopLoss {
  pair_id: number;
  trigger_type: string;
  trigger_price: Numeric | null;
  status: number;
  orders: ServerMartingaleOrder[];
}

export interface MartingaleStopLossRecord {
  pairId: number;
  triggerType: string;
  triggerPrice: Numeric | null;
  status: number;
  /**
   * Empty if the stop loss has no orders.
   */
  orders: MartingaleOrderRecord[];
}

export interface ServerMartingaleLeaderboardRow {
  unique_key: string;
  pair_id: number;
  /**
   * Arrives as text here and is a number in `MartingaleLeaderboardRecord`, so it must be parsed;
   * `max_losses` keeps its form.
   */
  entry_price: string;
  profit_percent: number;
  apr: number;
  started_at: string;
  ended_at?: string | null;
  target_profit: string;
  decrease_price_step: string;
  invest_multiplier: string;
  max_losses: Numeric;
  max_round: number;
  cool_down_seconds: number;
  executed_orders_count: number;
}

export interface MartingaleLeaderboardRecord {
  id: string;
  pairId: number;
  entryPrice: number;
  profitPercent: number;
  apr: number;
  startedAt: Date;
  endedAt?: Date;
  targetProfit: number;
  decreasePriceStep: number;
  investMultiplier: number;
  maxLosses: Numeric;
  maxRound: number;
  coolDownSeconds: number;
  executedOrdersCount: number;
}

/* Rebalance */

export interface RebalanceLeaderboardRecord {
  id: string;
  apr: Numeric;
  profitPercentage: Numeric;
  orderCount: number;
  createdAt: Date;
  deletedAt?: Date;
  /** In percent; `null` if the bot rebalances after a fixed period. */
  rebalanceThreshold: Numeric | null;
  /** In hours; `null` if the bot rebalances at a threshold. */
  rebalancePeriod: number | null;
  /** Target shares by currency id. */
  targetRatios: Record<string, Numeric>;
}
