/*
 * Lists, submits, cancels and exports the user's orders and reads the turnover and fees. Filters
 * and orders are translated into the server's names and codes on the way out, and the DTOs
 * translate the answers back, with the two status tables covering one direction each. The type of
 * a new order decides both its path and, together with its source, its base URL.
 */
import { chapar, setPaginationQueries } from '../chapar/chapar';
import { paginationDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { ChaparMeta, PagedList } from '../chapar/types';
import type { Side } from '../core/types';
import { ORDER_STATUS_CLIENT_SERVER_MAP, ORDER_STATUS_SERVER_CLIENT_MAP } from './constants';
import type {
  CommissionFees,
  FeePair,
  OrderFilter,
  OrderRecord,
  OrderRequest,
  ServerOrder,
  TurnOver,
} from './types';

export const GET_ORDERS_EP = 'users/me/main-orders3';
/**
 * The order type is part of the path: 'MARKET' gives users/me/orders/market.
 */
export const SUBMIT_ORDER_EP = (type: string) => `users/me/orders/${type.toLowerCase()}`;
export const CANCEL_ORDER_EP = (orderId: number) => `users/me/orders/${orderId}/cancel`;
export const EXPORT_USER_ORDERS_EP = 'users/me/export_user_transactions';
/**
 * The queries are fixed in the path, so `getTurnOver` passes none of its own.
 */
export const GET_TURN_OVER_EP = 'users/me/orders/turnover?readable=0&days=30&pa=1';
export const GET_COMMISSION_FEE = 'user/fee';

/**
 * The prices read with `Number` have no fallback: null becomes 0 and undefined becomes NaN.
 * `percent` does have one, so NaN ends up as 0. A status id of 4 gives 'PARTIALLY_EXECUTED'; an
 * unlisted id or an absent status gives undefined. `isMargin` is fixed to false, whatever the
 * account.
 */
export const orderTransformer = (order: ServerOrder): OrderRecord => ({
  id: order.id,
  pairId: Number(order.pair_id),
  stopPrice: Number(order.stop_price),
  limitPrice: Number(order.limit_price),
  stopLimitPrice: Number(order.stop_limit_price),
  netReceived: order.net_received_nr,
  side: order.type_en?.toUpperCase() as Side | undefined,
  orderType: order.type_v2_all_lang?.en?.toUpperCase(),
  // The exchange sends seconds in this field.
  createdAtMS: order.created_at_ms * 1000,
  amount: order.amount_nr,
  price: order.order_price_nr,
  executedPrice: order.average_price_nr,
  filled: order.filled_nr,
  commission: order.commission_nr,
  percent: Number(order.percent_num) || 0,
  isMargin: false,
  accountId: order.account_id,
  status: order.status && ORDER_STATUS_SERVER_CLIENT_MAP[order.status.id],
  totalPayment: order.total_payment_nr,
  amountQuote: order.amount_quote_nr,
});

export const getOrdersDTO = (
  payload: ServerOrder[] | undefined,
  { pagination }: ChaparMeta,
): PagedList<OrderRecord> => ({
  dataList: readRows(payload ?? [], orderTransformer),
  pagination: paginationDTO(pagination),
});

export const submitOrderDTO = (payload: { orderId: number }) => ({
  order: { orderId: payload.orderId },
});

/**
 * Copies the three members by name, so other fields of the answer do not reach the app's state.
 */
export const getTurnOverDTO = (payload: TurnOver): { turnOver: TurnOver } => ({
  turnOver: {
    volume: payload.volume,
    nextLevelTurnover: payload.nextLevelTurnover,
    ninetyDayTurnover: payload.ninetyDayTurnover,
  },
});

/**
 * Keeps just the two rates and drops whatever else the server puts into the pair.
 */
const feePair = ({ maker, taker }: FeePair): FeePair => ({ maker, taker });

/**
 * `special_markets` may be missing and then gives an empty object, but `quotes` must be there. The
 * keys are pair ids as text, since object keys are strings.
 */
export const getCommissionFeeDTO = (payload: {
  quotes: { rial: FeePair; tether: FeePair };
  special_markets?: Record<string, FeePair>;
}): CommissionFees => ({
  quotes: { rial: feePair(payload.quotes.rial), tether: feePair(payload.quotes.tether) },
  specialMarkets: Object.fromEntries(
    Object.entries(payload.special_markets ?? {}).map(([pairId, fee]) => [pairId, feePair(fee)]),
  ),
});

/**
 * Filters that are not set stay undefined. `isBuy` is a list with one entry: BUY gives [true],
 * SELL gives [false]. States go out as codes, so ['OPEN', 'FAILED'] becomes [1, 6]. An `accountId`
 * of 0 counts as no account filter.
 */
const ordersBody = (filter: OrderFilter) => ({
  ...setPaginationQueries(filter),
  states: filter.states?.map((state) => ORDER_STATUS_CLIENT_SERVER_MAP[state]),
  pairs: filter.pairs,
  currencies: filter.currencies,
  isBuy: filter.side && [filter.side === 'BUY'],
  account_ids: filter.accountId ? [filter.accountId] : undefined,
  market_type: filter.marketType,
  submitter_types: filter.isLiquid ? ['liquid'] : undefined,
});

export const userOrderOperations = {
  // A POST only because the filter travels in the body, hence `readsOnly`. Without an argument, no
  // filter applies.
  getOrders: (filter: OrderFilter = {}) =>
    chapar.sendChapar(GET_ORDERS_EP, {
      method: 'post',
      readsOnly: true,
      setToken: true,
      body: ordersBody(filter),
      dto: getOrdersDTO,
    }),

  // Market orders use the V2 base URL, except those from 'easy-trade', which go to the same one as
  // the other types. In the body, `type` is the side ('buy' or 'sell'); the order type appears
  // only in the path.
  submitOrder: (order: OrderRequest) =>
    chapar.sendChapar(SUBMIT_ORDER_EP(order.type), {
      method: 'post',
      baseUrlType:
        order.type === 'MARKET' && order.source !== 'easy-trade'
          ? 'MAIN_API_URL_V2'
          : 'MAIN_API_URL',
      setToken: true,
      body: {
        price: order.price,
        amount: order.amount,
        pair_id: order.pairId,
        type: order.side.toLowerCase(),
        account_id: order.accountId,
        allow_debt: order.isCreditEnable,
      },
      callOnFail: true,
      dto: submitOrderDTO,
    }),

  // The id is in the path, so there is no body.
  cancelOrder: ({ orderId }: { orderId: number }) =>
    chapar.sendChapar(CANCEL_ORDER_EP(orderId), {
      method: 'post',
      setToken: true,
      callOnFail: true,
      callTimingFn: true,
    }),

  /** The user's trades as CSV text. */
  exportUserOrders: () =>
    chapar.sendChapar<string>(EXPORT_USER_ORDERS_EP, { method: 'get', setToken: true }),

  getTurnOver: () =>
    chapar.sendChapar(GET_TURN_OVER_EP, { method: 'get', setToken: true, dto: getTurnOverDTO }),

  getCommissionFee: () =>
    chapar.sendChapar(GET_COMMISSION_FEE, {
      method: 'get',
      baseUrlType: 'MAIN_API_URL_V2',
      setToken: true,
      dto: getCommissionFeeDTO,
    }),
};
