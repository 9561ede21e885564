import { ChaparError } from '#/services/chapar/chapar';
import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import type { IsolatedMarginPosition } from '#/services/isolatedMargin/types';
import { injected } from '#/utils/injected';

/*
 * To close a position at a limit price, the app stores the limit first and then sends the close
 * request. If the position stays open, the limit has to be removed again: the card of an open
 * position doesn't show it, and it can prevent a stop loss from being filled.
 */

/** `null` is no limit. */
type Limit = number | null;

type Position = Pick<IsolatedMarginPosition, 'botId' | 'botStatus' | 'closedBy' | 'userClosePrice'>;

interface CloseAttempt {
  botId: number;
  /** The position's limit before the first failed attempt. */
  former: Limit;
  /**
   * The limits of earlier failed attempts, and then that of this one; the exchange may store any of
   * them.
   */
  sent: Limit[];
  /** The request that changes the limit back, while it is running. */
  change?: Promise<unknown>;
}

/** In milliseconds: the pauses before each request for the position. */
const PAUSES = [0, 3_000, 3_000, 5_000, 10_000, 20_000, 30_000];
/** For so many rounds, a request without a response is expected to arrive late. */
const LATE_ROUNDS = 3;

/** The last failed attempt to close each position, by bot id. */
const failed = new Map<number, CloseAttempt>();

const limitOf = ({ userClosePrice }: Position): Limit => Number(userClosePrice) || null;

/** Ends the clean-up after an earlier attempt, which would remove the limit of this one. */
export const beginClosing = async (position: Position, limit: Limit): Promise<CloseAttempt> => {
  const { botId } = position;
  const earlier = failed.get(botId);
  failed.delete(botId);
  await earlier?.change;
  const shown = limitOf(position);
  return {
    botId,
    former: earlier?.sent.includes(shown) ? earlier.former : shown,
    sent: [...(earlier?.sent ?? []), limit],
  };
};

/** Whether the exchange may store a limit that the attempt has to replace. */
export const mayHaveLimit = ({ former, sent }: CloseAttempt) =>
  [former, ...sent].some((limit) => limit !== null);

/** A stop loss, a take profit or a liquidation must not be held up by the user's limit. */
const isClosingForUser = ({ botStatus, closedBy }: Position) =>
  botStatus === 'DELETING' && (closedBy ?? 'USER_REQUEST') === 'USER_REQUEST';

/** The limit that the position should have. */
const properLimit = (position: Position, { former, sent }: CloseAttempt, isRestored: boolean) => {
  const limit = limitOf(position);
  if (position.botStatus === 'DELETED') return limit;
  if (!isClosingForUser(position)) return sent.includes(limit) ? former : limit;
  // The close request was carried out after its limit had been removed.
  return isRestored && limit === former ? (sent.at(-1) ?? null) : limit;
};

const storeLimit = async (id: number, userClosePrice: Limit): Promise<ChaparResult> => {
  try {
    return await IsolatedMarginChapar.setPositionOptionalParameters({ id, userClosePrice });
  } catch (error) {
    return error instanceof ChaparError ? error.result : { success: false };
  }
};

interface CleanUpOptions {
  /** The outcome of the last request is unknown: the exchange may still carry it out. */
  isUnknown: boolean;
  onRestored: () => void;
}

/**
 * After a failed attempt: requests the position until the exchange responds, and restores the
 * former limit if the position is not closing. Goes on when the user leaves the page; ends when the
 * user signs out or tries to close the position again.
 */
export const cleanUpLimit = async (
  attempt: CloseAttempt,
  { isUnknown, onRestored }: CleanUpOptions,
): Promise<void> => {
  const { botId } = attempt;
  failed.set(botId, attempt);
  const token = injected.token();
  const isOver = () => failed.get(botId) !== attempt || injected.token() !== token;

  let isRestored = false;
  for (let round = isUnknown ? 1 : 0; ; round += 1) {
    const pause = PAUSES[Math.min(round, PAUSES.length - 1)];
    await new Promise((resolve) => setTimeout(resolve, pause));
    if (isOver()) return;
    const { data: position, isTemporary } = await silently(() =>
      IsolatedMarginChapar.getPosition({ botId }),
    );
    if (isOver()) return;
    if (isTemporary) continue;
    if (!position) return;

    const mayArriveLate = isUnknown && round < LATE_ROUNDS;
    // Without the limit, a late close request would close the position at any price.
    if (mayArriveLate && position.botStatus === 'ACTIVE') continue;
    const limit = properLimit(position, attempt, isRestored);
    if (limit === limitOf(position)) {
      if (mayArriveLate) continue;
      return;
    }
    const change = silently(() => storeLimit(botId, limit));
    attempt.change = change;
    const result = await change;
    // The exchange may refuse changes while it is busy with the position.
    const isRefused = !result.success && !result.isTemporary;
    if (isRefused && round >= PAUSES.length) return;
    isRestored = !isClosingForUser(position) || !result.success;
    onRestored();
  }
};
