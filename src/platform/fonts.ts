import { useFonts } from 'expo-font';
import { Platform } from 'react-native';

const regular = {
  english: require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  persian: require('vazirmatn/fonts/ttf/Vazirmatn-Regular.ttf'),
  persianDigits: require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Regular.ttf'),
};

const WEIGHTS = {
  'Mulish-Regular': regular.english,
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  'Dana-Regular': regular.persian,
  'Dana-Medium': require('vazirmatn/fonts/ttf/Vazirmatn-Medium.ttf'),
  'Dana-DemiBold': require('vazirmatn/fonts/ttf/Vazirmatn-SemiBold.ttf'),
  'Dana-Bold': require('vazirmatn/fonts/ttf/Vazirmatn-Bold.ttf'),
  'Dana-FaNum-Regular': regular.persianDigits,
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Medium.ttf'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-SemiBold.ttf'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Bold.ttf'),
};

/**
 * iOS looks a weight up inside a family, and only files built into the host make a family of several
 * weights. A host without them shows the regular weight under these names.
 */
const FAMILIES = {
  Mulish: regular.english,
  Dana: regular.persian,
  'Dana-FaNum': regular.persianDigits,
};

const FONTS = Platform.OS === 'ios' ? { ...WEIGHTS, ...FAMILIES } : WEIGHTS;

/** True once texts can be drawn. Fonts that fail to load are replaced by the system's. */
export const useAppFonts = (): boolean => {
  const [loaded, error] = useFonts(FONTS);
  return loaded || error !== null;
};
