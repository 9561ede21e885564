/*
 * Runs the start sequence once, then replaces itself with the update screen or the first real one.
 */
import { useEffect, useRef } from 'react';
import { forgetFormerOwner } from '#/data/person/session/formerOwner';
import { initialRouteName } from '#/data/person/session/initialRouteName';
import { settleAtStart } from '#/data/person/session/settleAccounts';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { osName } from '#/platform/appInfo';
import { DeviceFunction } from '#/utils/deviceFunction';
import { useCodePushLoad, useCoreLoad, usePreload, useRNLoad, useUserLoad } from './loaders';

/** Renders nothing: the splash screen stays until the first real screen is displayed. */
export const SplashScreen = () => {
  const { replace } = useAppNavigation();
  const { colors, appTheme } = useAppTheme();
  const preload = usePreload();
  const codePushLoad = useCodePushLoad();
  const userLoad = useUserLoad();
  const coreLoad = useCoreLoad();
  const { rnLoaded } = useRNLoad();

  const start = async () => {
    preload.setup();
    await forgetFormerOwner();
    // Only `true` leads to the update screen; `undefined` off Android and `false` after the 3 s
    // limit both continue the normal start.
    if (await codePushLoad.setup()) {
      replace('UPDATE');
    } else {
      // These two run side by side, and the initial route is computed only after both have
      // finished.
      await Promise.all([userLoad.setup(), settleAtStart()]);
      // Not awaited: its requests continue while the next screen opens with stored data.
      coreLoad.setup();
      replace(initialRouteName());
    }
    // Only starts the 5 s fallback timer, in both branches.
    rnLoaded();
  };

  const isStarted = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the app starts once
  useEffect(() => {
    // The ref outlives a repeated effect run, such as Strict Mode's in development, so `start`
    // can't run twice.
    if (isStarted.current) return;
    isStarted.current = true;
    if (osName === 'android') {
      const style = appTheme === 'LIGHT' ? 'dark-content' : 'light-content';
      DeviceFunction.changeStatusBarColor(colors.surface, style);
    }
    void start();
  }, []);

  return null;
};
