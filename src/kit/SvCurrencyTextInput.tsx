import { MathLib } from '#/utils/mathLib';
import { amountText, cleanCurrencyText, formatCurrencyTextInputValue } from './money';
import type { SvCurrencyNativeTextInputProps } from './SvCurrencyNativeTextInput';
import { SvTextInput } from './SvTextInput';

const LONGEST_INTEGER = 15;

/** A plain text field that groups, cleans and cuts what is typed. */
export const SvCurrencyTextInput = ({
  value = '',
  precision = 0,
  actionValue = 0,
  noActions = false,
  onPlus,
  onMinus,
  center = true,
  showPlaceholder = true,
  showLabel = false,
  label,
  placeholder,
  containerStyle,
  onChange,
  onChangeText,
  ...rest
}: Omit<SvCurrencyNativeTextInputProps, 'step'>) => {
  const shown = formatCurrencyTextInputValue(amountText(value));
  const fraction = shown.split('.')[1];

  const report = (amount: string) => {
    onChange?.(amount);
    onChangeText?.(amount);
  };
  const plus = () =>
    report(MathLib.applyPrecision(MathLib.add(value || 0, actionValue), precision));
  const minus = () => {
    const amount = MathLib.applyPrecision(MathLib.sub(value || 0, actionValue), precision);
    if (Number(amount) >= 0) report(amount);
  };

  return (
    <SvTextInput
      size="md"
      isNumeric
      absolutePlaceholder
      actionWithPadding={false}
      keyboardType={precision === 0 ? 'number-pad' : 'decimal-pad'}
      aria-label={label ?? placeholder}
      label={showLabel ? label : undefined}
      placeholder={showPlaceholder ? placeholder || label : undefined}
      textInputStyle={center && { textAlign: 'center' }}
      {...(!noActions && {
        startIcon: 'add',
        endIcon: 'remove',
        withStartIconBorder: true,
        withEndIconBorder: true,
        onStartIconClick: onPlus ?? plus,
        onEndIconClick: onMinus ?? minus,
      })}
      {...rest}
      value={shown}
      maxLength={LONGEST_INTEGER + (fraction ? fraction.length + 1 : 0)}
      containerStyle={[
        !noActions && { paddingStart: 0, paddingEnd: 0, paddingHorizontal: 0 },
        containerStyle,
      ]}
      onChangeNative={({ nativeEvent }) =>
        onChange?.(cleanCurrencyText(nativeEvent.text, precision))
      }
      onChangeText={onChangeText}
    />
  );
};
