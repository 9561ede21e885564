import { BotOrderStatusEnum } from '#/constants/enums';
import { amountDTO, paginationDTO } from '#/services/chapar/mappings';
import type { ChaparMeta, PagedList } from '#/services/chapar/types';
import { readDate } from '#/utils/dateUtils';
import { nanToUndefined } from '#/utils/numberUtils';
import { withoutPrototype } from '#/utils/objectUtils';
import { readRows } from '../chapar/readRows';
import type {
  BotOrderSide,
  BotOrderType,
  Numeric,
  ServerAutoParameters,
  ServerBotExecutedOrder,
  ServerBotOpenOrder,
  ServerGridInfo,
  ServerSpotGridBot,
  ServerSpotGridLeaderboardRow,
  ServerStartParameters,
  SpotGridAutoParameters,
  SpotGridBotOrderRecord,
  SpotGridBotRecord,
  SpotGridInfo,
  SpotGridLeaderboardRecord,
  SpotGridStartParameters,
  UserBotOverview,
} from './types';

export const ORDER_SIDE_RESPONSE_TO_RESULT: Partial<Record<string, BotOrderSide>> =
  withoutPrototype({
    sell: 'SELL',
    buy: 'BUY',
  });

export const ORDER_TYPE_RESPONSE_TO_RESULT: Partial<Record<string, BotOrderType>> =
  withoutPrototype({
    limited: 'LIMIT',
    market: 'MARKET',
  });

export const botDTO = (bot: ServerSpotGridBot): SpotGridBotRecord => ({
  id: bot.id,
  apr: amountDTO(bot.apr),
  pairId: bot.pair_id,
  accountId: bot.account_id,
  slug: bot.slug_id,
  startDate: readDate(bot.started_at),
  isActive: bot.active,
  isAlive: bot.alive,
  gridNumber: bot.grid_number,
  createdAt: readDate(bot.created_at),
  endedAt: bot.ended_at ? readDate(bot.ended_at) : null,
  profit: amountDTO(bot.profit),
  lowerPrice: amountDTO(bot.lower_price),
  upperPrice: amountDTO(bot.upper_price),
  profitPercent: amountDTO(bot.profit_percent),
  entryPrice: amountDTO(bot.entry_price),
  startPrice: amountDTO(bot.start_price),
  executedOrdersCount: bot.executed_orders_count || 0,
  minOrderProfit: amountDTO(bot.grid_info?.min_profit_per_grid_percent),
  maxOrderProfit: amountDTO(bot.grid_info?.max_profit_per_grid_percent),
  status: bot.status,
  perGridVolume: bot.per_grid_volume,
  entryBaseInvestment: amountDTO(bot.entry_base_investment),
  entryQuoteInvestment: amountDTO(bot.entry_quote_investment),
  entryTotalInvestment: amountDTO(bot.entry_total_investment),
  totalInvestment: amountDTO(bot.total_investment),
  quoteInvestment: amountDTO(bot.quote_investment),
  baseInvestment: amountDTO(bot.base_investment),
  exitBaseInvestment: amountDTO(bot.exit_base_investment),
  exitQuoteInvestment: amountDTO(bot.exit_quote_investment),
  exitTotalInvestment: amountDTO(bot.exit_total_investment),
  enableHuntPrice: bot.hunt_price_enabled,
  huntPriceLower: bot.hunt_price_lower_percent || null,
  huntPriceUpper: bot.hunt_price_upper_percent || null,
});

export const getSpotGridBotsDTO = (
  bots: ServerSpotGridBot[],
  meta: ChaparMeta,
): PagedList<SpotGridBotRecord> => ({
  dataList: readRows(bots, botDTO),
  pagination: paginationDTO(meta.pagination),
});

export const getSpotGridSingleBotDTO = botDTO;

export const getUserBotDTO = (bot: ServerSpotGridBot): { bot: SpotGridBotRecord } => ({
  bot: botDTO(bot),
});

export const botOpenOrderDTO = (order: ServerBotOpenOrder): SpotGridBotOrderRecord => ({
  id: order.id,
  volume: order.volume,
  orderSide: ORDER_SIDE_RESPONSE_TO_RESULT[order.order_side],
  orderType: ORDER_TYPE_RESPONSE_TO_RESULT[order.order_type],
  executedPrice: order.executed_price,
  submitPrice: order.submit_price,
  totalPrice: null,
  status: BotOrderStatusEnum[order.status],
  createdAt: readDate(order.initiate_time),
  executedAt: null,
});

