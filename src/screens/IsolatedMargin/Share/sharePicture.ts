import type { RefObject } from 'react';
import type { View } from 'react-native';
import { moveToCache } from '#/platform/files';
import { captureView } from '#/platform/viewShot';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';

/** The market's name comes from the server: nothing in it may lead to another folder. */
export const pictureName = (pairName: string): string =>
  `isolated-margin-${pairName.replace(/\.\.|[/\\]/g, '-')}.png`;

/** Hands the drawn view to the share sheet as a picture. */
export const sharePicture = async (
  view: RefObject<View | null>,
  pairName: string,
): Promise<void> => {
  if (!view.current) return;
  const filename = pictureName(pairName);
  try {
    const url = await moveToCache(await captureView(view), filename);
    await DeviceFunction.shareImage({ url, filename, title: filename, type: 'image/png' });
  } catch (error) {
    Logger.log({ fileName: 'ShareImage', type: 'ERROR', log: error });
  }
};
