/*
 * Animates a search field between an icon-sized box and the width its container allows. React
 * state tells whether the field is open, for focus and accessibility, while shared values drive
 * width and color without a render per frame. The parent owns the search text.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvPressable, SvTextInput, SvView } from '#/kit';
import { afterInteractions } from '#/platform/scheduler';
import { GlobalStyles } from '#/theme/globalStyles';

const CLOSED_WIDTH = 32;
const WIDEST = 200;
const END_SPACE = 10;
const MOTION = { duration: 500, easing: Easing.bezier(0.4, 0, 0.2, 1) };

type SearchBarInputProps = {
  value: string;
  onChange: (search?: string) => void;
  /** Scrolls the search bar to the top of the page. */
  onScrollToIndex: () => void;
};

/** A search field that expands from its icon, and collapses when it loses focus while empty. */
export const SearchBarInput = ({ value, onChange, onScrollToIndex }: SearchBarInputProps) => {
  const text = useText();
  const { colors } = useAppTheme();
  const input = useRef<TextInput>(null);
  const [isOpen, setIsOpen] = useState(false);
  const fraction = useSharedValue(0);
  const openWidth = useSharedValue(CLOSED_WIDTH);

  // Halfway open in a container 200 wide, openWidth is 200 - 10 = 190 and the width is 32 + 0.5 *
  // 158 = 111. The background fades to the same color with alpha 00, which requires the theme
  // color to be a six-digit hex string.
  const fieldStyle = useAnimatedStyle(() => ({
    width: interpolate(fraction.get(), [0, 1], [CLOSED_WIDTH, openWidth.get()]),
    backgroundColor: interpolateColor(
      fraction.get(),
      [0, 1],
      [colors.backgroundSurfaceSecondary, `${colors.backgroundSurfaceSecondary}00`],
    ),
  }));

  // Sets the state and the animation together, so the two cannot disagree about the target.
  const turn = (opens: boolean) => {
    setIsOpen(opens);
    fraction.set(withTiming(opens ? 1 : 0, MOTION));
  };
  // The scroll waits until interactions are over, so it does not compete with the opening and the
  // focus change.
  const open = () => {
    turn(true);
    input.current?.focus();
    afterInteractions(onScrollToIndex);
  };
  const close = () => {
    turn(false);
    input.current?.blur();
    // The collapsed field hides its text, so the list must not stay filtered by it.
    onChange('');
  };

  return (
    <SvView
      onLayout={({ nativeEvent }) => openWidth.set(nativeEvent.layout.width - END_SPACE)}
      style={[
        GlobalStyles.flex1,
        GlobalStyles.alignItemsEnd,
        { maxWidth: WIDEST, overflow: 'hidden' },
      ]}
    >
      <Animated.View style={[{ borderRadius: 4, overflow: 'hidden' }, fieldStyle]}>
        <SvTextInput
          ref={input}
          size="sm"
          startIcon="search"
          iconSize={16}
          placeholder={text('searching')}
          tabIndex={isOpen ? 0 : -1}
          value={value}
          onChangeText={onChange}
          onBlur={() => {
            // A field with text stays open on blur, so the user can still see what filters the
            // list. Nothing is cleared here, as the value is already empty.
            if (isOpen && !value) turn(false);
          }}
        />
        <SvPressable
          aria-label={text('searching')}
          aria-expanded={isOpen}
          hitSlop={isOpen ? undefined : 6}
          // Keeps the focus in the field, which would otherwise collapse before `onPress`.
          onPointerDown={(event) => event.preventDefault?.()}
          onPress={isOpen ? close : open}
          style={{ position: 'absolute', top: 0, bottom: 0, start: 0, width: CLOSED_WIDTH }}
        />
      </Animated.View>
    </SvView>
  );
};
