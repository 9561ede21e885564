/*
 * Draws an open ring as an SVG inside an animated view that rotates it. The ring is a circle with
 * a circumference of 2π · 16 ≈ 100.5, drawn with one dash of 70 and a gap of 31, so that a single
 * arc shows. `animating` decides whether it is visible, and `still` whether a visible one turns.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { Circle, Svg } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useIconLabel } from './iconLabels';

export type SvActivityIndicatorProps = {
  size?: number | 'small' | 'large';
  color?: string;
  /**
   * False leaves a transparent view of the same size, which keeps its place in the layout but is
   * hidden from screen readers.
   */
  animating?: boolean;
  /** Turns the animation off: an endless one costs work on every frame, even while hidden. */
  still?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const NAMED_SIZES = { small: 24, large: 48 };

const turning: CSSAnimationProperties = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '900ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
};

export const SvActivityIndicator = ({
  size = 40,
  color,
  animating = true,
  still = false,
  style,
  testID,
}: SvActivityIndicatorProps) => {
  const { colors } = useAppTheme();
  const label = useIconLabel('loading');
  // The drawing is made in a box of 40 units, so its stroke scales too: at `small` it is 3.5 · 24
  // / 40 = 2.1 wide.
  const side = typeof size === 'number' ? size : NAMED_SIZES[size];
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label={label}
      aria-hidden={!animating}
      testID={testID}
      style={[
        { width: side, height: side, alignSelf: 'center' },
        animating ? !still && turning : { opacity: 0 },
        style,
      ]}
    >
      <Svg width={side} height={side} viewBox="0 0 40 40">
        <Circle
          cx={20}
          cy={20}
          r={16}
          fill="none"
          stroke={color ?? colors.primary}
          strokeWidth={3.5}
          strokeLinecap="round"
          strokeDasharray="70 31"
        />
      </Svg>
    </Animated.View>
  );
};
