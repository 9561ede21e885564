import { createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';

export const navigationRef = createNavigationContainerRef<RootStackParamList>();

const getCurrentRoute = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;

/** In milliseconds: how long `whenLeft` waits for the next screen. */
const LONGEST_WAY = 3000;

export const NavigationFunctions = {
  getCurrentRoute,
  /** Resolves when a route other than `key` is focused, or after `LONGEST_WAY`. */
  whenLeft: (key?: string) =>
    new Promise<void>((resolve) => {
      const check = () => {
        if (getCurrentRoute()?.key !== key) end();
      };
      const stop = navigationRef.addListener('state', check);
      const timer = setTimeout(() => end(), LONGEST_WAY);
      const end = () => {
        stop();
        clearTimeout(timer);
        resolve();
      };
      check();
    }),
  reset: (state: Parameters<typeof navigationRef.reset>[0] | NavigationState): void =>
    navigationRef.reset(state),
};
