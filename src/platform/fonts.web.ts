import { Asset } from 'expo-asset';

const LATIN = {
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
};
const LATIN_WEIGHTS = { 'Mulish-Regular': 400, 'Mulish-Medium': 500, 'Mulish-Bold': 700 };

const PERSIAN_DIGITS = {
  'Dana-FaNum-Regular': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Regular.woff2'),
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Medium.woff2'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-SemiBold.woff2'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Bold.woff2'),
};

/** A variable font: this one file is smaller than the three weights that the first screen needs. */
const PERSIAN = require('vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2');
const PERSIAN_WEIGHTS = {
  'Dana-Regular': 400,
  'Dana-Medium': 500,
  'Dana-DemiBold': 600,
  'Dana-Bold': 700,
};

/** The characters of Persian names and news in English texts, which Mulish doesn't have. */
const PERSIAN_LETTERS = 'U+600-6FF,U+200C,U+FB50-FDFF,U+FE70-FEFC';

const toFace = (family: string, file: number, weight: string | number, range = 'U+0-10FFFF') =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");` +
  `font-weight:${weight};font-display:swap;unicode-range:${range}}`;

/** Declares all fonts; the browser downloads only those that a text uses. */
const addFaces = (): void => {
  const style = document.createElement('style');
  style.textContent = [
    // Each weight is a font family of its own, so the browser must not synthesize bold text.
    'html{font-synthesis:none}',
    ...Object.entries(PERSIAN_DIGITS).map(([family, file]) => toFace(family, file, '100 900')),
    ...Object.entries(LATIN_WEIGHTS).flatMap(([family, weight]) => [
      toFace(family, LATIN[family as keyof typeof LATIN], weight),
      toFace(family, PERSIAN, weight, PERSIAN_LETTERS),
    ]),
    ...Object.entries(PERSIAN_WEIGHTS).map(([family, weight]) => toFace(family, PERSIAN, weight)),
  ].join('');
  document.head.append(style);
};

addFaces();

/** The fonts of the first screen, requested before any text is rendered. */
const FIRST = document.documentElement.lang === 'en' ? Object.keys(LATIN) : ['Dana-Regular'];
const fetchFonts = (families: string[]): void => {
  for (const family of families) void document.fonts?.load(`16px "${family}"`, 'A');
};

fetchFonts(FIRST);

/**
 * Coin symbols are in Latin letters in Persian texts too. Their fonts are loaded early, so that
 * they don't first appear in a fallback font.
 */
export const fetchNextFonts = (): void => fetchFonts(Object.keys(LATIN));

export const useAppFonts = (): boolean => true;
