/** Another tab may stand still while it has its turn: nobody waits longer for it, in milliseconds. */
const PATIENCE = 10_000;

/** A phone runs one app and knows no such locks. */
const locks: LockManager | undefined = globalThis.navigator?.locks;
let last: Promise<unknown> = Promise.resolve();

/**
 * Runs changes that must not mix one after the other, in all tabs of a browser. Rejects when the turn
 * does not come in time; the change is not begun then. It must not ask for another turn itself.
 */
export const inTurn = (change: () => Promise<void>): Promise<void> =>
  new Promise((resolve, reject) => {
    let isWaiting = true;
    const timer = setTimeout(() => {
      isWaiting = false;
      reject(new Error('Another change does not end'));
    }, PATIENCE);
    const run = async () => {
      if (!isWaiting) return;
      isWaiting = false;
      clearTimeout(timer);
      await change().then(resolve, reject);
    };
    // Some browsers deny them.
    last = last.then(() => (locks ? locks.request('accounts', run).catch(run) : run()));
  });
