import { EMPTY_STRING, RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { CommissionFees, FeePair } from '#/services/user/types';
import { MathLib } from '#/utils/mathLib';
import { addComma, toFixed } from '#/utils/numberUtils';
import { maxValidation } from '#/utils/validationUtils';

/*
 * Calculations of the order form. The amount of a market buy is the amount to spend, in the quote
 * currency; all other amounts are in the base currency.
 */

export type OrderSide = 'BUY' | 'SELL';
export type OrderType = 'LIMIT' | 'MARKET';
type Amount = number | string;
type Kind = { side: OrderSide; type: OrderType };

export const TRADE_ERRORS = { LOW_FUND: 'lowFund' } as const;

/** The minimum daily trading volume for market orders, in the quote currency. */
export const MINIMUM_RIAL_MARKETS_VOL = 2_000_000_000;
export const MINIMUM_TETHER_MARKETS_VOL = 2_000;

const LEAST_VOLUME: Record<number, number> = {
  [RIAL_CURRENCY_ID]: MINIMUM_RIAL_MARKETS_VOL,
  [TETHER_CURRENCY_ID]: MINIMUM_TETHER_MARKETS_VOL,
};

export const isThinMarket = (quoteCurrencyId: number, dayVolume: number): boolean =>
  dayVolume < (LEAST_VOLUME[quoteCurrencyId] ?? 0);

export const spendsQuoteAmount = ({ side, type }: Kind): boolean =>
  type === 'MARKET' && side === 'BUY';

/** Returns an empty text for 0, so that the field shows its placeholder. */
const fieldText = (value: number, precision: number): string =>
  value === 0 ? '' : MathLib.applyPrecision(value, precision);

export const CalculatingFunctions = {
  total: (price: Amount, amount: Amount, precision: number): string =>
    fieldText(MathLib.mul(price, amount), precision),
  amount: (total: Amount, price: Amount, precision: number): string =>
    fieldText(Number(price) ? MathLib.div(total, price) : 0, precision),
};

/** An undefined amount is unknown, not 0. */
type Fund = {
  availableFund?: number;
  /** Only used with `isCreditEnable`. */
  maxAllowedDebt?: number;
  isCreditEnable: boolean;
};

export const spendable = ({
  availableFund,
  maxAllowedDebt,
  isCreditEnable,
}: Fund): number | undefined => {
  if (!isCreditEnable || availableFund === undefined) return availableFund;
  return maxAllowedDebt === undefined ? undefined : MathLib.add(availableFund, maxAllowedDebt);
};

/**
 * `totalValue` is the cost of a buy order. While the balance is unknown, every amount is valid
 * here, and the server checks it.
 */
export const lowFundValidation = ({
  side,
  amount,
  totalValue,
  ...fund
}: Fund & { side: OrderSide; amount: Amount; totalValue: Amount }) => {
  const most = spendable(fund);
  const isEnough = most === undefined || maxValidation(side === 'SELL' ? amount : totalValue, most);
  return isEnough ? undefined : TRADE_ERRORS.LOW_FUND;
};

/**
 * The exact cost of a buy order. The form's total is truncated, so it could seem to fit a balance
 * that is slightly too low.
 */
export const purchaseCost = ({
  type,
  price,
  amount,
}: {
  type: OrderType;
  price: Amount;
  amount: Amount;
}): Amount => (type === 'MARKET' ? amount : MathLib.mul(price, amount));

/** The amount that an order spends, in the currency that it spends. */
export const orderValue = ({
  side,
  type,
  amount,
  total,
}: Kind & { amount: Amount; total: Amount }): Amount =>
  side === 'BUY' && type !== 'MARKET' ? total : amount;

export const newCreditStr = (
  value: Amount,
  availableFund: number | undefined,
  precision: number,
): string =>
  availableFund === undefined
    ? EMPTY_STRING
    : addComma(Math.max(MathLib.sub(value || 0, availableFund), 0), { precision });

type AmountStart = Kind & {
  amount: string;
  lastPrice?: number;
  /** The minimum value of an order, in the quote currency. */
  leastValue: number;
  precision: number;
};

/**
 * The amount that the plus and minus buttons start from. An empty field starts from the smallest
 * order, or for a market buy from the last price.
 */
export const amountActionStart = ({
  amount,
  lastPrice,
  leastValue,
  precision,
  ...kind
}: AmountStart): number => {
  if (amount) return Number(amount.replace(/,/g, ''));
  if (!lastPrice) return 0;
  return spendsQuoteAmount(kind)
    ? lastPrice
    : toFixed(MathLib.div(leastValue, lastPrice), precision);
};

export type CommissionTag = OrderType | 'ISOLATED_MARGIN';

const feesOf = (fees: CommissionFees, pairId: number, quoteCurrencyId: number): FeePair =>
  fees.specialMarkets[pairId] ??
  fees.quotes[quoteCurrencyId === TETHER_CURRENCY_ID ? 'tether' : 'rial'];

/**
 * The rates are fractions, not percentages. A limit order may be filled as maker or as taker, so it
 * gets the average of both rates.
 */
export const commissionRates = (
  fees: CommissionFees | null | undefined,
  market: { pairId: number; quoteCurrencyId: number },
  side: OrderSide,
  tag: CommissionTag,
) => {
  if (!fees) return { takerFee: 0, averageFee: 0, commissionFee: 0 };
  const { maker, taker } = feesOf(fees, market.pairId, market.quoteCurrencyId);
  const percentOf = (role: FeePair['maker']) =>
    role[side === 'BUY' ? 'buy' : 'sell'][tag === 'ISOLATED_MARGIN' ? 'bot_percent' : 'percent'];
  const takerFee = MathLib.div(percentOf(taker), 100);
  const averageFee = MathLib.div(MathLib.add(percentOf(maker), percentOf(taker)), 200);
  return { takerFee, averageFee, commissionFee: tag === 'MARKET' ? takerFee : averageFee };
};

type CommissionInput = Kind & { price: number; amount: Amount; total: Amount; fee: number };

/** The commission in the currency that the user receives. */
export const commissionAmount = ({
  side,
  type,
  price,
  amount,
  total,
  fee,
}: CommissionInput): number => {
  const received = {
    BUY: () => (type !== 'MARKET' ? amount : price ? MathLib.div(amount || 0, price) : 0),
    SELL: () => (type !== 'MARKET' ? total : MathLib.mul(amount || 0, price)),
  }[side]();
  return MathLib.mul(received || 0, fee);
};

/** Shows two more decimals than `precision`, because commissions are small. */
export const commissionText = (commission: number, precision: number): string => {
  const value = Number(MathLib.applyPrecision(commission, precision, true));
  return addComma(value, { precision: value ? precision + 2 : precision });
};
