import { MathLib, toPlainText } from '#/utils/mathLib';

/*
 * Calculations and validation for the forms of isolated-margin positions. All arithmetic is
 * decimal, and results with a `precision` are truncated to it.
 */

type Amount = number | string;
type OrderSide = 'BUY' | 'SELL';

/** A translation key in the isolated-margin namespace. */
export type IsolatedMarginError =
  | 'errors.required'
  | 'errors.shortLiquidPriceSl'
  | 'errors.shortOpenPriceSl'
  | 'errors.longLiquidPriceSl'
  | 'errors.longOpenPriceSl'
  | 'errors.shortOpenPriceTp'
  | 'errors.shortMinTp'
  | 'errors.longOpenPriceTp';

/**
 * Safety margins of the server's liquidation formula: `ratioMargin` is added to the pair's
 * liquidation ratio, and the price is multiplied by `priceFactor`.
 */
const LONG = { ratioMargin: 0.005, priceFactor: 1.003 };
const SHORT = { ratioMargin: 0.001, priceFactor: 0.999 };

const longLiquidPrice = (price: number, leverage: number, ratio: number) => {
  const owed = MathLib.sub(MathLib.mul(leverage, MathLib.add(ratio, LONG.ratioMargin)), 1);
  return MathLib.div(MathLib.mul(owed, MathLib.mul(price, LONG.priceFactor)), leverage);
};

const shortLiquidPrice = (price: number, leverage: number, ratio: number) =>
  MathLib.div(
    MathLib.mul(MathLib.add(leverage, 1), MathLib.mul(price, SHORT.priceFactor)),
    MathLib.mul(leverage, MathLib.add(ratio, SHORT.ratioMargin)),
  );

const calcTotalOrderValue = (guarantee: Amount, leverage: Amount): number =>
  MathLib.mul(guarantee || 0, leverage || 0);

const validateConstraint = (active: boolean, value: Amount): IsolatedMarginError | undefined =>
  active && value === '' ? 'errors.required' : undefined;

export const IsolatedMarginFunctions = {
  calcTotalOrderValue,

  calcTotalOrderAmount: (orderValue: Amount, price: Amount, precision = 0): number =>
    Number(MathLib.applyPrecision(MathLib.div(orderValue, price), precision)),

  /** A long pays its commission in the base currency, a short in the quote currency. */
  calcCommission: (
    orderValue: Amount,
    fee: number | undefined,
    price: Amount = 0,
    side: OrderSide = 'BUY',
    precision = 0,
  ): string =>
    MathLib.applyPrecision(
      MathLib.div(MathLib.mul(orderValue, fee ?? 0), side === 'BUY' ? price : 1),
      precision,
    ),

  calcLiquidPrice: (
    side: OrderSide,
    price: number,
    leverage: number,
    liquidationRatio: number,
    precision = 0,
  ): number =>
    Number(
      toPlainText(
        (side === 'BUY' ? longLiquidPrice : shortLiquidPrice)(price, leverage, liquidationRatio),
        precision,
      ),
    ),

  validateConstraint,

  /** The stop loss must lie between the price and the liquidation price. */
  validateStopLoss: (
    active: boolean,
    side: OrderSide,
    liquidPrice: number,
    price: number,
    value: Amount,
  ): IsolatedMarginError | undefined => {
    if (!active || value === '') return validateConstraint(active, value);
    const stop = Number(value);
    if (side === 'SELL') {
      if (stop >= liquidPrice) return 'errors.shortLiquidPriceSl';
      return stop <= price ? 'errors.shortOpenPriceSl' : undefined;
    }
    if (stop <= liquidPrice) return 'errors.longLiquidPriceSl';
    return stop >= price ? 'errors.longOpenPriceSl' : undefined;
  },

  /** The take profit must not be below the price for a long, nor above it for a short. */
  validateTakeProfit: (
    active: boolean,
    side: OrderSide,
    price: number,
    value: Amount,
  ): IsolatedMarginError | undefined => {
    if (!active || value === '') return validateConstraint(active, value);
    const target = Number(value);
    if (side === 'BUY') return target < price ? 'errors.longOpenPriceTp' : undefined;
    if (target > price) return 'errors.shortOpenPriceTp';
    return target <= 0 ? 'errors.shortMinTp' : undefined;
  },
};
