/*
 * Turns a drop-down icon by half a circle when `open` changes: an effect animates a shared angle,
 * and the animated style follows it.
 */
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SvIcon } from './SvIcon';

const TURN = { duration: 250, easing: Easing.bezier(0.4, 0, 0.2, 1) };

type TurningArrowProps = { open: boolean; size: number; style?: StyleProp<ViewStyle> };

/** A drop-down arrow that points up while `open` is set. */
export const TurningArrow = ({ open, size, style }: TurningArrowProps) => {
  // Starting from the current `open` lets an arrow that mounts open point up at once, without a
  // turn.
  const angle = useSharedValue(open ? 180 : 0);
  useEffect(() => {
    angle.value = withTiming(open ? 180 : 0, TURN);
  }, [angle, open]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
  return (
    <Animated.View style={[style, turn]}>
      <SvIcon name="arrow_drop_down" size={size} />
    </Animated.View>
  );
};
