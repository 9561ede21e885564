/**
 * Values that the app and the server must share. Nothing here imports device modules, so that the
 * sandbox can use this file too.
 */

/** Empty unless the text is 16 bytes in hexadecimal digits. */
const toKey = (hex: string): Uint8Array =>
  Uint8Array.from(/^[0-9a-f]{32}$/i.test(hex) ? (hex.match(/../g) ?? []) : [], (pair) =>
    Number.parseInt(pair, 16),
  );

/** Converts an integer to a big-endian block of 16 bytes. */
const toCounterBlock = (start: string): Uint8Array =>
  toKey(/^\d+$/.test(start) ? BigInt(start).toString(16).padStart(32, '0') : '');

/** AES-128 in counter mode, for the cookie that signs a user in to the web app's pages. */
export const COOKIE_CIPHER = {
  key: toKey(process.env.EXPO_PUBLIC_COOKIE_KEY || '17588d07c73efa0e61b4237942d0039f'),
  counterBlock: toCounterBlock(process.env.EXPO_PUBLIC_COOKIE_COUNTER_START || '1'),
};

/** Status of a bot's order, numbered as in the bot APIs. */
export enum BotOrderStatusEnum {
  NOT_EXECUTED,
  PARTIALLY_EXECUTED_OPEN,
  EXECUTED,
}

export enum BotBalanceType {
  AGGREGATED_ENTRY = 'AGGREGATED_ENTRY',
  AGGREGATED_LIVE = 'AGGREGATED_LIVE',
  AGGREGATED_EXIT = 'AGGREGATED_EXIT',
  LIVE = 'LIVE',
}

export type BotType = 'spot-grid' | 'martingale' | 'rebalance' | 'ai';

/** The app's name for each `bot_type` of the server. */
export const BOT_TYPE_RESPONSE_TO_RESULT: Partial<Record<string, BotType>> = {
  SPOT_GRID: 'spot-grid',
  MARTINGALE: 'martingale',
  REBALANCE: 'rebalance',
  AI: 'ai',
};

/** One row of the rebalance bots' leaderboard as the server sends it. */
export type RebalanceLeaderboardRow = {
  unique_key: string;
  apr: number | string;
  profit_percent: number | string;
  executed_orders_count: number;
  started_at: string;
  ended_at?: string | null;
  rebalance_threshold: number | string | null;
  rebalance_period: number | null;
  /** Share of each currency in percent, by currency id. */
  target_ratios: Record<string, number | string>;
};
