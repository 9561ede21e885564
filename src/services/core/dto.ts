/*
 * Turns whole replies of the core endpoints into the objects that `CoreChapar` returns. The
 * functions here decide what happens to an absent payload, how many rows are kept and whether they
 * are keyed by id; the rows themselves are converted in `transformers`. Lists that go through
 * `readRows` lose an unreadable row without losing the others.
 */
import { arrayToMap } from '#/utils/arrayUtils';
import { readRows } from '../chapar/readRows';
import {
  bannerTransformer,
  commissionLevelTransformer,
  currencyTransformer,
  lastTradeTransformer,
  navHistoryTransformer,
  newsTransformer,
  orderbook2Transformer,
  orderbookTransformer,
  pairTransformer,
  tradeTransformer,
  zoneTransformer,
} from './transformers';
import type {
  BetaServices,
  Orderbook,
  PairFinancial,
  PairStatement,
  ServerBanner,
  ServerBetaServices,
  ServerCommissionLevel,
  ServerCurrency,
  ServerLastTrade,
  ServerNavDay,
  ServerNewsPost,
  ServerOrderbook,
  ServerOrderbookRow,
  ServerPair,
  ServerPairStatement,
  ServerTradeRow,
  ServerZone,
  UserConfigRecord,
} from './types';

const NEWS_COUNT = 5;
const NAV_DAYS = 7;

/** Converts rows to a record keyed by id. Rows that can't be read are skipped. */
const readById = <Row extends { id: number }, Item>(
  rows: readonly Row[] = [],
  read: (row: Row, index: number) => Item,
): Record<number, Item> =>
  Object.fromEntries(
    readRows([...rows.entries()], ([index, row]) => {
      // The error makes `readRows` skip this row alone. Without it, the row would be stored under
      // the key "undefined". An id of 0 is refused as well.
      if (!row.id) throw new Error('A row without its id');
      // `index` is the position in the server's list, counted before rows are skipped: if the
      // second of three rows fails, the others keep 0 and 2. If two rows share an id, the later
      // one wins.
      return [row.id, read(row, index)];
    }),
  );

export const getCurrenciesDTO = (payload?: { currencies?: ServerCurrency[] }) => ({
  currencies: readById(payload?.currencies, currencyTransformer),
});

/**
 * A record with numeric keys iterates by ascending id, so the server's order survives only in
 * `serverIdx`. Pairs sent as 9, 4 iterate as 4, 9, with the indexes 1 and 0.
 */
export const getPairsDTO = (payload?: { pairs?: ServerPair[] }) => ({
  pairs: readById(payload?.pairs, pairTransformer),
});

/**
 * These rows don't say which side they belong to; the caller knows it from the `type` it
 * requested.
 */
export const getOrderbookDTO = (payload?: ServerOrderbookRow[]) => ({
  orderbook: readRows(payload ?? [], orderbookTransformer),
});

/**
 * The rows don't name their side, so each list passes its own to the transformer.
 */
export const getOrderbook2DTO = (payload?: ServerOrderbook): Orderbook => ({
  buys: (payload?.buys ?? []).map((row) => orderbook2Transformer(row, 'BUY')),
  sells: (payload?.sells ?? []).map((row) => orderbook2Transformer(row, 'SELL')),
});

export const getTradesDTO = (payload?: ServerTradeRow[]) => ({
  trades: readRows(payload ?? [], tradeTransformer),
});

export const getZonesDTO = (payload?: ServerZone[]) => ({
  zones: readRows(payload ?? [], zoneTransformer),
});

/**
 * Passed on unchanged, so an absent reply gives an undefined `pairsFinancial` rather than an empty
 * record.
 */
export const getPairsOHLCDTO = (payload: Record<number, PairFinancial>) => ({
  pairsFinancial: payload,
});

/**
 * The reply can be a list or a record, and `Object.values` makes an array of either. The keys of a
 * record are dropped, because `arrayToMap` is given `PairId` from the rows instead.
 */
export const getLastTradesDTO = (
  payload?: Record<string, ServerLastTrade> | ServerLastTrade[],
) => ({
  lastTrades: arrayToMap(Object.values(payload ?? {}), 'PairId', lastTradeTransformer),
});

export const getCommissionLevelsDTO = (payload?: ServerCommissionLevel[]) => ({
  levels: readRows(payload ?? [], commissionLevelTransformer),
});

/**
 * The price comes bare or wrapped: 1500 and an object whose `price` is 1500 both give 1500.
 */
export const getMarketPriceDTO = (payload: number | { price: number }) =>
  typeof payload === 'number' ? payload : payload.price;

export const getBannersDTO = (payload?: ServerBanner[]) => ({
  sliders: readRows(payload ?? [], bannerTransformer),
});

/**
 * The cut comes after reading, so that unreadable posts take up no place. Of seven posts with one
 * unreadable, the first five of the remaining six are returned.
 */
export const getNewsDTO = (payload?: ServerNewsPost[]) => ({
  dataList: readRows(payload ?? [], newsTransformer).slice(0, NEWS_COUNT),
});

/** Returns the latest week, newest day first. The server sends the oldest day first. */
export const getNavHistoryDTO = (payload?: { nav_history?: ServerNavDay[] }) => ({
  history: [...(payload?.nav_history ?? [])]
    .reverse()
    .slice(0, NAV_DAYS)
    .map(navHistoryTransformer),
});

/**
 * Keeps the order of the server and drops everything but the id.
 */
export const getFavMarketsDTO = (payload?: { favorites?: { id: number }[] }) => ({
  favorites: (payload?.favorites ?? []).map(({ id }) => id),
});

/**
 * Without a payload, `enable`, `title` and `version` are undefined, but `questions` is an empty
 * list and can be iterated without a check. This is why the return type makes the other members
 * optional.
 */
export const getPairStatementDTO = (
  payload?: ServerPairStatement,
): { statement: Partial<PairStatement> & Pick<PairStatement, 'questions'> } => ({
  statement: {
    enable: payload?.enable,
    title: payload?.title,
    version: payload?.version,
    questions: (payload?.questions ?? []).map(({ question, answers }) => ({
      question,
      answers: {
        answer1: answers.answer1,
        answer2: answers.answer2,
        answerIndex: answers.answer_index,
      },
    })),
  },
});

/**
 * The server mixes snake case with names such as `stopLoss`, so each service is mapped by hand,
 * and a new one stays invisible until it is added here. Without a status, all members are
 * undefined and count as false in a condition.
 */
export const getBetaServiceDTO = (payload?: {
  services_status?: ServerBetaServices;
}): { betaServices: BetaServices } => {
  const status = payload?.services_status ?? {};
  return {
    betaServices: {
      chart: status.chart,
      club: status.club,
      cryptoBox: status.crypto_box,
      jibitPaymentID: status.jibitPaymentID,
      lastTrades: status.last_trades,
      portfolioV2: status.portfolio_v2,
      stopLoss: status.stopLoss,
      subAccount: status.subaccount,
      websocket: status.websocket,
      cardToCardDeposit: status.card_to_card_deposit,
      doneWithdrawAfterDeposit: status.done_withdraw_after_deposit,
      accountToAccountDeposit: status.account_to_account_deposit,
      ipgDeposit: status.ipg_deposit,
      ordersWebsocket: status.orders_websocket,
      bridgeDeposit: status.bridge_deposit,
    },
  };
};

/**
 * Undefined if the reply has no `config`; no defaults are filled in here.
 */
export const getUserConfigDTO = (payload?: { config?: UserConfigRecord }) => payload?.config;
