import { Image } from 'expo-image';
import { type ImageSourcePropType, Image as NativeImage } from 'react-native';

const toAddress = (source: ImageSourcePropType | string): string | undefined =>
  typeof source === 'string' ? source : NativeImage.resolveAssetSource(source)?.uri;

/** Images that fail to load are loaded again where they are shown. */
export const preloadImages = (sources: readonly (ImageSourcePropType | string)[]): void => {
  const addresses = sources.map(toAddress).filter((address) => address !== undefined);
  void Image.prefetch(addresses);
};
