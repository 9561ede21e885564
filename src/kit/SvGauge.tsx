/*
 * Draws a small SVG gauge with a gradient arc and a needle for a value from 0 to 100. The view box
 * is centred on the origin, so the arc, needle and hub share coordinates relative to the middle.
 * The needle path is rebuilt only when the value changes.
 */
import { useId, useMemo } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Stop, Svg } from 'react-native-svg';

const SIDE = 34;
const NEEDLE_LENGTH = 10.1159;
const NEEDLE_BASE = 1.7544;
const FIRST_ANGLE = -42;
const SWEEP = 265;
const NEEDLE_COLOR = '#9BA3AB';
const ARC =
  'M-10.847 8.873a2.53 2.53 0 0 1-3.881-.667 16.86 16.86 0 1 1 29.456 0 2.53 2.53 0 0 1-3.881.667 2.53 2.53 0 0 1-.537-3.129 11.802 11.802 0 1 0-20.62 0 2.53 2.53 0 0 1-.537 3.129';

/**
 * Degrees start at the left and run clockwise: 0 gives (-distance, 0) and 90 gives (0, -distance),
 * which is up because y grows downwards in SVG.
 */
const pointAt = (degrees: number, distance: number): string => {
  const angle = (degrees * Math.PI) / 180;
  return `${-distance * Math.cos(angle)} ${-distance * Math.sin(angle)}`;
};

/** SVG path of the needle: 0 points to the lower left, 100 to the lower right. */
const needlePath = (value: number): string => {
  // 0 gives -42, 50 gives 90.5 (almost upright) and 100 gives 223 degrees. The value is not
  // clamped here.
  const angle = FIRST_ANGLE + (value / 100) * SWEEP;
  return `M${pointAt(angle - 90, NEEDLE_BASE)}L${pointAt(angle, NEEDLE_LENGTH)}L${pointAt(angle + 90, NEEDLE_BASE)}`;
};

export const SvGauge = ({ value }: { value: number }) => {
  // A unique id keeps several gauges on one web page from sharing a gradient.
  const gradient = useId();
  const needle = useMemo(() => needlePath(value), [value]);
  return (
    <Svg
      role="meter"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      width={SIDE}
      height={SIDE}
      viewBox={`${-SIDE / 2} ${-SIDE / 2} ${SIDE} ${SIDE}`}
    >
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor="#1ac190" />
          <Stop offset="0.4" stopColor="#e9bb46" />
          <Stop offset="1" stopColor="#e24c4b" />
        </LinearGradient>
      </Defs>
      <Path d={ARC} fill={`url(#${gradient})`} />
      <G fill={NEEDLE_COLOR}>
        <Path d={needle} />
        <Circle r={1.754} />
      </G>
    </Svg>
  );
};
