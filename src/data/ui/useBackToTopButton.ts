/*
 * Turns scroll events into a fade value for a button: 1 beyond one window height, otherwise 0. The
 * scroll handler compares each event with the last target and starts an animation when that
 * changes, while `scrollToTop` moves the list through the caller's ref.
 */
import { type RefObject, useCallback, useRef } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { osName } from '#/platform/appInfo';
import { afterInteractions } from '#/platform/scheduler';
import { useWindowSize } from '#/platform/windowSize';

type ScrollableList = { scrollToOffset(to: { offset: number; animated?: boolean }): void };

/** Shows a list's back-to-top button once the list is scrolled down by a window's height. */
export const useBackToTopButton = <List extends ScrollableList>(
  scrollRef: RefObject<List | null>,
) => {
  const { height } = useWindowSize();
  const fadeAnim = useRef(new Animated.Value(0)).current;
  // The last target, not the animated value. As a ref it changes without causing a render during
  // scrolling.
  const shown = useRef(0);

  const handleScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // In a window 800 high, an offset of 800 still gives 0 and 801 gives 1.
      const toValue = nativeEvent.contentOffset.y > height ? 1 : 0;
      if (toValue === shown.current) return;
      shown.current = toValue;
      afterInteractions(() =>
        Animated.timing(fadeAnim, {
          toValue,
          duration: 100,
          useNativeDriver: osName !== 'web',
        }).start(),
      );
    },
    [fadeAnim, height],
  );

  const scrollToTop = useCallback(
    () => scrollRef.current?.scrollToOffset({ offset: 0, animated: true }),
    [scrollRef],
  );

  return { scrollRef, fadeAnim, handleScroll, scrollToTop };
};
