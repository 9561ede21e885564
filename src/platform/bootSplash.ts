import * as SplashScreen from 'expo-splash-screen';

export const keepBootSplash = (): void => {
  // iOS only: without this the splash screen disappears abruptly.
  SplashScreen.setOptions({ fade: true });
  void SplashScreen.preventAutoHideAsync();
};

export const hideBootSplash = (): void => {
  void SplashScreen.hideAsync();
};
