/*
 * Draws two circles of the same geometry on top of each other: a grey track and a coloured arc.
 * The arc is a single dash as long as the whole circle, and an animated offset hides the part that
 * isn't filled.
 */
import { useEffect } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Circle, Svg } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { Side } from '#/services/core/types';

const STROKE = 3;
const DURATION = 500;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

type CircularProgressProps = {
  /** The filled percentage, from 0 to 100. */
  value?: number;
  orderSide?: Side;
  size?: number;
};

/** A ring that shows the filled percentage of an order. */
export const CircularProgress = ({ value = 0, orderSide, size = 44 }: CircularProgressProps) => {
  const { colors } = useAppTheme();
  const text = useText({ namespace: 'trade' });
  // An order without a side gets the same colour as a sell order.
  const color = orderSide === 'BUY' ? 'success' : 'error';
  const middle = size / 2;
  // A stroke is centred on its path, so half of it is taken off to keep the ring inside the box:
  // size 44 gives 22 - 1.5 = 20.5.
  const radius = middle - STROKE / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: middle, cy: middle, r: radius, strokeWidth: STROKE, fill: 'none' };

  const filled = useSharedValue(0);
  // The shared value starts at 0, so the arc grows from empty on mount and later moves on from
  // where it stands. The cap at 100 applies to the arc only; the text shows `value` as it is.
  useEffect(() => {
    filled.value = withTiming(Math.min(value, 100), { duration: DURATION });
  }, [filled, value]);
  // For size 44 the length is about 128.8. At 25 percent the offset is 128.8 * 0.75 = 96.6, which
  // leaves a quarter of the ring visible.
  const arc = useAnimatedProps(
    () => ({ strokeDashoffset: length * (1 - filled.value / 100) }),
    [length],
  );

  // SVG circles start at three o'clock, so the arc is turned back by 90 degrees to start at the
  // top.
  return (
    <SvView
      center
      role="progressbar"
      aria-label={text('headerTable.filled')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      style={{ width: size, height: size }}
    >
      <SvView style={{ position: 'absolute', top: 0, start: 0 }}>
        <Svg width={size} height={size}>
          <Circle {...ring} stroke={colors.divider} />
          <AnimatedCircle
            {...ring}
            stroke={colors[color]}
            strokeDasharray={`${length} ${length}`}
            transform={`rotate(-90 ${middle} ${middle})`}
            animatedProps={arc}
          />
        </Svg>
      </SvView>
      <SvText
        ltr
        fitView
        variant="subtitle2-medium"
        color={value ? color : 'textDisabled'}
        style={{ maxWidth: size - 4 * STROKE }}
      >
        {`${value}%`}
      </SvText>
    </SvView>
  );
};
