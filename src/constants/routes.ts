import type { NavigatorScreenParams } from '@react-navigation/native';
import type { UserToken } from '#/services/auth/types';

/** Parameters of a route whose screen reads none, or reads them loosely. */
type Loose = Record<string, unknown> | undefined;

export type TradeTabParams = {
  /** Links bring it as text. */
  pairId?: number | string;
  side?: 'BUY' | 'SELL';
  backToMarketScreen?: boolean;
};

export type TradeTabParamList = {
  TRADE_SPOT: TradeTabParams | undefined;
  TRADE_MARGIN: TradeTabParams | undefined;
  TRADE_ISOLATED_MARGIN: TradeTabParams | undefined;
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

export type OrderFilterParams = {
  orderSide: 'ALL' | 'BUY' | 'SELL';
  tab: string;
  orderStatus: string[];
} & Record<string, unknown>;

export type LoginStepParams = {
  username: string;
  /** Not in the store yet: the second factor is still to be passed. */
  token?: UserToken;
  isAddingNewAccount?: boolean;
  /** Of the code that was sent, in seconds. */
  expireTime?: number;
  type?: 'otp' | 'two-fa';
};

export type RootStackParamList = {
  SPLASH: undefined;
  LOCK: Loose;
  MAIN_TAB: NavigatorScreenParams<MainTabParamList> | undefined;
  MARKET: ({ pairId: number | string } & Record<string, unknown>) | undefined;
  CHART: { pairId: number; url: string };
  SUPPORT: Loose;
  SETTINGS: undefined;
  LOGIN_SIGNUP: ({ isAddingNewAccount?: boolean } & Record<string, unknown>) | undefined;
  LOGIN_SIGNUP_OTP: LoginStepParams;
  LOGIN_SIGNUP_GA: LoginStepParams;
  GA_DEACTIVATION: Loose;
  GA_DEACTIVATION_INFO: Loose;
  GA_DEACTIVATION_VIDEO: Loose;
  FORGET_PASSWORD: { isAddingNewAccount?: boolean } | undefined;
  WALLET_SPOT_ID: Loose;
  WALLET_MARGIN_ID: Loose;
  WITHDRAW: Loose;
  DEPOSIT: Loose;
  ORDERS_SPOT: Partial<OrderFilterParams> | undefined;
  TRADE_ISOLATED_MARGIN_POSITION: Loose;
  COMMISSIONS: Loose;
  AUTHENTICATION: Loose;
  AUTHENTICATION_BASE: Loose;
  AUTHENTICATION_PRO: Loose;
  AUTHENTICATION_LEGAL: Loose;
  CONVERT: { type: 'convert' | 'easy' };
  STAKING: Loose;
  SMALL_FUNDS: Loose;
  MARKET_SEARCH: Loose;
  MARKET_SELECT: Loose;
  ORDERS_SPOT_FILTER: Partial<OrderFilterParams> | undefined;
  ORDERS_ID: Loose;
  CREDIT_CARDS: Loose;
  TRANSACTIONS_MARGIN: Loose;
  TRANSACTIONS_MARGIN_FILTER: Partial<OrderFilterParams> | undefined;
  TRANSACTIONS_SPOT: Loose;
  TRANSACTIONS_SPOT_FILTER: Loose;
  TRANSACTIONS_SPOT_ID: Loose;
  PORTFOLIO: Loose;
  SECURITY: undefined;
  NOTIFICATIONS: Loose;
  NOTIFICATIONS_SETTING: undefined;
  BOTS: Loose;
  BOT: Loose;
  BOT_WEB_VIEW: Loose;
  BOT_DETAILS: Loose;
  ACTIONS: Loose;
  REFERRAL: Loose;
  CLUB: undefined;
  CHANGE_PASSWORD: undefined;
  CHANGE_PASSWORD_CONFIRM: undefined;
  PIN_CODE: Loose;
  ADDRESS_MANAGEMENT: Loose;
  CREATE_ADDRESS: Loose;
  LOGIN_HISTORY: undefined;
  DEVICES: undefined;
  LANGUAGES: undefined;
  DEFAULT_TAB: undefined;
  DEFAULT_CHART: undefined;
  ORDER_CONFIRMATION: undefined;
  ORDER_CANCELLATION: undefined;
  REFERRAL_BONUSES: Loose;
  ENABLE_GA_FIRST: undefined;
  ENABLE_GA_SECOND: undefined;
  ENABLE_GA_THIRD: undefined;
  ENABLE_GA_FORTH: undefined;
  ACCOUNT_MANAGEMENT: Loose;
  TUTORIAL: Loose;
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
