import type { ChaparResult } from '#/services/chapar/types';

/** Makes a failed request reject, so that the query cache keeps the last data. */
export const answered = async <T extends ChaparResult>(call: Promise<T>): Promise<T> => {
  const answer = await call;
  if (!answer.success) throw new Error('The call was refused or had no answer');
  return answer;
};
