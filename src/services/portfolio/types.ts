/**
 * Describes the portfolio answers as the server sends them, in snake case, and the camel case
 * records made from them. Amounts may be numbers or texts; in the chart points they have become
 * numbers, while profits and transaction totals keep the server's form.
 */
type Numeric = number | string;

export interface AmountPair {
  rial: Numeric;
  usdt: Numeric;
}

/** Amounts or ratios by date, in the server's order. */
export type DatedPairs = Record<string, AmountPair>;

export interface ServerProfitDay {
  rial_equivalent: Numeric;
  rial_profit: Numeric;
  unixtime: number;
  usdt_equivalent: Numeric;
  usdt_profit: Numeric;
  yesterday_rial: Numeric;
  yesterday_usdt: Numeric;
}

export interface ProfitDay {
  rialEquivalent: Numeric;
  rialProfit: Numeric;
  unixtime: number;
  usdtEquivalent: Numeric;
  usdtProfit: Numeric;
  yesterdayRial: Numeric;
  yesterdayUsdt: Numeric;
}

/**
 * Any part may be absent, and a series may also be null. Ratios here are fractions, not yet
 * percentages.
 */
export interface ServerPortfolioCharts {
  assets?: DatedPairs | null;
  daily_pnl?: DatedPairs | null;
  daily_pnl_ratio_total?: DatedPairs | null;
  cumulative_pnl?: DatedPairs | null;
  cumulative_pnl_ratio?: Record<string, Numeric> | null;
  total_withdraws?: AmountPair;
  total_deposits?: AmountPair;
}

export interface DatedAmounts {
  date: string;
  rialAmount: number;
  usdtAmount: number;
}

export interface DatedAmountsWithRatio extends DatedAmounts {
  /** In percent. */
  ratio: number;
}

export interface DailyPnlPoint extends DatedAmounts {
  /** In percent, as is `usdtRatio`. */
  rialRatio: number;
  usdtRatio: number;
}

export interface PortfolioSeries {
  assets: DatedAmountsWithRatio[];
  dailyPnl: DailyPnlPoint[];
  cumulativePnl: DatedAmountsWithRatio[];
}

export interface PortfolioCharts {
  data: PortfolioSeries;
  transactions: {
    /**
     * Partial, because an absent total leaves both amounts undefined.
     */
    totalWithdraws: Partial<AmountPair>;
    totalDeposits: Partial<AmountPair>;
  };
}

export interface ChartRequest {
  /** "overview" is the whole portfolio, any other value one account. */
  type: string;
  /**
   * Needed unless `type` is "overview", as the account's path contains it.
   */
  accountId?: number;
  /**
   * A bound that is absent or empty is not sent.
   */
  duration: { from?: string; to?: string };
}
