/*
 * Shows the dark or the light image, as the theme hook decides. `source` is not a prop here
 * because that choice sets it.
 */
import type { ComponentProps } from 'react';
import { useThemeImgSrc } from '#/data/ui/useAppTheme';
import { SvImage } from './SvImage';

type ImageProps = ComponentProps<typeof SvImage>;

type SvThemeImageProps = Omit<ImageProps, 'source'> & {
  dark: ImageProps['source'];
  light: ImageProps['source'];
};

export const SvThemeImage = ({ dark, light, ...imageProps }: SvThemeImageProps) => (
  <SvImage {...imageProps} source={useThemeImgSrc({ dark, light })} />
);
