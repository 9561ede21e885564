/** Undefined on insecure origins, and on phones, where only one instance of the app runs. */
const locks: LockManager | undefined = globalThis.navigator?.locks;

/** In milliseconds, longer than a request can take: a tab that holds the lock may be suspended. */
const TIMEOUT = 55_000;

/** Runs the task without the lock if the browser refuses locks or the timeout is over. */
const withLock = <T>(name: string, task: () => Promise<T>, timeout?: number): Promise<T> => {
  let result: Promise<T> | undefined;
  const run = () => {
    result ??= task();
    return result;
  };
  if (!locks) return run();
  const waiting = new AbortController();
  if (timeout) setTimeout(() => waiting.abort(), timeout);
  return locks.request(name, { signal: waiting.signal }, run).catch(run);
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

/**
 * Runs tasks with the same name one after the other, across all tabs of the browser. They must not
 * take longer than `TIMEOUT`.
 */
export const runInTurn = <T>(name: string, task: () => Promise<T>): Promise<T> => {
  const turn = (last.get(name) ?? Promise.resolve()).then(() => withLock(name, task, TIMEOUT));
  last.set(
    name,
    turn.catch(() => {}),
  );
  return turn;
};
