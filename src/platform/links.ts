import { Linking } from 'react-native';
import { createKeyValueStore } from './keyValueStore';

/**
 * Rejects if no app can open the URL. `canOpenURL` can't tell beforehand, because it only knows URL
 * schemes that the native project declares.
 */
export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** Opens the app's page in the system settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

const FOLLOWED_KEY = 'LINK_FOLLOWED';
let initialLink: string | null = null;
let isFollowed = false;
let isAppLeft = false;

/**
 * The link that opened the app, unless it was already followed: phones return the same link again
 * after each restart of the script, and Android also when it recreates the activity. Android may
 * keep the script running after the user has left the app, and open the app with a new link then.
 */
export const getInitialLink = async (): Promise<string | null> => {
  const link = await Linking.getInitialURL();
  const storage = createKeyValueStore();
  if (storage.contains(FOLLOWED_KEY)) {
    storage.remove(FOLLOWED_KEY);
    isFollowed = true;
  } else if (isAppLeft || link !== initialLink) {
    isFollowed = false;
  }
  initialLink = link;
  isAppLeft = false;
  return isFollowed ? null : link;
};

/** Called when the user leaves the app: the next link that opens it may be the same one. */
export const markAppLeft = (): void => {
  isAppLeft = true;
};

export const markLinkFollowed = (): void => {
  isFollowed = true;
};

/** Stores that the link was followed, for the next start of the script. */
export const storeLinkFollowed = (): void => {
  if (isFollowed) createKeyValueStore().set(FOLLOWED_KEY, 'true');
};

export const onLink = (callback: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => callback(url));
  return () => subscription.remove();
};
