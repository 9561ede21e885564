import { useEffect } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { setNavigationBar, setStatusBar } from '#/platform/systemBars';
import { ROUTES } from './routes';

/** The system's bars take the colours of the route in front, in the theme of the moment. */
export const useSystemBars = (): void => {
  const { colors, appTheme } = useAppTheme();

  useEffect(() => {
    const style = appTheme === 'LIGHT' ? 'dark-content' : 'light-content';
    let shown = '';
    const paint = () => {
      const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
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
