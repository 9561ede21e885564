import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { osName } from '#/platform/appInfo';
import { isRightToLeft } from '#/platform/layoutDirection';

const INDICATOR_MS = 250;

/** The bar's position for a selection without a pager: it runs to each new index. */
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

/** iPhones measure a pager from the left, so that in Persian its first page has the last one's place. */
export const isPagerMirrored = () => osName === 'ios' && isRightToLeft();

/** The bar's position over a pager: it moves with the finger where the pager tells the right place. */
export const usePagerPosition = (position: BarPosition, index: number): BarPosition => {
  const chosen = useTabPosition(index);
  return isPagerMirrored() ? chosen : position;
};
