import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { holdUntilClosed, runInTurn } from '#/platform/tabLocks';
import { ChaparError } from '#/services/chapar/chapar';
import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import type { IsolatedMarginPosition } from '#/services/isolatedMargin/types';
import { getState } from '#/state/access';
import { createUnfinishedRecords } from '#/state/unfinishedRecords';
import { UserSelectors } from '#/state/user';
import { refetchIsolatedMarginPositions } from '../requests/invalidate';

/*
 * To close a position at a limit price, the app stores the limit first and then sends the close
 * request. If the position stays open, the limit has to be removed again: the card of an open
 * position doesn't show it, and it can prevent a stop loss from being filled. The attempt is kept on
 * the device until then, so that the clean-up survives a restart.
 */

/** `null` is no limit. */
type Limit = number | null;

type Position = Pick<IsolatedMarginPosition, 'botId' | 'botStatus' | 'closedBy' | 'userClosePrice'>;

interface CloseAttempt {
  /** A random number. */
  id: number;
  botId: number;
  /** The user's `sId`, if it is known. */
  person?: string;
  /** The position's limit before the first failed attempt. */
  former: Limit;
  /**
   * The limits of earlier failed attempts, and then that of this one; the exchange may store any of
   * them.
   */
  sent: Limit[];
  /**
   * In milliseconds, from the start of the clean-up: until then the exchange may still carry out a
   * request of this attempt or of an earlier one.
   */
  lateFor: number;
}

/** In milliseconds: the pauses before each request for the position. */
const PAUSES = [0, 3_000, 3_000, 5_000, 10_000, 10_000, 20_000, 30_000];
/** After so many refusals, a clean-up is left to the next start of the app. */
const MOST_REFUSALS = 9;
/** `lateFor` of a request whose response was lost. */
const LATE_AFTER_FAILURE = 10_000;
/** `lateFor` of a request that was still running when the app was closed: its timeout. */
const LATE_AFTER_RESTART = 50_000;

/** The attempts that are running or have failed: at most one for each position. */
const attempts = createUnfinishedRecords<CloseAttempt>(LOCAL_STORAGE_KEYS.CLOSE_ATTEMPTS);

/**
 * The last failed attempt to close each position, by bot id. The displayed copy of the position may
 * still contain its limit for some time after the clean-up.
 */
const lastAttempts = new Map<number, CloseAttempt>();

/** Held by the page that started the attempt, so that no other tab cleans up meanwhile. */
const attemptLock = ({ id }: CloseAttempt) => `close attempt ${id}`;
/** Held while a clean-up changes the limit. */
const changeLock = (botId: number) => `close limit ${botId}`;

const limitOf = ({ userClosePrice }: Position): Limit => Number(userClosePrice) || null;

/** Whether the position had a limit, or this or an earlier attempt sends one. */
export const mayHaveLimit = ({ former, sent }: CloseAttempt) =>
  [former, ...sent].some((limit) => limit !== null);

/**
 * Records the attempt, and ends the clean-up after an earlier one, which would remove the new limit.
 */
export const beginClosing = async (position: Position, limit: Limit): Promise<CloseAttempt> => {
  const { botId } = position;
  const unfinished = attempts.readAll().find((one) => one.botId === botId);
  const earlier = unfinished ?? lastAttempts.get(botId);
  const shown = limitOf(position);
  const attempt: CloseAttempt = {
    id: Math.random(),
    botId,
    person: getState().User.user?.sId,
    former: earlier?.sent.includes(shown) ? earlier.former : shown,
    sent: [...(earlier?.sent ?? []), limit],
    lateFor: unfinished?.lateFor ?? 0,
  };
  void holdUntilClosed(attemptLock(attempt));
  const running = { ...attempt, lateFor: LATE_AFTER_RESTART };
  attempts.end((one) => one.botId === botId, mayHaveLimit(attempt) ? running : undefined);
  // An earlier clean-up may be changing the limit just now. It can't harm an attempt without limits.
  if (limit !== null || attempt.former !== null) {
    await runInTurn(changeLock(botId), async () => {});
  }
  return attempt;
};

/** For an attempt that the exchange has accepted, or whose limit is removed. */
export const endClosing = (attempt: CloseAttempt) => attempts.end(({ id }) => id === attempt.id);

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

const isOwnerSignedIn = ({ person }: CloseAttempt) => {
  const state = getState();
  return (
    UserSelectors.userIsLoggedInSelector(state) && (!person || person === state.User.user?.sId)
  );
};

/**
 * After a failed attempt: requests the position until the exchange responds, and restores the
 * former limit if the position is not closing. Goes on when the user leaves the page, and pauses
 * while the user is signed out; ends when the user tries to close the position again, and after
 * `MOST_REFUSALS`.
 * `isUnknown` means that the exchange may still carry out the last request.
 */
export const cleanUpLimit = async (attempt: CloseAttempt, isUnknown = false): Promise<void> => {
  const { botId } = attempt;
  const isOver = () => !attempts.readAll().some(({ id }) => id === attempt.id);
  if (isOver()) return;
  const lateFor = Math.max(attempt.lateFor, isUnknown ? LATE_AFTER_FAILURE : 0);
  const failed = { ...attempt, lateFor };
  lastAttempts.set(botId, failed);
  attempts.end(({ id }) => id === attempt.id, failed);

  let isRestored = false;
  let waited = 0;
  let refusals = 0;
  for (let round = lateFor ? 1 : 0; refusals < MOST_REFUSALS; round += 1) {
    const pause = PAUSES[Math.min(round, PAUSES.length - 1)] ?? 0;
    await new Promise((resolve) => setTimeout(resolve, pause));
    waited += pause;
    if (isOver()) return;
    if (!isOwnerSignedIn(attempt)) continue;
    const { data: position, isTemporary } = await silently(() =>
      IsolatedMarginChapar.getPosition({ botId }),
    );
    if (isOver()) return;
    if (!position) {
      if (!isTemporary) refusals += 1;
      continue;
    }

    const mayArriveLate = waited < lateFor;
    // Without the limit, a late close request would close the position at any price.
    if (mayArriveLate && position.botStatus === 'ACTIVE') continue;
    const limit = properLimit(position, attempt, isRestored);
    if (limit === limitOf(position)) {
      if (mayArriveLate) continue;
      endClosing(attempt);
      return;
    }
    const result = await runInTurn(changeLock(botId), async () =>
      isOver() ? undefined : silently(() => storeLimit(botId, limit)),
    );
    if (!result) return;
    // The exchange may refuse changes while it is busy with the position.
    if (!result.success && !result.isTemporary) refusals += 1;
    isRestored = !isClosingForUser(position) || !result.success;
    refetchIsolatedMarginPositions();
  }
};

/**
 * Cleans up after the attempts that were not finished when the app was closed. An attempt of another
 * browser tab is left to that tab until the tab is closed.
 */
export const resumeLimitCleanUps = () => {
  for (const attempt of attempts.readAll()) {
    void holdUntilClosed(attemptLock(attempt)).then(() => cleanUpLimit(attempt));
  }
};
