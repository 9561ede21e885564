/*
 * Tests the referral models against a store filled with a few markets. `totalEarned` takes no
 * prices as arguments but looks up pairs and last trades in the store, so both must be dispatched
 * before the first test runs. The remaining tests cover missing figures, the choice of the default
 * link and the unit of a bonus date.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { PairRecord } from '#/services/core/types';
import { referralTransformer, type ServerInviteLink } from '#/services/user/referral';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { findDefaultReferral, Referral, ReferralBonus, UserReferral } from './referral';

/** [pair id, base currency id, quote currency id, last price] */
const MARKETS = [
  [3, 21, TETHER_CURRENCY_ID, 4],
  [7, 21, RIAL_CURRENCY_ID, 50],
  [8, 22, TETHER_CURRENCY_ID, 0.5],
  [11, TETHER_CURRENCY_ID, RIAL_CURRENCY_ID, 100],
  [12, 23, RIAL_CURRENCY_ID, 0],
] as const;

const NOTHING = { en: '', fa: '' };

beforeAll(() => {
  // Only the ids matter for the price lookup, so the symbol stays empty and the records are cast.
  const currency = (currencyId: number) => ({ currencyId, precision: 2, symbol: {} });
  const toPair = (pairId: number, base: number, quote: number) =>
    ({ pairId, baseCurrency: currency(base), quoteCurrency: currency(quote) }) as PairRecord;
  store.dispatch(
    DictionarySlice.setPairs(
      Object.fromEntries(MARKETS.map(([id, base, quote]) => [id, toPair(id, base, quote)])),
    ),
  );
  store.dispatch(
    DictionarySlice.setLastTrades(
      Object.fromEntries(
        MARKETS.map(([pairId, , , price]) => [pairId, { pairId, price, amount: 1, type: 'BUY' }]),
      ),
    ),
  );
});

// Currency 21 has a rial market at 50, so 10 of it earn 500 and its tether market is ignored; with
// 150.75 rials that makes 650.75, cut to 650. Currency 22 goes through tether: 30 × 0.5 × 100 =
// 1,500. Currency 99 has no market and 23 has a price of 0, so both add nothing, and incomes of 0
// or less are filtered out.
test.each([
  [
    'rials as they are, a currency by its rial market',
    [
      [2, 150.75],
      [21, 10],
    ],
    '650',
  ],
  ['by way of tether without a rial market', [[22, 30]], '1,500'],
  [
    'decimals that doubles would lose',
    [
      [2, 0.1],
      [2, 0.2],
      [2, 0.7],
    ],
    '1',
  ],
  [
    'no market, no price, no gain',
    [
      [99, 5],
      [23, 5],
      [2, 0],
      [2, -4],
    ],
    '0',
  ],
  ['nothing earned', [], '0'],
] as [string, [number, number][], string][])('the total earned: %s', (_, income, total) => {
  const info = {
    refCount: 1,
    moreInfoUrl: '',
    referralCode: 'A',
    referrals: income.map(([currencyId, amount]) => ({ currencyId, income: amount })),
  };
  expect(UserReferral.from({ description: NOTHING, referralInfo: info })?.totalEarned()).toBe(
    total,
  );
});

test('an answer without figures is no record', () => {
  // A description alone is not enough to build the model.
  expect(UserReferral.from({ description: NOTHING })).toBeUndefined();
  expect(UserReferral.from(undefined)).toBeUndefined();
});

test('the default link is the chosen one, else the first', () => {
  const link = (invite_code: string, is_default?: number) =>
    new Referral(referralTransformer({ invite_code, is_default } as ServerInviteLink));
  expect(findDefaultReferral([link('A', 0), link('B', 1)])?.inviteCode).toBe('B');
  // Neither a missing flag nor 0 marks a link as default, so the first link is taken.
  expect(findDefaultReferral([link('A'), link('B', 0)])?.inviteCode).toBe('A');
  expect(findDefaultReferral([])).toBeUndefined();
});

test('a bonus is dated from seconds', () => {
  // Months count from 0, so this is 20 March 2024, the first day of the Persian year 1403.
  // Dividing by 1000 gives the seconds that `date` multiplies back.
  const createdAtMs = new Date(2024, 2, 20).getTime() / 1000;
  const bonus = new ReferralBonus({ id: 1, amount: 2, currencyId: 2, createdAtMs });
  expect(bonus.date()).toBe('1403/01/01');
});
