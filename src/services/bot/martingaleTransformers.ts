import { amountDTO, paginationDTO } from '#/services/chapar/mappings';
import type { ChaparMeta, PagedList } from '#/services/chapar/types';
import { readDate } from '#/utils/dateUtils';
import { readRows } from '../chapar/readRows';
import {
  ORDER_SIDE_RESPONSE_TO_RESULT,
  ORDER_TYPE_RESPONSE_TO_RESULT,
} from './spotGridTransformers';
import type {
  MartingaleBotBalanceRecord,
  MartingaleBotRecord,
  MartingaleLeaderboardRecord,
  MartingaleOrderRecord,
  MartingaleRoundRecord,
  MartingaleStopLossRecord,
  ServerMartingaleBalance,
  ServerMartingaleBot,
  ServerMartingaleLeaderboardRow,
  ServerMartingaleOrder,
  ServerMartingaleRound,
  ServerMartingaleStopLoss,
} from './types';

export const martingaleBotBalanceTransformer = (
  balance: ServerMartingaleBalance,
): MartingaleBotBalanceRecord => ({
  id: balance.id,
  type: balance.type,
  available: balance.available,
  bot: balance.bot,
  total: balance.total,
  currencyId: balance.currency_id,
});

export const martingaleBotTransformer = (bot: ServerMartingaleBot): MartingaleBotRecord => ({
  id: bot.id,
  slug: bot.slug_id,
  executedOrdersCount: bot.executed_orders_count,
  isAlive: bot.alive,
  isActive: bot.active,
  status: bot.status,
  balances: readRows(bot.balances, martingaleBotBalanceTransformer),
  latestAggregatedBalance: martingaleBotBalanceTransformer(bot.latest_aggregated_balance),
  profit: amountDTO(bot.profit),
  profitPercent: amountDTO(bot.profit_percent),
  apr: amountDTO(bot.apr),
  createdAt: readDate(bot.created_at),
  startedAt: readDate(bot.started_at),
  endedAt: bot.ended_at ? readDate(bot.ended_at) : null,
  pairId: bot.pair_id,
  entryPrice: bot.entry_price,
  targetProfit: bot.target_profit,
  maxLosses: bot.max_losses,
  decreasePriceStep: bot.decrease_price_step,
  investMultiplier: bot.invest_multiplier,
  maxRound: bot.max_round,
  stopLoss: bot.stop_loss_price,
  currentRound: bot.current_round_number,
  coolDownSeconds: bot.cool_down_seconds,
});

export const martingaleStartBotDTO = (bot: ServerMartingaleBot): { bot: MartingaleBotRecord } => ({
  bot: martingaleBotTransformer(bot),
});

export const martingaleGetBotsDTO = (
  bots: ServerMartingaleBot[],
  meta: ChaparMeta,
): PagedList<MartingaleBotRecord> => ({
  dataList: readRows(bots, martingaleBotTransformer),
  pagination: paginationDTO(meta.pagination),
});

export const martingaleGetSingleBotDTO = martingaleBotTransformer;

export const martingaleBotOrdersTransformer = (
  order: ServerMartingaleOrder,
): MartingaleOrderRecord => ({
  id: order.id,
  pairId: order.pair_id,
  orderSide: ORDER_SIDE_RESPONSE_TO_RESULT[order.order_side],
  orderType: ORDER_TYPE_RESPONSE_TO_RESULT[order.order_type],
  volume: order.executed_base_volume || order.volume,
  price: order.executed_price || order.submit_price,
  status: order.status,
  updatedAt: readDate(order.updated_at),
});

export const martingaleBotRoundTransformer = (
  round: ServerMartingaleRound,
): MartingaleRoundRecord => ({
  averagePrice: round.average_price,
  currentLevel: round.current_level,
  endedAt: round.ended_at ? readDate(round.ended_at) : null,
  endPrice: round.end_price,
  executedBuyOrdersCount: round.executed_buy_orders_count,
  orders: readRows(round.orders, martingaleBotOrdersTransformer).reverse(),
  firstOrderInvestment: round.first_order_investment,
  isOperating: round.is_operating,
  profit: round.profit,
  profitPercent: round.profit_percent,
  roundNumber: round.round_number,
  startedAt: readDate(round.started_at),
  startPrice: round.start_price,
});

export const martingaleGetBotRoundsDTO = (
  rounds: ServerMartingaleRound[],
  meta: ChaparMeta,
): PagedList<MartingaleRoundRecord> => ({
  dataList: readRows(rounds, martingaleBotRoundTransformer),
  pagination: paginationDTO(meta.pagination),
});

export const martingaleBotStopLossTransformer = (
  stopLoss: ServerMartingaleStopLoss,
): MartingaleStopLossRecord => ({
  pairId: stopLoss.pair_id,
  triggerType: stopLoss.trigger_type,
  triggerPrice: stopLoss.trigger_price,
  status: stopLoss.status,
  orders: readRows(stopLoss.orders, martingaleBotOrdersTransformer),
});

export const martingaleGetBotStopLossDTO = (
  stopLoss: ServerMartingaleStopLoss,
): { stopLoss: MartingaleStopLossRecord } => ({
  stopLoss: martingaleBotStopLossTransformer(stopLoss),
});

export const marketActivationStatusDTO = (answer: {
  is_active: boolean;
}): { isActive: boolean } => ({ isActive: answer.is_active });

export const martingaleBotLeaderboardTransformer = (
  row: ServerMartingaleLeaderboardRow,
): MartingaleLeaderboardRecord => ({
  id: row.unique_key,
  pairId: row.pair_id,
  entryPrice: Number(row.entry_price),
  profitPercent: amountDTO(row.profit_percent),
  apr: amountDTO(row.apr),
  startedAt: readDate(row.started_at),
  endedAt: row.ended_at ? readDate(row.ended_at) : undefined,
  targetProfit: Number(row.target_profit),
  decreasePriceStep: Number(row.decrease_price_step),
  investMultiplier: Number(row.invest_multiplier),
  maxLosses: row.max_losses,
  maxRound: row.max_round,
  coolDownSeconds: row.cool_down_seconds,
  executedOrdersCount: row.executed_orders_count,
});

export const martingaleGetBotLeaderboardDTO = (
  rows: ServerMartingaleLeaderboardRow[],
): MartingaleLeaderboardRecord[] => readRows(rows, martingaleBotLeaderboardTransformer);
