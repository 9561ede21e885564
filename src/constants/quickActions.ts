import { QuickActionEnum } from './enums';
import { BLOG_URL, HELP_URL, OFFICIAL_CHANNELS_URL } from './env';
import { QUORREL_PAIR_ID, TESSALY_PAIR_ID } from './identifiers';
import { IMAGE_SRC } from './images';
import type { MainTabParamList, RootRoute } from './routes';

export type QuickActionName = keyof typeof QuickActionEnum;

type QuickActionBase = {
  name: QuickActionName;
  icon: string;
  /** Translation key in the namespace "home". */
  text: string;
  requireAuth?: boolean;
};

export type QuickActionScreen = QuickActionBase & {
  route: RootRoute | keyof MainTabParamList;
  params?: Record<string, string | number>;
  /** Only for the route "TRADE": the account that it opens with, "SPOT" by default. */
  tradeAccount?: 'SPOT' | 'MARGIN' | 'ISOLATED_MARGIN';
  external?: undefined;
};

/** Opens a web page in the browser. */
export type QuickActionLink = QuickActionBase & { external: string; route?: undefined };

export type QuickActionItem = QuickActionScreen | QuickActionLink;

export type QuickActionGroup = 'trade' | 'products' | 'wallet' | 'profile' | 'helpAndSupport';

const ICONS = IMAGE_SRC.QUICK_ACTIONS;

