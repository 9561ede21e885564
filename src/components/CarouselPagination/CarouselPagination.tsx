/*
 * Draws one dot for each entry of a list and stretches the dots according to a shared carousel
 * position. Each dot derives its own share of the highlight from that position inside an animated
 * style, so the dots follow a drag without a React render. Two neighbouring dots split the
 * highlight while the carousel is between them. The row ignores touches, is hidden from
 * accessibility and is mirrored horizontally.
 */
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type DotSizes = { dotSize?: number; activeDotSize?: number };

type CarouselPaginationProps = DotSizes & {
  /**
   * Only the length matters here; the entries are never read.
   */
  list: readonly unknown[];
  /** The carousel's position in slides. With `loop` it can exceed the range of the list. */
  progress: SharedValue<number>;
  /** Places the dots on top of the carousel instead of below it. */
  absolute?: boolean;
};

const GAP = 5;
const ROW_HEIGHT = 10;
const ACTIVE_STRETCH = 4;
const ACTIVE_RADIUS = 8;

type DotProps = Required<DotSizes> & {
  index: number;
  count: number;
  progress: SharedValue<number>;
};

const Dot = ({ index, count, progress, dotSize, activeDotSize }: DotProps) => {
  const { colors } = useAppTheme();
  const { iconSecondary, iconMain2 } = colors;

  const style = useAnimatedStyle(() => {
    // The remainder keeps the sign of its left operand, so `count` is added before the second
    // remainder. With 3 dots, -0.5 becomes 2.5, and dots 2 and 0 each get a share of 0.5. A dot
    // exists only if the list has an entry, so `count` is not zero.
    const position = ((progress.get() % count) + count) % count;
    const distance = Math.abs(position - index);
    // Wraps around: the first slide follows the last one.
    const share = Math.max(0, 1 - Math.min(distance, count - distance));
    // With both sizes at 8, the width runs from 8 to 32 and is 20 at a share of 0.5.
    const between = (from: number, to: number) => from + (to - from) * share;
    return {
      width: between(dotSize, activeDotSize * ACTIVE_STRETCH),
      height: between(dotSize, activeDotSize),
      borderRadius: between(dotSize / 2, ACTIVE_RADIUS),
      backgroundColor: interpolateColor(share, [0, 1], [iconSecondary, iconMain2]),
    };
  });
  return <Animated.View style={style} />;
};

export const CarouselPagination = ({
  list,
  progress,
  dotSize = 8,
  activeDotSize = 8,
  absolute = false,
}: CarouselPaginationProps) => (
  <SvView
    aria-hidden
    pointerEvents="none"
    style={[
      GlobalStyles.flexRowCenter,
      { height: ROW_HEIGHT, gap: GAP, transform: [{ scaleX: -1 }] },
      absolute ? { position: 'absolute', bottom: dotSize, start: 0, end: 0 } : { marginBottom: 10 },
    ]}
  >
    {Array.from(list, (_, index) => (
      <Dot
        key={index}
        index={index}
        count={list.length}
        progress={progress}
        dotSize={dotSize}
        activeDotSize={activeDotSize}
      />
    ))}
  </SvView>
);
