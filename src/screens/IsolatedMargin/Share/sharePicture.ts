import type { RefObject } from 'react';
import type { View } from 'react-native';
import { moveToCache } from '#/platform/files';
import { captureView } from '#/platform/viewShot';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';

/** The market's name comes from the server and must not be able to change the file's folder. */
export const pictureName = (pairName: string): string =>
  `isolated-margin-${pairName.replace(/\.\.|[/\\]/g, '-')}.png`;

/** Opens the share sheet with an image of the rendered view. */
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
