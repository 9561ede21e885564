/*
 * Loads the font files at run time and re-renders the calling component when they are ready.
 */
import { useFonts } from 'expo-font';

/**
 * The keys are the family names for text styles. Each weight is a family of its own, and the
 * 'Dana-FaNum' names stand for the files with Farsi digits.
 */
const FONTS = {
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  'Dana-Regular': require('vazirmatn/fonts/ttf/Vazirmatn-Regular.ttf'),
  'Dana-Medium': require('vazirmatn/fonts/ttf/Vazirmatn-Medium.ttf'),
  'Dana-DemiBold': require('vazirmatn/fonts/ttf/Vazirmatn-SemiBold.ttf'),
  'Dana-Bold': require('vazirmatn/fonts/ttf/Vazirmatn-Bold.ttf'),
  'Dana-FaNum-Regular': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Regular.ttf'),
  'Dana-FaNum-Medium': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Medium.ttf'),
  'Dana-FaNum-DemiBold': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-SemiBold.ttf'),
  'Dana-FaNum-Bold': require('vazirmatn/misc/Farsi-Digits/fonts/ttf/Vazirmatn-FD-Bold.ttf'),
};

/** True once the fonts are loaded or have failed to load; system fonts replace missing ones. */
export const useAppFonts = (): boolean => {
  const [loaded, error] = useFonts(FONTS);
  // After a failure `loaded` stays false, so without the second check the hook would never return
  // true.
  return loaded || error !== null;
};
