import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { osName } from '#/platform/appInfo';
import { useWindowSize } from '#/platform/windowSize';

/** Room that a footer bar takes above the bottom inset. */
const FOOTER_HEIGHT = 64;
const SAFE_BOTTOM_SHARE = { android: 1.25, ios: 1, web: 0 };

export const useSafeArea = () => {
  const insets = useSafeAreaInsets();
  const { height } = useWindowSize();
  return {
    ...insets,
    /** Of the window, which reaches under the system's bars, this much lies between them. */
    safeHeight: height - insets.top - insets.bottom,
    safeBottom: insets.bottom * SAFE_BOTTOM_SHARE[osName],
    footerSafeView: insets.bottom + FOOTER_HEIGHT,
  };
};

const NARROW = 360;

/** The smallest phones, on which not everything stands side by side. */
export const useIsNarrow = (): boolean => useWindowSize().width < NARROW;

/** For a row of tabs that would hide its last one there. */
export const CLOSE_TOGETHER = { paddingHorizontal: 6 } as const;

const PLATFORM = { isAndroid: osName === 'android', isIOS: osName === 'ios' };

export const usePlatform = () => PLATFORM;
