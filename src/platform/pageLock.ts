/** Undefined on insecure origins, and on phones, where only one instance of the app runs. */
const locks: LockManager | undefined = globalThis.navigator?.locks;

/**
 * Resolves once no other tab of the browser holds the lock. This page then holds it until it is
 * closed or reloaded.
 */
export const holdPageLock = (name: string): Promise<void> =>
  new Promise((resolve) => {
    const hold = () => {
      resolve();
      return new Promise(() => {});
    };
    // Some browsers refuse the lock; the caller then goes on without it.
    if (locks) locks.request(name, hold).catch(() => resolve());
    else resolve();
  });
