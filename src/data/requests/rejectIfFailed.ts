import type { ChaparResult } from '#/services/chapar/types';
import { TemporaryFailure } from '#/state/refetch';

/** Makes a failed request reject, so that the query cache keeps the last data. */
export const rejectIfFailed = async <T extends ChaparResult>(call: Promise<T>): Promise<T> => {
  const answer = await call;
  if (answer.success) return answer;
  throw answer.isTemporary
    ? new TemporaryFailure('The request had no answer')
    : new Error('The request was refused');
};
