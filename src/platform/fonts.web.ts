import { Asset } from 'expo-asset';

const LATIN = {
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
};
const LATIN_BASIC = {
  'Mulish-Regular': require('#/assets/fonts/Mulish-Regular-Basic.woff2'),
  'Mulish-Medium': require('#/assets/fonts/Mulish-Medium-Basic.woff2'),
  'Mulish-Bold': require('#/assets/fonts/Mulish-Bold-Basic.woff2'),
};
const LATIN_WEIGHTS = { 'Mulish-Regular': 400, 'Mulish-Medium': 500, 'Mulish-Bold': 700 };

const PERSIAN_DIGITS = {
  'Dana-FaNum-Regular': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Regular.woff2'),
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Medium.woff2'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-SemiBold.woff2'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Bold.woff2'),
};

/** Variable fonts: one file is smaller than the three weights that the first screen needs. */
const PERSIAN = require('vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2');
const PERSIAN_BASIC = require('#/assets/fonts/Vazirmatn-Basic.woff2');
const PERSIAN_WEIGHTS = {
  'Dana-Regular': 400,
  'Dana-Medium': 500,
  'Dana-DemiBold': 600,
  'Dana-Bold': 700,
};

/**
 * The characters that nearly every page needs. The "Basic" files contain only these, and their
 * README reads both ranges from here.
 */
const LATIN_RANGE = 'U+0-7F,U+A0-BF,U+D7,U+2000-206F,U+2212,U+2248';
const PERSIAN_RANGE = 'U+600-6FF,U+200C-200D';

/**
 * The other characters of the full files. A character that is also in a range above would load the
 * full file on every page.
 */
const OTHER_PERSIAN_RANGE = 'U+762-763,U+FB50-FDFF,U+FE70-FEFF';
const OTHER_RANGE =
  'U+C0-D6,U+D8-5FF,U+1E00-1EFF,U+2070-215F,U+2202-2211,U+2213-2247,U+2249-25CC,U+27E8-27E9,U+FB00-FB04';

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
      toFace(family, LATIN[family as keyof typeof LATIN], weight, OTHER_RANGE),
      toFace(family, LATIN_BASIC[family as keyof typeof LATIN], weight, LATIN_RANGE),
      toFace(family, PERSIAN, weight, OTHER_PERSIAN_RANGE),
      toFace(family, PERSIAN_BASIC, weight, PERSIAN_RANGE),
    ]),
    ...Object.entries(PERSIAN_WEIGHTS).flatMap(([family, weight]) => [
      toFace(family, PERSIAN, weight, `${OTHER_RANGE},${OTHER_PERSIAN_RANGE}`),
      toFace(family, PERSIAN_BASIC, weight, `${LATIN_RANGE},${PERSIAN_RANGE}`),
    ]),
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
