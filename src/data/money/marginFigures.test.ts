/*
 * Checks the wallet's risk ratio, gauge value and free guarantee on small hand-made balances.
 * Ratios are compared exactly, so a change in where amounts are cut shows up here.
 */
import type { UserFund } from '#/models/userFund';
import { MarginFunctions } from './marginFigures';

const RIAL = 2;
const TETHER = 9;

/**
 * The rial's `pairPrice` is 0, so `calcRiskRatio` has to count rials at 1 by itself.
 */
const fund = (currencyId: number, total: number, debt: number, pairPrice = 1) =>
  ({
    currencyId,
    total,
    debt,
    // The rial has no market of its own.
    pairPrice: currencyId === RIAL ? 0 : pairPrice,
    rialEq: Math.floor(total * pairPrice),
    debtRialEq: () => Math.floor(debt * pairPrice),
  }) as UserFund;

// Half a unit at a price of 3 is 1.5, cut to a debt of 1 rial, so the ratio is 3 / 1 = 3.
test.each([
  ['nothing owed', [], 1000],
  ['rials alone', [fund(RIAL, 2_000_000, 1_000_000)], 2],
  ['a debt in tether', [fund(RIAL, 7_000_000, 0), fund(TETHER, 0, 10, 600_000)], 1.16],
  ['a little less behind it', [fund(RIAL, 6_900_000, 0), fund(TETHER, 0, 10, 600_000)], 1.15],
  ['cut, not rounded', [fund(RIAL, 12_599, 10_000)], 1.25],
  ['a debt of half a unit, in whole rials', [fund(RIAL, 3, 0), fund(5, 0, 0.5, 3)], 3],
  ['a debt without a price behind it', [fund(RIAL, 0, 5), fund(5, 100, 0, 0)], 0],
])('risk ratio: %s', (_case, balances, ratio) => {
  expect(MarginFunctions.calcRiskRatio(balances)).toBe(ratio);
});

test('the needle stands at the dangerous end when liquidation is near, and at the safe one without debt', () => {
  const needles = [0, 0.5, 1.09, 1.1, 1.25, 2, 2.01, 3, 5, 20, 25, 1000, Number.NaN].map((ratio) =>
    Number(MarginFunctions.calculateRiskValue(ratio).toFixed(6)),
  );
  // A ratio of 2 lies in two ranges and the first one wins: 70 - 40 * 0.8 = 38.
  expect(needles).toEqual([0, 100, 100, 100, 68, 38, 39.8, 20, 10, 1, 0, 0, 0]);
});

test('what can still be borrowed against depends on the greatest leverage', () => {
  const balances = [fund(RIAL, 1000, 400)];
  const free = [4, 0, undefined].map(
    (leverage) =>
      MarginFunctions.calcMarginWalletCumulativeData(balances, leverage).freeAssetsGuarantee,
  );
  // The net value is 600: a leverage of 4 takes off 400 / 4 = 100, while 0 and undefined count as
  // 1 and take off 400.
  expect(free).toEqual([500, 200, 200]);
});
