import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { osName } from '#/platform/appInfo';
import { isRightToLeft } from '#/platform/layoutDirection';

const INDICATOR_MS = 250;

/** Indicator position for tabs without a pager: it animates to each new index. */
export const useTabPosition = (index: number) => {
  const position = useRef(new Animated.Value(index)).current;
  useEffect(() => {
    Animated.timing(position, {
      toValue: index,
      duration: INDICATOR_MS,
      useNativeDriver: osName !== 'web',
    }).start();
  }, [position, index]);
  return position;
};

export type BarPosition = Animated.Value | Animated.AnimatedInterpolation<number>;

/** iPhones measure a pager from the left: in Persian the first page has the last one's position. */
export const isPagerMirrored = () => osName === 'ios' && isRightToLeft();

/** Indicator position for tabs with a pager: follows the finger, unless the pager is mirrored. */
export const usePagerPosition = (position: BarPosition, index: number): BarPosition => {
  const chosen = useTabPosition(index);
  return isPagerMirrored() ? chosen : position;
};
