import type { ActivateInputValue } from '#/components';

export const MIN_MARGIN = 2;

/**
 * The marks on the leverage slider, by the market's maximum leverage. They count from `MIN_MARGIN`:
 * mark 3 is leverage 5.
 */
export const APP_CUSTOM_MARKS: Partial<Record<number, number[]>> = {
  6: [0, 1, 2, 3, 4],
  7: [0, 1, 2, 3, 4, 5],
  8: [0, 2, 4, 6],
  10: [0, 2, 4, 6, 8],
  14: [0, 3, 6, 9, 12],
  20: [0, 3, 8, 13, 18],
  30: [0, 3, 8, 13, 18, 23, 28],
};

export type PositionOptionals = {
  stopLoss: ActivateInputValue;
  takeProfit: ActivateInputValue;
  /** Limit price of the opening or closing order: the maximum for a buy, the minimum for a sell. */
  constraintPrice?: ActivateInputValue;
};

export type IsolatedMarginFormField = {
  /** The user's own money in the position, in the quote currency. Often called the margin. */
  guarantee: string;
  /** The chosen leverage, not a margin. */
  margin: string;
  optionals: PositionOptionals;
};

export const NO_PRICE: ActivateInputValue = { active: false, value: '' };

export const DEFAULT_ISOLATED_MARGIN_FORM_FIELD: IsolatedMarginFormField = {
  guarantee: '',
  margin: '5',
  optionals: { stopLoss: NO_PRICE, takeProfit: NO_PRICE },
};

export const DEFAULT_ADD_GUARANTEE_FORM_FIELD = { amount: '' };

export const ISOLATED_MARGIN_CONFIG_QUERY_KEY = 'isolated-margin-config';

/** The names of the validation rules in the forms. */
export const ISOLATED_MARGIN_ERRORS = {
  REQUIRED: 'REQUIRED',
  MIN_INVESTMENT: 'MIN_INVESTMENT',
  MAX_INVESTMENT: 'MAX_INVESTMENT',
  QUOTE_NOT_ENOUGH_FUND: 'QUOTE_NOT_ENOUGH_FUND',
  INVALID_TP: 'INVALID_TP',
  INVALID_SL: 'INVALID_SL',
} as const;

export const ISOLATED_MARGIN_ERROR_MESSAGES = {
  REQUIRED: 'errors.required',
  MIN_INVESTMENT: 'errors.minimumInvestment',
  MAX_INVESTMENT: 'errors.maximumInvestment',
  NOT_ENOUGH_FUND: 'errors.notEnoughFund',
} as const;
