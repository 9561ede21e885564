/*
 * Feeds hand-made server records to transformers of several services and checks the odd cases:
 * missing fields, nulls, numbers sent as texts and rows of an unexpected form. The transformers
 * are called directly, without a request. Many inputs are cast to the server types because they
 * break them on purpose. `toMatchObject` compares just the fields named, so the others may change
 * freely.
 */
import { getBotLeaderboardDTO } from './bot/spotGridTransformers';
import type { ServerSpotGridLeaderboardRow } from './bot/types';
import { getCurrenciesDTO, getNavHistoryDTO, getPairsDTO } from './core/dto';
import { currencyTransformer } from './core/transformers';
import type { ServerCurrency, ServerNavDay, ServerPair } from './core/types';
import {
  fundTransformer,
  getReferralBonusesDTO,
  getSingleFundDTO,
  withdrawTransformer,
} from './fund/transformers';
import type { ServerFund, ServerWithdraw } from './fund/types';
import { liquidationBalanceDTO } from './margin/transformers';
import { networkTransformer } from './transaction/transformers';
import type { ServerNetwork } from './transaction/types';
import { getNotificationsDTO } from './user/notifications';
import { orderTransformer } from './user/orders';
import { getReferralLinksDTO } from './user/referral';
import type { ServerOrder } from './user/types';
import { userFundDetailBalanceTransformer } from './wallet/transformers';
import type { ServerFundBalance } from './wallet/types';

// Available is total less in order. The match is exact, so 0.3 - 0.1 must give 0.2 and not the
// 0.19999999999999998 of plain subtraction. A missing field gives NaN, which marks the amount as
// unknown, while null counts as 0.
test.each([
  [
    { currency_id: 9, total_nr: 0.3, in_order_nr: 0.1 },
    { inOrder: 0.1, available: 0.2 },
  ],
  [
    { currency_id: 9, total_nr: 100 },
    { total: 100, inOrder: Number.NaN, available: Number.NaN },
  ],
  [
    { currency_id: 9, total_nr: 100, in_order_nr: null },
    { inOrder: 0, available: 100 },
  ],
  [{ currency_id: 9, in_order_nr: 0 } as ServerFund, { total: Number.NaN, available: Number.NaN }],
])('fund %j', (fund, record) => {
  expect(fundTransformer(fund)).toMatchObject(record);
});

test.each([null, undefined, { status: 0 }])(
  'an answer with %j for a list has no rows',
  (answer) => {
    // The cast lets one value pass as the payload of three different transformers.
    const payload = answer as never;
    const meta = { pagination: { count: 0 } };
    expect([
      getReferralLinksDTO(payload).links,
      getReferralBonusesDTO(payload, meta).dataList,
      getNotificationsDTO(payload, meta).dataList,
    ]).toEqual([[], [], []]);
  },
);

// The summary holds currency 9 alone, yet the result is a fund of currency 2 with a total of 0, so
// callers need no check for a missing fund.
test('a currency that the summary lacks reads as no rials', () => {
  expect(getSingleFundDTO([{ currency_id: 9, total_nr: 5 }], 1).fund).toMatchObject({
    currencyId: 2,
    total: 0,
  });
});

test('balances come as texts, and may lack parts', () => {
  // The balance has no amount in order; it is derived as 0.3 - 0.1 = 0.2. A null debt reads as 0.
  const balance = { total_amount: '0.3', available_amount: '0.1', debt_amount: null };
  expect(userFundDetailBalanceTransformer(balance as ServerFundBalance)).toMatchObject({
    total: 0.3,
    available: 0.1,
    inOrder: 0.2,
    debt: 0,
  });
});

test('a liquidation shows what was held before and after it', () => {
  const record = (currency_id: number, total_amount: number) => ({
    currency_id,
    total_amount,
    debt_amount: 1,
  });
  // The first list is the state before, the second after. Currency 2 is gone afterwards, so its
  // final values are null; currency 1 is new, so its initial values are 0.
  const balances = liquidationBalanceDTO(
    [record(2, 5), record(9, 6)],
    [record(9, 7), record(1, 8)],
    {
      9: { buy: 10, sell: 11 },
    },
  );
  expect(balances).toMatchObject({
    2: { initialTotal: 5, initialDebt: 1, finalTotal: null, finalDebt: null },
    9: { initialTotal: 6, finalTotal: 7, buyPrice: 10, sellPrice: 11 },
    // This currency was bought by the liquidation itself.
    1: { initialTotal: 0, initialDebt: 0, finalTotal: 8, finalDebt: 1 },
  });
});

