import { reloadAppAsync } from 'expo';
import { BackHandler, Platform } from 'react-native';
import { markAppLeft, storeLinkFollowed } from './links';

/** Reloads the script. Everything in memory is lost. */
export const restartApp = (): void => {
  storeLinkFollowed();
  void reloadAppAsync();
};

const ANDROID_11 = 30;

/** Returns false on iOS, where apps can't close themselves. */
export const exitApp = (): boolean => {
  if (Platform.OS !== 'android') return false;
  // Up to Android 11 the activity stays in the background and keeps the link that it was opened with.
  if (Number(Platform.Version) > ANDROID_11) markAppLeft();
  BackHandler.exitApp();
  return true;
};

/** Phones have all code in one bundle, so no part can be missing. */
export const needsRestart = async (_error: unknown, _isWanted?: () => boolean): Promise<boolean> =>
  false;
