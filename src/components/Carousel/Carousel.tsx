import { type ReactNode, useEffect, useRef } from 'react';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useLatest } from '#/data/ui/timing';
import { isRightToLeft } from '#/platform/layoutDirection';
import { SwipeArea } from '#/platform/swipeArea';
import { slideAfter, slidePlace } from './slides';

type CarouselProps<Item> = {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width: number;
  height: number;
  vertical?: boolean;
  /** After the last slide, continues with the first one. */
  loop?: boolean;
  autoPlay?: boolean;
  /** Autoplay moves towards the first slide. */
  autoPlayReverse?: boolean;
  /** How long autoplay shows each slide, in milliseconds. */
  autoPlayInterval?: number;
  /** Duration of the animation between two slides, in milliseconds. */
  scrollAnimationDuration?: number;
  defaultIndex?: number;
  /** False disables swiping. */
  enabled?: boolean;
  onSwipeStart?: () => void;
  /** Receives the current position in slides, for `CarouselPagination`. */
  progress?: SharedValue<number>;
};

/** Speed in points per second above which even a short swipe changes the slide. */
const FLING = 400;
const ENOUGH_OF_SLIDE = 0.2;

type SlideProps = {
  index: number;
  count: number;
  loop: boolean;
  vertical: boolean;
  size: number;
  position: SharedValue<number>;
  children: ReactNode;
};

const Slide = ({ index, count, loop, vertical, size, position, children }: SlideProps) => {
  const towardsNext = vertical || isRightToLeft() ? 1 : -1;
  const style = useAnimatedStyle(() => {
    const place = slidePlace(index, position.get(), count, loop);
    const shift = place * size * towardsNext;
    return {
      transform: [vertical ? { translateY: shift } : { translateX: shift }],
      // Hidden slides must not be reachable by keyboard either.
      display: Math.abs(place) < 1 ? 'flex' : 'none',
    };
  });
  return (
    <Animated.View style={[{ position: 'absolute', top: 0, start: 0, end: 0, bottom: 0 }, style]}>
      {children}
    </Animated.View>
  );
};

/**
 * Shows one slide at a time. The slides are laid out against the reading direction, like the dots
 * of `CarouselPagination`: to start with the first item, pass `data` reversed and start at the last
 * index.
 */
export const Carousel = <Item,>({
  data,
  renderItem,
  width,
  height,
  vertical = false,
  loop = true,
  autoPlay = false,
  autoPlayReverse = false,
  autoPlayInterval = 3000,
  scrollAnimationDuration = 500,
  defaultIndex = 0,
  enabled = true,
  onSwipeStart,
  progress,
}: CarouselProps<Item>) => {
  const own = useSharedValue(defaultIndex);
  const position = progress ?? own;
  const grabbedAt = useRef(0);
  const isSwiping = useRef(false);
  const count = data.length;
  const size = vertical ? height : width;
  const towardsNext = vertical || isRightToLeft() ? 1 : -1;
  const motion = { duration: scrollAnimationDuration, easing: Easing.inOut(Easing.cubic) };
  const latest = useLatest(() => {
    if (isSwiping.current) return;
    const next = slideAfter(position.get(), autoPlayReverse ? -1 : 1, count, loop);
    position.set(withTiming(next, motion));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list starts at `defaultIndex`
  useEffect(() => position.set(defaultIndex), [count]);

  useEffect(() => {
    if (!autoPlay || count < 2) return;
    const timer = setInterval(() => latest.current(), autoPlayInterval + scrollAnimationDuration);
    return () => clearInterval(timer);
  }, [autoPlay, count, autoPlayInterval, scrollAnimationDuration, latest]);

  const within = (place: number) => (loop ? place : Math.min(Math.max(place, 0), count - 1));

  const start = () => {
    isSwiping.current = true;
    onSwipeStart?.();
    grabbedAt.current = position.get();
  };
  const move = (distance: number) =>
    position.set(within(grabbedAt.current - (distance / size) * towardsNext));
  const end = (speed: number) => {
    isSwiping.current = false;
    const velocity = speed * towardsNext;
    const from = Math.round(grabbedAt.current);
    const gone = position.get() - from;
    const drawn = Math.abs(gone) > ENOUGH_OF_SLIDE ? Math.sign(gone) : 0;
    const to = from + (Math.abs(velocity) > FLING ? -Math.sign(velocity) : drawn);
    position.set(withTiming(within(to), { ...motion, duration: 250 }));
  };

  return (
    <SwipeArea
      vertical={vertical}
      enabled={enabled && count > 1}
      onStart={start}
      onMove={move}
      onEnd={end}
      style={{ width, height, overflow: 'hidden' }}
    >
      {data.map((item, index) => (
        <Slide
          key={index}
          index={index}
          count={count}
          loop={loop}
          vertical={vertical}
          size={size}
          position={position}
        >
          {renderItem(item, index)}
        </Slide>
      ))}
    </SwipeArea>
  );
};
