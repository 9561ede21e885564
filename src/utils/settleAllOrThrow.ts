/** Unlike `Promise.all`, waits until all promises have settled before it rejects. */
export const settleAllOrThrow = async (works: Promise<unknown>[]): Promise<void> => {
  const outcomes = await Promise.allSettled(works);
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) throw failure.reason;
};
