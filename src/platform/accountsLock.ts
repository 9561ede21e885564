/** Milliseconds to wait for the lock: a tab that holds it may be suspended. */
const TIMEOUT = 10_000;

/** Undefined on insecure origins, and on phones, where only one instance of the app runs. */
const locks: LockManager | undefined = globalThis.navigator?.locks;
let last: Promise<unknown> = Promise.resolve();

/**
 * Runs changes to the stored accounts one at a time, across all tabs of a browser. Rejects without
 * running `change` if the lock isn't free in time. `change` must not call `withAccountsLock`,
 * because it would wait for itself.
 */
export const withAccountsLock = (change: () => Promise<void>): Promise<void> =>
  new Promise((resolve, reject) => {
    let isWaiting = true;
    const timer = setTimeout(() => {
      isWaiting = false;
      reject(new Error('Another change does not end'));
    }, TIMEOUT);
    const run = async () => {
      if (!isWaiting) return;
      isWaiting = false;
      clearTimeout(timer);
      await change().then(resolve, reject);
    };
    // Some browsers refuse the lock; the change then runs without it.
    last = last.then(() => (locks ? locks.request('accounts', run).catch(run) : run()));
  });
