import { navigationRef } from '#/data/ui/navigationRef';

/** Links and push messages have to wait while one of these routes is open. */
const CLOSED_ROUTES = ['SPLASH', 'LOCK', 'UPDATE'];

const isAppOpen = (): boolean => {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  return routes.length > 0 && !routes.some(({ name }) => CLOSED_ROUTES.includes(name));
};

/**
 * Delays links and push messages until the app has started and is unlocked. If several are waiting,
 * only the last one is handled.
 */
export const createDoor = () => {
  let waiting: (() => void) | undefined;
  const open = () => {
    if (!waiting || !isAppOpen()) return;
    const enter = waiting;
    waiting = undefined;
    enter();
  };
  return {
    /** Runs `work` now, or as soon as the app is open. */
    enter: (work: () => void) => {
      waiting = work;
      open();
    },
    /** Starts to watch for the app to open. Returns a function that stops it. */
    watch: () => navigationRef.addListener('state', open),
  };
};
