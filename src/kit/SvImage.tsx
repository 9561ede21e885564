/*
 * Shows an image through expo-image or React Native's `Image`. A string `source` is treated as an
 * address and anything else as an asset, while `networkSrc` takes precedence over both. The
 * expo-image branch uses only `alt` and `tintColor` from the remaining props, so handlers such as
 * `onLoad` reach the plain `Image` alone.
 */
import { Image as CachedImage, type ImageContentFit } from 'expo-image';
import {
  Image,
  type ImageProps,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { CDN_HOST_NAME } from '#/constants/env';

export type SvImageProps = Omit<
  ImageProps,
  'source' | 'style' | 'width' | 'height' | 'tintColor'
> & {
  /** A bundled image or a URL. */
  source?: ImageSourcePropType | string;
  networkSrc?: string;
  /**
   * Sets both dimensions and wins over `width` and `height`.
   */
  size?: number;
  width?: ImageStyle['width'];
  height?: ImageStyle['height'];
  fastImage?: boolean;
  resizeMode?: ImageResizeMode;
  /** A colour value, not a theme token. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
};

/**
 * expo-image has no tiling mode, so `repeat` draws the image once, unscaled.
 */
const CONTENT_FIT: Record<ImageResizeMode, ImageContentFit> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
  repeat: 'none',
  none: 'none',
};

/**
 * The URL wins over `source`. With neither, the result is still a source object, so callers need
 * no null check.
 */
export const setupSourceProp = (
  source?: ImageSourcePropType | null,
  url?: string | null,
): ImageSourcePropType => (url ? { uri: url } : (source ?? { uri: '' }));

export const SvImage = ({
  source,
  networkSrc,
  size,
  width,
  height,
  fastImage,
  resizeMode = 'contain',
  style,
  ...rest
}: SvImageProps) => {
  if (!source && !networkSrc) return null;

  const address = typeof source === 'string' ? source : undefined;
  const asset = typeof source === 'string' ? undefined : source;
  const box = [style, { width: size || width, height: size || height }];

  // The host test looks at a string `source`, not at `networkSrc`, so an image given only by
  // `networkSrc` needs `fastImage` to use expo-image.
  return fastImage || address?.startsWith(CDN_HOST_NAME) ? (
    <CachedImage
      draggable={false}
      source={(networkSrc || address || asset) as string}
      contentFit={CONTENT_FIT[resizeMode]}
      tintColor={rest.tintColor}
      // Without an empty label, screen readers would read the file name of a decorative image.
      accessibilityLabel={rest.alt ?? ''}
      style={box}
    />
  ) : (
    <Image
      {...rest}
      source={setupSourceProp(asset, networkSrc || address)}
      resizeMode={resizeMode}
      style={box}
    />
  );
};
