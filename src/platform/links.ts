import { Linking } from 'react-native';
import { createKeyValueStore } from './keyValueStore';

/**
 * Rejects when no app takes the address. Nobody asks beforehand whether one would: the phones only
 * answer that for the kinds of address that the project names.
 */
export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** The app's own page in the system settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

const FOLLOWED_KEY = 'LINK_FOLLOWED';
let isFollowed = false;

/**
 * The link that started the app, if one did and it is still to be followed: phones name it again to
 * every new start of the script.
 */
export const getInitialLink = async (): Promise<string | null> => {
  const storage = createKeyValueStore();
  if (storage.contains(FOLLOWED_KEY)) {
    storage.remove(FOLLOWED_KEY);
    isFollowed = true;
  }
  return isFollowed ? null : Linking.getInitialURL();
};

export const markLinkFollowed = (): void => {
  isFollowed = true;
};

/** For the next start of the script, while the app goes on. */
export const keepLinkMark = (): void => {
  if (isFollowed) createKeyValueStore().set(FOLLOWED_KEY, 'true');
};

export const onLink = (callback: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => callback(url));
  return () => subscription.remove();
};
