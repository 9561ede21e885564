/*
 * Draws a one-line hint that fills its parent's area without catching touches or being read out by
 * screen readers. The caller decides when to show it, as nothing here looks at the field's value.
 * `size` selects the font size from the table for text inputs.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { BASE_SPACE } from '#/theme/globalStyles';
import { FontSizeStyles } from '#/theme/textVariants';
import type { TextInputSize } from './inputFieldSizes';
import { SvText } from './SvText';
import { TEXT_INPUT_FONT_SIZE } from './textInputSizes';

type AbsolutePlaceholderProps = {
  placeholder?: string;
  size?: TextInputSize;
  /**
   * Centring also drops the start margin, which would otherwise push the text off the middle.
   */
  absoluteTextCenter?: boolean;
  /**
   * Applied last, so it overrides the font, size and margin chosen here.
   */
  inputStyle?: StyleProp<TextStyle>;
};

/** Rendered over the empty field: a native placeholder would take the field's text direction. */
export const AbsolutePlaceholder = ({
  placeholder,
  size = 'md',
  absoluteTextCenter,
  inputStyle,
}: AbsolutePlaceholderProps) => {
  const { font } = useAppTheme();
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        {
          justifyContent: 'center',
          alignItems: absoluteTextCenter ? 'center' : 'flex-start',
          marginEnd: 32,
        },
      ]}
    >
      <SvText
        color="textDisabled"
        numberOfLines={1}
        style={[
          FontSizeStyles[TEXT_INPUT_FONT_SIZE[size]],
          font('medium'),
          !absoluteTextCenter && { marginStart: BASE_SPACE },
          inputStyle,
        ]}
      >
        {placeholder}
      </SvText>
    </View>
  );
};
