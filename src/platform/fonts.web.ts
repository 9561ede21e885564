import { Asset } from 'expo-asset';

const FONTS = {
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  'Dana-Regular': require('vazirmatn/fonts/webfonts/Vazirmatn-Regular.woff2'),
  'Dana-Medium': require('vazirmatn/fonts/webfonts/Vazirmatn-Medium.woff2'),
  'Dana-DemiBold': require('vazirmatn/fonts/webfonts/Vazirmatn-SemiBold.woff2'),
  'Dana-Bold': require('vazirmatn/fonts/webfonts/Vazirmatn-Bold.woff2'),
  'Dana-FaNum-Regular': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Regular.woff2'),
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Medium.woff2'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-SemiBold.woff2'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Bold.woff2'),
};

/** The weight is in the file, so a face stands for every weight asked of it. */
const toFace = ([family, file]: [string, number]): string =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");` +
  'font-weight:100 900;font-display:swap}';

/** The browser fetches only the fonts that a text asks for. */
const addFaces = (): void => {
  const style = document.createElement('style');
  style.textContent = Object.entries(FONTS).map(toFace).join('');
  document.head.append(style);
};

addFaces();

export const useAppFonts = (): boolean => true;
