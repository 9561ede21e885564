import { reloadAppAsync } from 'expo';
import { BackHandler, Platform } from 'react-native';
import { keepLinkMark } from './links';

/** Loads the script anew; nothing of this run is left. */
export const restartApp = (): void => {
  keepLinkMark();
  void reloadAppAsync();
};

/** False where apps are not allowed to end themselves. */
export const exitApp = (): boolean => {
  if (Platform.OS !== 'android') return false;
  BackHandler.exitApp();
  return true;
};

/** A phone has all code in its bundle. */
export const needsRestart = async (_error: unknown): Promise<boolean> => false;
