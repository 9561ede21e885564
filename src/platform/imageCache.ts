import { Image } from 'expo-image';
import { type ImageSourcePropType, Image as NativeImage } from 'react-native';

const toAddress = (source: ImageSourcePropType | string): string | undefined =>
  typeof source === 'string' ? source : NativeImage.resolveAssetSource(source)?.uri;

/** Failures are ignored, because the images are loaded again when they are displayed. */
export const preloadImages = (sources: readonly (ImageSourcePropType | string)[]): void => {
  const addresses = sources.map(toAddress).filter((address) => address !== undefined);
  void Image.prefetch(addresses);
};
