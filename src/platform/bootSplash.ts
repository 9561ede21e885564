import * as SplashScreen from 'expo-splash-screen';

export const keepBootSplash = (): void => {
  void SplashScreen.preventAutoHideAsync();
};

export const hideBootSplash = (): void => {
  void SplashScreen.hideAsync();
};