export const QUICK_ACTION_ITEMS: Record<QuickActionGroup, QuickActionItem[]> = {
  trade: [
    {
      name: 'proTrade',
      icon: ICONS.PRO_TRADE,
      text: 'actions.trade.proTrade',
      route: 'TRADE',
      tradeAccount: 'SPOT',
    },
    {
      name: 'easyTrade',
      icon: ICONS.EASY_TRADE,
      text: 'actions.trade.easyTrade',
      route: 'CONVERT',
      params: { type: 'easy' },
    },
    {
      name: 'apiTrade',
      icon: ICONS.API_TRADE,
      text: 'actions.trade.apiTrade',
      route: 'API_MANAGEMENT',
      requireAuth: true,
    },
    { name: 'bot', icon: ICONS.BOT, text: 'actions.trade.bot', route: 'BOTS' },
    {
      name: 'commissions',
      icon: ICONS.COMMISSIONS,
      text: 'actions.trade.commissions',
      route: 'COMMISSIONS',
    },
    { name: 'markets', icon: ICONS.MARKETS, text: 'actions.trade.markets', route: 'MARKETS' },
    {
      name: 'spotOrders',
      icon: ICONS.SPOT_ORDERS,
      text: 'actions.trade.spotOrders',
      route: 'ORDERS_SPOT',
      requireAuth: true,
    },
    {
      name: 'marginOrders',
      icon: ICONS.MARGIN_ORDERS,
      text: 'actions.trade.marginOrders',
      route: 'TRANSACTIONS_MARGIN',
      requireAuth: true,
    },
  ],
  products: [
    {
      name: 'isolatedMargin',
      icon: ICONS.ISOLATED_MARGIN,
      text: 'actions.products.isolatedMargin',
      route: 'TRADE',
      tradeAccount: 'ISOLATED_MARGIN',
      requireAuth: true,
    },
    {
      name: 'crossMargin',
      icon: ICONS.CROSS_MARGIN,
      text: 'actions.products.crossMargin',
      route: 'TRADE',
      tradeAccount: 'MARGIN',
    },
    {
      name: 'convert',
      icon: ICONS.CONVERT,
      text: 'actions.products.convert',
      route: 'CONVERT',
      params: { type: 'convert' },
    },
    {
      name: 'staking',
      icon: ICONS.STAKING,
      text: 'actions.products.staking',
      route: 'STAKING',
      requireAuth: true,
    },
    {
      name: 'tessaly',
      icon: ICONS.TESSALY,
      text: 'actions.products.tessaly',
      route: 'TRADE',
      params: { pairId: TESSALY_PAIR_ID },
    },
    {
      name: 'quorrel',
      icon: ICONS.QUORREL,
      text: 'actions.products.quorrel',
      route: 'TRADE',
      params: { pairId: QUORREL_PAIR_ID },
    },
  ],
  wallet: [
    {
      name: 'walletOverview',
      icon: ICONS.OVERVIEW_WALLET,
      text: 'actions.wallet.overviewWallet',
      route: 'WALLET',
      params: { screen: 'WALLET_OVERVIEW', tab: 'WALLET_OVERVIEW' },
      requireAuth: true,
    },
    {
      name: 'walletSpot',
      icon: ICONS.SPOT_WALLET,
      text: 'actions.wallet.spotWallet',
      route: 'WALLET',
      params: { screen: 'WALLET_SPOT', tab: 'WALLET_SPOT' },
      requireAuth: true,
    },
    {
      name: 'walletMargin',
      icon: ICONS.MARGIN_WALLET,
      text: 'actions.wallet.marginWallet',
      route: 'WALLET',
      params: { screen: 'WALLET_MARGIN', tab: 'WALLET_MARGIN' },
      requireAuth: true,
    },
    {
      name: 'walletBot',
      icon: ICONS.BOT_WALLET,
      text: 'actions.wallet.botWallet',
      route: 'WALLET',
      params: { screen: 'WALLET_BOT', tab: 'WALLET_BOT' },
      requireAuth: true,
    },
    {
      name: 'withdraw',
      icon: ICONS.WITHDRAW,
      text: 'actions.wallet.withdraw',
      route: 'WITHDRAW',
      params: { screen: 'RIAL_WITHDRAW', tab: 'RIAL_WITHDRAW' },
      requireAuth: true,
    },
    {
      name: 'deposit',
      icon: ICONS.DEPOSIT,
      text: 'actions.wallet.deposit',
      route: 'DEPOSIT',
      params: { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' },
      requireAuth: true,
    },
    {
      name: 'portfolio',
      icon: ICONS.PORTFOLIO,
      text: 'actions.wallet.portfolio',
      route: 'PORTFOLIO',
      requireAuth: true,
    },
    {
      name: 'transactions',
      icon: ICONS.TRANSACTIONS,
      text: 'actions.wallet.transactions',
      route: 'TRANSACTIONS_SPOT',
      requireAuth: true,
    },
  ],
  profile: [
    {
      name: 'security',
      icon: ICONS.SECURITY,
      text: 'actions.profile.security',
      route: 'SECURITY',
      requireAuth: true,
    },
    {
      name: 'authentication',
      icon: ICONS.AUTHENTICATION,
      text: 'actions.profile.authentication',
      route: 'AUTHENTICATION',
      requireAuth: true,
    },
    {
      name: 'accounts',
      icon: ICONS.ACCOUNTS,
      text: 'actions.profile.accounts',
      route: 'ACCOUNT_MANAGEMENT',
    },
    {
      name: 'cards',
      icon: ICONS.CARDS,
      text: 'actions.profile.cards',
      route: 'CREDIT_CARDS',
      requireAuth: true,
    },
    { name: 'club', icon: ICONS.CLUB, text: 'actions.profile.club', route: 'CLUB' },
  ],
  helpAndSupport: [
    {
      name: 'referral',
      icon: ICONS.REFERRAL,
      text: 'actions.helpAndSupport.referral',
      route: 'REFERRAL',
      requireAuth: true,
    },
    { name: 'faq', icon: ICONS.FAQ, text: 'actions.helpAndSupport.faq', external: HELP_URL },
    {
      name: 'settings',
      icon: ICONS.SETTINGS,
      text: 'actions.helpAndSupport.settings',
      route: 'SETTINGS',
    },
    {
      name: 'support',
      icon: ICONS.CUSTOMER_SERVICE,
      text: 'actions.helpAndSupport.customerService',
      route: 'SUPPORT',
    },
    { name: 'blog', icon: ICONS.BLOG, text: 'actions.helpAndSupport.blog', external: BLOG_URL },
    {
      name: 'officialChannels',
      icon: ICONS.OFFICIAL_CHANNELS,
      text: 'actions.helpAndSupport.officialChannels',
      external: OFFICIAL_CHANNELS_URL,
    },
  ],
};

/** Opens the screen with all quick actions. Not part of a group. */
export const MORE_ACTION: QuickActionScreen = {
  name: 'more',
  icon: ICONS.MORE,
  text: 'actions.more',
  route: 'ACTIONS',
};

export const ALL_QUICK_ACTION_ITEMS: QuickActionItem[] = Object.values(QUICK_ACTION_ITEMS).flat();

/** Displayed until the user has chosen quick actions. */
export const DEFAULT_QUICK_ACTIONS: number[] = [
  QuickActionEnum.proTrade,
  QuickActionEnum.easyTrade,
  QuickActionEnum.deposit,
  QuickActionEnum.withdraw,
  QuickActionEnum.bot,
  QuickActionEnum.spotOrders,
  QuickActionEnum.convert,
];
