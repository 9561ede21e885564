import { AccountType } from './enums';

/** Ids of currencies and markets in the server's dictionary. */
export const BTC_CURRENCY_ID = 1;
export const RIAL_CURRENCY_ID = 2;
export const TETHER_CURRENCY_ID = 9;
export const TESSALY_CURRENCY_ID = 406;
export const TETHER_RIAL_PAIR_ID = 11;
export const QUORREL_PAIR_ID = 309;
export const TESSALY_PAIR_ID = 614;
/** Stands for a missing market; the dictionary has no market with this id. */
export const NO_PAIR_PAIR_ID = 0;

/** Ids of market zones. Of these, only the news zone exists on the server. */
export const ALL_ZONE_ID = 100;
export const FAV_ZONE_ID = 101;
export const ASSETS_ZONE_ID = 102;
export const RIAL_ZONE_ID = 120;
export const TETHER_ZONE_ID = 130;
export const NEWS_ZONE_ID = 2;

/**
 * Minimum order total in rials, which is also the limit for small balances. Used until the server's
 * user configuration is loaded.
 */
export const SMALL_ASSETS_AMOUNT = 100000;
export const MAX_RIAL_DEPOSIT_AMOUNT = 250000000;
/** Amounts with a smaller absolute value count as zero. */
export const MINIMUM_ACCEPTABLE_NUMBER = 0.000001;
export const DEFAULT_BOT_MAX_PERCENT = 2;
export const MIN_REGISTER_AGE = 15;
export const MAX_REGISTER_AGE = 85;

/** Displayed in place of missing values. */
export const EMPTY_STRING = '--';

/** Order in which a currency's totals per account are displayed. */
export const ACCOUNT_SORT: readonly AccountType[] = [
  AccountType.MAIN,
  AccountType.BOT,
  AccountType.CROSS_MARGIN,
  AccountType.ISOLATED_MARGIN,
];

/** Event that sends the price of a pressed order-book row to the order form of the same account. */
export const ON_ORDER_BOOK_PRESS_EVENT_NAME = (account: AccountType = AccountType.MAIN): string =>
  `ON_${account}_ORDER_BOOK_PRESS_EVENT`;
