import { navigationRef } from '#/data/ui/navigationRef';

/** The start, the lock and a forced update: nothing from outside gets past them. */
const CLOSED_ROUTES = ['SPLASH', 'LOCK', 'UPDATE'];

const isAppOpen = (): boolean => {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  return routes.length > 0 && !routes.some(({ name }) => CLOSED_ROUTES.includes(name));
};

/** Holds what comes while the app is still closed; of several things that wait, the last is done. */
export const createDoor = () => {
  let waiting: (() => void) | undefined;
  const open = () => {
    if (!waiting || !isAppOpen()) return;
    const enter = waiting;
    waiting = undefined;
    enter();
  };
  return {
    /** Done now, or as soon as the app is open. */
    enter: (work: () => void) => {
      waiting = work;
      open();
    },
    /** Watches for the app to open; returns the way to stop. */
    watch: () => navigationRef.addListener('state', open),
  };
};
