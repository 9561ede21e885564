/*
 * Draws the balls that pulse while something loads and exposes them to screen readers as one
 * labelled progress bar. The pulse is a declarative Reanimated animation that the balls share, so
 * there is no state or timer to clean up.
 */
import { View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';
import { useIconLabel } from './iconLabels';

export type SvLoaderProps = {
  /** Name of the animation; there is only one. */
  type?: 'BallBeat';
  color?: ColorToken;
  size?: number;
};

const BALLS = [0, 1, 2];

/**
 * Just the halfway frame is given, so a ball shrinks and fades from its own style and then returns
 * to it. The outer balls start with a delay of -350 ms, half of the 700, and so are smallest while
 * the middle one is at full size.
 */
const beat: CSSAnimationProperties = {
  animationName: { '50%': { opacity: 0.2, transform: [{ scale: 0.7 }] } },
  animationDuration: '700ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
};

/** A loading indicator of three pulsing balls. */
export const SvLoader = ({ color = 'primary', size = 32 }: SvLoaderProps) => {
  const { colors } = useAppTheme();
  const label = useIconLabel('loading');
  // At a size of 32 a ball is 8 wide; three take 24, and the remaining 8 become two gaps of 4.
  const ball = size / 4;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      style={{
        width: size,
        height: size,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
      }}
    >
      {BALLS.map((index) => (
        <Animated.View
          key={index}
          style={[
            { width: ball, height: ball, borderRadius: ball / 2, backgroundColor: colors[color] },
            beat,
            { animationDelay: index % 2 ? '0ms' : '-350ms' },
          ]}
        />
      ))}
    </View>
  );
};