export const botExecutedOrderDTO = (order: ServerBotExecutedOrder): SpotGridBotOrderRecord => ({
  id: order.id,
  volume: order.volume,
  orderSide: ORDER_SIDE_RESPONSE_TO_RESULT[order.order_side],
  orderType: ORDER_TYPE_RESPONSE_TO_RESULT[order.order_type],
  executedPrice: order.executed_price,
  submitPrice: null,
  totalPrice: order.quote_volume,
  status: BotOrderStatusEnum[order.status],
  createdAt: readDate(order.created_at),
  executedAt: order.executed_at ? readDate(order.executed_at) : null,
});

export const getOpenOrdersDTO = (
  orders?: ServerBotOpenOrder[] | null,
): { orders: SpotGridBotOrderRecord[] } => ({
  orders: Array.isArray(orders) ? readRows(orders, botOpenOrderDTO) : [],
});

export const getBotExecutedOrdersDTO = (
  orders: ServerBotExecutedOrder[] | null | undefined,
  meta: ChaparMeta,
): PagedList<SpotGridBotOrderRecord> => ({
  dataList: Array.isArray(orders) ? readRows(orders, botExecutedOrderDTO) : [],
  pagination: paginationDTO(meta.pagination),
});

export const getBotLeaderboardDTO = (
  rows: ServerSpotGridLeaderboardRow[],
): SpotGridLeaderboardRecord[] =>
  readRows([...rows.entries()], ([position, row]) => ({
    id: position,
    pairId: row.pair_id,
    upperPrice: row.upper_price,
    lowerPrice: row.lower_price,
    gridNumber: row.grid_number,
    entryPrice: row.entry_price,
    executedOrdersCount: row.executed_orders_count,
    profitPercent: amountDTO(row.profit_percent),
    apr: amountDTO(row.apr),
    startedAt: readDate(row.started_at),
    endedAt: row.ended_at ? readDate(row.ended_at) : undefined,
    copyAttributes: {
      gridNumber: row.copy_attributes.grid_number,
      lowerPrice: row.copy_attributes.lower_price,
      upperPrice: row.copy_attributes.upper_price,
    },
  }));

/** Throws if a figure is missing, because a bot can't be set up from an incomplete proposal. */
const complete = <Figures extends Record<string, Numeric>>(figures: Figures): Figures => {
  const missing = Object.keys(figures).filter((name) => Number.isNaN(amountDTO(figures[name])));
  if (missing.length) throw new Error(`The proposal lacks ${missing}`);
  return figures;
};

export const spotGridGetAutoParametersDTO = (
  answer: ServerAutoParameters,
): { parameters: SpotGridAutoParameters } => ({
  parameters: {
    ...complete({
      gridNumber: answer.grid_number,
      lowerPrice: answer.lower_price,
      upperPrice: answer.upper_price,
      minOrderProfit: answer.min_profit_per_grid_percent,
      maxOrderProfit: answer.max_profit_per_grid_percent,
      minInvestment: answer.minimum_required_total_investment,
    }),
    orderPriceDiff: answer.grids_interval,
    lowerHuntingPrice: answer.hunt_price_lower_percent,
    upperHuntingPrice: answer.hunt_price_upper_percent,
  },
});

export const spotGridGetGridInfoDTO = (answer: ServerGridInfo): { gridInfo: SpotGridInfo } => ({
  gridInfo: {
    gridInterval: answer.grids_interval,
    ...complete({
      minOrderProfit: answer.min_profit_per_grid_percent,
      maxOrderProfit: answer.max_profit_per_grid_percent,
      minInvestment: answer.minimum_required_total_investment,
    }),
  },
});

export const spotGridGetGridNumberRangeDTO = (answer: {
  min_grid_number: number;
  max_grid_number: number;
}): { gridNumberRange: { min?: number; max?: number } } => ({
  gridNumberRange: {
    min: nanToUndefined(amountDTO(answer.min_grid_number)),
    max: nanToUndefined(amountDTO(answer.max_grid_number)),
  },
});

export const spotGridGetStartParametersDTO = ({
  parameters,
}: ServerStartParameters): { parameters: SpotGridStartParameters } => ({
  parameters: {
    marketOrderPrice: parameters.limit_order_price_abs,
    marketOrderVolume: parameters.market_order_volume_abs,
    marketOrderSide: parameters.market_order_side === 'buy' ? 'BUY' : 'SELL',
  },
});

export const spotGridStartDTO = ({ id }: { id?: number }): { id?: number; status: boolean } => ({
  id,
  status: Boolean(id),
});

export const getBotUserInfoDTO = (answer: {
  count: number;
  total_investment: Numeric;
  total_profit: Numeric;
}): { overview: UserBotOverview } => ({
  overview: {
    activeBotCount: answer.count,
    totalInvestment: answer.total_investment,
    totalProfit: answer.total_profit,
  },
});

export const spotGridMarketActivationStatusDTO = (answer: {
  is_active: boolean;
}): { isActive: boolean } => ({ isActive: answer.is_active });
