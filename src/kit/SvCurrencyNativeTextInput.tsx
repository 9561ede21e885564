import { MathLib, toPlainText } from '#/utils/mathLib';
import { SvTextInput, type SvTextInputProps } from './SvTextInput';

export type SvCurrencyNativeTextInputProps = SvTextInputProps & {
  /** What the plus and minus buttons add or take away. */
  step?: number | string;
  /** Where the plus and minus buttons start from. */
  actionValue?: number | string;
  noActions?: boolean;
  onPlus?: () => void;
  onMinus?: () => void;
  center?: boolean;
  showPlaceholder?: boolean;
  showLabel?: boolean;
};

export const SvCurrencyNativeTextInput = ({
  value = '',
  precision = 0,
  step = 0,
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
}: SvCurrencyNativeTextInputProps) => {
  const report = (amount: string) => {
    onChange?.(amount);
    onChangeText?.(amount);
  };
  // The cheapest coins cost less than what counts as nothing elsewhere.
  const plus = () => report(toPlainText(MathLib.add(actionValue, step), precision));
  const minus = () => {
    const amount = MathLib.sub(actionValue, step);
    if (amount >= 0) report(toPlainText(amount, precision));
  };

  return (
    <SvTextInput
      size="md"
      currencyInput
      isNumeric
      absolutePlaceholder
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
      value={value}
      precision={precision}
      containerStyle={[
        !noActions && { paddingStart: 0, paddingEnd: 0, paddingHorizontal: 0 },
        containerStyle,
      ]}
      onChange={onChange}
      onChangeText={onChangeText}
    />
  );
};
