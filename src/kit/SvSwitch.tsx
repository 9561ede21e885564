/*
 * Renders an animated on/off switch. One shared number between 0 and 1 drives both the track
 * colour and the knob offset, so the two cannot drift apart. A press leaves that number alone: it
 * moves only when the owner answers with a new `value`.
 */
import { useEffect } from 'react';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { isRightToLeft } from '#/platform/layoutDirection';
import type { ColorToken } from '#/theme/tokens';
import { SvPressable, type SvPressableProps } from './SvPressable';

/**
 * The knob fills the padded height, 24 - 2 * 2 = 20, inside a padded width of 36. That leaves 16
 * points to move, which equals track width minus track height.
 */
const TRACK_WIDTH = 40;
const TRACK_HEIGHT = 24;
const TRACK_PADDING = 2;
const MOVE_MS = 400;
const TOUCH_MARGIN = 10;

type FinalSwitchProps = Omit<SvPressableProps, 'children' | 'style' | 'onPress'> & {
  value: boolean;
  onPress: () => void;
  switchColor?: ColorToken;
};

const FinalSwitch = ({
  value,
  onPress,
  switchColor = 'iconMain2',
  ...pressProps
}: FinalSwitchProps) => {
  const { colors } = useAppTheme();
  // Starts at the final position, so a switch that mounts as on does not slide into place.
  const progress = useSharedValue(value ? 1 : 0);
  // `translateX` is not mirrored by the layout direction, but the knob's 'flex-start' resting
  // place is, so the sign has to flip for right-to-left.
  const travel = (TRACK_WIDTH - TRACK_HEIGHT) * (isRightToLeft() ? -1 : 1);
  const off = colors.border;
  const on = colors[switchColor];

  useEffect(() => {
    // The animation starts from the present progress, so a change halfway through turns the knob
    // round without a jump.
    progress.value = withTiming(value ? 1 : 0, { duration: MOVE_MS });
  }, [progress, value]);

  const track = useAnimatedStyle(
    () => ({ backgroundColor: interpolateColor(progress.value, [0, 1], [off, on]) }),
    [off, on],
  );
  const knob = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.value * travel }] }),
    [travel],
  );

  // `pressProps` is spread after `hitSlop` and before the rest: callers can change the touch
  // margin, but not the role, checked state or size.
  return (
    <SvPressable
      hitSlop={TOUCH_MARGIN}
      {...pressProps}
      role="switch"
      aria-checked={value}
      onPress={onPress}
      style={{ width: TRACK_WIDTH, height: TRACK_HEIGHT }}
    >
      <Animated.View
        pointerEvents="none"
        style={[
          {
            width: TRACK_WIDTH,
            height: TRACK_HEIGHT,
            padding: TRACK_PADDING,
            borderRadius: 12,
            alignItems: 'flex-start',
          },
          track,
        ]}
      >
        <Animated.View
          style={[
            {
              height: '100%',
              aspectRatio: 1,
              borderRadius: 12,
              backgroundColor: colors.backgroundSurface,
            },
            knob,
          ]}
        />
      </Animated.View>
    </SvPressable>
  );
};

type SvSwitchProps = Omit<FinalSwitchProps, 'value' | 'onPress' | 'switchColor'> & {
  /**
   * Any value is accepted and reduced to its truthiness, so a missing value shows as off.
   */
  value?: unknown;
  onChange?: () => void;
  color?: ColorToken;
};

/** A controlled switch: it shows `value` and only reports presses to `onChange`. */
export const SvSwitch = ({ value, onChange, color, ...pressProps }: SvSwitchProps) => (
  <FinalSwitch
    {...pressProps}
    value={Boolean(value)}
    switchColor={color}
    onPress={() => requestAnimationFrame(() => onChange?.())}
  />
);
