import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';

/**
 * Sends what the exchange accepts only once: a one-time code, or a quote. It refuses the same one
 * again, also if the first response was lost. So after each failure of a request that was sent,
 * `isAccepted` reads whether it has had its effect. Undefined means that this could not be read: the
 * outcome is unknown.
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
