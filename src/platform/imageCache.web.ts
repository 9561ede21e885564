import type { ImageSourcePropType } from 'react-native';

const toAddress = (source: ImageSourcePropType | string): string | undefined => {
  if (typeof source === 'string') return source;
  return typeof source === 'object' && 'uri' in source ? source.uri : undefined;
};

/** The browser's own cache keeps what was loaded once. */
export const preloadImages = (sources: readonly (ImageSourcePropType | string)[]): void => {
  for (const source of sources) {
    const address = toAddress(source);
    if (address) new Image().src = address;
  }
};
