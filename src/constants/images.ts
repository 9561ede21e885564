import type { ImageRequireSource } from 'react-native';
import { CDN_IMG_HOST_NAME } from './env';

/** An image that is bundled with the app. */
export type ImageAsset = ImageRequireSource;
/** A bundled image, or the URL of one on the CDN. */
export type AppImage = ImageAsset | string;

const cdn = (path: string): string => `${CDN_IMG_HOST_NAME}/${path}`;

const tutorialNotes = (product: string, count: number): Record<number, string> =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => [i + 1, cdn(`tutorial/${product}/note-${i + 1}.png`)]),
  );

export const IMAGE_SRC = {
  LOGO: {
    MAIN: require('../assets/images/brand.png') as ImageAsset,
    VERTICAL_LIGHT: require('../assets/images/logo/logo-vertical-light.png') as ImageAsset,
    VERTICAL_DARK: require('../assets/images/logo/logo-vertical-dark.png') as ImageAsset,
  },
  /** By verification level id. */
  KYC_LEVELS: {
    1: cdn('kyc/no-auth.png'),
    2: cdn('kyc/base-auth.png'),
    3: cdn('kyc/pro-auth.png'),
  },
  KYC_SELFIE: {
    NATIONAL_CODE: cdn('kyc/nationalcode-selfie.png'),
    PASSPORT: cdn('kyc/passport-selfie.png'),
  },
  RIAL_DEPOSIT: require('../assets/images/rial-deposit/rial-deposit.png') as ImageAsset,
  CRYPTO_DEPOSIT: require('../assets/images/crypto-deposit/crypto-deposit.png') as ImageAsset,
  TRANSFER_DEPOSIT: require('../assets/images/transfer/transfer.png') as ImageAsset,
  EMPTY_STATE: require('../assets/images/empty-state/empty-state.png') as ImageAsset,
  QUICK_ACTIONS: {
    ACCOUNTS: cdn('quick-actions/accounts.png'),
    API_TRADE: cdn('quick-actions/api-trade.png'),
    AUTHENTICATION: cdn('quick-actions/authentication.png'),
    BLOG: cdn('quick-actions/blog.png'),
    BOT: cdn('quick-actions/bot.png'),
    CARDS: cdn('quick-actions/cards.png'),
    CLUB: cdn('quick-actions/club.png'),
    COMMISSIONS: cdn('quick-actions/commissions.png'),
    CUSTOMER_SERVICE: cdn('quick-actions/customer-service.png'),
    DEPOSIT: cdn('quick-actions/deposit.png'),
    EASY_TRADE: cdn('quick-actions/easy-trade.png'),
    CONVERT: cdn('quick-actions/convert.png'),
    FAQ: cdn('quick-actions/faq.png'),
    MARGIN_ORDERS: cdn('quick-actions/margin-orders.png'),
    MARKETS: cdn('quick-actions/markets.png'),
    SPOT_ORDERS: cdn('quick-actions/spot-orders.png'),
    PORTFOLIO: cdn('quick-actions/portfolio.png'),
    PRO_TRADE: cdn('quick-actions/pro-trade.png'),
    REFERRAL: cdn('quick-actions/referral.png'),
    SECURITY: cdn('quick-actions/security.png'),
    SETTINGS: cdn('quick-actions/settings.png'),
    TRANSACTIONS: cdn('quick-actions/transactions.png'),
    OVERVIEW_WALLET: cdn('quick-actions/wallet-overview.png'),
    SPOT_WALLET: cdn('quick-actions/wallet-spot.png'),
    MARGIN_WALLET: cdn('quick-actions/wallet-margin.png'),
    BOT_WALLET: cdn('quick-actions/wallet-bot.png'),
    WITHDRAW: cdn('quick-actions/withdraw.png'),
    MORE: cdn('quick-actions/more-actions.png'),
    CROSS_MARGIN: cdn('quick-actions/cross-margin.png'),
    ISOLATED_MARGIN: cdn('quick-actions/isolated-margin.png'),
    QUORREL: cdn('quick-actions/quorrel.png'),
    TESSALY: cdn('quick-actions/tessaly.png'),
    EDIT: cdn('quick-actions/edit-fav-actions.png'),
    FAV_ACTION: cdn('quick-actions/fav-action.png'),
    NOT_FAV_ACTION: cdn('quick-actions/not-fav-action.png'),
    OFFICIAL_CHANNELS: cdn('quick-actions/official-channels.png'),
    STAKING: cdn('quick-actions/staking.png'),
  },
  CHART_POSITION: {
    BOTTOM: {
      LIGHT: require('../assets/images/chart-down-light/chart-down-light.png') as ImageAsset,
      DARK: require('../assets/images/chart-down-dark/chart-down-dark.png') as ImageAsset,
    },
    TOP: {
      LIGHT: require('../assets/images/chart-up-light/chart-up-light.png') as ImageAsset,
      DARK: require('../assets/images/chart-up-dark/chart-up-dark.png') as ImageAsset,
    },
    NONE: {
      LIGHT: require('../assets/images/chart-none-light/chart-none-light.png') as ImageAsset,
      DARK: require('../assets/images/chart-none-dark/chart-none-dark.png') as ImageAsset,
    },
  },
  SUBMIT_ORDER_POSITION: {
    START: {
      LIGHT:
        require('../assets/images/submit-order-start-light/submit-order-start-light.png') as ImageAsset,
      DARK: require('../assets/images/submit-order-start-dark/submit-order-start-dark.png') as ImageAsset,
    },
    SAME: {
      LIGHT:
        require('../assets/images/submit-order-same-light/submit-order-same-light.png') as ImageAsset,
      DARK: require('../assets/images/submit-order-same-dark/submit-order-same-dark.png') as ImageAsset,
    },
    END: {
      LIGHT:
        require('../assets/images/submit-order-end-light/submit-order-end-light.png') as ImageAsset,
      DARK: require('../assets/images/submit-order-end-dark/submit-order-end-dark.png') as ImageAsset,
    },
  },
  VANDAR: cdn('banks/vandar.png'),
  BANKS: (nickname: string): string => cdn(`banks/${nickname}.png`),
  ORDERBOOK_VIEW: {
    ALL: {
      ACTIVE: require('../assets/images/orderbook/orderbook-view-all-active.png') as ImageAsset,
      INACTIVE: require('../assets/images/orderbook/orderbook-view-all.png') as ImageAsset,
    },
    BUY: {
      ACTIVE: require('../assets/images/orderbook/orderbook-view-buy-active.png') as ImageAsset,
      INACTIVE: require('../assets/images/orderbook/orderbook-view-buy.png') as ImageAsset,
    },
    SELL: {
      ACTIVE: require('../assets/images/orderbook/orderbook-view-sell-active.png') as ImageAsset,
      INACTIVE: require('../assets/images/orderbook/orderbook-view-sell.png') as ImageAsset,
    },
  },
  RATING: cdn('rating/rating.png'),
  FIVE_STAR_RATING: cdn('rating/rating-five-star.png'),
  GA: {
    APP_STORE: cdn('dl-ga/app-store.png'),
    BAZAR: cdn('dl-ga/bazar.png'),
    GOOGLE_PLAY: cdn('dl-ga/google-play.png'),
    LOCK: cdn('dl-ga/lock.png'),
  },
  MARKET_NOTICE: require('../assets/images/market-notice/market-notice.png') as ImageAsset,
  BOT: {
    EMPTY: require('../assets/images/bot/empty/empty.png') as ImageAsset,
    MARTINGALE_LOGO: require('../assets/images/bot/icon/martingale-icon.png') as ImageAsset,
    SPOT_GRID_LOGO: require('../assets/images/bot/icon/spotgrid-icon.png') as ImageAsset,
    REBALANCE_LOGO: require('../assets/images/bot/icon/rebalance-icon.png') as ImageAsset,
  },
  USER_PATH: {
    BASE_AUTHENTICATE: cdn('user-path/base-authenticate.png'),
    FIRST_DEPOSIT: cdn('user-path/first-deposit.png'),
    FIRST_TRADE: cdn('user-path/first-trade.png'),
  },
  DISCLAIMER: {
    martingale: cdn('disclaimer/martingale.png'),
    'spot-grid': cdn('disclaimer/spot-grid.png'),
    'isolated-margin': cdn('disclaimer/isolated-margin.png'),
    'cross-margin': cdn('disclaimer/cross-margin.png'),
  },
  AUTHENTICATION: { VIDEO_RULES: cdn('authentication/video-rules.png') },
  /** By product, then by note number from 1. */
  TUTORIAL_NOTE: {
    'spot-grid': tutorialNotes('spot-grid', 6),
    martingale: tutorialNotes('martingale', 5),
    'isolated-margin': tutorialNotes('isolated-margin', 8),
    'cross-margin': tutorialNotes('cross-margin', 5),
    rebalance: tutorialNotes('rebalance', 5),
    ai: tutorialNotes('ai', 0),
    'spot-trade': tutorialNotes('spot-trade', 6),
    'rial-deposit-withdraw': tutorialNotes('rial-deposit-withdraw', 5),
    'crypto-deposit-withdraw': tutorialNotes('crypto-deposit-withdraw', 7),
  },
  CODE_PUSH: {
    NATIVE_UPDATE: cdn('code-push/native-update.png'),
    NATIVE_FORCE_UPDATE: cdn('code-push/native-force-update.png'),
  },
  ISOLATED_MARGIN: {
    POSITIVE_POSITION: cdn('isolated-margin/positive-position.png'),
    NEGATIVE_POSITION: cdn('isolated-margin/negative-position.png'),
    LOGO: cdn('isolated-margin/logo.png'),
  },
} as const;
