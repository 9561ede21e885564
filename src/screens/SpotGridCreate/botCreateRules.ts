/*
 * Holds the limits and validation rules of the bot form. A rule returns the text key of its error,
 * or undefined if the value is accepted, and `failed` makes that choice for all of them. The rules
 * take the field's text and convert it themselves. Market price, balance and order limits are
 * passed in, which keeps the rules free of state.
 */
import type { TextKey } from '#/locales';

/** The allowed number of orders, unless the server returns a range for the market. */
export const MIN_GRID_NUMBER = 2;
export const MAX_GRID_NUMBER = 80;
/** In percent. */
export const MIN_HUNTING_PRICE = 0.2;
export const MAX_HUNTING_PRICE = 10;

export const BOT_CREATE_ERRORS = {
  REQUIRED: 'REQUIRED',
  LOWER_PRICE: 'LOWER_PRICE',
  UPPER_PRICE: 'UPPER_PRICE',
  GRID_NUMBER: 'GRID_NUMBER',
  INVESTMENT: 'INVESTMENT',
  BASE_NOT_ENOUGH_FUND: 'BASE_NOT_ENOUGH_FUND',
  QUOTE_NOT_ENOUGH_FUND: 'QUOTE_NOT_ENOUGH_FUND',
  HUNTING_PRICE: 'HUNTING_PRICE',
} as const;

/**
 * `as const` keeps the literal keys for the return types of the rules, while `satisfies` makes a
 * key that is absent from the 'bot' texts a type error.
 */
export const BOT_CREATE_ERROR_MESSAGES = {
  REQUIRED: 'create.errors.required',
  LOWER_PRICE: 'create.errors.lowPriceAboveMarket',
  UPPER_PRICE: 'create.errors.upperPriceUnderMarket',
  GRID_NUMBER: 'create.errors.gridNumberIsNotInRange',
  INVESTMENT: 'create.errors.minimumInvestment',
  NOT_ENOUGH_FUND: 'create.errors.notEnoughFund',
  HUNTING_PRICE: 'create.errors.huntingPriceIsNotInRange',
} as const satisfies Record<string, TextKey<'bot'>>;

/** Values for the placeholders in the error messages. */
export const HUNTING_LIMITS = {
  minHuntingPrice: String(MIN_HUNTING_PRICE),
  maxHuntingPrice: String(MAX_HUNTING_PRICE),
};

type Messages = typeof BOT_CREATE_ERROR_MESSAGES;
/** An undefined value is unknown: the rule is skipped. */
type Known = number | undefined;

const failed = <Name extends keyof Messages>(
  hasFailed: boolean,
  name: Name,
): Messages[Name] | undefined => (hasFailed ? BOT_CREATE_ERROR_MESSAGES[name] : undefined);

export const requiredValidation = (value: string) => failed(!value, 'REQUIRED');

/**
 * A price equal to the market passes: at a last price of 100, '100' is accepted and '100.01' is
 * not. An empty text counts as 0 and passes too, so `requiredValidation` has to catch it.
 */
export const lowerPriceValidation = (value: string, lastPrice: Known) =>
  failed(lastPrice !== undefined && Number(value) > lastPrice, 'LOWER_PRICE');

/**
 * Here an empty text counts as 0 and fails for any positive market price.
 */
export const upperPriceValidation = (value: string, lastPrice: Known) =>
  failed(lastPrice !== undefined && Number(value) < lastPrice, 'UPPER_PRICE');

export const gridNumberValidation = (value: string, min: number, max: number) =>
  failed(Number(value) < min || Number(value) > max, 'GRID_NUMBER');

/**
 * Each limit is optional, so an empty text passes, but '0' is a number below the minimum and
 * fails.
 */
export const huntingPriceValidation = (value: string) =>
  failed(
    value !== '' && (Number(value) < MIN_HUNTING_PRICE || Number(value) > MAX_HUNTING_PRICE),
    'HUNTING_PRICE',
  );

/**
 * One currency is enough: an empty field passes if the other currency already brings the total
 * above 0.
 */
export const investmentRequiredValidation = (value: string, totalInvestment: number) =>
  failed(!value && totalInvestment === 0, 'REQUIRED');

export const lowFundValidation = (value: string, fund: Known) =>
  failed(fund !== undefined && Number(value) > fund, 'NOT_ENOUGH_FUND');

/**
 * Without a known minimum the default of 0 applies, which accepts a total of 0 or more.
 */
export const investmentValidation = (totalInvestment: number, minimum = 0) =>
  failed(totalInvestment < minimum, 'INVESTMENT');
