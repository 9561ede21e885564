import * as ScreenOrientation from 'expo-screen-orientation';

/** Both resolve to false where the screen does not obey. */
export const lockPortrait = (): Promise<boolean> =>
  lock(ScreenOrientation.OrientationLock.PORTRAIT_UP);

export const lockLandscape = (): Promise<boolean> =>
  lock(ScreenOrientation.OrientationLock.LANDSCAPE);

async function lock(orientation: ScreenOrientation.OrientationLock): Promise<boolean> {
  try {
    await ScreenOrientation.lockAsync(orientation);
    return true;
  } catch {
    return false;
  }
}
