import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';

/**
 * Sends a one-time code. The exchange refuses a code that it has already accepted, as when the
 * first response was lost. So after each failure of a code that was sent, `isAccepted` reads whether
 * the code has had its effect.
 */
export const submitCode = async <T>(
  send: () => Promise<ChaparResult<T>>,
  isAccepted: () => Promise<boolean>,
): Promise<ChaparResult<T>> => {
  const result = await silently(send);
  if (result.success || result.noReply === 'unsent') return result;
  if (await isAccepted()) return { success: true };
  // Displayed only now: a refusal means nothing if the code has been accepted before.
  const { message, noReply } = result;
  if (message && !noReply) AppUtils.showSnackbar({ variant: 'error', message });
  return result;
};
