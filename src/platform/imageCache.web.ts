import type { ImageSourcePropType } from 'react-native';

const toAddress = (source: ImageSourcePropType | string): string | undefined => {
  if (typeof source === 'string') return source;
  return typeof source === 'object' && 'uri' in source ? source.uri : undefined;
};

/** Milliseconds to wait, so that these images don't delay the requests of the first screen. */
const PRELOAD_DELAY = 3000;

/** Loads the images into the browser's cache. */
export const preloadImages = (sources: readonly (ImageSourcePropType | string)[]): void => {
  setTimeout(() => {
    for (const source of sources) {
      const address = toAddress(source);
      if (address) new Image().src = address;
    }
  }, PRELOAD_DELAY);
};
