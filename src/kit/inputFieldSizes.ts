/*
 * Maps the size names of a text input to its box height and to the font sizes of its label and
 * helper text.
 */
import type { FontSizeName } from '#/theme/textVariants';

/**
 * A new size needs an entry in all three records, or they no longer type-check.
 */
export type TextInputSize = 'sm' | 'smd' | 'md' | 'lg' | 'xl' | 'xlg';

/** Height of the box around the input. */
export const TEXT_INPUT_HEIGHT_SIZE: Record<TextInputSize, number> = {
  sm: 32,
  smd: 32,
  md: 40,
  lg: 40,
  xl: 40,
  xlg: 52,
};

export const TEXT_INPUT_LABEL_FONT_SIZE: Record<TextInputSize, FontSizeName> = {
  sm: 'caption',
  smd: 'subtitle2',
  md: 'body2',
  lg: 'body2',
  xl: 'body1',
  xlg: 'body2',
};

export const TEXT_INPUT_HELPER_TEXT_FONT_SIZE: Record<TextInputSize, FontSizeName> = {
  sm: 'caption',
  smd: 'subtitle2',
  md: 'subtitle2',
  lg: 'body2',
  xl: 'subtitle2',
  xlg: 'subtitle2',
};
