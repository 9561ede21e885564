export type Throttled<Args extends unknown[]> = {
  (...args: Args): void;
  cancel(): void;
};

/**
 * Calls `callback` at once, then at most once per `wait` milliseconds. Calls in between are merged
 * into one at the end of the wait, with the latest arguments.
 */
export const throttle = <Args extends unknown[]>(
  callback: (...args: Args) => void,
  wait: number,
): Throttled<Args> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pending: Args | undefined;

  const run = (args: Args) => {
    pending = undefined;
    timer = setTimeout(() => {
      timer = undefined;
      if (pending) run(pending);
    }, wait);
    callback(...args);
  };

  const throttled = (...args: Args) => {
    if (timer) pending = args;
    else run(args);
  };
  throttled.cancel = () => {
    clearTimeout(timer);
    timer = undefined;
    pending = undefined;
  };
  return throttled;
};
