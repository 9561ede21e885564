/*
 * Draws a video's progress and turns drags, keys and screen reader actions into seeks. The bar
 * holds no position of its own: it reports a share through onSeek and moves once the parent passes
 * a new share. Only the measured width is kept as state, since both the drag and the drawing need
 * it to convert between pixels and shares.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useLatest } from '#/data/ui/timing';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { useSliderKeys } from '#/kit/sliderKeys';
import { isRightToLeft } from '#/platform/layoutDirection';
import { GlobalStyles } from '#/theme/globalStyles';

type SeekBarProps = {
  /** How much of the video has been played, from 0 to 1. */
  share: number;
  /**
   * Gets a share from 0 to 1, and is called repeatedly during a drag.
   */
  onSeek: (share: number) => void;
};

/**
 * Height of the area that takes touches, far taller than the track that is drawn.
 */
const TOUCH_HEIGHT = 44;
const TRACK = 4;
const KNOB = 12;
/** How far a key or a screen reader's action seeks, as a share of the video. */
const STEP = 0.02;

/** Fills from right to left in both languages. */
export const SeekBar = ({ share, onSeek }: SeekBarProps) => {
  const text = useText({ namespace: 'tutorial' });
  const { colors } = useAppTheme();
  // Zero until the first layout. Drags are ignored until then, as they would divide by zero.
  const [width, setWidth] = useState(0);
  // Measures from the physical right edge in both layouts: start is the right side in a
  // right-to-left layout, end in a left-to-right one.
  const fromRight = (distance: number) =>
    isRightToLeft() ? { start: distance } : { end: distance };

  // Lets the memoized gesture read the current width and callback instead of those of the render
  // that created it.
  const latest = useLatest({ width, onSeek });
  // Memoized: playback re-renders the bar several times a second, and a new gesture would end the
  // drag.
  const drag = useMemo(() => {
    const seek = ({ x }: { x: number }) => {
      const { width, onSeek } = latest.current;
      // x counts from the left but the bar fills from the right, hence the subtraction: at x = 75
      // of 300 the share is 0.75. A drag may leave the bar, so x = -30 gives 1.1, which is cut to
      // 1.
      if (width > 0) onSeek(Math.min(1, Math.max(0, 1 - x / width)));
    };
    // With no minimum distance and a seek on begin, a mere touch seeks too. The callbacks run on
    // the JS thread because they read a ref and call a React callback.
    return Gesture.Pan().minDistance(0).runOnJS(true).onBegin(seek).onUpdate(seek);
  }, [latest]);

  // Stays within the ends: one step up from 0.99 gives 1, not 1.01.
  const moveBy = (steps: number) => onSeek(Math.min(1, Math.max(0, share + steps * STEP)));
  const keys = useSliderKeys(moveBy, false);

  // Top offset that centres something of this height: 20 for the track and 16 for the knob.
  const middle = (size: number) => (TOUCH_HEIGHT - size) / 2;
  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        focusable
        role="slider"
        aria-label={text('seek')}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        {...keys}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(share * 100)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[GlobalStyles.flex, { height: TOUCH_HEIGHT }]}
      >
        <View
          style={{
            position: 'absolute',
            top: middle(TRACK),
            start: 0,
            end: 0,
            height: TRACK,
            borderRadius: TRACK / 2,
            backgroundColor: colors.primary400,
          }}
        />
        <View
          style={{
            position: 'absolute',
            top: middle(TRACK),
            ...fromRight(0),
            width: share * width,
            height: TRACK,
            borderRadius: TRACK / 2,
            backgroundColor: colors.primary,
          }}
        />
        <View
          style={{
            position: 'absolute',
            top: middle(KNOB),
            ...fromRight(share * width - KNOB / 2),
            width: KNOB,
            height: KNOB,
            borderRadius: KNOB / 2,
            backgroundColor: colors.primary,
          }}
        />
      </View>
    </GestureDetector>
  );
};
