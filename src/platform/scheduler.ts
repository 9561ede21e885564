/** Maximum time in milliseconds that `work` waits for the app to be idle. */
const IDLE_LIMIT = 500;

/** Runs `work` when the app is idle. Returns a function that cancels it. */
export const afterInteractions = (work: () => void): (() => void) => {
  if (typeof requestIdleCallback === 'function') {
    const callOff = () => {
      cancelIdleCallback(handle);
      clearTimeout(limit);
    };
    const run = () => {
      callOff();
      work();
    };
    const handle = requestIdleCallback(run);
    // Phones ignore the `timeout` option of `requestIdleCallback`.
    const limit = setTimeout(run, IDLE_LIMIT);
    return callOff;
  }
  const timer = setTimeout(work, 1);
  return () => clearTimeout(timer);
};

/** Runs `work` after the next frame has been displayed. Returns a function that cancels it. */
export const afterNextFrame = (work: () => void): (() => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(work, 0);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
};
