/**
 * Describes liquidations as the server sends them and as the app reads them. Amounts may be
 * numbers or strings and are copied without conversion, so convert them before adding: '1' + 2
 * gives '12'.
 */
type Amount = number | string;

export interface ServerLiquidationBalance {
  currency_id: number;
  total_amount: Amount;
  debt_amount: Amount;
}

export interface ServerLiquidation {
  account_id: number;
  initial_total_amount_rials: Amount;
  initial_debt_amount_rials: Amount;
  initial_ratio: Amount;
  initial_balances?: ServerLiquidationBalance[];
  final_balances?: ServerLiquidationBalance[] | null;
  /** Prices in rials at the time of the liquidation, by currency id. */
  market_prices?: Record<string, { buy: Amount; sell: Amount }>;
  started_at: string;
  ended_at?: string | null;
}

export interface LiquidationBalance {
  initialTotal: Amount;
  initialDebt: Amount;
  /**
   * Null means that no final balance was reported, which differs from an amount of 0.
   */
  finalTotal: Amount | null;
  finalDebt: Amount | null;
  /**
   * Undefined when the liquidation has no market price for the currency.
   */
  buyPrice?: Amount;
  sellPrice?: Amount;
}

export interface LiquidationRecord {
  accountId: number;
  rialTotalAmount: Amount;
  rialDebtAmount: Amount;
  ratio: Amount;
  /** By currency id. */
  balances: Record<number, LiquidationBalance>;
  startedAt: Date;
  endedAt: Date | null;
}
