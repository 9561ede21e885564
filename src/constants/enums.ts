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

/** Tabs of the market lists. ALL is 0: code that asks "was a tab chosen" takes it for none. */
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
