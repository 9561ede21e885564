import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

export type SwipeAreaProps = {
  /**
   * Whether swipes are vertical. Movements along the other axis are left to the page, e.g. to
   * scroll.
   */
  vertical: boolean;
  enabled: boolean;
  onStart: () => void;
  /** `distance` is in points, from the start of the swipe. */
  onMove: (distance: number) => void;
  /** `velocity` is in points per second. */
  onEnd: (velocity: number) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Distance in points after which a touch counts as a swipe. */
const START_OF_SWIPE = 10;

export const SwipeArea = ({
  vertical,
  enabled,
  onStart,
  onMove,
  onEnd,
  style,
  children,
}: SwipeAreaProps) => {
  const swipe = Gesture.Pan()
    .enabled(enabled)
    .runOnJS(true)
    .onStart(onStart)
    .onUpdate(({ translationX, translationY }) => onMove(vertical ? translationY : translationX))
    .onEnd(({ velocityX, velocityY }) => onEnd(vertical ? velocityY : velocityX));
  const across = [-START_OF_SWIPE, START_OF_SWIPE] as [number, number];
  if (vertical) swipe.activeOffsetY(across).failOffsetX(across);
  else swipe.activeOffsetX(across).failOffsetY(across);

  return (
    <GestureDetector gesture={swipe}>
      <View style={style}>{children}</View>
    </GestureDetector>
  );
};
