import * as SplashScreen from 'expo-splash-screen';

export const keepBootSplash = (): void => {
  // On iPhones it would vanish at once.
  SplashScreen.setOptions({ fade: true });
  void SplashScreen.preventAutoHideAsync();
};

export const hideBootSplash = (): void => void SplashScreen.hideAsync();
