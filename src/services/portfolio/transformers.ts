/*
 * Turns the server's portfolio answers into the records the app uses. Daily profits are merely
 * renamed, while the charts change from objects keyed by date into lists of points with numeric
 * amounts and percentages. Absent series, ratios and totals are tolerated, so a partial answer
 * still gives a complete record.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { injected } from '#/utils/injected';
import { MathLib } from '#/utils/mathLib';
import type {
  AmountPair,
  DatedAmounts,
  DatedPairs,
  PortfolioCharts,
  PortfolioSeries,
  ProfitDay,
  ServerPortfolioCharts,
  ServerProfitDay,
} from './types';

const RATIO_PRECISION = 2;

export const getPortfolioTransformer = (day: ServerProfitDay): ProfitDay => ({
  rialEquivalent: day.rial_equivalent,
  rialProfit: day.rial_profit,
  unixtime: day.unixtime,
  usdtEquivalent: day.usdt_equivalent,
  usdtProfit: day.usdt_profit,
  yesterdayRial: day.yesterday_rial,
  yesterdayUsdt: day.yesterday_usdt,
});

export const getPortfolioDTO = (days: ServerProfitDay[]): { profits: ProfitDay[] } => ({
  profits: days.map(getPortfolioTransformer),
});

/**
 * A missing total gives undefined for both currencies, not zero, so "unknown" stays apart from
 * "nothing".
 */
export const amountTransformer = (amounts?: AmountPair): Partial<AmountPair> => ({
  rial: amounts?.rial,
  usdt: amounts?.usdt,
});

const truncated = (value: number | string, precision: number): number =>
  Number(MathLib.applyPrecision(value, precision));

/**
 * The server sends fractions: 0.25 becomes 25. A missing ratio counts as 0.
 */
const percent = (ratio: number | string | undefined): number =>
  truncated(MathLib.mul(Number(ratio ?? 0), 100), RATIO_PRECISION);

export function transformPortfolioData(charts: ServerPortfolioCharts): PortfolioSeries {
  // A currency without a known precision is cut to whole units.
  const rialPrecision = injected.precisionOf(RIAL_CURRENCY_ID) ?? 0;
  const tetherPrecision = injected.precisionOf(TETHER_CURRENCY_ID) ?? 0;

  // Ratios are looked up by date, not by position, so the amounts decide which points exist. A
  // null or absent series gives an empty list.
  const series = <Ratios>(
    amounts: DatedPairs | null | undefined,
    ratiosOf: (date: string) => Ratios,
  ): (DatedAmounts & Ratios)[] =>
    Object.entries(amounts ?? {}).map(([date, { rial, usdt }]) => ({
      date,
      rialAmount: truncated(rial, rialPrecision),
      usdtAmount: truncated(usdt, tetherPrecision),
      ...ratiosOf(date),
    }));

  // Assets have no ratio of their own; the constant 0 gives them the same shape as the cumulative
  // points.
  return {
    assets: series(charts.assets, () => ({ ratio: 0 })),
    dailyPnl: series(charts.daily_pnl, (date) => ({
      rialRatio: percent(charts.daily_pnl_ratio_total?.[date]?.rial),
      usdtRatio: percent(charts.daily_pnl_ratio_total?.[date]?.usdt),
    })),
    cumulativePnl: series(charts.cumulative_pnl, (date) => ({
      ratio: percent(charts.cumulative_pnl_ratio?.[date]),
    })),
  };
}

export const getChartsGeneralDTO = (charts: ServerPortfolioCharts): PortfolioCharts => ({
  data: transformPortfolioData(charts),
  transactions: {
    totalWithdraws: amountTransformer(charts.total_withdraws),
    totalDeposits: amountTransformer(charts.total_deposits),
  },
});
