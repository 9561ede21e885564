import { MathLib, toPlainText } from '#/utils/mathLib';
import { type CurrencyFrameProps, currencyFrame } from './currencyFrame';
import { SvTextInput, type SvTextInputProps } from './SvTextInput';

export type SvCurrencyNativeTextInputProps = SvTextInputProps &
  CurrencyFrameProps & {
    /** Amount that one press on the plus or minus button adds or subtracts. */
    step?: number | string;
    /** Amount that the plus and minus buttons start from. */
    actionValue?: number | string;
  };

/** Text field for an amount of money. */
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
  // Not `MathLib.applyPrecision`: it turns the prices of the cheapest coins into 0.
  const plus = () => report(toPlainText(MathLib.add(actionValue, step), precision));
  const minus = () => {
    const amount = MathLib.sub(actionValue, step);
    if (amount >= 0) report(toPlainText(amount, precision));
  };

  return (
    <SvTextInput
      currencyInput
      {...currencyFrame({
        noActions,
        onPlus: onPlus ?? plus,
        onMinus: onMinus ?? minus,
        center,
        showPlaceholder,
        showLabel,
        label,
        placeholder,
        precision,
        containerStyle,
      })}
      {...rest}
      value={value}
      precision={precision}
      onChange={onChange}
      onChangeText={onChangeText}
    />
  );
};
