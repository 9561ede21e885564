import * as SplashScreen from 'expo-splash-screen';
import { host } from './host';

export const keepBootSplash = (): void => {
  // On iPhones it would vanish at once.
  SplashScreen.setOptions({ fade: true });
  void SplashScreen.preventAutoHideAsync();
};

let isHidden = false;

/** A fetched script that never gets here is dropped. */
export const hideBootSplash = (): void => {
  void SplashScreen.hideAsync();
  if (!isHidden) host?.scriptHasStarted().catch(() => undefined);
  isHidden = true;
};
