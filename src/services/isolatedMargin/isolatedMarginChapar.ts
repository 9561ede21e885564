/*
 * Opens, reads, changes and closes isolated margin positions through `chapar`. The app's camelCase
 * arguments are renamed to the server's fields here, and the replies that carry data are converted
 * by the DTO functions. The id of an opened position is what the later calls need to address it.
 */
import { chapar } from '#/services/chapar/chapar';
import {
  ADD_GUARANTEE_EP,
  BOT_POSITION_EP,
  GET_ISOLATED_MARGIN_CONFIG_EP,
  GET_OPEN_POSITIONS_EP,
  OPEN_POSITION_EP,
  POSITION_EP,
} from './endpoints';
import {
  getIsolatedMarginConfigDTO,
  getOpenPositionsDTO,
  isolatedMarginPositionTransformer,
  openPositionDTO,
} from './transformers';
import type { OpenPositionRequest, PositionFilter, PositionPrices } from './types';

/**
 * `as const` keeps the literal type of `baseUrlType` instead of widening it to string. Each call
 * spreads this object first, so its own options would win over these.
 */
const COMMON = { baseUrlType: 'API_URL_V2', setToken: true } as const;

/** Calls that open, change or close a position reject on failure; the others resolve. */
export const IsolatedMarginChapar = {
  // The side is sent in lower case, so "SELL" goes out as "sell". Stop loss, take profit and entry
  // price are passed on as given, without a check against the side or each other.
  openPosition: (request: OpenPositionRequest) =>
    chapar.sendChapar(OPEN_POSITION_EP, {
      ...COMMON,
      method: 'post',
      body: {
        initial_funds: request.funds,
        strat_config: {
          leverage: request.leverage,
          order_side: request.side.toLowerCase(),
          pair_id: request.pairId,
          stoploss_price: request.stopLoss,
          takeprofit_price: request.takeProfit,
          user_entry_price: request.userEntryPrice,
        },
        strat_type: 'ISOLATED_MARGIN',
      },
      callOnFail: true,
      throwError: true,
      dto: openPositionDTO,
    }),

  // Pages count from 0 in the app and from 1 on the server: a missing page and page 0 both request
  // page 1, and page 2 requests page 3. `open` is sent as the text "true" or "false".
  getOpenPositions: ({ open, pairId, page }: PositionFilter) =>
    chapar.sendChapar(
      {
        url: GET_OPEN_POSITIONS_EP,
        queries: { is_active: String(open), pair_id: pairId, page: (page ?? 0) + 1 },
      },
      { ...COMMON, method: 'get', dto: getOpenPositionsDTO },
    ),

  getPosition: ({ botId }: { botId: number }) =>
    chapar.sendChapar(POSITION_EP(botId), {
      ...COMMON,
      method: 'get',
      dto: isolatedMarginPositionTransformer,
    }),

  // A price of null is passed on as null, which is how a stop loss is removed; it is not the same
  // as leaving the price out. Keep the two apart when building the argument.
  setPositionOptionalParameters: ({ id, ...prices }: PositionPrices) =>
    chapar.sendChapar(POSITION_EP(id), {
      ...COMMON,
      method: 'patch',
      body: {
        stoploss_price: prices.stopLoss,
        takeprofit_price: prices.takeProfit,
        user_close_price: prices.userClosePrice,
        user_entry_price: prices.userEntryPrice,
      },
      throwError: true,
    }),

  // The postfix holds the current time in milliseconds, so calling again later, even with the same
  // amount, sends a different one.
  addGuarantee: ({ id, amount, currencyId }: { id: number; amount: number; currencyId: number }) =>
    chapar.sendChapar(ADD_GUARANTEE_EP(id), {
      ...COMMON,
      method: 'post',
      body: { amount, currency_id: currencyId, txid_postfix: `Transfer_${Date.now()}` },
      throwError: true,
    }),

  // Uses the bots URL, not the margins URL that `getPosition` reads from, though both take the
  // same id.
  closePosition: ({ id }: { id: number }) =>
    chapar.sendChapar(BOT_POSITION_EP(id), {
      ...COMMON,
      method: 'delete',
      callOnFail: true,
      throwError: true,
    }),

  getIsolateMarginConfig: () =>
    chapar.sendChapar(GET_ISOLATED_MARGIN_CONFIG_EP, {
      ...COMMON,
      method: 'get',
      dto: getIsolatedMarginConfigDTO,
    }),
};
