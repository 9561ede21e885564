import { ChaparError } from '#/services/chapar/chapar';
import { startedByUser } from '#/services/chapar/silently';
import type { ChaparFailure, ChaparResult, NoReply } from '#/services/chapar/types';
import { QueryFunctions } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';

/** The HTTP client shows nothing if no response arrives, but the user must learn of the failure. */
export const showNoReply = (noReply?: NoReply) => {
  const isOffline = noReply === 'nothing' || noReply === 'unsent';
  AppUtils.showSnackbar({
    variant: 'error',
    messageKey: isOffline ? 'netInfo.noConnection' : 'messages.requestFailed',
  });
};

/** Converts a rejected request into a result with `success` false and shows the error's message. */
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
    return await startedByUser(call);
  } catch (error) {
    return failureOf(error, operation);
  }
};

/**
 * Runs a request that the user started. It never rejects, and every failure is shown; if the
 * request may have been carried out, all displayed data is refetched before this resolves.
 */
export const runAndShowFailure = async <TData>(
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
      mustStay: true,
    });
    await AppUtils.withOverlay(QueryFunctions.refetchShown);
  } else if (result.noReply) {
    showNoReply(result.noReply);
  } else if (!result.message) {
    AppUtils.showSnackbar({ variant: 'error', messageKey: 'messages.requestFailed' });
  }
  return result;
};

/** In milliseconds. Longer than usual, because the message is long and important. */
const UNKNOWN_SHOWN_FOR = 10_000;
