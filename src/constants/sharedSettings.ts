/**
 * What the app and the exchange's own side must agree on. Free of device imports, so that the
 * sandbox can read the same values.
 */

/** Empty when the text is no 16 bytes in hexadecimal digits. */
const toKey = (hex: string): Uint8Array =>
  Uint8Array.from(/^[0-9a-f]{32}$/i.test(hex) ? (hex.match(/../g) ?? []) : [], (pair) =>
    Number.parseInt(pair, 16),
  );

/** A whole number as a big-endian block of 16 bytes. */
const toCounterBlock = (start: string): Uint8Array =>
  toKey(/^\d+$/.test(start) ? BigInt(start).toString(16).padStart(32, '0') : '');

/** AES-128 in counter mode, for the cookie that signs a user in to the web app's pages. */
export const COOKIE_CIPHER = {
  key: toKey(process.env.EXPO_PUBLIC_COOKIE_KEY || '17588d07c73efa0e61b4237942d0039f'),
  counterBlock: toCounterBlock(process.env.EXPO_PUBLIC_COOKIE_COUNTER_START || '1'),
};

/** Status of an order placed by a bot, as the bot services number it. */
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

/** The server's `bot_type` of a bot account, to the app's own name of that kind. */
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
  /** Currency id to its share. */
  target_ratios: Record<string, number | string>;
};
