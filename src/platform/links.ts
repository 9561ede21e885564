import { Linking } from 'react-native';

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** The app's own page in the system settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** The link that started the app, if one did. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

export const onLink = (callback: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => callback(url));
  return () => subscription.remove();
};
