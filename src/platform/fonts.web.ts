import { Asset } from 'expo-asset';

const FONTS = {
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  'Dana-FaNum-Regular': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Regular.woff2'),
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Medium.woff2'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-SemiBold.woff2'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Bold.woff2'),
};

/** One file with every weight is smaller than the three that the first screen needs. */
const PERSIAN = require('vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2');
const PERSIAN_WEIGHTS = {
  'Dana-Regular': 400,
  'Dana-Medium': 500,
  'Dana-DemiBold': 600,
  'Dana-Bold': 700,
};

const toFace = (family: string, file: number, weight: string | number): string =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");` +
  `font-weight:${weight};font-display:swap}`;

/** The browser fetches only the fonts that a text asks for. */
const addFaces = (): void => {
  const style = document.createElement('style');
  style.textContent = [
    // The weight lies in the family: the browser must not add any.
    'html{font-synthesis:none}',
    ...Object.entries(FONTS).map(([family, file]) => toFace(family, file, '100 900')),
    ...Object.entries(PERSIAN_WEIGHTS).map(([family, weight]) => toFace(family, PERSIAN, weight)),
  ].join('');
  document.head.append(style);
};

addFaces();

/** What the first screen is set in is on its way before there is a text to draw. */
const FIRST =
  document.documentElement.lang === 'en' ? Object.keys(FONTS).slice(0, 3) : ['Dana-Regular'];
for (const family of FIRST) void document.fonts?.load(`16px "${family}"`, 'Aآ');

export const useAppFonts = (): boolean => true;
