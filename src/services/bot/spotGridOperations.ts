import { chapar, setPaginationQueries } from '#/services/chapar/chapar';
import type { PageArgs } from '#/services/chapar/types';
import { upperCaseFirstLetter } from '#/utils/stringUtils';
import {
  CHECK_USER_BOT_ACTIVATION,
  GET_BOT_EXECUTED_ORDERS,
  GET_BOT_OPEN_ORDERS,
  GET_SPOT_GRID_LEADER_BOARD,
  GET_USER_BOT,
  GET_USER_BOT_OVERVIEW,
  type Id,
  SPOT_GRID_GET_ACTIVE_BOTS,
  SPOT_GRID_GET_AUTO_PARAMETERS,
  SPOT_GRID_GET_GRID_INFO,
  SPOT_GRID_GET_GRID_NUMBER_RANGE,
  SPOT_GRID_GET_NOT_ACTIVE_BOTS,
  SPOT_GRID_GET_START_PARAMETERS,
  SPOT_GRID_MARKET_ACTIVATION_STATUS,
  SPOT_GRID_SINGLE_BOT,
  SPOT_GRID_START,
  SPOT_GRID_STOP,
} from './endpoints';
import {
  getBotExecutedOrdersDTO,
  getBotLeaderboardDTO,
  getBotUserInfoDTO,
  getOpenOrdersDTO,
  getSpotGridBotsDTO,
  getSpotGridSingleBotDTO,
  getUserBotDTO,
  spotGridGetAutoParametersDTO,
  spotGridGetGridInfoDTO,
  spotGridGetGridNumberRangeDTO,
  spotGridGetStartParametersDTO,
  spotGridMarketActivationStatusDTO,
  spotGridStartDTO,
} from './spotGridTransformers';
import type {
  BotListArgs,
  Numeric,
  SpotGridInvestment,
  SpotGridPriceRange,
  SpotGridStartRequest,
} from './types';

const GET = { method: 'get', baseUrlType: 'API_URL_V2', setToken: true } as const;
const POST = { method: 'post', baseUrlType: 'API_URL_V2', setToken: true } as const;
/** For POST requests that only calculate something and change nothing. */
const RECKON = { ...POST, readsOnly: true } as const;

export const spotGridOperations = {
  checkBotIsAllowed: ({ sId }: { sId: string }) =>
    chapar.sendChapar(CHECK_USER_BOT_ACTIVATION(sId), GET),

  getUserBotOverview: () =>
    chapar.sendChapar(GET_USER_BOT_OVERVIEW, { ...GET, dto: getBotUserInfoDTO }),

  getSpotGridBots: ({ status, ...page }: BotListArgs) =>
    chapar.sendChapar(
      {
        url: status === 'active' ? SPOT_GRID_GET_ACTIVE_BOTS : SPOT_GRID_GET_NOT_ACTIVE_BOTS,
        queries: setPaginationQueries(page),
      },
      { ...GET, dto: getSpotGridBotsDTO },
    ),

  getSpotGridSingleBot: ({ botId }: { botId: Id }) =>
    chapar.sendChapar(SPOT_GRID_SINGLE_BOT(botId), { ...GET, dto: getSpotGridSingleBotDTO }),

  getUserBot: ({ id }: { id: number }) =>
    chapar.sendChapar(GET_USER_BOT(id), { ...GET, dto: getUserBotDTO }),

  /** Sends no request and returns undefined while no pair is selected. */
  spotGridGetAutoParameters: async ({ pairId }: { pairId: number }) =>
    pairId === 0
      ? undefined
      : chapar.sendChapar(SPOT_GRID_GET_AUTO_PARAMETERS, {
          ...RECKON,
          body: { pair_id: pairId },
          dto: spotGridGetAutoParametersDTO,
        }),

  spotGridGetGridInfo: ({
    pairId,
    gridNumber,
    lowerPrice,
    upperPrice,
  }: SpotGridPriceRange & { gridNumber: Numeric }) =>
    chapar.sendChapar(SPOT_GRID_GET_GRID_INFO, {
      ...RECKON,
      body: {
        pair_id: pairId,
        grid_number: gridNumber,
        lower_price: lowerPrice,
        upper_price: upperPrice,
      },
      dto: spotGridGetGridInfoDTO,
    }),

  spotGridGetGridNumberRange: ({ pairId, lowerPrice, upperPrice }: SpotGridPriceRange) =>
    chapar.sendChapar(SPOT_GRID_GET_GRID_NUMBER_RANGE, {
      ...RECKON,
      body: { pair_id: pairId, lower_price: lowerPrice, upper_price: upperPrice },
      dto: spotGridGetGridNumberRangeDTO,
    }),

  /** Rejects on failure. */
  spotGridGetStartParameters: (request: SpotGridInvestment) =>
    chapar.sendChapar(SPOT_GRID_GET_START_PARAMETERS, {
      ...RECKON,
      body: {
        pair_id: request.pairId,
        base_investment: request.baseInvestment || 0,
        grid_number: request.gridNumber || 0,
        lower_price: request.lowerPrice || 0,
        quote_investment: request.quoteInvestment || 0,
        upper_price: request.upperPrice || 0,
      },
      throwError: true,
      dto: spotGridGetStartParametersDTO,
    }),

  spotGridStart: (request: SpotGridStartRequest) =>
    chapar.sendChapar(SPOT_GRID_START, {
      ...POST,
      body: {
        pair_id: request.pairId,
        base_investment: request.baseInvestment,
        grid_number: request.gridNumber,
        lower_price: request.lowerPrice,
        quote_investment: request.quoteInvestment,
        upper_price: request.upperPrice,
        hunt_price_lower_percent: request.lowerHuntingPrice,
        hunt_price_upper_percent: request.upperHuntingPrice,
      },
      dto: spotGridStartDTO,
    }),

  /** `type` selects the funds that return to the main account; the app only uses "both". */
  spotGridStop: ({ id, type }: { id: number; type: string }) =>
    chapar.sendChapar(SPOT_GRID_STOP(id), {
      ...POST,
      body: { withdraw_method: upperCaseFirstLetter(type) },
    }),

  getBotOpenOrders: ({ id }: { id: Id }) =>
    chapar.sendChapar(GET_BOT_OPEN_ORDERS(id), { ...GET, dto: getOpenOrdersDTO }),

  getBotExecutedOrders: ({ id, ...page }: PageArgs & { id: Id }) =>
    chapar.sendChapar(
      { url: GET_BOT_EXECUTED_ORDERS(id), queries: setPaginationQueries(page) },
      { ...GET, dto: getBotExecutedOrdersDTO },
    ),

  getBotLeaderboard: () =>
    chapar.sendChapar(GET_SPOT_GRID_LEADER_BOARD, { ...GET, dto: getBotLeaderboardDTO }),

  spotGridMarketActivationStatus: ({ pairId }: { pairId: number }) =>
    chapar.sendChapar(SPOT_GRID_MARKET_ACTIVATION_STATUS, {
      ...RECKON,
      body: { pair_id: pairId },
      dto: spotGridMarketActivationStatusDTO,
    }),
};
