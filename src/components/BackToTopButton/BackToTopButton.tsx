/*
 * Draws a round button that floats over the bottom end corner of its container. The parent owns
 * both the animated value and the scrolling; the button only reports the press.
 */
import { Animated } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvIcon, SvPressable } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';

const SIZE = 40;
/**
 * Distance from the end and bottom edges. It also counts towards `BACK_TO_TOP_SPACE`: 32 + 40 + 8
 * = 80.
 */
const EDGE = 32;

/** Bottom padding that lets the last row of a list scroll above the button. */
export const BACK_TO_TOP_SPACE = EDGE + SIZE + 8;

type BackToTopButtonProps = {
  /** From 0 (hidden) to 1, animated by `useBackToTopButton`. */
  visible: Animated.Value;
  /**
   * Adds the bottom inset to the distance: with an inset of 34 the button sits 32 + 34 = 66 above
   * the edge.
   */
  useSafeAreaBottom?: boolean;
  onPress: () => void;
};

/**
 * `visible` drives opacity and scale together, so at 0 the button also shrinks to nothing.
 */
export const BackToTopButton = ({ visible, useSafeAreaBottom, onPress }: BackToTopButtonProps) => {
  const { colors } = useAppTheme();
  const { bottom } = useSafeArea();
  return (
    <Animated.View
      pointerEvents="box-none"
      style={{
        position: 'absolute',
        end: EDGE,
        bottom: EDGE + (useSafeAreaBottom ? bottom : 0),
        opacity: visible,
        transform: [{ scale: visible }],
      }}
    >
      <SvPressable
        touchable
        aria-label={useIconLabel('arrow_upward')}
        hitSlop={4}
        onPress={onPress}
        style={{
          width: SIZE,
          height: SIZE,
          borderRadius: SIZE / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.backgroundSurface,
          borderWidth: 1,
          borderColor: colors.border,
          boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
        }}
      >
        <SvIcon name="arrow_upward" size={20} color={colors.iconPrimary} />
      </SvPressable>
    </Animated.View>
  );
};
