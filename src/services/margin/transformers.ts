/*
 * Reshapes the margin replies for the app. The small transformers wrap a bare value or list under
 * a named key. Liquidation history takes more work: for each liquidation, `liquidationBalanceDTO`
 * merges the balances before and after it with the market prices into one record per currency.
 */
import { readDate } from '#/utils/dateUtils';
import { readRows } from '../chapar/readRows';
import type {
  LiquidationBalance,
  LiquidationRecord,
  ServerLiquidation,
  ServerLiquidationBalance,
} from './types';

/**
 * A missing payload gives an undefined `maxLevel`, not 0.
 */
export const getMaxLeverageDTO = (payload?: { max_lever?: number }) => ({
  maxLevel: payload?.max_lever,
});

export const getAllowedTransferIdsDTO = (payload: number[]) => ({ allowedTransferIds: payload });

export const getAllowedTradingPairsDTO = (payload: number[]) => ({ allowedTradingPairs: payload });

/** A currency that was only bought by the liquidation has initial amounts of 0. */
export const liquidationBalanceDTO = (
  initial: ServerLiquidationBalance[] = [],
  final: ServerLiquidationBalance[] | null = [],
  prices: ServerLiquidation['market_prices'] = {},
) => {
  const balances: Record<number, LiquidationBalance> = {};
  // Creates a currency's entry on first use and returns the same one later, so the second loop
  // adds to the first loop's result. With 100 in `initial` and 40 in `final`, one entry ends with
  // `initialTotal` 100 and `finalTotal` 40.
  const balanceOf = (currencyId: number) => {
    balances[currencyId] ??= {
      initialTotal: 0,
      initialDebt: 0,
      finalTotal: null,
      finalDebt: null,
      buyPrice: prices[currencyId]?.buy,
      sellPrice: prices[currencyId]?.sell,
    };
    return balances[currencyId];
  };
  for (const record of initial) {
    Object.assign(balanceOf(record.currency_id), {
      initialTotal: record.total_amount,
      initialDebt: record.debt_amount,
    });
  }
  // The parameter default covers only undefined, so null needs this fallback. Without final
  // balances, `finalTotal` and `finalDebt` stay null.
  for (const record of final ?? []) {
    Object.assign(balanceOf(record.currency_id), {
      finalTotal: record.total_amount,
      finalDebt: record.debt_amount,
    });
  }
  return balances;
};

export const getLiquidationHistoryDTO = (payload?: ServerLiquidation[]): LiquidationRecord[] =>
  readRows(payload ?? [], (liquidation) => ({
    accountId: liquidation.account_id,
    rialTotalAmount: liquidation.initial_total_amount_rials,
    rialDebtAmount: liquidation.initial_debt_amount_rials,
    ratio: liquidation.initial_ratio,
    balances: liquidationBalanceDTO(
      liquidation.initial_balances,
      liquidation.final_balances,
      liquidation.market_prices,
    ),
    startedAt: readDate(liquidation.started_at),
    endedAt: liquidation.ended_at ? readDate(liquidation.ended_at) : null,
  }));
