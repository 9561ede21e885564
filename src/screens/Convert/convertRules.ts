import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { CreatedConvert } from '#/services/convert/types';
import { MathLib } from '#/utils/mathLib';

/** Prices are told for this much of a currency. */
export const INITIAL_QUOTE_AMOUNT = (currencyId: number): number =>
  currencyId === RIAL_CURRENCY_ID ? 1_000_000 : 1;

type Amount = number | string;

/** What the reference amount of a currency costs, when `paid` buys `amount` of it. */
export const referencePrice = (currencyId: number, paid: Amount, amount: Amount): number =>
  MathLib.div(MathLib.mul(INITIAL_QUOTE_AMOUNT(currencyId), paid), amount);

type Side = { currencyId: number; precision: number };

/** The figures of a quote, each cut to the decimals of its currency; zeros without one. */
export const quoteFigures = (
  quoted: Pick<CreatedConvert, 'fromAmount' | 'toAmount'> | null,
  base: Side,
  quote: Side,
) => {
  const { fromAmount, toAmount } = quoted ?? { fromAmount: 0, toAmount: 0 };
  const inBase = (amount: Amount) => MathLib.applyPrecision(amount, base.precision);
  const inQuote = (amount: Amount) => MathLib.applyPrecision(amount, quote.precision);
  return {
    conversionRate: {
      base: inBase(referencePrice(quote.currencyId, fromAmount, toAmount)),
      quote: inQuote(referencePrice(base.currencyId, toAmount, fromAmount)),
    },
    conversionRateBaseOnAmount: { base: inBase(fromAmount), quote: inQuote(toAmount) },
  };
};

/** Whole seconds that a quote still holds, null when it no longer does. */
export const secondsLeft = (expiresAt: number | null, now: number): number | null => {
  const left = (expiresAt ?? 0) * 1000 - now;
  return left > 0 ? Math.floor(left / 1000) : null;
};

/** In seconds. */
const SHORTEST_HOLD = 10;

/**
 * By a clock that is ahead, a quote that has just come may look expired: it can be pressed all the same,
 * and the exchange refuses what has really run out. `now` is the moment of its arrival.
 */
export const heldUntil = (expiresAt: number, now: number): number =>
  Math.max(expiresAt, now / 1000 + SHORTEST_HOLD);

export const CONVERT_ERRORS = {
  REQUIRED: 'REQUIRED',
  MAXIMUM_BASE_ON_FUND: 'MAXIMUM_BASE_ON_FUND',
  MAXIMUM_PER_CONVERT: 'MAXIMUM_PER_CONVERT',
  MAXIMUM_PER_DAY: 'MAXIMUM_PER_DAY',
} as const;

export const CONVERT_ERROR_MESSAGES = {
  REQUIRED: 'convert.requiredField',
  MAXIMUM_BASE_ON_FUND: 'convert.fundLimit',
  MAXIMUM_PER_CONVERT: 'convert.perConvertMaxLimit',
  MAXIMUM_PER_DAY: 'convert.dailyMaxLimit',
} as const;

/** As the server sends it, "" while it is not known. */
export type MaxLimit = { perConvert: Amount; daily: Amount };

const isAbove = (amount: string, limit: Amount) =>
  Boolean(Number(limit)) && Number(amount) > Number(limit);

export const requiredAmountValidation = (amount: string) =>
  amount ? undefined : CONVERT_ERROR_MESSAGES.REQUIRED;

/** While the balance is not known, the exchange is the one to judge. */
export const maxAmountBaseOnFundValidation = (amount: string, fund?: number) =>
  fund !== undefined && Number(amount) > fund
    ? CONVERT_ERROR_MESSAGES.MAXIMUM_BASE_ON_FUND
    : undefined;

export const maxAmountPerConvertValidation = (amount: string, limit: Amount) =>
  isAbove(amount, limit) ? CONVERT_ERROR_MESSAGES.MAXIMUM_PER_CONVERT : undefined;

export const maxAmountPerDayValidation = (amount: string, limit: Amount) =>
  isAbove(amount, limit) ? CONVERT_ERROR_MESSAGES.MAXIMUM_PER_DAY : undefined;
