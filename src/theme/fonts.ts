import { osName } from '#/platform/appInfo';

export type FontWeightKey = 'regular' | 'medium' | 'semiBold' | 'bold';

export const EN_FONT_NAME = 'Mulish';
/** Font with Persian letters and Latin digits. */
export const FA_FONT_NAME = 'Dana';
/** Font with Persian letters and Persian digits. */
export const FA_FA_NUM_FONT_NAME = 'Dana-FaNum';

export const FONT_WEIGHT_MAP = {
  bold: '700',
  semiBold: '600',
  medium: '500',
  regular: '400',
} as const satisfies Record<FontWeightKey, string>;

/** On iOS a font weight is a number beside the family; elsewhere each weight is its own family. */
export const FONT_WEIGHT_IS_NUMERIC = osName === 'ios';

export const EN_FONT_WEIGHT_TO_FONT_FAMILY: Record<FontWeightKey, string> = {
  bold: 'Mulish-Bold',
  semiBold: 'Mulish-Medium',
  medium: 'Mulish-Medium',
  regular: 'Mulish-Regular',
};

export const FA_FONT_WEIGHT_TO_FONT_FAMILY: Record<FontWeightKey, string> = {
  bold: 'Dana-Bold',
  semiBold: 'Dana-DemiBold',
  medium: 'Dana-Medium',
  regular: 'Dana-Regular',
};

export const FA_FA_NUM_FONT_WEIGHT_TO_FONT_FAMILY: Record<FontWeightKey, string> = {
  bold: 'Dana-FaNum-Bold',
  semiBold: 'Dana-FaNum-DemiBold',
  medium: 'Dana-FaNum-Medium',
  regular: 'Dana-FaNum-Regular',
};

export const EN_FONT = FONT_WEIGHT_IS_NUMERIC ? EN_FONT_NAME : 'Mulish-Regular';
export const FA_FONT = 'Dana-Regular';
export const FA_FA_NUM_FONT = 'Dana-FaNum-Regular';
