import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

export type SwipeAreaProps = {
  /** Swipes go along this axis; what goes across is left to the page. */
  vertical: boolean;
  enabled: boolean;
  onStart: () => void;
  /** Points moved since the finger came down. */
  onMove: (distance: number) => void;
  /** In points a second. */
  onEnd: (velocity: number) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** How far a finger goes before it is swiping. */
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
