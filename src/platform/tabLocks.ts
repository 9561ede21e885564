/** Undefined on insecure origins, and on phones, where only one instance of the app runs. */
const locks: LockManager | undefined = globalThis.navigator?.locks;

/** Some browsers refuse locks; the task then runs without one. */
const withLock = <T>(name: string, task: () => Promise<T>): Promise<T> => {
  let result: Promise<T> | undefined;
  const run = () => {
    result ??= task();
    return result;
  };
  return locks ? locks.request(name, run).catch(run) : run();
};

/**
 * Resolves once no other tab of the browser holds the lock. This page then holds it until it is
 * closed or reloaded.
 */
export const holdUntilClosed = (name: string): Promise<void> =>
  new Promise((resolve) => {
    void withLock(name, () => {
      resolve();
      return new Promise(() => {});
    });
  });

const last = new Map<string, Promise<unknown>>();

/** Runs tasks with the same name one after the other, across all tabs of the browser. */
export const runInTurn = <T>(name: string, task: () => Promise<T>): Promise<T> => {
  const turn = (last.get(name) ?? Promise.resolve()).then(() => withLock(name, task));
  last.set(
    name,
    turn.catch(() => {}),
  );
  return turn;
};
