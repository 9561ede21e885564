import type {
  IsolatedMarginBotStatusEnum,
  IsolatedMarginClosedByEnum,
  IsolatedMarginStatusEnum,
} from '#/constants/enums';
import type { ServerFundBalance, UserFundBalance } from '#/services/wallet/types';

export type OrderSide = 'BUY' | 'SELL';

export type PositionStatus = `${IsolatedMarginStatusEnum}`;
export type PositionBotStatus = `${IsolatedMarginBotStatusEnum}`;
export type PositionClosedBy = `${IsolatedMarginClosedByEnum}`;

type Numeric = number | string;

/** Amounts by currency id. */
export type AmountMap = Record<string, Numeric>;

export interface OpenPositionRequest {
  /** The guarantee by currency id; always in the pair's quote currency. */
  funds: AmountMap;
  leverage: number;
  side: OrderSide;
  pairId: number;
  stopLoss?: number;
  takeProfit?: number;
  /** Limit price: a long opens at this price or lower, a short at this price or higher. */
  userEntryPrice?: number;
}

export interface ServerPositionConfig {
  leverage: number;
  order_side: string;
  pair_id: number;
  stoploss_price?: number | null;
  takeprofit_price?: number | null;
  user_entry_price?: number | null;
  user_close_price?: number | null;
}

/** The server runs an isolated-margin position as a bot with its own wallet account. */
export interface ServerPositionBot {
  id: number;
  account_id: number;
  status: PositionBotStatus;
  created_at?: string | null;
  deleted_at?: string | null;
  initial_funds?: AmountMap | null;
  transferred_funds?: AmountMap | null;
  transferred_back_balances?: AmountMap | null;
  current_value_rials?: Numeric | null;
  strat_config: ServerPositionConfig;
}

export interface ServerPosition {
  id: number;
  bot: ServerPositionBot;
  is_liquidated: boolean;
  liquidation_price?: Numeric | null;
  status: PositionStatus;
  entry_price?: Numeric | null;
  closing_price?: Numeric | null;
  fill_percentage: number;
  closing_fill_percentage?: number | null;
  account_ratio?: Numeric | null;
  balances?: Record<string, Omit<ServerFundBalance, 'currency_id'>> | null;
  closed_by?: PositionClosedBy | null;
}

export interface OpenedPosition {
  createdAt: Date;
  id: number;
  leverage: number;
  orderSide: OrderSide;
  pairId: number;
  status: PositionBotStatus;
}

export interface IsolatedMarginPosition {
  id: number;
  /** Requests about the position use this id, never `id`. */
  botId: number;
  isLiquidated: boolean;
  leverage: number;
  closedAt: string | null;
  createdAt: string;
  initialFund: number;
  guarantee: number;
  liquidPrice: number;
  pairId: number;
  status: PositionStatus;
  openPrice: number;
  closePrice: number;
  openingPercent: number;
  currentValueRials: number;
  orderSide: OrderSide;
  accountId: number;
  /** Balances of the account `accountId`. Empty until the caller adds them from the wallet. */
  balances: UserFundBalance[];
  riskRatio: number;
  botStatus: PositionBotStatus;
  closingPercent: number;
  transferredBackBalances: Record<string, number> | null;
  closeBalances: Record<string, UserFundBalance>;
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  /** Limit price: a long closes at this price or higher, a short at this price or lower. */
  userClosePrice?: number | null;
  userEntryPrice?: number | null;
  closedBy?: PositionClosedBy | null;
}

export interface ServerPositionPage {
  items: ServerPosition[];
  count: number;
  next_page: number | null;
}

export interface PositionPage {
  positions: IsolatedMarginPosition[];
  count: number;
  next: number | null;
}

export interface PositionFilter {
  open: boolean;
  pairId?: number;
  /** Page index, from 0. */
  page?: number;
}

/** `null` removes a price; an absent price stays unchanged. */
export interface PositionPrices {
  /** The position's `botId`. */
  id: number;
  stopLoss?: number | null;
  takeProfit?: number | null;
  userClosePrice?: number | null;
  userEntryPrice?: number | null;
}

export interface ServerIsolatedMarginConfig {
  leverages: Record<string, { max_leverage: number; liquidation_ratio: Numeric }>;
  range_options: Record<
    string,
    { minimum_fund_in_rials: Numeric; maximum_position_in_rials: Numeric }
  >;
  minimum_fund_in_rials: Numeric;
  maximum_position_in_rials: Numeric;
}

export interface LeveragePairConfig {
  maxLeverage: number;
  liquidationRatio: number;
  /** In the pair's quote currency, as is `maxPositionSize`. */
  minInvest: number;
  maxPositionSize: number;
}

export interface IsolatedMarginConfig {
  /** By pair id. */
  leveragePairs: Record<number, LeveragePairConfig>;
  positionsConfig: { minInvest: number; maxPositionSize: number };
}
