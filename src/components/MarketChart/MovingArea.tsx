import { useEffect, useRef } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

export type PlacedPoint = { x: number; y: number };

const DURATION = 300;

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Height of a line at a place between its points; beyond its ends that of the nearest end. */
const heightAt = (points: PlacedPoint[], x: number, fallback: number): number => {
  const next = points.findIndex((point) => point.x >= x);
  const after = points[next];
  const before = points[next - 1];
  if (!after) return points.at(-1)?.y ?? fallback;
  if (!before || after.x === before.x) return after.y;
  return before.y + ((after.y - before.y) * (x - before.x)) / (after.x - before.x);
};

type MovingAreaProps = {
  /** In the order of their places, from left to right. */
  points: PlacedPoint[];
  bottom: number;
  color: string;
  opacity: number;
  edgeColor: string;
};

/** The area under a line, which glides into its new form off the app's own thread. */
export const MovingArea = ({ points, bottom, color, opacity, edgeColor }: MovingAreaProps) => {
  const shown = useRef<PlacedPoint[]>([]);
  const shape = useSharedValue({ xs: [0], from: [0], to: [0], bottom });
  const progress = useSharedValue(0);

  useEffect(() => {
    const before = shown.current;
    shown.current = points;
    shape.value = {
      xs: points.map(({ x }) => x),
      from: points.map(({ x }) => heightAt(before, x, bottom)),
      to: points.map(({ y }) => y),
      bottom,
    };
    progress.value = 0;
    progress.value = withTiming(1, { duration: DURATION });
  }, [points, bottom, shape, progress]);

  const outline = useAnimatedProps(() => {
    const { xs, from, to, bottom: base } = shape.value;
    const first = xs[0];
    if (first === undefined) return { d: 'M0 0' };
    const steps = xs.map((x, i) => {
      const start = from[i] ?? base;
      return `L${x} ${start + ((to[i] ?? base) - start) * progress.value}`;
    });
    return { d: `M${first} ${base}${steps.join('')}L${xs[xs.length - 1]} ${base}Z` };
  });

  return (
    <AnimatedPath
      d="M0 0"
      fill={color}
      fillOpacity={opacity}
      stroke={edgeColor}
      strokeWidth={1}
      animatedProps={outline}
    />
  );
};
