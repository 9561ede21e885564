import type { FontSizeName } from '#/theme/textVariants';
import type { TextInputSize } from './inputFieldSizes';

/** Only for the divider before an end button; the box has its height from `inputFieldSizes`. */
export const TEXT_INPUT_HEIGHT_SIZE: Record<TextInputSize, number> = {
  sm: 32,
  smd: 32,
  md: 40,
  lg: 48,
  xl: 56,
  xlg: 52,
};

export const TEXT_INPUT_FONT_SIZE: Record<TextInputSize, FontSizeName> = {
  sm: 'caption',
  smd: 'body1',
  md: 'body1',
  lg: 'body1',
  xl: 'subtitle1',
  xlg: 'body1',
};

export const TEXT_INPUT_ICON_SIZE: Record<TextInputSize, number> = {
  sm: 18,
  smd: 24,
  md: 20,
  lg: 24,
  xl: 24,
  xlg: 20,
};

export const TEXT_INPUT_PX_SIZE: Record<TextInputSize, number> = {
  sm: 8,
  smd: 8,
  md: 8,
  lg: 8,
  xl: 8,
  xlg: 8,
};
