import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';

/**
 * Sends something that the exchange accepts only once: a one-time code or the id of a quote. If the
 * response is lost, the browser repeats the request, and the exchange refuses the repeated one. So
 * after a failure `isAccepted` reads whether the exchange has accepted the first request. It resolves
 * to undefined if that can't be read; the outcome is unknown then. Where a second attempt does no
 * harm, it may resolve to false instead.
 */
export const submitCode = async <T>(
  send: () => Promise<ChaparResult<T>>,
  isAccepted: () => Promise<boolean | undefined>,
): Promise<ChaparResult<T>> => {
  const result = await silently(send);
  if (result.success || result.noReply === 'unsent') return result;
  const isDone = await isAccepted();
  if (isDone) return { success: true };
  if (isDone === undefined) return { success: false, noReply: 'unreadable', mayBeDone: true };
  // Displayed only now: a refusal means nothing if the code has been accepted before.
  const { message, noReply } = result;
  if (message && !noReply) AppUtils.showSnackbar({ variant: 'error', message });
  return result;
};
