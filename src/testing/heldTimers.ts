/*
 * Holds back the page's timers of a second to a minute, such as repeated requests, until
 * `runHeldTimers`. What a page shows and requests then doesn't depend on the speed of the machine.
 */

const SECOND = 1000;
const MINUTE = 60 * SECOND;

const held = new Map<unknown, () => void>();

const hold = (start: typeof setTimeout | typeof setInterval, repeats: boolean) =>
  ((run: () => void, delay = 0, ...args: []) => {
    if (delay < SECOND || delay > MINUTE) return start(run, delay, ...args);
    const timer = start(() => {}, 2 ** 31 - 1);
    held.set(timer, () => {
      if (!repeats) held.delete(timer);
      run();
    });
    return timer;
  }) as typeof setTimeout;

const stopWith = (stop: typeof clearTimeout) => (timer?: Parameters<typeof clearTimeout>[0]) => {
  held.delete(timer);
  stop(timer);
};

Object.assign(globalThis, {
  setTimeout: hold(setTimeout, false),
  setInterval: hold(setInterval, true),
  clearTimeout: stopWith(clearTimeout),
  clearInterval: stopWith(clearInterval),
});

/** Runs each held timer once. */
export const runHeldTimers = () => {
  for (const run of [...held.values()]) run();
};
