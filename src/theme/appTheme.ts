/*
 * Merges the themes of react-native-paper and the navigation with the app's palette into one
 * object that all three can read. The language and the digit setting choose a font family,
 * `DefaultThemeConfig` builds the shared settings from it, and the light and dark builders spread
 * these over the library themes. Later spreads win, so the order decides whose value stays.
 */
import {
  DarkTheme as NavigationDarkTheme,
  DefaultTheme as NavigationLightTheme,
  type Theme as NavigationTheme,
} from '@react-navigation/native';
import type { MD3Theme } from 'react-native-paper';
import { EN_FONT, FA_FA_NUM_FONT, FA_FONT } from './fonts';
import { configureFonts, MD3DarkTheme, MD3LightTheme } from './paper';
import { type ColorPalette, DARK_COLORS, LIGHT_COLORS } from './tokens';

/** One theme for react-native-paper, the navigation and the app's own components. */
export type AppTheme = Omit<MD3Theme, 'colors' | 'fonts'> & {
  colors: MD3Theme['colors'] & NavigationTheme['colors'] & ColorPalette;
  fonts: MD3Theme['fonts'] & NavigationTheme['fonts'];
};

/**
 * `useEnNumber` matters only for languages other than "EN", whose font is the same either way.
 */
type ThemeLanguage = { language: string; useEnNumber?: boolean };

const fontOf = ({ language, useEnNumber = true }: ThemeLanguage): string => {
  // The comparison is exact: any other value, "en" included, gets a Persian font.
  if (language === 'EN') return EN_FONT;
  return useEnNumber ? FA_FONT : FA_FA_NUM_FONT;
};

/** Settings that the light and the dark theme share. */
export const DefaultThemeConfig = (language: ThemeLanguage) => {
  const fontFamily = fontOf(language);
  return {
    isV3: true as const,
    roundness: 4,
    fonts: {
      ...configureFonts({ config: { fontFamily } }),
      regular: { fontFamily, fontWeight: '400' as const },
      medium: { fontFamily, fontWeight: '500' as const },
      bold: { fontFamily, fontWeight: '600' as const },
      heavy: { fontFamily, fontWeight: '700' as const },
    },
  };
};

/**
 * Spreads are shallow, so `colors` is merged again by hand: otherwise the navigation's colors
 * would replace those of react-native-paper. The app's palette comes last and wins where names
 * collide.
 */
export const CombinedDefaultTheme = (language: string, useEnNumber = true): AppTheme => ({
  ...MD3LightTheme,
  ...NavigationLightTheme,
  ...DefaultThemeConfig({ language, useEnNumber }),
  colors: { ...MD3LightTheme.colors, ...NavigationLightTheme.colors, ...LIGHT_COLORS },
});

export const CombinedDarkTheme = (language: string, useEnNumber = true): AppTheme => ({
  ...MD3DarkTheme,
  ...NavigationDarkTheme,
  ...DefaultThemeConfig({ language, useEnNumber }),
  colors: { ...MD3DarkTheme.colors, ...NavigationDarkTheme.colors, ...DARK_COLORS },
});
