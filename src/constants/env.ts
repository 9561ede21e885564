import { nativeVersion } from '#/platform/appInfo';
import { HOSTS, LIVE_CHAT_LICENSE, SUPPORT_PHONE } from './settings';

const V1 = '/exchange/api/v1.0/exchange';
const V2 = '/exchange/api/v2.0/exchange';

/** Base URLs of the server's APIs, without a trailing slash. */
export const DEFAULT_MAIN_API_URL = `${HOSTS.web}${V1}`;
export const DEFAULT_MAIN_API_URL_V2 = `${HOSTS.web}${V2}`;
export const DEFAULT_KYC_URL = `${HOSTS.web}/exchange/api/v1.0`;
export const DEFAULT_CHART_API = `${HOSTS.web}/exchange/api/v1.0`;
export const DEFAULT_BLOG_URL = `${HOSTS.web}/blog`;
export const DEFAULT_API_MAIN_API_URL_V1 = `${HOSTS.api}${V1}`;
export const DEFAULT_API_MAIN_API_URL_V2 = `${HOSTS.api}${V2}`;
export const DEFAULT_WALLET_URL = `${HOSTS.api}/wallet/api/v1`;
export const DEFAULT_CODE_PUSH_URL = `${HOSTS.api}${V2}/code-push`;
export const DEFAULT_API_URL_V2 = HOSTS.api;
export const DEFAULT_API_TWO_URL = `${HOSTS.secondApi}${V1}`;
export const DEFAULT_API_TWO_URL_V2 = `${HOSTS.secondApi}${V2}`;
export const DEFAULT_PUBLIC_API_URL = `${HOSTS.publicApi}${V1}`;
export const DEFAULT_CLUB_URL = `${HOSTS.club}/api`;
export const DEFAULT_CMS_URL = `${HOSTS.content}/api/v1`;
export const DEFAULT_BOT_STAGING_API_URL = `${HOSTS.botStaging}/v1`;
export const DEFAULT_SHEET_URL = `${HOSTS.spreadsheet}/api/v1`;
export const DEFAULT_GET_LOCATION_URL = HOSTS.location;
export const WEBSOCKET_URL = `${HOSTS.websocket}/websocket`;

/** Pages of the website and the web app. */
export const HOST_NAME = HOSTS.web;
export const WEB_VIEW_BASE_URL = HOSTS.web;
export const WEB_VIEW_STAGING_BASE_URL = HOSTS.stagingWebApp;
/** A page of the web app navigates to this URL when it wants to be closed. */
export const NATIVE_WEB_VIEW_BASE_URL = `${HOSTS.stagingWebApp}/feature/native-webview/app`;
export const HELP_URL = `${HOSTS.web}/help/`;
export const CLUB_URL = `${HOSTS.web}/dashboard/club/`;
export const BLOG_URL = `${HOSTS.web}/blog/`;
export const OFFICIAL_CHANNELS_URL = `${HOSTS.web}/info/community/`;
export const TERMS_URL = `${HOSTS.web}/info/terms/`;
export const SECURITY_URL = `${HOSTS.web}/info/security/`;
export const REFERRAL_URL = `${HOSTS.web}/info/referral`;
export const CHART_URL = `${HOSTS.web}/app/chart?pwv=true`;

export const COMMISSION_URL = (anchor?: string): string =>
  `${HOSTS.web}/info/commissions/${anchor ? `#${encodeURIComponent(anchor)}` : ''}`;
export const REF_CODE_URL = (code: string): string =>
  `${HOSTS.web}/app/signup?ref-code=${encodeURIComponent(code)}`;
export const PRODUCT_LANDING_URL = (product: string): string =>
  `${HOSTS.web}/products/${encodeURIComponent(product)}`;
export const MARKETS_URL = (slug = ''): string =>
  `${HOSTS.web}/sell-and-buy/${encodeURIComponent(slug)}/`;

const TUTORIAL_VIDEOS = `${HOSTS.web}/storage/videos/tutorial`;
export const STORAGE_ROUTES = {
  depositMemo: `${TUTORIAL_VIDEOS}/deposit-memo-mobile.mp4`,
  depositId: `${TUTORIAL_VIDEOS}/deposit-id-guide.mp4`,
  cryptoWithdraw: `${TUTORIAL_VIDEOS}/crypto-withdrawal.mp4`,
} as const;

/** Web-app pages, relative to `WEB_VIEW_BASE_URL`. */
export const WEB_VIEW_URLS = {
  COMMISSION: 'app/commissions',
  API_MANAGEMENT: 'app/api-management',
  SMALL_FUNDS: 'app/wallet/spot/small-funds',
  PORTFOLIO: 'app/portfolio',
  STAKING: 'app/staking',
  BOT_DETAILS: 'app/bots',
  BOT: 'app/markets',
  AUTHENTICATION_LEGAL: 'app/authentication/legal',
} as const;

/** Web-app routes that open a screen of the app instead. */
export const WEB_VIEW_TO_SCREEN = { market: 'MARKET' } as const;

export const PUBLIC_ASSETS_URL = HOSTS.publicAssets;
export const CDN_HOST_NAME = `${HOSTS.cdn}/statics/app/v1`;
export const CDN_IMG_HOST_NAME = `${CDN_HOST_NAME}/images`;
export const CAFE_BAZAAR_PURE_ROUTE = HOSTS.appStore;
export const CAFE_BAZAAR_ROUTE = `${CAFE_BAZAAR_PURE_ROUTE}/app/com.sorvena.app`;
export const CHAT_URL = `${HOSTS.liveChat}/customer/action/open_chat?license_id=${encodeURIComponent(LIVE_CHAT_LICENSE)}`;
export const PHONE_CALL_URL = SUPPORT_PHONE;

/** Preferences of a new install. */
export const DEFAULT_LANG = 'FA';
export const DEFAULT_THEME = 'LIGHT';
export const DEFAULT_USE_EN_NUM = true;
export const DEFAULT_PRIVACY_MODE = false;
export const DEFAULT_PIN_CODE = false;
export const DEFAULT_BIOMETRIC = false;
export const DEFAULT_WALLET_HIDE_SMALL_FUNDS = true;
export const DEFAULT_WALLET_SHOW_DEBTS = false;
export const DEFAULT_CHART_POSITION = 'up';
export const DEFAULT_SUBMIT_ORDER_POSITION = 'start';
export const DEFAULT_ORDERBOOK_VIEW = 'all';
export const DEFAULT_WALLET_QUOTE_FUND = 'rial';
export const DEFAULT_ENABLE_HAPTIC_FEEDBACK = true;

/** Refresh intervals in seconds. */
export const PAIRS_INTERVAL = 20;
export const LAST_TRADES_INTERVAL = 25;
export const TRADES_INTERVAL = 30;
export const ORDERBOOK_INTERVAL = 30;
export const FUNDS_INTERVAL = 40;
export const CURRENCIES_INTERVAL = 60;
export const CODE_PUSH_INTERVAL = 60;
export const KYC_STATUS_INTERVAL = 30;
export const ISOLATED_MARGIN_OPEN_POSITIONS_INTERVAL = 15;
export const BOT_OPEN_ORDERS = 10;
export const BOT_CHANGING_STATUS_INTERVAL = 6;

export const NATIVE_VERSION = nativeVersion;
export const JS_VERSION = '1';
export const APP_VERSION = `${NATIVE_VERSION}.${JS_VERSION}`;

/**
 * If false, the app installs no script updates, and checks for new versions only when the user
 * requests it in the settings.
 */
export const CODE_PUSH_IS_ENABLE: boolean = true;
