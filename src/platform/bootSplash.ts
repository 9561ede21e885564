import * as SplashScreen from 'expo-splash-screen';
import { startPicture } from './startPicture';

export const keepBootSplash = (): void => {
  // On iPhones it would vanish at once.
  SplashScreen.setOptions({ fade: true });
  void SplashScreen.preventAutoHideAsync();
};

export const hideBootSplash = (): void => {
  startPicture.isUp = false;
  void SplashScreen.hideAsync();
};
