/*
 * Draws the closed state of a select: an input frame around a pressable with the selected text, or
 * a placeholder, and an arrow that follows `open`. It holds no state and opens nothing itself; the
 * parent does that in `onPress` and passes `open` back, which also gives the frame its focused
 * look.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import type { TextKey } from '#/locales';
import { GlobalStyles } from '#/theme/globalStyles';
import { InputField, type InputFieldProps } from './InputField';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { TurningArrow } from './TurningArrow';

export type SvSelectFieldProps = Pick<
  InputFieldProps,
  | 'label'
  | 'size'
  | 'variant'
  | 'disabled'
  | 'helperText'
  | 'helperComponent'
  | 'titleEndSlot'
  | 'containerStyle'
> & {
  /** Text of the selected item. */
  value?: string;
  /**
   * Shown, and read out after the label, while `value` is empty. `forceEn` does not apply to it.
   */
  placeholder?: string;
  /** Renders the value in the English font, with Latin digits. */
  forceEn?: boolean;
  /** Whether the field's sheet is open. */
  open?: boolean;
  onPress?: () => void;
  /** The `message` is a key of the `errors` namespace. */
  fieldError?: { message?: string };
  /**
   * Replaces the visible text only. Screen readers still hear `value` or the placeholder, so pass
   * `value` along with it.
   */
  selectedSlot?: ReactNode;
  /**
   * Goes to the outer `InputField`, whereas `style` goes to the pressable inside it.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/** Extends the touch target of the smallest field size from 32 to 44 points. */
const TOUCH_MARGIN = { top: 6, bottom: 6 };

export const SvSelectField = ({
  value,
  placeholder,
  forceEn = false,
  open = false,
  onPress,
  label,
  disabled = false,
  fieldError,
  helperText,
  selectedSlot,
  wrapperStyle,
  containerStyle,
  style,
  ...frameProps
}: SvSelectFieldProps) => {
  const t = useText();
  // The message alone decides the error state: a `fieldError` without one leaves the field normal.
  // `helperText` takes precedence over the translated message, but the frame still shows the
  // error.
  const message = fieldError?.message;
  return (
    <InputField
      {...frameProps}
      label={label}
      disabled={disabled}
      isFocused={open}
      error={Boolean(message)}
      helperText={helperText || (message && t(message as TextKey<'errors'>, { ns: 'errors' }))}
      style={wrapperStyle}
      containerStyle={[{ width: 'auto' }, containerStyle]}
    >
      <SvPressable
        role="combobox"
        aria-label={[label, value || placeholder].filter(Boolean).join(', ')}
        aria-haspopup="dialog"
        aria-expanded={open}
        disabled={disabled}
        hitSlop={TOUCH_MARGIN}
        onPress={() => onPress?.()}
        style={[
          GlobalStyles.flexRowBetween,
          GlobalStyles.px2,
          { flexGrow: 1, flexShrink: 1, height: '100%' },
          style,
        ]}
      >
        {selectedSlot || (
          <SvText
            variant={value ? 'body2-medium' : 'body2-regular'}
            color={value ? 'textPrimary' : 'textDisabled'}
            forceEn={forceEn && Boolean(value)}
            numberOfLines={1}
            style={GlobalStyles.flexShrink}
          >
            {value || placeholder}
          </SvText>
        )}
        <TurningArrow open={open} size={24} />
      </SvPressable>
    </InputField>
  );
};
