import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { osName } from '#/platform/appInfo';
import { useWindowSize } from '#/platform/windowSize';

/** Height of a footer bar above the bottom inset. */
const FOOTER_HEIGHT = 64;
const SAFE_BOTTOM_SHARE = { android: 1.25, ios: 1, web: 0 };

export const useSafeArea = () => {
  const insets = useSafeAreaInsets();
  const { height } = useWindowSize();
  return {
    ...insets,
    /** The height between the system's bars; the window itself extends under them. */
    safeHeight: height - insets.top - insets.bottom,
    safeBottom: insets.bottom * SAFE_BOTTOM_SHARE[osName],
    footerSafeView: insets.bottom + FOOTER_HEIGHT,
  };
};

const NARROW = 360;

/** True on the smallest phones, where some components need a narrower layout. */
export const useIsNarrow = (): boolean => useWindowSize().width < NARROW;

/** Tab style for narrow windows, where the last tab would be cut off otherwise. */
export const NARROW_TAB_STYLE = { paddingHorizontal: 6 } as const;

const PLATFORM = { isAndroid: osName === 'android', isIOS: osName === 'ios' };

export const usePlatform = () => PLATFORM;
