/*
 * Turns the server's isolated-margin payloads into the app's own types. A page of positions enters
 * through `getOpenPositionsDTO`, which has `readRows` apply `isolatedMarginPositionTransformer` to
 * the items; that transformer flattens a position and its nested bot into one object. Amounts and
 * prices that may arrive as strings become numbers on the way, and maps keyed by id keep their
 * keys. The functions share no state; the clock is read only where a creation date is missing.
 */
import { orderSideDTO } from '#/services/chapar/mappings';
import { userFundDetailBalanceTransformer } from '#/services/wallet/transformers';
import { readDate } from '#/utils/dateUtils';
import { readRows } from '../chapar/readRows';
import type {
  AmountMap,
  IsolatedMarginConfig,
  IsolatedMarginPosition,
  OpenedPosition,
  PositionPage,
  ServerIsolatedMarginConfig,
  ServerPosition,
  ServerPositionBot,
  ServerPositionPage,
} from './types';

/**
 * Takes the bare bot, not a position, so `id` here is the bot's id.
 */
export const openPositionDTO = (bot: ServerPositionBot): OpenedPosition => ({
  createdAt: readDate(bot.created_at ?? Date.now()),
  id: bot.id,
  leverage: bot.strat_config.leverage,
  orderSide: orderSideDTO(bot.strat_config.order_side),
  pairId: bot.strat_config.pair_id,
  status: bot.status,
});

/** A position's fund maps hold a single amount, in the pair's quote currency. */
function singleAmount(amounts: AmountMap | null | undefined): number {
  // Keys are strings, so they are compared as numbers: { '10': '5', '9': '7' } picks '9' and gives
  // 7. A null, absent or empty map has no first key and gives 0.
  const [first] = Object.keys(amounts ?? {}).sort((a, b) => Number(a) - Number(b));
  return amounts && first !== undefined ? Number(amounts[first]) : 0;
}

/**
 * The key is passed along for callers that need the id. `Number` can be given directly as the
 * transform because it ignores a second argument.
 */
const mapValues = <From, To>(
  record: Record<string, From>,
  transform: (value: From, key: string) => To,
): Record<string, To> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, transform(value, key)]));

/**
 * Keeps both ids, since `id` names the position and `botId` the bot behind it. `Number` reads a
 * null price as 0, so 0 can mean that there is no price yet.
 */
export const isolatedMarginPositionTransformer = (
  position: ServerPosition,
): IsolatedMarginPosition => {
  const { bot } = position;
  const config = bot.strat_config;
  return {
    id: position.id,
    botId: bot.id,
    isLiquidated: position.is_liquidated,
    leverage: config.leverage,
    closedAt: bot.deleted_at || null,
    createdAt: bot.created_at || new Date().toISOString(),
    initialFund: singleAmount(bot.initial_funds),
    guarantee: singleAmount(bot.transferred_funds),
    liquidPrice: Number(position.liquidation_price),
    pairId: config.pair_id,
    status: position.status,
    openPrice: Number(position.entry_price),
    closePrice: Number(position.closing_price),
    openingPercent: position.fill_percentage,
    currentValueRials: Number(bot.current_value_rials),
    orderSide: orderSideDTO(config.order_side),
    accountId: bot.account_id,
    balances: [],
    riskRatio: Number(position.account_ratio || 0),
    botStatus: bot.status,
    closingPercent: position.closing_fill_percentage || 0,
    transferredBackBalances: bot.transferred_back_balances
      ? mapValues(bot.transferred_back_balances, Number)
      : null,
    closeBalances: mapValues(position.balances ?? {}, (balance, id) =>
      userFundDetailBalanceTransformer({ ...balance, currency_id: Number(id) }),
    ),
    takeProfitPrice: config.takeprofit_price,
    stopLossPrice: config.stoploss_price,
    userClosePrice: config.user_close_price,
    userEntryPrice: config.user_entry_price,
    closedBy: position.closed_by,
  };
};

/**
 * `count` is the server's figure, not the length of `positions`. Without a page the result is an
 * empty list, a count of 0 and no next page.
 */
export const getOpenPositionsDTO = (page?: ServerPositionPage | null): PositionPage => ({
  positions: readRows(page?.items ?? [], isolatedMarginPositionTransformer),
  count: page?.count ?? 0,
  next: page?.next_page ?? null,
});

/**
 * The keys of `leverages` decide which pairs appear; a pair found only in `range_options` is left
 * out.
 */
export const getIsolatedMarginConfigDTO = (
  config: ServerIsolatedMarginConfig,
): IsolatedMarginConfig => ({
  leveragePairs: mapValues(config.leverages, (leverage, pairId) => ({
    maxLeverage: leverage.max_leverage,
    liquidationRatio: Number(leverage.liquidation_ratio),
    minInvest: Number(config.range_options[pairId]?.minimum_fund_in_rials),
    maxPositionSize: Number(config.range_options[pairId]?.maximum_position_in_rials),
  })),
  positionsConfig: {
    minInvest: Number(config.minimum_fund_in_rials),
    maxPositionSize: Number(config.maximum_position_in_rials),
  },
});
