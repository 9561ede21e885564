/*
 * A slider whose position lives in the shared value `progress`: gestures write it, and the thumb,
 * fill, marks and bubble follow it without a React render. `placeOf` turns a value into a distance
 * from the minimum, and `valueAt` turns a touch back into a value. `told` is the copy in React
 * state, used for accessibility and to restore the thumb after a cancelled drag. Finished
 * gestures, keys and accessibility actions all end in `report`, which calls `onChange`.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { isRightToLeft } from '#/platform/layoutDirection';
import { useSliderKeys } from './sliderKeys';

type SvSliderProps = {
  value?: number;
  min?: number;
  max?: number;
  /** Number of equal parts that the track is divided into. */
  step?: number;
  /** Steps with a mark, as indexes or as multiples of `distance`. The thumb then snaps to steps. */
  customMarks?: number[];
  distance?: number;
  /** Also fills the mark at the thumb's position. */
  equal?: boolean;
  /** Leaves out the "%" after the value. */
  pureValue?: boolean;
  side?: string;
  'aria-label'?: string;
  /** Called when the thumb is released, not while it moves. */
  onChange?: (value: number) => void;
};

/**
 * Width kept free for the thumb, half at each end, so its centre stops 9 points from either edge.
 */
const THUMB_ROOM = 18;
const THUMB = 20;
const MARK = 14;
const TRACK = 4;
const TOUCH_HEIGHT = 44;
const LAYOUT_HEIGHT = 28;
/**
 * The touch area is 44 points high but takes up only 28 in the layout: a negative margin of 8
 * above and below lets it overlap its neighbours.
 */
const OVERLAP = (TOUCH_HEIGHT - LAYOUT_HEIGHT) / 2;
const GRAB_DISTANCE = 18;
/**
 * Without custom marks, the thumb snaps only within this many points of a step and moves freely
 * elsewhere.
 */
const MARK_PULL = 1;
/**
 * Top offset that centres something of the given height: 20 for the track, 12 for the thumb.
 */
const MIDDLE = (size: number) => (TOUCH_HEIGHT - size) / 2;

const AnimatedInput = Animated.createAnimatedComponent(TextInput);

/**
 * Without `customMarks`, or with a `distance` of 0, all steps get a mark. With a distance of 25,
 * the list [0, 50] draws marks 0 and 2, since 2 * 25 is 50.
 */
const isMarkDrawn = (mark: number, customMarks?: number[], distance?: number) =>
  !customMarks ||
  distance === 0 ||
  customMarks.includes(mark) ||
  (distance !== undefined && customMarks.includes(mark * distance));

type FilledMarkProps = {
  mark: number;
  progress: SharedValue<number>;
  max: number;
  step: number;
  equal: boolean;
  color: string;
  style: StyleProp<ViewStyle>;
};

const MarkWithAnimatedView = ({
  mark,
  progress,
  max,
  step,
  equal,
  color,
  style,
}: FilledMarkProps) => {
  const passed = useAnimatedStyle(() => {
    // At 60 of 100 with 4 steps, `reached` is 2: marks 0 and 1 are filled, and mark 2 only with
    // `equal`.
    const reached = Math.floor((progress.value / max) * step);
    return { opacity: mark < reached || (equal && mark === reached) ? 1 : 0 };
  }, [mark, max, step, equal]);
  return (
    <Animated.View
      style={[
        { position: 'absolute', width: 15, height: 15, borderRadius: 8, backgroundColor: color },
        style,
        passed,
      ]}
    />
  );
};

/**
 * The track runs from the end edge of the layout to the start edge: its minimum is on the left in
 * Persian and on the right in English.
 */
