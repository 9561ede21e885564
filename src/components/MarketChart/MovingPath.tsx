/*
 * Animates between path strings by splitting each into its numbers and the text between them. An
 * effect stores the new shape and restarts a 0-to-1 progress when `d` changes, and the animated
 * props then blend every number and join the string again.
 */
import { useEffect, useRef } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Path, type PathProps } from 'react-native-svg';

const DURATION = 300;
/**
 * The groups must stay non-capturing, as `split` would add captured text to the steps.
 * "M0,10L5,20" gives the numbers 0, 10, 5, 20 and the steps "M", ",", "L", ",", "": one step more
 * than numbers.
 */
const NUMBER = /-?\d+(?:\.\d+)?(?:e-?\d+)?/g;

const AnimatedPath = Animated.createAnimatedComponent(Path);

const numbersOf = (path: string): number[] => path.match(NUMBER)?.map(Number) ?? [];

type MovingPathProps = Omit<PathProps, 'd'> & {
  d: string;
  /** Path where the animation starts, with as many numbers as `d`. Default: the previous `d`. */
  from?: string;
};

/** An SVG path that animates to each new `d` on the UI thread. */
export const MovingPath = ({ d, from, ...look }: MovingPathProps) => {
  const shown = useRef(d);
  const shape = useSharedValue({
    steps: d.split(NUMBER),
    from: numbersOf(from ?? d),
    to: numbersOf(d),
  });
  const progress = useSharedValue(0);
  // Read through a ref, so that a change of `from` alone doesn't restart the animation.
  const start = useRef(from);
  start.current = from;

  useEffect(() => {
    const first = numbersOf(start.current ?? shown.current);
    const last = numbersOf(d);
    shown.current = d;
    shape.value = {
      steps: d.split(NUMBER),
      from: first.length === last.length ? first : last,
      to: last,
    };
    // Without this reset, a finished progress would animate from 1 to 1 and the path would jump.
    progress.value = 0;
    progress.value = withTiming(1, { duration: DURATION });
  }, [d, shape, progress]);

  const form = useAnimatedProps(() => {
    const { steps, from: first, to } = shape.value;
    const place = (end: number, i: number) => {
      const begin = first[i] ?? end;
      return begin + (end - begin) * progress.value;
    };
    return {
      d: steps.map((step, i) => (i < to.length ? step + place(to[i] ?? 0, i) : step)).join(''),
    };
  });

  return <AnimatedPath {...look} d={d} animatedProps={form} />;
};
