/*
 * Draws a radio button as a ring, a dot while `checked`, and an optional text, all inside one
 * `SvPressable`, so a press on the text counts too. It keeps no state: the parent passes `checked`
 * and changes it in answer to `onPress`.
 */
import { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { SvPressable } from './SvPressable';
import { SvText, type SvTextProps } from './SvText';

export type SvRadioButtonProps = {
  value?: string | number;
  checked?: boolean;
  label?: string;
  /** Greys out the mark only; the button still calls `onPress`. */
  disabled?: boolean;
  color?: ColorToken;
  textProps?: SvTextProps;
  onPress?: () => void;
};

/**
 * Outer size of the ring. Its 2-point border leaves 16 points inside, so the 10-point dot has a
 * gap of 3 points around it.
 */
const MARK = 20;
const DOT = 10;

export const SvRadioButton = ({
  checked = false,
  label,
  disabled = false,
  color,
  textProps,
  onPress,
}: SvRadioButtonProps) => {
  const { colors } = useAppTheme();
  // The first match wins: `disabled` beats `color`, and `color` beats the checked state. With
  // `color` set, the ring looks the same checked or not, and the dot alone shows the choice.
  const markColor = disabled
    ? colors.iconDisabled
    : color
      ? colors[color]
      : checked
        ? colors.primary
        : colors.iconPrimary;
  return (
    <SvPressable
      role="radio"
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={label}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter]}
    >
      <View style={GlobalStyles.p2}>
        <View
          style={{
            width: MARK,
            height: MARK,
            borderRadius: MARK / 2,
            borderWidth: 2,
            borderColor: markColor,
            alignItems: 'center',
            justifyContent: 'center',
          }}
        >
          {checked ? (
            <View
              style={{
                width: DOT,
                height: DOT,
                borderRadius: DOT / 2,
                backgroundColor: markColor,
              }}
            />
          ) : null}
        </View>
      </View>
      {label ? (
        <SvText
          variant="body2-regular"
          {...textProps}
          color={color ?? 'textPrimary'}
          style={[GlobalStyles.flexShrink, textProps?.style]}
        >
          {label}
        </SvText>
      ) : null}
    </SvPressable>
  );
};
