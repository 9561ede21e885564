/** Waits for all, so that one that fails does not keep the others; then rejects if one has failed. */
export const allDone = async (works: Promise<unknown>[]): Promise<void> => {
  const outcomes = await Promise.allSettled(works);
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) throw failure.reason;
};
