/*
 * Paints the status and navigation bars once when the effect runs and again when the root route's
 * name changes.
 */
import { useEffect } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { setNavigationBar, setStatusBar } from '#/platform/systemBars';
import { ROUTES } from './routes';

/** Sets the colours of the system's bars for the current route and theme. */
export const useSystemBars = (): void => {
  const { colors, appTheme } = useAppTheme();

  useEffect(() => {
    const style = appTheme === 'LIGHT' ? 'dark-content' : 'light-content';
    // Kept per effect run, so a new theme repaints the bars although the route name is the same.
    let shown = '';
    const paint = () => {
      const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
      // Only the root navigator's route counts; moving inside a nested navigator leaves the name,
      // and so the bars, unchanged.
      const name = state?.routes[state.index]?.name ?? 'SPLASH';
      if (name === shown) return;
      shown = name;
      const route = ROUTES.find((one) => one.name === name);
      setStatusBar({ color: colors[route?.statusBar ?? 'surface'], style });
      setNavigationBar({ color: colors[route?.navigationBar ?? 'background'], style });
    };
    paint();
    return navigationRef.addListener('state', paint);
  }, [colors, appTheme]);
};
