/*
 * Gives screens facts about the device and small pieces of view state, and re-exports related
 * hooks so that they share one import path. The hooks defined here do not call one another.
 */
import { type RefObject, useCallback, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { osName } from '#/platform/appInfo';
import { afterInteractions } from '#/platform/scheduler';
import { useWindowSize } from '#/platform/windowSize';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';

export { useWindowSize } from '#/platform/windowSize';
export { useEventEmitter } from './eventEmitter';
export { useCountdownTimer, useInterval, useThrottle } from './timing';

/** Room that a footer bar takes above the bottom inset. */
const FOOTER_HEIGHT = 64;
/**
 * Multiplies the bottom inset: 16 becomes 20 on Android, stays 16 on iOS and is 0 on the web.
 */
const SAFE_BOTTOM_SHARE = { android: 1.25, ios: 1, web: 0 };

export const useSafeArea = () => {
  const insets = useSafeAreaInsets();
  return {
    ...insets,
    safeBottom: insets.bottom * SAFE_BOTTOM_SHARE[osName],
    footerSafeView: insets.bottom + FOOTER_HEIGHT,
  };
};

const PLATFORM = { isAndroid: osName === 'android', isIOS: osName === 'ios' };

export const usePlatform = () => PLATFORM;

export const useIsLoggedIn = (): boolean => useAppSelector(UserSelectors.userIsLoggedInSelector);

/** The open flag of a sheet, menu or modal. */
export const useOpenClose = (initial = false) => {
  const [open, setOpen] = useState(initial);
  // React keeps `setOpen` the same, so the empty dependency list is enough and the actions keep
  // their identity. `onToggle` takes the current value from React, so two toggles in a row cancel
  // out.
  const actions = useMemo(
    () => ({
      onOpen: () => setOpen(true),
      onClose: () => setOpen(false),
      onToggle: () => setOpen((current) => !current),
    }),
    [],
  );
  return { open, ...actions };
};

type ScrollableList = { scrollToOffset(to: { offset: number; animated?: boolean }): void };

/** Fades a long list's back-to-top button in once the list is a window's height down. */
export const useBackToTopButton = <List extends ScrollableList>(
  scrollRef: RefObject<List | null>,
) => {
  const { height } = useWindowSize();
  const fadeAnim = useRef(new Animated.Value(0)).current;
  // The last fade target, 0 or 1. As a ref it changes without a new drawing, and it lets the many
  // scroll events on the same side of the limit return early.
  const shown = useRef(0);

  const handleScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // With a height of 800, an offset of 800 still hides the button and 801 shows it.
      const toValue = nativeEvent.contentOffset.y > height ? 1 : 0;
      if (toValue === shown.current) return;
      shown.current = toValue;
      afterInteractions(() =>
        Animated.timing(fadeAnim, { toValue, duration: 100, useNativeDriver: true }).start(),
      );
    },
    [fadeAnim, height],
  );

  // Does nothing while the list is not mounted and the ref is null.
  const scrollToTop = useCallback(
    () => scrollRef.current?.scrollToOffset({ offset: 0, animated: true }),
    [scrollRef],
  );

  return { scrollRef, fadeAnim, handleScroll, scrollToTop };
};
