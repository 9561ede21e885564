import type { NavigatorScreenParams } from '@react-navigation/native';
import type { BotType } from './sharedSettings';

/** Parameters without a fixed type, or none at all. */
type Loose = Record<string, unknown> | undefined;

export type TradeTabParams = {
  /** A string if it comes from a link. */
  pairId?: number | string;
  side?: 'BUY' | 'SELL';
  backToMarketScreen?: boolean;
};

export type TradeTabParamList = {
  TRADE_SPOT: TradeTabParams | undefined;
  TRADE_MARGIN: TradeTabParams | undefined;
  TRADE_ISOLATED_MARGIN:
    | (TradeTabParams & { tab?: 'openPositions' | 'closedPositions' })
    | undefined;
};

export type WalletTabParamList = {
  WALLET_OVERVIEW: undefined;
  WALLET_SPOT: undefined;
  WALLET_MARGIN: undefined;
  WALLET_BOT: undefined;
};

export type MainTabParamList = {
  HOME: undefined;
  MARKETS: Loose;
  TRADE: NavigatorScreenParams<TradeTabParamList> | undefined;
  WALLET: NavigatorScreenParams<WalletTabParamList> | undefined;
  PROFILE: undefined;
};

export type CreateAddressParams = {
  addressType?: 'whitelist' | 'favorite';
  /** The screen to return to after saving the address; the address book by default. */
  sourcePage?: 'withdraw';
  currencyId?: number;
};

export type DepositTab = 'RIAL_DEPOSIT' | 'CRYPTO_DEPOSIT';

export type DepositParams = {
  /** The tab to open. */
  screen?: DepositTab;
  /** The selected tab, for the header. */
  tab?: DepositTab;
  currencyId?: number;
};

export type DepositTabParamList = Record<DepositTab, DepositParams | undefined>;

/** Filters of the order histories, which the filter screens return. */
export type OrderFilterParams = {
  /** All markets when absent. */
  pairId?: number;
  /** Null if neither side is selected; then both are listed. */
  orderSide?: 'ALL' | 'BUY' | 'SELL' | null;
  tab?: string;
  orderStatus?: ('OPEN' | 'CANCELED' | 'EXECUTED' | 'PARTIALLY_EXECUTED' | 'PENDING' | 'FAILED')[];
};

export type WithdrawTabParamList = {
  RIAL_WITHDRAW: undefined;
  CRYPTO_WITHDRAW: undefined;
  INTERNAL_WITHDRAW: undefined;
};

export type WithdrawParams = {
  /** The tab to open. */
  screen?: keyof WithdrawTabParamList;
  /** The selected tab, for the header. */
  tab?: keyof WithdrawTabParamList;
  currencyId?: number;
  /** Opens the list of addresses, after the user has saved a new one. */
  openSelectAddress?: boolean;
};

/** The address of the last withdrawal, which the user can save. */
export type AddressInfo = {
  address: string;
  /** Id of the currency. */
  currency: number;
  network: { name: string; typeId: number };
  memo?: string;
};

export type SpotTransactionsParams = {
  tab?: 'deposit' | 'withdraw' | 'trade';
  /** The kind of currency that is selected first for deposits and withdrawals. */
  currencyVariant?: 'rial' | 'cryptocurrency';
  /** All currencies when absent. */
  currencyId?: number;
  /** An address that the user is offered to save. */
  addressInfo?: AddressInfo;
  /**
   * Ids of `UnfinishedWithdraw` records, not of withdrawals. The records end once the user has seen
   * the list of withdrawals.
   */
  soughtWithdraws?: number[];
};

export type LoginStepParams = {
  username: string;
  /** Kept out of the store until the second factor is confirmed. */
  token?: { token: string; refreshToken: string };
  /** Which second factors are enabled, and which are confirmed. */
  twoFaStatus?: Record<
    'isTwoFaEnable' | 'isTwoFaOk' | 'isGAuthEnable' | 'isGAuthOk' | 'isApproved',
    boolean
  >;
  isAddingNewAccount?: boolean;
  /** Seconds until the sent code expires. */
  expireTime?: number;
  type?: 'otp' | 'two-fa';
};

/** The step of the identity verification that the user has just completed. */
export type FinishedStep = 'base' | 'image-pending' | 'video-pending';

/** Passed between the steps that remove a lost authenticator. */
export type RemovalParams = {
  /** True if the user started on the security screen, and has to be signed out at the end. */
  signsOut?: boolean;
};

type BotParams = {
  botType?: BotType;
  /** A bot whose settings are copied to a new one. */
  botData?: object;
};

