import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { UserFund } from '#/models/userFund';
import { MathLib } from '#/utils/mathLib';

type Balances = readonly UserFund[];

const sum = (balances: Balances, worthOf: (fund: UserFund) => number): number =>
  balances.reduce((total, fund) => MathLib.add(total, worthOf(fund)), 0);

const wholeRials = (amount: number, price: number): number =>
  MathLib.cut(MathLib.mul(amount, price));

const priceOf = ({ currencyId, pairPrice }: UserFund): number =>
  currencyId === RIAL_CURRENCY_ID ? 1 : pairPrice;

const NO_DEBT_RATIO = 1000;
const LEAST_RATIO = 1.1;

/**
 * The gauge's value by risk ratio: it starts with `value` at `from` and falls by `slope` per unit.
 */
const GAUGE = [
  { from: LEAST_RATIO, to: 1.2, value: 100, slope: 300 },
  { from: 1.2, to: 2, value: 70, slope: 40 },
  { from: 2, to: 3, value: 40, slope: 20 },
  { from: 3, to: 5, value: 20, slope: 5 },
  { from: 5, to: 20, value: 10, slope: 0.6 },
];

/** Calculations for the cross-margin wallet, in whole rials at the last prices. */
export const MarginFunctions = {
  totalAssets: (balances: Balances = []) => sum(balances, (fund) => fund.rialEq),

  totalDebt: (balances: Balances = []) => sum(balances, (fund) => fund.debtRialEq()),

  calcTotalBalances: (balances: Balances) => MarginFunctions.totalAssets(balances),

  calcMarginWalletCumulativeData(balances: Balances = [], maxLeverage = 1) {
    const totalAssets = MarginFunctions.totalAssets(balances);
    const totalDebt = MarginFunctions.totalDebt(balances);
    const assetsValue = totalAssets - totalDebt;
    return {
      totalAssets,
      totalDebt,
      assetsValue,
      freeAssetsGuarantee: assetsValue - totalDebt / (maxLeverage || 1),
    };
  },

  /** Total assets divided by total debt, without the interest that is not yet part of the debt. */
  calcRiskRatio(balances: Balances): number {
    const debt = sum(balances, (fund) => wholeRials(fund.debt, priceOf(fund)));
    if (debt === 0) return NO_DEBT_RATIO;
    const assets = sum(balances, (fund) => wholeRials(fund.total, priceOf(fund)));
    return MathLib.cut(MathLib.div(assets, debt), 2);
  },

  /** From 0 (safe) to 100 (close to liquidation). */
  calculateRiskValue(ratio: number): number {
    if (ratio > 0 && ratio < LEAST_RATIO) return 100;
    const range = GAUGE.find(({ from, to }) => ratio >= from && ratio <= to);
    return range ? range.value - range.slope * (ratio - range.from) : 0;
  },
};
