import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';

/** In milliseconds: the pause before each attempt, and how long an attempt may take. */
const PAUSES = [0, 1_000, 3_000];
const PATIENCE = 8_000;

const wait = (time: number) =>
  new Promise<undefined>((resolve) => setTimeout(resolve, time, undefined));

/**
 * Repeats a read that gets no response a few times, without messages. `read` has to resolve with
 * undefined if it fails, as this does if all attempts fail.
 */
export const readRepeatedly = async <T>(
  read: () => Promise<T | undefined>,
): Promise<T | undefined> => {
  for (const pause of PAUSES) {
    if (pause) await wait(pause);
    const answer = await Promise.race([silently(read), wait(PATIENCE)]);
    if (answer !== undefined) return answer;
  }
  return undefined;
};

/**
 * Sends a one-time code. The exchange refuses a code that it has already accepted, as when the
 * first response was lost. So after each failure `isAccepted` reads whether the code has had its
 * effect; it resolves with undefined if that can't be read.
 */
export const submitCode = async <T>(
  send: () => Promise<ChaparResult<T>>,
  isAccepted: () => Promise<boolean | undefined>,
): Promise<ChaparResult<T>> => {
  const result = await silently(send);
  if (result.success) return result;
  if (await readRepeatedly(isAccepted)) return { success: true };
  // Displayed only now: a refusal means nothing if the code has been accepted before.
  const { message, noReply } = result;
  if (message && !noReply) AppUtils.showSnackbar({ variant: 'error', message });
  return result;
};
