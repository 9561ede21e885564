import type { ActivateInputValue } from '#/components';
import { IsolatedMarginFunctions } from '#/models/isolatedMarginFunctions';
import type { OpenPositionRequest, OrderSide } from '#/services/isolatedMargin/types';
import { MathLib } from '#/utils/mathLib';
import {
  ISOLATED_MARGIN_ERROR_MESSAGES,
  type IsolatedMarginFormField,
  type PositionOptionals,
} from '../constants';

const { MIN_INVESTMENT, MAX_INVESTMENT, NOT_ENOUGH_FUND } = ISOLATED_MARGIN_ERROR_MESSAGES;

/** An empty guarantee is invalid even if the minimum is 0. */
export const minInvestmentValidation = (value: string, minInvest = 0) =>
  value === '' || (Number(value) || 0) < minInvest ? MIN_INVESTMENT : undefined;

export const maxPositionValidation = (value: string, leverage: number, maxPositionSize = 0) =>
  IsolatedMarginFunctions.calcTotalOrderValue(value, leverage) > maxPositionSize
    ? MAX_INVESTMENT
    : undefined;

export const lowFundValidation = (value: string, available: number) =>
  Number(value) > available ? NOT_ENOUGH_FUND : undefined;

/** The price of an optional setting; undefined while it is switched off or empty. */
export const activePrice = (setting?: ActivateInputValue): number | undefined =>
  setting?.active && setting.value !== '' ? Number(setting.value) : undefined;

/** The expected price of an order: the limit price if that is stricter than the order book's. */
export const limitedPrice = (side: OrderSide, bookPrice: number, limit?: number): number => {
  if (limit === undefined) return bookPrice;
  return side === 'BUY' ? MathLib.min(limit, bookPrice) : MathLib.max(limit, bookPrice);
};

type Precisions = { base: number; quote: number; price: number };

type PositionFiguresInput = {
  side: OrderSide;
  guarantee: string;
  leverage: number;
  /** The best price in the order book for an order of this side. */
  price: number;
  fee: number;
  liquidationRatio: number;
  precision: Precisions;
};

/** Calculates the figures of a position that opens at `price`. */
export const positionFigures = ({
  side,
  guarantee,
  leverage,
  price,
  fee,
  liquidationRatio,
  precision,
}: PositionFiguresInput) => {
  const { calcTotalOrderValue, calcTotalOrderAmount, calcCommission, calcLiquidPrice } =
    IsolatedMarginFunctions;
  const totalOrderValue = calcTotalOrderValue(guarantee, leverage);
  return {
    totalOrderValue,
    totalOrderAmount: calcTotalOrderAmount(totalOrderValue, price, precision.base),
    commission: calcCommission(
      totalOrderValue,
      fee,
      price,
      side,
      side === 'BUY' ? precision.base : precision.quote,
    ),
    liquidPrice: calcLiquidPrice(side, price, leverage, liquidationRatio, precision.price),
  };
};

type PositionOrder = { pairId: number; quoteCurrencyId: number; side: OrderSide; leverage: number };

/** Settings that are switched off are omitted, even if their fields contain a price. */
export const openRequest = (
  { pairId, quoteCurrencyId, side, leverage }: PositionOrder,
  { guarantee, optionals }: IsolatedMarginFormField,
): OpenPositionRequest => ({
  pairId,
  side,
  leverage,
  funds: { [quoteCurrencyId]: guarantee },
  stopLoss: activePrice(optionals.stopLoss),
  takeProfit: activePrice(optionals.takeProfit),
  userEntryPrice: activePrice(optionals.constraintPrice),
});

type PositionPrices = { side: OrderSide; price: number; liquidPrice: number };

/**
 * Finds a stop loss or take profit that is invalid for `side`, for example because it was entered
 * for the other side. Returns its name and a translation key of the `isolatedMargin` namespace.
 */
export const findWrongOptional = (
  { stopLoss, takeProfit }: PositionOptionals,
  { side, price, liquidPrice }: PositionPrices,
) => {
  const { validateStopLoss, validateTakeProfit } = IsolatedMarginFunctions;
  const stopError = validateStopLoss(stopLoss.active, side, liquidPrice, price, stopLoss.value);
  if (stopError) return { name: 'stopLoss', error: stopError } as const;
  const profitError = validateTakeProfit(takeProfit.active, side, price, takeProfit.value);
  return profitError && ({ name: 'takeProfit', error: profitError } as const);
};
