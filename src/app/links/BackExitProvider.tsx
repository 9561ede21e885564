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

/**
 * On the first screen only a second back press leaves the app. On the sign-in screen the back
 * button leads to the main tabs.
 */
export const BackExitProvider = () => {
  useEffect(() => {
    let stop: (() => void) | undefined;
    // The last listener is called first. Without the timeout that would be React Navigation's,
    // whose effect runs after this one.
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
