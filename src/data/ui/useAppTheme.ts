/*
 * Combines the theme object with preferences from the store and turns text options into React
 * Native styles. `useAppTheme` builds one access object for a theme and its look and hands the
 * same one to the components that ask. `useTextStyles` takes colours and the font function from
 * it, and that function picks a family by language, digits and flags. `useThemeImgSrc` stands
 * apart, as it subscribes to the store itself.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { ImageSourcePropType, TextStyle } from 'react-native';
import { getState } from '#/state/access';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import type { AppTheme } from '#/theme/appTheme';
import {
  EN_FONT_NAME,
  EN_FONT_WEIGHT_TO_FONT_FAMILY,
  FA_FA_NUM_FONT_NAME,
  FA_FA_NUM_FONT_WEIGHT_TO_FONT_FAMILY,
  FA_FONT_NAME,
  FA_FONT_WEIGHT_TO_FONT_FAMILY,
  FONT_WEIGHT_IS_NUMERIC,
  FONT_WEIGHT_MAP,
} from '#/theme/fonts';
import { useTheme } from '#/theme/paper';
import {
  type FontSizeName,
  FontSizeStyles,
  type FontWeightName,
  type TextVariant,
} from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';

export type FontStyle = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

/**
 * With numeric weights the family stays the same and `fontWeight` varies; otherwise the weight
 * selects the family and no `fontWeight` is set.
 */
const fontOf =
  (familyName: string, weightFamilies: Record<FontWeightName, string>) =>
  (weight: FontWeightName): FontStyle =>
    FONT_WEIGHT_IS_NUMERIC
      ? { fontFamily: familyName, fontWeight: FONT_WEIGHT_MAP[weight] }
      : { fontFamily: weightFamilies[weight] };

const english = fontOf(EN_FONT_NAME, EN_FONT_WEIGHT_TO_FONT_FAMILY);
const persian = fontOf(FA_FONT_NAME, FA_FONT_WEIGHT_TO_FONT_FAMILY);
const persianDigits = fontOf(FA_FA_NUM_FONT_NAME, FA_FA_NUM_FONT_WEIGHT_TO_FONT_FAMILY);

/**
 * Chooses a text's font by language and digits. `forceEn` always selects the English font; `enOnFa`
 * and `useFa` only apply to Persian with Latin digits.
 */
const fontChooser =
  (appLang: string, useEnNumber: boolean) =>
  (weight: FontWeightName, forceEn = false, enOnFa = false, useFa = false): FontStyle => {
    if (forceEn || appLang === 'EN') return english(weight);
    if (!useEnNumber) return persianDigits(weight);
    // `enOnFa` is tested before `useFa`, so it wins when both are set.
    if (enOnFa) return english(weight);
    return useFa ? persianDigits(weight) : persian(weight);
  };

/**
 * Returns the same object, with the same `font` function, while the three preferences are
 * unchanged. `useAppTheme` relies on this to recognise a look.
 */
const lookSelector = createSelector(
  [
    PrefsSelectors.appThemeSelector,
    PrefsSelectors.appLangSelector,
    PrefsSelectors.useEnNumberSelector,
  ],
  (appTheme, appLang, useEnNumber) => ({
    appTheme,
    appLang,
    useEnNumber,
    direction: appLang === 'EN' ? ('left' as const) : ('right' as const),
    font: fontChooser(appLang, useEnNumber),
  }),
);

/**
 * Later entries win: a key of `look` replaces the theme's own, and `fontFamily` replaces both.
 */
const withLook = (theme: AppTheme, look: ReturnType<typeof lookSelector>) => ({
  ...theme,
  ...look,
  fontFamily: theme.fonts.bodyMedium.fontFamily,
});

export type AppThemeAccess = ReturnType<typeof withLook>;

/**
 * The keys are weak, so an entry doesn't keep a replaced theme in memory.
 */
const accessOfTheme = new WeakMap<AppTheme, AppThemeAccess>();

/**
 * Hundreds of texts use this hook, so it reads the store without subscribing. The app's provider
 * creates a new theme object when theme, language or digits change, which re-renders them all.
 */
export const useAppTheme = (): AppThemeAccess => {
  const theme = useTheme<AppTheme>();
  const look = lookSelector(getState());
  const known = accessOfTheme.get(theme);
  // `font` is created together with the rest of the look, so the same function means the same
  // theme name, language and digits. If it differs, the entry is rebuilt and replaced.
  if (known?.font === look.font) return known;
  const access = withLook(theme, look);
  accessOfTheme.set(theme, access);
  return access;
};

export type TextStyleOptions = {
  variant?: TextVariant;
  color?: ColorToken;
  textAlign?: TextStyle['textAlign'];
  ltr?: boolean;
  uppercase?: boolean;
  useFa?: boolean;
  forceEn?: boolean;
  enOnFa?: boolean;
};

const LTR: TextStyle = { direction: 'ltr', writingDirection: 'ltr' };
const UPPERCASE: TextStyle = { textTransform: 'uppercase' };

export const useTextStyles = ({
  variant = 'body1-regular',
  color = 'textPrimary',
  textAlign,
  ltr,
  uppercase,
  useFa,
  forceEn,
  enOnFa,
}: TextStyleOptions): (TextStyle | undefined)[] => {
  const { colors, font } = useAppTheme();
  // 'body1-regular' gives the size 'body1' and the weight 'regular'. The cast isn't checked at run
  // time, so a variant must keep this form with one hyphen.
  const [size, weight] = variant.split('-') as [FontSizeName, FontWeightName];
  return [
    {
      color: colors[color],
      fontSize: FontSizeStyles[size].fontSize,
      ...font(weight, forceEn, enOnFa, useFa),
      textAlign,
    },
    ltr ? LTR : undefined,
    uppercase ? UPPERCASE : undefined,
  ];
};

/**
 * Any theme value but 'DARK' selects `light`.
 */
export const useThemeImgSrc = <Source = ImageSourcePropType>({
  dark,
  light,
}: {
  dark: Source;
  light: Source;
}): Source => (useAppSelector(PrefsSelectors.appThemeSelector) === 'DARK' ? dark : light);
