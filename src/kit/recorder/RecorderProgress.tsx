/*
 * Shows its children in a round window whose rim fills as time passes. The parent drives it
 * through the ref, and one shared value, the angle, determines the shape. The path is a filled
 * sector, not a stroke: the window covers its middle, so only the rim is seen.
 */
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';

export type RecorderProgressHandle = { start(): void; reset(): void };

type RecorderProgressProps = {
  ref?: Ref<RecorderProgressHandle>;
  /** Length of the video, in seconds. */
  time: number;
  children?: ReactNode;
};

/**
 * 10 more than the window, which leaves a rim of 5 on each side.
 */
const SIZE = 210;
const WINDOW = 200;
const RADIUS = SIZE / 2;
/** In degrees: an arc of 360° would end where it starts and draw nothing. */
const FULL = 359.9;

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A round camera view inside a ring, which fills clockwise while the recording runs. */
export const RecorderProgress = ({ ref, time, children }: RecorderProgressProps) => {
  const { colors } = useAppTheme();
  const angle = useSharedValue(0);

  useImperativeHandle(
    ref,
    () => ({
      start: () => {
        // `withTiming` starts from the current value, so a second run must first go back to 0.
        angle.value = 0;
        angle.value = withTiming(FULL, { duration: time * 1000, easing: Easing.linear });
      },
      reset: () => {
        cancelAnimation(angle);
        angle.value = 0;
      },
    }),
    [angle, time],
  );

  // Draws from the center to the top, along the arc and back. At 90° the arc ends at x = 210, y =
  // 105, the rightmost point.
  const sector = useAnimatedProps(() => {
    const turn = (angle.value * Math.PI) / 180;
    const x = RADIUS + RADIUS * Math.sin(turn);
    const y = RADIUS - RADIUS * Math.cos(turn);
    // Beyond 180° SVG needs this flag, or it draws the shorter arc.
    const large = angle.value > 180 ? 1 : 0;
    return {
      d: `M${RADIUS} ${RADIUS}L${RADIUS} 0A${RADIUS} ${RADIUS} 0 ${large} 1 ${x} ${y}Z`,
    };
  });

  return (
    <View style={{ width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' }}>
      <View style={{ position: 'absolute', top: 0, start: 0 }}>
        <Svg width={SIZE} height={SIZE}>
          <AnimatedPath fill={colors.primary} animatedProps={sector} />
        </Svg>
      </View>
      <View
        style={{
          width: WINDOW,
          height: WINDOW,
          borderRadius: WINDOW / 2,
          overflow: 'hidden',
          backgroundColor: colors.background,
        }}
      >
        {children}
      </View>
    </View>
  );
};
