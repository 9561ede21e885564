/*
 * Blends a box's border between two theme colours by a shared value that runs from 0 to 1 as
 * `active` changes, while an error colour replaces the blend at once.
 */
import type { ComponentProps } from 'react';
import { useEffect } from 'react';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';

type BorderViewProps = ComponentProps<typeof Animated.View> & { active?: boolean; error?: boolean };

const DURATION = 300;

/** A box whose border takes the primary colour while it is active. */
export const BorderView = ({ active = false, error = false, style, ...rest }: BorderViewProps) => {
  const { colors } = useAppTheme();
  // Starts at the end that matches `active`, so a box mounted as active shows no fade.
  const progress = useSharedValue(active ? 1 : 0);
  useEffect(() => {
    progress.set(withTiming(active ? 1 : 0, { duration: DURATION }));
  }, [active, progress]);

  const range = [colors.border, colors.primary];
  // Undefined lets the blend through; `progress` goes on following `active` during an error.
  const errorColor = error ? colors.error : undefined;
  const borderStyle = useAnimatedStyle(() => ({
    borderColor: errorColor ?? interpolateColor(progress.get(), [0, 1], range),
  }));
  // The width and colour come after `style`, so callers can't override them.
  return <Animated.View {...rest} style={[style, { borderWidth: 1 }, borderStyle]} />;
};
