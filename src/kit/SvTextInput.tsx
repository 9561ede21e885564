/*
 * Renders a form field: a frame with label, helper text and error state around a start element,
 * the input itself and an end element. The middle is a plain text if `onPress` makes the whole
 * field a button, a money field for `currencyInput`, or else a native text input. Typed and pasted
 * text reaches both text callbacks, directly for plain fields and by way of the money hook for
 * amounts. That hook also supplies the text shown in the money field, and an unclear amount can
 * lead to a question that marks the field as wrong and takes the place of the helper text.
 */
import { type Ref, useState } from 'react';
import {
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { FontSizeStyles } from '#/theme/textVariants';
import { DeviceFunction } from '#/utils/deviceFunction';
import { AbsolutePlaceholder } from './AbsolutePlaceholder';
import { AbsoluteText } from './AbsoluteText';
import { InputField, type InputFieldProps } from './InputField';
import { MoneyField } from './MoneyField';
import { amountText } from './money';
import { SvText } from './SvText';
import {
  hasEndButton,
  splitEnds,
  TextInputEnd,
  type TextInputEndsProps,
  TextInputStart,
} from './TextInputEnds';
import { noFocusRing } from './textFlow';
import { TEXT_INPUT_FONT_SIZE, TEXT_INPUT_PX_SIZE } from './textInputSizes';
import { useAmountQuestion, useMoneyText } from './useMoneyText';

type FrameProps = Pick<
  InputFieldProps,
  | 'label'
  | 'tooltip'
  | 'titleEndSlot'
  | 'helperText'
  | 'helperComponent'
  | 'helperRoom'
  | 'error'
  | 'disabled'
  | 'active'
  | 'useAnimatedBorder'
  | 'size'
  | 'containerStyle'
  | 'onPress'
>;

/**
 * These native props are left out because the field declares its own versions. `onChange` passes a
 * text here, and the native event goes to `onChangeNative` instead.
 */
type NativeProps = Omit<
  TextInputProps,
  'value' | 'onChange' | 'onChangeText' | 'style' | 'numberOfLines' | 'onPress'
>;

export type SvTextInputProps = FrameProps &
  NativeProps &
  TextInputEndsProps & {
    /**
     * Reaches the native input or the money field. With `onPress` it stays unset, because a text
     * is rendered in their place.
     */
    ref?: Ref<TextInput>;
    /** With `currencyInput`, a number in plain digits. */
    value?: string | number;
    /**
     * Draws the placeholder as an element of its own and leaves the native one out.
     */
    absolutePlaceholder?: boolean;
    absoluteTextCenter?: boolean;
    /** State of the form field; its error message is a key of the `errors` namespace. */
    fieldState?: { error?: { message?: string } };

    /** A short text at the end of the row, such as a currency's symbol. */
    absoluteText?: string;

    /**
     * Aligns the input to the left in both languages; without it the alignment follows the
     * direction of the theme.
     */
    ltr?: boolean;
    isNumeric?: boolean;
    enOnFa?: boolean;
    forceEn?: boolean;
    /** Only sets the minimum height: the text stays on one line unless `multiline` is set. */
    numberOfLines?: number;
    style?: StyleProp<ViewStyle>;
    inputStyle?: StyleProp<TextStyle>;
    textInputStyle?: StyleProp<TextStyle>;
    /** Amount field: shows grouped digits, and passes plain digits to the callbacks. */
    currencyInput?: boolean;
    precision?: number;

    /**
     * Gets the same text as `onChange`; a caller that sets both is called twice for one edit.
     */
    onChangeText?: (text: string) => void;
    onChange?: (text: string) => void;
    onChangeNative?: TextInputProps['onChange'];
  };

/**
 * Minimum height for each line of `numberOfLines`: 2 lines give 100.
 */
const LINE_HEIGHT = 50;

export const SvTextInput = ({
  ref,
  value,
  label,
  tooltip,
  titleEndSlot,
  placeholder,
  absolutePlaceholder = false,
  absoluteTextCenter = true,
  helperText,
  helperComponent,
  helperRoom,
  error = false,
  fieldState,
  disabled = false,
  active,
  useAnimatedBorder,
  size = 'md',
  absoluteText,
  ltr = false,
  isNumeric = false,
  enOnFa = false,
  forceEn = false,
  numberOfLines,
  containerStyle,
  style,
  inputStyle,
  textInputStyle,
  currencyInput = false,
  precision = 0,
  onChangeText,
  onChange,
  onChangeNative,
  onFocus,
  onBlur,
  onPress,
  ...others
}: SvTextInputProps) => {
  // The props for the two ends are taken out first, so that `rest` can be spread on the native
  // input without them.
  const { ends, rest } = splitEnds(others);
  const { colors, font, direction } = useAppTheme();
  const t = useText({ namespace: 'errors' }) as (key: string, values?: object) => string;
  const [isFocused, setIsFocused] = useState(false);

  // A translation key, not a readable text. It is translated further down, and shown only if there
  // is neither a question nor a `helperText`.
  const fieldError = fieldState?.error?.message;
  // Serves the plain input, the text of the button and its label. The money field shows the text
  // of the hook instead.
  const text = amountText(value);
  const report = (changed: string) => {
    onChangeText?.(changed);
    onChange?.(changed);
  };
  // Called for plain fields too, since hooks must not depend on a condition. The text it holds is
  // only shown with `currencyInput`.
  const money = useMoneyText({
    value,
    precision,
    onChange: (amount) => {
      onChange?.(amount);
      onChangeText?.(amount);
    },
  });
  // The result serves both as error flag and as helper text, so the field can turn wrong although
  // the caller reports no error.
  const question = useAmountQuestion(money.unclear);
  const isWrong = error || Boolean(fieldError || question);

  // An amount field hands the copied text to the money hook, with `report` as callback, whereas a
  // plain field reports it unchanged.
  const paste = async () => {
    const copied = await DeviceFunction.fetchCopiedText();
    if (currencyInput) money.paste(copied, report);
    else report(copied);
  };

  // Shared by the plain input and the money field, so that both look and behave alike. The ref,
  // the value and the edit callback are added where each is rendered.
  const fieldProps: TextInputProps = {
    'aria-label': label ?? placeholder,
    // Phones ignore this prop. On Android the screen reader announces the error message instead.
    ...({ 'aria-invalid': isWrong || undefined } as TextInputProps),
    allowFontScaling: false,
    maxFontSizeMultiplier: 1,
    autoCapitalize: 'none',
    cursorColor: colors.primary,
    selectionColor: colors.primary300,
    placeholder: absolutePlaceholder ? undefined : placeholder,
    placeholderTextColor: colors.textDisabled,
    // The number pads of iPhones have no key that closes them.
    inputAccessoryViewButtonLabel: t('buttons.done'),
    ...rest,
    editable: !disabled,
    // Like `editable`, the entries from here on follow the spread of `rest` and win over it, while
    // a caller can replace the defaults above it.
    onFocus: (event: FocusEvent) => {
      onFocus?.(event);
      setIsFocused(true);
    },
    // The caller's handler runs first, so it runs before the money hook learns that the field was
    // left.
    onBlur: (event: BlurEvent) => {
      onBlur?.(event);
      money.leave();
      setIsFocused(false);
    },
    onChange: onChangeNative,
    style: [
      {
        flex: 1,
        // Makes the full height of the box pressable.
        alignSelf: 'stretch',
        minWidth: 0,
        fontSize: FontSizeStyles[TEXT_INPUT_FONT_SIZE[size]].fontSize,
        color: colors.textPrimary,
        backgroundColor: 'transparent',
        paddingVertical: rest.multiline ? 2 * BASE_SPACE : 0,
        paddingHorizontal: absoluteText ? BASE_SPACE : 0,
        // Phones mirror `textAlign` of texts, but not of input fields.
        textAlign: ltr ? 'left' : direction,
        textAlignVertical: rest.multiline ? 'top' : 'center',
      },
      noFocusRing,
      font('medium', forceEn, enOnFa),
      isNumeric && { writingDirection: 'ltr' },
      textInputStyle,
    ],
  };

  // The end buttons are named after the caller's own `aria-label` only; neither `label` nor
  // `placeholder` stands in for it here.
  const endProps = { ...ends, size, disabled, field: rest['aria-label'] };
  const { onStartIconClick, onEndIconClick, endComponent } = ends;

  // In `containerStyle` later entries win: the caller's style overrides the paddings, but the
  // minimum height from `numberOfLines` comes last and beats a `minHeight` of the caller. The
  // separate placeholder needs a value of exactly '', so it does not appear for undefined, and in
  // an amount field it also gives way to any text the money hook shows. The label for pressing
  // joins the parts that exist: label "City" and value "Rome" give "City: Rome".
  return (
    <InputField
      label={label}
      tooltip={tooltip}
      titleEndSlot={titleEndSlot}
      helperText={question || helperText || (fieldError ? t(fieldError) : undefined)}
      // The question about an ambiguous amount replaces all other messages.
      helperComponent={question ? undefined : helperComponent}
      helperRoom={helperRoom}
      error={isWrong}
      disabled={disabled}
      isFocused={isFocused}
      active={active}
      useAnimatedBorder={useAnimatedBorder}
      size={size}
      style={style}
      onPress={onPress}
      pressLabel={[label, text || placeholder].filter(Boolean).join(': ')}
      containerStyle={[
        !onStartIconClick &&
          !onEndIconClick && {
            gap: 8,
            paddingHorizontal: hasEndButton(ends) ? BASE_SPACE : TEXT_INPUT_PX_SIZE[size],
          },
        !onStartIconClick && onEndIconClick && { gap: 4, paddingStart: TEXT_INPUT_PX_SIZE[size] },
        Boolean(onEndIconClick || endComponent) && { paddingEnd: 8 },
        onStartIconClick && { paddingStart: 4 * TEXT_INPUT_PX_SIZE[size] },
        containerStyle,
        numberOfLines !== undefined && { minHeight: numberOfLines * LINE_HEIGHT },
      ]}
    >
      <TextInputStart {...endProps} />
      <View style={[GlobalStyles.flex1, { alignSelf: 'stretch', justifyContent: 'center' }]}>
        {absolutePlaceholder && value === '' && !(currencyInput && money.shown) ? (
          <AbsolutePlaceholder
            placeholder={placeholder}
            size={size}
            absoluteTextCenter={absoluteTextCenter}
            inputStyle={[isNumeric && { textAlign: 'left' }, inputStyle]}
          />
        ) : null}
        <View style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.flex1]}>
          {onPress ? (
            // The whole field is one button, which must not contain a second control.
            <SvText
              testID={rest.testID}
              numberOfLines={1}
              ltr={ltr}
              textAlign={ltr && direction === 'right' ? 'right' : 'left'}
              color={text ? 'textPrimary' : 'textDisabled'}
              style={[
                GlobalStyles.flex1,
                { fontSize: FontSizeStyles[TEXT_INPUT_FONT_SIZE[size]].fontSize },
                font('medium', forceEn, enOnFa),
                textInputStyle,
              ]}
            >
              {text || placeholder}
            </SvText>
          ) : currencyInput ? (
            <MoneyField {...fieldProps} ref={ref} value={money.shown} onEdit={money.edit} />
          ) : (
            <TextInput {...fieldProps} ref={ref} value={text} onChangeText={report} />
          )}
          {absoluteText ? (
            <AbsoluteText
              absoluteText={absoluteText}
              right={ends.withStartIconBorder || ends.withEndIconBorder ? 4 : 2}
            />
          ) : null}
        </View>
      </View>
      <TextInputEnd {...endProps} onPaste={paste} />
    </InputField>
  );
};
