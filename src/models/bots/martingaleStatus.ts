/** Status codes of martingale bots, as the server sends them. */
export enum MartingaleBotStatusEnum {
  /**
   * The numbers are what counts, and they have gaps. The names matter as well, because they end
   * the translation keys of the status texts.
   */
  CREATED = 0,
  START_PREPARATION = 1,
  STARTING = 2,
  FIRST_ORDER = 3,
  RUNNING = 4,
  MANUALLY_STOPPING = 5,
  MANUALLY_STOPPED = 6,
  AUTO_STOPPING = 7,
  AUTO_STOPPED = 8,
  SELL_ORDER_NEW_ROUND = 10,
  CRASHED = 20,
  CRASHED_STOPPING = 21,
  CRASHED_STOPPED = 22,
  PENDING_RESTART = 30,
  RESTARTING = 31,
  TAKE_PROFIT_STOPPING = 40,
  TAKE_PROFIT_STOPPED = 41,
  STOP_LOSS_STOPPING = 42,
  STOP_LOSS_STOPPED = 43,
}

const Status = MartingaleBotStatusEnum;

/**
 * Typed as sets of numbers because a record's status is a plain number. The codes 6, 8, 20, 41 and
 * 43 are in no set, so such a bot is inactive and gets the error colour.
 */
export const MARTINGALE_STATUS_SETS = {
  creating: new Set<number>([Status.CREATED, Status.START_PREPARATION, Status.STARTING]),
  stopping: new Set<number>([
    Status.MANUALLY_STOPPING,
    Status.AUTO_STOPPING,
    Status.CRASHED_STOPPING,
    Status.CRASHED_STOPPED,
    Status.STOP_LOSS_STOPPING,
    Status.TAKE_PROFIT_STOPPING,
  ]),
  active: new Set<number>([
    Status.FIRST_ORDER,
    Status.RUNNING,
    Status.SELL_ORDER_NEW_ROUND,
    Status.PENDING_RESTART,
    Status.RESTARTING,
  ]),
};

/**
 * These words end the translation keys of the stop types, so renaming one means renaming its
 * texts.
 */
export type MartingaleStopType = 'manual' | 'auto' | 'systemError' | 'takeProfit' | 'stopLoss';

/**
 * Both crash codes share one reason. Codes without an entry give undefined, so callers need a
 * fallback.
 */
export const MARTINGALE_STOP_TYPES: Partial<Record<number, MartingaleStopType>> = {
  [Status.MANUALLY_STOPPED]: 'manual',
  [Status.AUTO_STOPPED]: 'auto',
  [Status.CRASHED_STOPPED]: 'systemError',
  [Status.CRASHED]: 'systemError',
  [Status.TAKE_PROFIT_STOPPED]: 'takeProfit',
  [Status.STOP_LOSS_STOPPED]: 'stopLoss',
};
