import { ChaparError } from '#/services/chapar/chapar';
import type { ChaparFailure, ChaparResult, NoReply } from '#/services/chapar/types';
import { QueryFunctions } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';

/** The client is silent when no answer comes; a person who pressed something must hear of it. */
export const showNoReply = (noReply?: NoReply) =>
  AppUtils.showSnackbar({
    variant: 'error',
    messageKey: noReply === 'nothing' ? 'netInfo.noConnection' : 'messages.requestFailed',
  });

/** Some calls reject instead of resolving with `success` false: for a runner both are the same. */
const failureOf = (error: unknown, operation: string): ChaparFailure => {
  if (error instanceof ChaparError) {
    if (error.message) AppUtils.showSnackbar({ variant: 'error', message: error.message });
    return error.result;
  }
  Logger.log({ fileName: operation, log: error });
  const message = error instanceof Error && error.message ? error.message : undefined;
  if (message) AppUtils.showSnackbar({ variant: 'error', message });
  return { success: false, message };
};

const attempt = async <TData>(
  call: () => Promise<ChaparResult<TData>>,
  operation: string,
): Promise<ChaparResult<TData>> => {
  try {
    return await call();
  } catch (error) {
    return failureOf(error, operation);
  }
};

/**
 * Sends what a person has asked for. A failure never rejects and is never silent; after a call that
 * may have been carried out, everything on the screen is asked for again before this resolves.
 */
export const settle = async <TData>(
  call: () => Promise<ChaparResult<TData>>,
  operation: string,
): Promise<ChaparResult<TData>> => {
  const result = await attempt(call, operation);
  if (result.success) return result;
  if (result.mayBeDone) {
    AppUtils.showSnackbar({
      variant: 'warning',
      messageKey: 'messages.outcomeUnknown',
      visibilityTime: UNKNOWN_SHOWN_FOR,
    });
    await AppUtils.withOverlay(QueryFunctions.refetchShown);
  } else if (result.noReply) {
    showNoReply(result.noReply);
  } else if (!result.message) {
    AppUtils.showSnackbar({ variant: 'error', messageKey: 'messages.requestFailed' });
  }
  return result;
};

/** In milliseconds: it is long, and matters. */
const UNKNOWN_SHOWN_FOR = 10_000;
