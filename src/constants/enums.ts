export { BotBalanceType, BotOrderStatusEnum } from './sharedSettings';

export enum AccountType {
  MAIN = 'MAIN',
  BOT = 'BOT',
  CROSS_MARGIN = 'CROSS_MARGIN',
  ISOLATED_MARGIN = 'ISOLATED_MARGIN',
  STAKING = 'STAKING',
}

export enum MarketType {
  CROSS_MARGIN = 'cross_margin',
  SPOT = 'spot',
  ISOLATED_MARGIN = 'isolated_margin',
  BOT = 'bot',
}

/** Tabs of the market lists. `ALL` is 0, so that `if (tab)` is false for it. */
export enum MarketsTabEnum {
  ALL,
  ASSETS,
  NEW,
  FAVORITE,
  GAINERS,
  LOSERS,
  VOLUME,
  MARKET,
}

/** Who chooses a new bot's settings: the server, the user, or the user by copying another bot. */
export enum BotCreationModesEnum {
  automatic = 'automatic',
  manual = 'manual',
  selection = 'selection',
}

/** The numbers are stored on the server: never reorder. */
export enum QuickActionEnum {
  more,
  accounts,
  apiTrade,
  authentication,
  blog,
  bot,
  cards,
  club,
  commissions,
  support,
  deposit,
  easyTrade,
  convert,
  faq,
  marginOrders,
  markets,
  spotOrders,
  portfolio,
  proTrade,
  referral,
  security,
  settings,
  transactions,
  walletOverview,
  walletSpot,
  walletMargin,
  walletBot,
  withdraw,
  isolatedMargin,
  crossMargin,
  quorrel,
  tessaly,
  officialChannels,
  staking,
}

/** Progress of the orders that open and close an isolated-margin position. */
export enum IsolatedMarginStatusEnum {
  OPEN_INITED = 'OPEN_INITED',
  OPEN_PENDING = 'OPEN_PENDING',
  OPEN_COMPLETED = 'OPEN_COMPLETED',
  OPEN_FAILED = 'OPEN_FAILED',
  CLOSE_INITED = 'CLOSE_INITED',
  CLOSE_PENDING = 'CLOSE_PENDING',
  CLOSE_COMPLETED = 'CLOSE_COMPLETED',
  CLOSE_FAILED = 'CLOSE_FAILED',
}

/** State of the position itself, which the server runs as a bot. */
export enum IsolatedMarginBotStatusEnum {
  PENDING = 'PENDING',
  ACTIVE = 'ACTIVE',
  INACTIVE = 'INACTIVE',
  DELETING = 'DELETING',
  DELETED = 'DELETED',
}

export enum IsolatedMarginClosedByEnum {
  USER_REQUEST = 'USER_REQUEST',
  TAKE_PROFIT = 'TAKE_PROFIT',
  STOP_LOSS = 'STOP_LOSS',
  LIQUIDATION = 'LIQUIDATION',
  /** The order to open the position failed; displayed as "Invalid Entry Price". */
  FAILED_USER_OPEN_ORDER = 'FAILED_USER_OPEN_ORDER',
}
