import { useEffect } from 'react';
import { NavigationFunctions, navigationRef } from '#/data/ui/navigationRef';
import { exitApp } from '#/platform/appControl';
import { onBackPress } from '#/platform/backButton';
import { getState } from '#/state/access';
import { AppUtils } from '#/utils/appUtils';

const EXIT_WINDOW = 2000;

const createBackHandler = () => {
  let isExitNext = false;

  return (): boolean => {
    if (getState().App.appLoading) return true;
    if (NavigationFunctions.getCurrentRoute()?.name === 'LOGIN_SIGNUP') {
      NavigationFunctions.reset({ index: 0, routes: [{ name: 'MAIN_TAB' }] });
      return true;
    }
    if (navigationRef.canGoBack()) {
      navigationRef.goBack();
      return true;
    }
    setTimeout(() => {
      isExitNext = false;
    }, EXIT_WINDOW);
    if (isExitNext) return exitApp();
    isExitNext = true;
    AppUtils.showSnackbar({ messageKey: 'messages.exit', variant: 'info' });
    return true;
  };
};

/** From the first screen only a second back press leaves the app, from signing in none does. */
export const BackExitProvider = () => {
  useEffect(() => {
    let stop: (() => void) | undefined;
    // Who listens last is asked first, and the navigation itself begins to listen in this same pass.
    const timer = setTimeout(() => {
      stop = onBackPress(createBackHandler());
    });
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, []);
  return null;
};
