import type { ImageSourcePropType } from 'react-native';

const toAddress = (source: ImageSourcePropType | string): string | undefined => {
  if (typeof source === 'string') return source;
  return typeof source === 'object' && 'uri' in source ? source.uri : undefined;
};

/** How long the line is left to the first screen, in milliseconds. */
const PRELOAD_DELAY = 3000;

/** The browser's own cache keeps what was loaded once. */
export const preloadImages = (sources: readonly (ImageSourcePropType | string)[]): void => {
  setTimeout(() => {
    for (const source of sources) {
      const address = toAddress(source);
      if (address) new Image().src = address;
    }
  }, PRELOAD_DELAY);
};
