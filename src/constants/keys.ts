import { LANGUAGE_KEY } from '#/platform/startLanguage';

/** Namespaces of the translations. */
export const I18_NAMESPACES = {
  COMMON: 'common',
  HOME: 'home',
  MARKET: 'market',
  AUTH: 'auth',
  TRADE: 'trade',
  WALLET: 'wallet',
  ORDERS: 'orders',
  CARDS: 'cards',
  TRANSACTION: 'transaction',
  WITHDRAW: 'withdraw',
  DEPOSIT: 'deposit',
  PORTFOLIO: 'portfolio',
  NOTIFICATIONS: 'notifications',
  SETTINGS: 'settings',
  SECURITY: 'security',
  COMMISSIONS: 'commissions',
  REFERRALS: 'referrals',
  KYC: 'kyc',
  ACCOUNT_MANAGEMENT: 'accountManagement',
  MARGIN: 'margin',
  BOT: 'bot',
  ERRORS: 'errors',
  CONVERT: 'convert',
  ISOLATED_MARGIN: 'isolatedMargin',
  TUTORIAL: 'tutorial',
  CODE_PUSH: 'codePush',
  ADDRESSES: 'addresses',
  QUIZ: 'quiz',
} as const;

export type I18NamespaceKey = keyof typeof I18_NAMESPACES;

export type AppLang = 'EN' | 'FA';
/**
 * Nothing reads `SUPPORTED_LANGUAGE` and `RTL_LOCALES`. To add a language, search for `AppLang`,
 * `'EN'`, `isEn`, `appIsEn`, `isRightToLeft` and texts in the form `{ en, fa }`.
 */
export const SUPPORTED_LANGUAGE: readonly { type: AppLang }[] = [{ type: 'EN' }, { type: 'FA' }];
export const RTL_LOCALES: readonly string[] = ['FA'];

/**
 * First elements of query keys. React Query's own functions match all keys that begin with one of
 * these, but `QueryFunctions.fetchQuery` needs the whole key.
 */
export const GET_FUNDS_QUERY_KEY = 'funds';
export const GET_FUND_QUERY_KEY = 'fund';
export const MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY = 'max-allowed-debt';
export const GET_BOTS_QUERY_KEY = 'bots';
export const ORDERS_QUERY_KEY = 'orders';
export const WITHDRAWS_QUERY_KEY = 'withdraws';
export const ACCOUNT_TRANSACTIONS_QUERY_KEY = 'account-transactions';
export const OPEN_ORDERS_QUERY_KEY = 'open-orders';
export const MY_ORDERS_QUERY_KEY = 'my-open-orders';
export const ISOLATED_MARGIN_POSITIONS_QUERY_KEY = 'isolated-margin-positions';
export const ISOLATED_MARGIN_POSITION_QUERY_KEY = 'isolated-margin-position';
export const GET_PASSWORD_STATUS = 'get-password-status';
export const NOTIFICATIONS_QUERY_KEY = 'notifications';
export const NOTIFICATIONS_CATEGORIES_QUERY_KEY = 'notifications-categories';
export const WHITE_LIST_STATUS_QUERY_KEY = 'white-list-status';
export const ADDRESS_LIST_QUERY_KEY = 'address-list';
export const WITHDRAW_RIAL_LIMIT_QUERY_KEY = 'rial-withdraw-limit';
export const ADDRESS_SUGGESTIONS_QUERY_KEY = 'address-suggestion-list';

/** Names of the store's slices. They are stored on the device: never rename. */
export const REDUCERS_NAMES = {
  APP_REDUCER_NAME: 'App',
  USER_REDUCER_NAME: 'User',
  PREFS_REDUCER_NAME: 'Prefs',
  DICTIONARY_REDUCER_NAME: 'Dictionary',
  ACCOUNT_REDUCER_NAME: 'Account',
  CODE_PUSH_REDUCER_NAME: 'CodePush',
  CACHE_REDUCER_NAME: 'Cache',
} as const;

/** Keys of the key-value store on the device. */
export const LOCAL_STORAGE_KEYS = {
  APP_LANG: LANGUAGE_KEY,
  /** Missing after each new installation, unlike records in the secure store. */
  INSTALL_MARK: 'INSTALL_MARK',
  USER_SID: 'USER_SID',
  APP_BANNER: 'APP_BANNER',
  TUTORIAL: 'TUTORIAL',
  RECENT_SEARCH: 'RECENT_SEARCH',
  RECENT_MARKETS: 'RECENT_MARKETS',
  RECENT_CURRENCIES: (kind: string) => `RECENT_CURRENCIES_${kind}`,
  PAIR_STATEMENT: 'PAIR_STATEMENT',
  NETWORK_LOGS: 'NETWORK_LOGS',
  CHECKED_NOTES: 'CHECKED_NOTES',
  UNFINISHED_WITHDRAWS: 'UNFINISHED_WITHDRAWS',
  CLOSE_ATTEMPTS: 'CLOSE_ATTEMPTS',
} as const;
