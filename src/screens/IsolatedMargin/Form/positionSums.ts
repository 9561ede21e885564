import type { ActivateInputValue } from '#/components/ActivateInput/ActivateInput';
import { IsolatedMarginFunctions } from '#/models/isolatedMarginFunctions';
import type { OpenPositionRequest, OrderSide } from '#/services/isolatedMargin/types';
import { MathLib } from '#/utils/mathLib';
import {
  ISOLATED_MARGIN_ERROR_MESSAGES,
  type IsolatedMarginFormField,
  type PositionOptionals,
} from '../constants';

const { MIN_INVESTMENT, MAX_INVESTMENT, NOT_ENOUGH_FUND } = ISOLATED_MARGIN_ERROR_MESSAGES;

/** An empty guarantee is too little whatever the least one is. */
export const minInvestmentValidation = (value: string, minInvest = 0) =>
  value === '' || (Number(value) || 0) < minInvest ? MIN_INVESTMENT : undefined;

export const maxPositionValidation = (value: string, leverage: number, maxPositionSize = 0) =>
  IsolatedMarginFunctions.calcTotalOrderValue(value, leverage) > maxPositionSize
    ? MAX_INVESTMENT
    : undefined;

export const lowFundValidation = (value: string, available: number) =>
  Number(value) > available ? NOT_ENOUGH_FUND : undefined;

/** The price of an optional setting; nothing while it is off or empty. */
export const activePrice = (setting?: ActivateInputValue): number | undefined =>
  setting?.active && setting.value !== '' ? Number(setting.value) : undefined;

/** A limit never makes the price of the book better than it is. */
export const limitedPrice = (side: OrderSide, bookPrice: number, limit?: number): number => {
  if (limit === undefined) return bookPrice;
  return side === 'BUY' ? MathLib.min(limit, bookPrice) : MathLib.max(limit, bookPrice);
};

type Precisions = { base: number; quote: number; price: number };

type PositionFiguresInput = {
  side: OrderSide;
  guarantee: string;
  leverage: number;
  /** The price in the book that the order would meet first. */
  price: number;
  fee: number;
  liquidationRatio: number;
  precision: Precisions;
};

/** What a position of that size would be, at the price of the book. */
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

/** Settings that are off are left out, whatever their fields still hold. */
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
 * What was set for one side may not fit the other. Gives the name of the setting that does not, and
 * what is wrong with it, as keys of the isolated-margin texts.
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
