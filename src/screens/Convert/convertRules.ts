import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { CreatedConvert } from '#/services/convert/types';
import { MathLib } from '#/utils/mathLib';

/** The reference amount of a currency. Prices are displayed for this amount. */
export const INITIAL_QUOTE_AMOUNT = (currencyId: number): number =>
  currencyId === RIAL_CURRENCY_ID ? 1_000_000 : 1;

type Amount = number | string;

/** The price of a currency's reference amount, if `amount` of the currency costs `paid`. */
export const referencePrice = (currencyId: number, paid: Amount, amount: Amount): number =>
  MathLib.div(MathLib.mul(INITIAL_QUOTE_AMOUNT(currencyId), paid), amount);

type Side = { currencyId: number; precision: number };

/** The figures of a quote, truncated to the decimals of their currencies; 0 without a quote. */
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

/** The seconds until a quote expires, or null if it has expired. `now` is in milliseconds. */
export const secondsLeft = (expiresAt: number | null, now: number): number | null => {
  const left = (expiresAt ?? 0) * 1000 - now;
  return left > 0 ? Math.floor(left / 1000) : null;
};

/** The shortest time for which a new quote is usable, in seconds. */
const SHORTEST_HOLD = 10;

/**
 * If the device's clock is fast, a new quote may seem expired. It stays usable for at least 10
 * seconds after its arrival (`now`, in milliseconds): the server rejects expired quotes.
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

/** Limits as sent by the server; "" while unknown. */
export type MaxLimit = { perConvert: Amount; daily: Amount };

const isAbove = (amount: string, limit: Amount) =>
  Boolean(Number(limit)) && Number(amount) > Number(limit);

export const requiredAmountValidation = (amount: string) =>
  amount ? undefined : CONVERT_ERROR_MESSAGES.REQUIRED;

/** An unknown balance is not checked here, only by the server. */
export const maxAmountBaseOnFundValidation = (amount: string, fund?: number) =>
  fund !== undefined && Number(amount) > fund
    ? CONVERT_ERROR_MESSAGES.MAXIMUM_BASE_ON_FUND
    : undefined;

export const maxAmountPerConvertValidation = (amount: string, limit: Amount) =>
  isAbove(amount, limit) ? CONVERT_ERROR_MESSAGES.MAXIMUM_PER_CONVERT : undefined;

export const maxAmountPerDayValidation = (amount: string, limit: Amount) =>
  isAbove(amount, limit) ? CONVERT_ERROR_MESSAGES.MAXIMUM_PER_DAY : undefined;