export const SvSlider = ({
  value = 0,
  min: givenMin = 0,
  max: givenMax = 100,
  step = 4,
  customMarks,
  distance,
  equal = true,
  pureValue = false,
  side = 'BUY',
  'aria-label': label,
  onChange,
}: SvSliderProps) => {
  const { colors, font } = useAppTheme();
  const color = side === 'SELL' ? colors.error : colors.success;
  // Read once on mount; new `min` or `max` props take effect only when the slider is mounted
  // again.
  const [{ min, max }] = useState({ min: givenMin, max: givenMax });
  const [width, setWidth] = useState(0);
  const [told, setTold] = useState(value);
  const progress = useSharedValue(value);
  const scrubbing = useSharedValue(false);
  // Whether the touch began near the thumb. A drag from elsewhere leaves the thumb where it is.
  const grabbed = useSharedValue(false);
  const suffix = pureValue ? '' : '%';
  const now = Math.round(Math.min(max, Math.max(min, told)));
  // Distance the thumb can travel: 300 for a width of 318. The minimum of 1 avoids a division by
  // zero before the first layout, when the width is 0.
  const room = Math.max(1, width - THUMB_ROOM);
  // Falls back to 1 when `min` equals `max`, as `placeOf` divides by it.
  const range = max - min || 1;
  const snaps = customMarks !== undefined;
  const fromLeft = isRightToLeft();
  // Sign of a horizontal shift towards the start edge, which is on the right in right-to-left
  // layouts. Thumb and bubble are anchored at the end edge and move this way as the value grows.
  const towardsStart = fromLeft ? 1 : -1;

  useEffect(() => {
    if (Number.isNaN(value)) return;
    setTold(value);
    // A new value from the parent must not pull the thumb away from the finger. It is still stored
    // in `told`, so a cancelled drag returns to it.
    if (!scrubbing.value) progress.value = value;
  }, [value, progress, scrubbing]);

  // Runs on the React Native thread, so gesture callbacks must call it through `scheduleOnRN`.
  const report = (reached: number) => {
    const reported = reached <= 0 ? 0 : Math.min(reached, max);
    setTold(reported);
    onChange?.(reported);
  };

  /** Distance of the thumb from its position at the minimum. */
  const placeOf = (at: number) => {
    'worklet';
    // Values outside the range are held at the ends. From 0 to 100 with a room of 300, the value
    // 25 lies at 75.
    const share = Math.min(1, Math.max(0, (at - min) / range));
    return share * room;
  };

  const valueAt = (x: number) => {
    'worklet';
    // `x` counts from the left edge, so it is mirrored when the minimum is on the right.
    // Subtracting half the thumb's room makes 0 the minimum.
    const place = Math.min(room, Math.max(0, (fromLeft ? x : width - x) - THUMB_ROOM / 2));
    const nearest = Math.round((place / room) * step) / step;
    // With 4 steps, a room of 300 and a range from 0 to 100, a place of 76 is 1 point from the
    // step at 75 and gives 25. A place of 80 stays free and gives about 26.7, unless custom marks
    // force it to 25.
    const rests = snaps || Math.abs(nearest * room - place) <= MARK_PULL;
    return min + (rests ? nearest : place / room) * range;
  };

  // Starts after 4 points of sideways movement and gives up after 12 points up or down, which
  // leaves vertical scrolling to the page.
  const slide = Gesture.Pan()
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onBegin(({ x }) => {
      // Centre of the thumb, measured from the edge where the minimum is, like the touch on the
      // next line.
      const thumb = placeOf(progress.value) + THUMB_ROOM / 2;
      grabbed.value = Math.abs((fromLeft ? x : width - x) - thumb) <= GRAB_DISTANCE;
    })
    .onStart(() => {
      scrubbing.value = true;
    })
    .onUpdate(({ x }) => {
      if (grabbed.value) progress.value = valueAt(x);
    })
    .onFinalize((_event, done) => {
      // `onFinalize` also runs for touches that never became a drag, such as taps. Those must not
      // report here, because `tap` does it.
      if (!scrubbing.value) return;
      scrubbing.value = false;
      if (done) scheduleOnRN(report, progress.value);
      // The drag was cancelled, because the browser scrolls the page instead.
      else progress.value = told;
    });

  // The negative slop trims 8 points from the top and bottom, leaving the middle 28 of 44.
  // `Gesture.Exclusive` lets a tap count only once the drag has failed.
  const tap = Gesture.Tap()
    // Taps near the upper and lower edge are meant for the fields above and below the slider.
    // On iOS, gestures ignore `vertical`.
    .hitSlop({ top: -OVERLAP, bottom: -OVERLAP })
    .onEnd(({ x }, done) => {
      if (!done) return;
      progress.value = valueAt(x);
      scheduleOnRN(report, progress.value);
    });

  const moveBy = (steps: number) => {
    // One key press or accessibility action moves by a whole step with custom marks, such as 25
    // for 4 steps from 0 to 100, and otherwise by 1.
    const unit = snaps ? range / step : 1;
    const next = Math.min(max, Math.max(min, progress.value + steps * unit));
    progress.value = next;
    report(next);
  };
  const keys = useSliderKeys(moveBy, fromLeft);

  // The shift comes before the scale, so that the 1.1 enlargement during a drag does not stretch
  // the distance.
  const thumbStyle = useAnimatedStyle(
    () => ({
      transform: [
        { translateX: towardsStart * placeOf(progress.value) },
        { scale: withTiming(scrubbing.value ? 1.1 : 1, { duration: 100 }) },
      ],
    }),
    [towardsStart, room, min, range],
  );
  // The fill is as wide as the track and is pushed towards the end edge, where the track clips it.
  // With a width of 318 and the thumb at 75, a shift of 234 leaves 84 points visible, up to the
  // thumb's centre.
  const fillStyle = useAnimatedStyle(
    () => ({
      transform: [
        { translateX: -towardsStart * (width - placeOf(progress.value) - THUMB_ROOM / 2) },
      ],
    }),
    [towardsStart, room, width, min, range],
  );
  // Visible only during a drag that took hold of the thumb, not after a tap or a key press.
  const bubbleStyle = useAnimatedStyle(
    () => ({
      opacity: withTiming(scrubbing.value && grabbed.value ? 1 : 0, { duration: 120 }),
      transform: [{ translateX: towardsStart * placeOf(progress.value) }],
    }),
    [towardsStart, room, min, range],
  );
  // Writing the text as an animated prop of an input lets the number follow the thumb without a
  // React render.
  const bubbleText = useAnimatedProps(() => {
    const text = `${Math.round(progress.value)}${suffix}`;
    // When the thumb rests, phones re-render the field from its `defaultValue`.
    return { text, defaultValue: text };
  }, [suffix]);

  // There is one more mark than there are parts, as both ends count: 4 parts give marks 0 to 4.
  const marks = Array.from({ length: step + 1 }, (_, mark) => mark).filter((mark) =>
    isMarkDrawn(mark, customMarks, distance),
  );

  return (
    <GestureDetector gesture={Gesture.Exclusive(slide, tap)} touchAction="pan-y">
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: TOUCH_HEIGHT, marginVertical: -OVERLAP }}
      >
        <View
          accessible
          role="slider"
          aria-label={label}
          focusable
          accessibilityValue={{ min, max, now, text: `${now}${suffix}` }}
          aria-valuemin={min}
          aria-valuemax={max}
          aria-valuenow={now}
          aria-valuetext={`${now}${suffix}`}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)
          }
          {...keys}
          style={{ height: TOUCH_HEIGHT }}
        >
          <View
            style={{
              position: 'absolute',
              start: 0,
              end: 0,
              top: MIDDLE(TRACK),
              height: TRACK,
              borderRadius: TRACK / 2,
              overflow: 'hidden',
              backgroundColor: colors.gray300,
            }}
          >
            {width > 0 ? (
              <Animated.View style={[{ height: TRACK, backgroundColor: color }, fillStyle]} />
            ) : null}
          </View>
          {width > 0
            ? marks.map((mark) => {
                // Lines up the centres of mark and resting thumb: with a room of 300, mark 1 of 4
                // starts at 77 and its centre is at 84, which is 75 plus half the thumb's room.
                const end = (mark / step) * room + (THUMB_ROOM - MARK) / 2;
                return (
                  <View key={mark} pointerEvents="none" style={{ position: 'absolute', end }}>
                    <View
                      style={{
                        top: MIDDLE(MARK),
                        width: MARK,
                        height: MARK,
                        borderRadius: 8,
                        borderWidth: 2,
                        borderColor: colors.border,
                        backgroundColor: colors.backgroundSurface,
                      }}
                    />
                    <MarkWithAnimatedView
                      mark={mark}
                      progress={progress}
                      max={max || 100}
                      step={step}
                      equal={equal}
                      color={color}
                      style={{ top: MIDDLE(MARK) - 1, start: -1 }}
                    />
                  </View>
                );
              })
            : null}
          {width > 0 ? (
            <Animated.View
              pointerEvents="none"
              style={[
                {
                  position: 'absolute',
                  end: (THUMB_ROOM - THUMB) / 2,
                  top: MIDDLE(THUMB),
                  width: THUMB,
                  height: THUMB,
                  borderRadius: 12,
                  borderWidth: 2,
                  borderColor: color,
                  backgroundColor: colors.surface,
                  alignItems: 'center',
                  justifyContent: 'center',
                },
                thumbStyle,
              ]}
            >
              <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: color }} />
            </Animated.View>
          ) : null}
        </View>
        <Animated.View
          pointerEvents="none"
          aria-hidden
          style={[
            {
              position: 'absolute',
              end: THUMB_ROOM / 2 - 24,
              bottom: TOUCH_HEIGHT - 6,
              width: 48,
              paddingVertical: 4,
              borderRadius: 4,
              backgroundColor: color,
            },
            bubbleStyle,
          ]}
        >
          <AnimatedInput
            editable={false}
            tabIndex={-1}
            allowFontScaling={false}
            animatedProps={bubbleText}
            style={[
              { padding: 0, width: 48, textAlign: 'center', fontSize: 12, color: colors.white },
              font('medium'),
            ]}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
};