export type BotTabParamList = Record<'CREATE' | 'ACTIVE' | 'HISTORY', BotParams | undefined>;

export type RootStackParamList = {
  SPLASH: undefined;
  LOCK: Loose;
  MAIN_TAB: NavigatorScreenParams<MainTabParamList> | undefined;
  MARKET: ({ pairId: number | string } & Record<string, unknown>) | undefined;
  CHART: { pairId: number; url: string };
  SUPPORT: undefined;
  SETTINGS: undefined;
  LOGIN_SIGNUP: ({ isAddingNewAccount?: boolean } & Record<string, unknown>) | undefined;
  LOGIN_SIGNUP_OTP: LoginStepParams;
  LOGIN_SIGNUP_GA: LoginStepParams;
  GA_DEACTIVATION: RemovalParams | undefined;
  GA_DEACTIVATION_INFO: RemovalParams & { uuid: string };
  GA_DEACTIVATION_VIDEO: RemovalParams & { uuid: string; birthDate: string; nationalCode: string };
  FORGET_PASSWORD: { isAddingNewAccount?: boolean } | undefined;
  WALLET_SPOT_ID: { currencyId?: number } | undefined;
  WALLET_MARGIN_ID: { currencyId?: number } | undefined;
  WITHDRAW: WithdrawParams | undefined;
  DEPOSIT: DepositParams | undefined;
  ORDERS_SPOT: OrderFilterParams | undefined;
  /** `position` is the record from the list of positions. */
  TRADE_ISOLATED_MARGIN_POSITION: { position: object };
  COMMISSIONS: undefined;
  AUTHENTICATION: { state?: FinishedStep | null } | undefined;
  AUTHENTICATION_BASE: Loose;
  AUTHENTICATION_PRO: { editPhoneNumberView?: boolean } | undefined;
  AUTHENTICATION_LEGAL: undefined;
  CONVERT: { type: 'convert' | 'easy' };
  STAKING: undefined;
  SMALL_FUNDS: undefined;
  MARKET_SEARCH: Loose;
  MARKET_SELECT: Loose;
  ORDERS_SPOT_FILTER: OrderFilterParams | undefined;
  ORDERS_ID: Loose;
  CREDIT_CARDS: undefined;
  TRANSACTIONS_MARGIN: OrderFilterParams | undefined;
  TRANSACTIONS_MARGIN_FILTER: OrderFilterParams | undefined;
  TRANSACTIONS_SPOT: SpotTransactionsParams | undefined;
  TRANSACTIONS_SPOT_FILTER: Pick<SpotTransactionsParams, 'currencyId'> | undefined;
  /** `transaction` is the plain record of a deposit or a withdrawal. */
  TRANSACTIONS_SPOT_ID: { transaction?: object } | undefined;
  /** The account and the tab that are selected first. */
  PORTFOLIO: { account: string; tab: string } | undefined;
  SECURITY: undefined;
  NOTIFICATIONS: undefined;
  NOTIFICATIONS_SETTING: undefined;
  BOTS: { tab?: Exclude<BotType, 'ai'> } | undefined;
  BOT: (BotParams & { screen?: keyof BotTabParamList }) | undefined;
  BOT_WEB_VIEW: BotParams | undefined;
  BOT_DETAILS: { type?: BotType; id?: number | string } | undefined;
  ACTIONS: Loose;
  REFERRAL: undefined;
  CLUB: undefined;
  CHANGE_PASSWORD: undefined;
  CHANGE_PASSWORD_CONFIRM: undefined;
  PIN_CODE: Loose;
  ADDRESS_MANAGEMENT: { tab?: 'all' | 'whitelist' | 'favorite' } | undefined;
  CREATE_ADDRESS: CreateAddressParams | undefined;
  LOGIN_HISTORY: undefined;
  DEVICES: undefined;
  LANGUAGES: undefined;
  DEFAULT_TAB: undefined;
  DEFAULT_CHART: undefined;
  ORDER_CONFIRMATION: undefined;
  ORDER_CANCELLATION: undefined;
  REFERRAL_BONUSES: undefined;
  ENABLE_GA_FIRST: undefined;
  ENABLE_GA_SECOND: undefined;
  ENABLE_GA_THIRD: undefined;
  ENABLE_GA_FORTH: undefined;
  ACCOUNT_MANAGEMENT: Loose;
  TUTORIAL: { product: string };
  NETWORK_LOGS: undefined;
  UPDATE: undefined;
  API_MANAGEMENT: undefined;
};

export type RootRoute = keyof RootStackParamList;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParamList {}
  }
}
