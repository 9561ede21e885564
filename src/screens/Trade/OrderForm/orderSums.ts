import { EMPTY_STRING, RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { CommissionFees, FeePair } from '#/services/user/types';
import { MathLib } from '#/utils/mathLib';
import { addComma, toFixed } from '#/utils/numberUtils';
import { maxValidation } from '#/utils/validationUtils';

/*
 * The sums of an order form. What a purchase at market price asks for is an amount to spend, so its
 * amount is in the quote currency; every other amount is in the base currency.
 */

export type OrderSide = 'BUY' | 'SELL';
export type OrderType = 'LIMIT' | 'MARKET';
type Amount = number | string;
type Kind = { side: OrderSide; type: OrderType };

export const TRADE_ERRORS = { LOW_FUND: 'lowFund' } as const;

/** Least trade of a day, in the quote currency, at which a market takes market orders. */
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

/** An empty text instead of nothing, so that the field shows its name again. */
const fieldText = (value: number, precision: number): string =>
  value === 0 ? '' : MathLib.applyPrecision(value, precision);

export const CalculatingFunctions = {
  total: (price: Amount, amount: Amount, precision: number): string =>
    fieldText(MathLib.mul(price, amount), precision),
  amount: (total: Amount, price: Amount, precision: number): string =>
    fieldText(Number(price) ? MathLib.div(total, price) : 0, precision),
};

/** Undefined is not known, which is not nothing. */
type Fund = {
  availableFund?: number;
  /** Counts only while credit is on. */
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

/** `totalValue` is what a purchase costs. While the balance is not known, the exchange is the judge. */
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

/** To the last digit, while the total that a form shows is cut: it must not seem to fit the balance. */
export const purchaseCost = ({
  type,
  price,
  amount,
}: {
  type: OrderType;
  price: Amount;
  amount: Amount;
}): Amount => (type === 'MARKET' ? amount : MathLib.mul(price, amount));

/** What an order takes out of the account, in the currency that it spends. */
export const orderValue = ({
  side,
  type,
  amount,
  total,
}: Kind & { amount: Amount; total: Amount }): Amount =>
  side === 'BUY' && type === 'LIMIT' ? total : amount;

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
  /** Least worth of an order in the quote currency. */
  leastValue: number;
  precision: number;
};

/** Where the plus and minus buttons of the amount start: an empty field starts at the least order. */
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

/** Shares, not per cent. A limit order may fill as maker or as taker, so it is given their middle. */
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

/** In the currency that is received. */
export const commissionAmount = ({
  side,
  type,
  price,
  amount,
  total,
  fee,
}: CommissionInput): number => {
  const received = {
    BUY: () => (type === 'LIMIT' ? amount : price ? MathLib.div(amount || 0, price) : 0),
    SELL: () => (type === 'LIMIT' ? total : MathLib.mul(amount || 0, price)),
  }[side]();
  return MathLib.mul(received || 0, fee);
};

/** Small commissions keep their first digits that are not zero, as far as two more decimals go. */
export const commissionText = (commission: number, precision: number): string => {
  const value = Number(MathLib.applyPrecision(commission, precision, true));
  return addComma(value, { precision: value ? precision + 2 : precision });
};
