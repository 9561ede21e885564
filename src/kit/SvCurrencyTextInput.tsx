/*
 * Wraps `SvTextInput` as a money field whose buttons step the current value. `currencyFrame` turns
 * the layout options and button handlers into props, the remaining caller props may override
 * those, and the value and change handlers are set last. Both callbacks hear about button presses
 * as well as typing.
 */
import { MathLib } from '#/utils/mathLib';
import { currencyFrame } from './currencyFrame';
import type { SvCurrencyNativeTextInputProps } from './SvCurrencyNativeTextInput';
import { SvTextInput } from './SvTextInput';

/**
 * The buttons change the amount by `actionValue`, and `onChangeText` receives the typed text
 * unchanged. The app's own forms use `SvCurrencyNativeTextInput`.
 */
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
  const report = (amount: string) => {
    onChange?.(amount);
    onChangeText?.(amount);
  };
  // An empty value counts as 0, so with an `actionValue` of 5 the first press reports 5.
  const plus = () =>
    report(MathLib.applyPrecision(MathLib.add(value || 0, actionValue), precision));
  const minus = () => {
    const amount = MathLib.applyPrecision(MathLib.sub(value || 0, actionValue), precision);
    // A step below zero is dropped without a callback: 3 minus 5 reports nothing, 5 minus 5
    // reports zero.
    if (Number(amount) >= 0) report(amount);
  };

  return (
    <SvTextInput
      currencyInput
      actionWithPadding={false}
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
      onChangeNative={({ nativeEvent }) => onChangeText?.(nativeEvent.text)}
    />
  );
};
