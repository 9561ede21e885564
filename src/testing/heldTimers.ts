/*
 * Makes pages independent of the speed of the machine. Timeouts of up to a second run at once.
 * Longer ones and whatever pages repeat, such as requests, wait for `runHeldTimers`.
 */

const AT_ONCE = 20;
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const NEVER = 2 ** 31 - 1;

type Run = () => void;
type Timer = ReturnType<typeof setTimeout>;

const { setTimeout: startTimeout, setInterval: startInterval } = globalThis;
const { clearTimeout: stopTimeout, clearInterval: stopInterval } = globalThis;
const held = new Map<Timer | undefined, Run>();

const hold = (run: Run, repeats: boolean) => {
  const timer = startTimeout(() => {}, NEVER);
  held.set(timer, () => {
    if (!repeats) held.delete(timer);
    run();
  });
  return timer;
};

Object.assign(globalThis, {
  setTimeout: (run: Run, delay = 0, ...args: []) =>
    delay <= SECOND || delay > MINUTE
      ? startTimeout(run, delay <= SECOND ? Math.min(delay, AT_ONCE) : delay, ...args)
      : hold(run, false),
  setInterval: (run: Run, delay = 0, ...args: []) =>
    delay < SECOND || delay > MINUTE ? startInterval(run, delay, ...args) : hold(run, true),
  clearTimeout: (timer?: Timer) => {
    held.delete(timer);
    stopTimeout(timer);
  },
  clearInterval: (timer?: Timer) => {
    held.delete(timer);
    stopInterval(timer);
  },
});

/** Runs each held timer once. */
export const runHeldTimers = () => {
  for (const run of [...held.values()]) run();
};
