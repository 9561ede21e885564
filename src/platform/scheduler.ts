/** Longest time that work waits for the app to fall idle. */
const IDLE_LIMIT = 500;

/** Runs `work` once touches and animations leave room; returns the way to call it off. */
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
    // Phones ignore an idle callback's own `timeout`.
    const limit = setTimeout(run, IDLE_LIMIT);
    return callOff;
  }
  const timer = setTimeout(work, 1);
  return () => clearTimeout(timer);
};

/** Runs `work` when the frame that is being drawn now has been shown. */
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
