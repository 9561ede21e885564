import { Linking } from 'react-native';

/**
 * Rejects when no app takes the address. Nobody asks beforehand whether one would: the phones only
 * answer that for the kinds of address that the project names.
 */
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
