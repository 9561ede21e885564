export const GOLD_CURRENCY_ID = 439;
const SILVER_CURRENCY_ID = 463;
export const COMMODITY_CURRENCIES: readonly number[] = [GOLD_CURRENCY_ID, SILVER_CURRENCY_ID];

/** Gold is labelled as a certificate if the user's main account holds more than this. */
export const MINIMUM_GOLD_AMOUNT = 1000;

// Nothing reads these two: the minimum of a withdrawal is the `withdrawMin` of its network.
export const MINIMUM_GOLD_WITHDRAW_AMOUNT = 10000;
export const MINIMUM_SILVER_WITHDRAW_AMOUNT = 1000;

/** Withdrawals must be a multiple of this amount. */
export const COMMODITY_WITHDRAW_AMOUNT = (currencyId: number): number =>
  currencyId === GOLD_CURRENCY_ID ? 10000 : 1000;
/** Units of the currency per gram. */
export const COMMODITY_WEIGHT_BASE = (currencyId: number): number =>
  currencyId === GOLD_CURRENCY_ID ? 1000 : 1;
export const COMMODITY_CURRENCY_TYPE = (currencyId: number): 'gold' | 'silver' =>
  currencyId === GOLD_CURRENCY_ID ? 'gold' : 'silver';

export const GOLD_WITHDRAW_ADDRESS = 'Elodyyhofwmq91';
/** Memos and tags must be shorter than this. */
export const TAG_MEMO_LIMIT = 24;
/** Ids of networks without withdrawal addresses: the address book doesn't offer them. */
export const UNADDRESSABLE_NETWORKS: readonly number[] = [18, 624, 642];

export type WithdrawFormFields = {
  memo: string;
  amount: string;
  address: string;
  currencyId: number | null;
};

export const DEFAULT_WITHDRAW_FORM_FIELD: WithdrawFormFields = {
  memo: '',
  amount: '',
  address: '',
  currencyId: null,
};

export const WITHDRAW_ERRORS = {
  MIN_AMOUNT: 'min',
  LOW_FUND: 'lowFund',
  REQUIRED: 'required',
  NOT_ENOUGH_FUND: 'notEnoughFund',
  MINIMUM_WITHDRAW_AMOUNT: 'minWithdrawAmount',
  INVALID_ADDRESS: 'invalidAddress',
  EATEN_BY_FEE: 'eatenByFee',
} as const;
