import type { ChaparResult } from '#/services/chapar/types';

/** For cached queries: a call that failed rejects, so that the cache keeps what it last knew. */
export const answered = async <T extends ChaparResult>(call: Promise<T>): Promise<T> => {
  const answer = await call;
  if (!answer.success) throw new Error('The call was refused or had no answer');
  return answer;
};
