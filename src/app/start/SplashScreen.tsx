import { useEffect } from 'react';
import { useAppNavigation } from '#/data/navigation';
import { useRNLoad } from './useRNLoad';

/** Draws nothing: the boot splash stays until the first real screen is in place. */
export const SplashScreen = () => {
  const { replace } = useAppNavigation();
  const { rnLoaded } = useRNLoad();
  useEffect(() => {
    replace('MAIN_TAB');
    rnLoaded();
  }, [replace, rnLoaded]);
  return null;
};