test('an order of unknown state, with odd values', () => {
  const prices = { order_price_nr: 8, average_price_nr: 9 };
  // The pair id arrives as a text and must become a number, and an unreadable percentage becomes
  // 0. Despite its name, `created_at_ms` is in seconds: 5 becomes 5000.
  const order = { ...prices, pair_id: '11', status: { id: 7 }, percent_num: 'x', created_at_ms: 5 };
  expect(orderTransformer(order as unknown as ServerOrder)).toMatchObject({
    pairId: 11,
    status: undefined,
    price: 8,
    executedPrice: 9,
    percent: 0,
    createdAtMS: 5000,
    orderType: undefined,
  });
});

test('a withdrawal without an English status keeps the Persian one', () => {
  const withdraw = { status: { en_name: '', fa_name: 'لغو' } } as ServerWithdraw;
  expect(withdrawTransformer(withdraw).status).toEqual({ en: 'لغو', fa: 'لغو' });
});

test('a network that takes only withdrawals for now', () => {
  const flags = { deposit_temporarily_suspended: 1, withdraw_temporarily_suspended: 0 };
  expect(networkTransformer(flags as ServerNetwork)).toMatchObject({
    depositSuspended: true,
    withdrawSuspended: false,
  });
});

test('net asset values: the latest week, newest first', () => {
  const days = Array.from(
    { length: 9 },
    (_, i) => ({ day: i + 1, nav_in_irr: '' }) as ServerNavDay,
  );
  // Of days 1 to 9 the last seven remain, reversed: 9 down to 3.
  const { history } = getNavHistoryDTO({ nav_history: days });
  expect(history.map(({ day }) => day)).toEqual([9, 8, 7, 6, 5, 4, 3]);
  expect(history[0].pairId).toBe(2);
  // The chart shows NaN as a gap; 0 would be a fall in value.
  expect(history[0].navInIRR).toBeNaN();
});

test('a currency as the server may send it', () => {
  // Underscores and hyphens become spaces in the English name, but the Persian name keeps its
  // underscore.
  const currency = { name: { en: 'A_b-c', fa: 'آ_ب' }, deposit: 0, withdraw: 1 };
  expect(currencyTransformer(currency as ServerCurrency)).toMatchObject({
    name: { en: 'A b c', fa: 'آ_ب' },
    relatedPairs: [],
    rialRelatedPair: 0,
    hasDeposit: false,
    hasWithdraw: true,
  });
});

test('a currency or market with a gap keeps what is known of it, and an unreadable one costs itself only', () => {
  const side = (id: number) => ({ id, precision: 0, symbol: { en: 'x', fa: null } });
  // Currency 9 has no precision and gets 8, while the 0 of currency 4 is a real value that the
  // fallback must not replace.
  const { currencies } = getCurrenciesDTO({
    currencies: [{ id: 9 }, { id: 4, precision: 0 }, null, {}] as ServerCurrency[],
  });
  expect(currencies).toMatchObject({ 9: { symbol: '', precision: 8 }, 4: { precision: 0 } });
  const pair = { id: 2, base_currency: side(9), quote_currency: side(2) };
  // The first pair lacks its currencies and is dropped. The second keeps `serverIdx` 1, its place
  // in the server's list, not among the pairs that remain.
  const { pairs } = getPairsDTO({ pairs: [{ id: 1 }, pair] as ServerPair[] });
  expect(Object.keys(pairs)).toEqual(['2']);
  expect(pairs[2]).toMatchObject({ serverIdx: 1, baseCurrency: { symbol: { en: 'x', fa: '' } } });
});

test('a leader that still runs has no end, and a row of another form takes no other with it', () => {
  // This row has no `copy_attributes` and is dropped. The complete one keeps id 1, its index in
  // the answer.
  const row = { pair_id: 11, started_at: '2025-01-01T00:00:00Z', ended_at: null };
  const copy_attributes = { grid_number: 12, lower_price: 1, upper_price: 2 };
  const rows = [row, { ...row, copy_attributes }] as ServerSpotGridLeaderboardRow[];
  expect(getBotLeaderboardDTO(rows)).toMatchObject([{ id: 1, endedAt: undefined }]);
});
