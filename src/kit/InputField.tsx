import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { FontSizeStyles } from '#/theme/textVariants';
import { BorderView } from './BorderView';
import { InputFieldLabel, type InputTooltip } from './InputFieldLabel';
import {
  TEXT_INPUT_HEIGHT_SIZE,
  TEXT_INPUT_HELPER_TEXT_FONT_SIZE,
  type TextInputSize,
} from './inputFieldSizes';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';

export type InputFieldProps = {
  label?: string;
  error?: boolean;
  disabled?: boolean;
  helperText?: string;
  helperComponent?: ReactNode;
  /** Height reserved for the helper text, so that nothing below moves when a message appears. */
  helperRoom?: number;
  isFocused?: boolean;
  /** Style of the box around the input. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the whole component, with label and helper text. */
  style?: StyleProp<ViewStyle>;
  titleEndSlot?: ReactNode;
  active?: boolean;
  tooltip?: InputTooltip;
  useAnimatedBorder?: boolean;
  variant?: 'outlined' | 'solid';
  size?: TextInputSize;
  /** Makes the whole field one button. */
  onPress?: () => void;
  /** Accessible name of the field if `onPress` makes it a button. */
  pressLabel?: string;
  children?: ReactNode;
};

/** The frame that all inputs share: label row, box and helper text. */
export const InputField = ({
  label,
  error = false,
  disabled = false,
  helperText,
  helperComponent,
  helperRoom = 0,
  isFocused = false,
  containerStyle,
  style,
  titleEndSlot,
  active,
  tooltip,
  useAnimatedBorder = false,
  variant = 'outlined',
  size = 'md',
  onPress,
  pressLabel = label,
  children,
}: InputFieldProps) => {
  const { colors, font } = useAppTheme();

  const box: StyleProp<ViewStyle> = [
    GlobalStyles.flexRow,
    GlobalStyles.alignItemsCenter,
    { borderRadius: 4, height: TEXT_INPUT_HEIGHT_SIZE[size] },
    containerStyle,
    variant === 'solid'
      ? { backgroundColor: colors.background }
      : {
          borderWidth: 1,
          borderColor: error ? colors.error : isFocused ? colors.primary : colors.border,
        },
    disabled && { backgroundColor: colors.backgroundSurfaceSecondary },
  ];
  const touches = onPress ? 'none' : 'auto';

  const content = (
    <>
      {label || titleEndSlot ? (
        <View style={GlobalStyles.flexRowBetween}>
          {label ? (
            <InputFieldLabel label={label} disabled={disabled} size={size} {...tooltip} />
          ) : null}
          {titleEndSlot}
        </View>
      ) : null}
      {/* An error must not change the type of the box: a remounted field would lose its focus. */}
      {useAnimatedBorder ? (
        <BorderView active={active} error={error} pointerEvents={touches} style={box}>
          {children}
        </BorderView>
      ) : (
        <View pointerEvents={touches} style={box}>
          {children}
        </View>
      )}
      {helperText || helperComponent || helperRoom ? (
        <View style={[GlobalStyles.alignItemsStart, GlobalStyles.px2, { minHeight: helperRoom }]}>
          {helperText ? (
            <SvText
              aria-live={error ? 'polite' : 'off'}
              color={error ? 'error' : disabled ? 'textDisabled' : 'textSecondary'}
              style={[FontSizeStyles[TEXT_INPUT_HELPER_TEXT_FONT_SIZE[size]], font('regular')]}
            >
              {helperText}
            </SvText>
          ) : null}
          {helperComponent}
        </View>
      ) : null}
    </>
  );

  return onPress ? (
    <SvPressable
      aria-label={pressLabel}
      aria-disabled={disabled}
      onPress={onPress}
      style={[GlobalStyles.gp1, style]}
    >
      {content}
    </SvPressable>
  ) : (
    <View style={[GlobalStyles.gp1, style]}>{content}</View>
  );
};
