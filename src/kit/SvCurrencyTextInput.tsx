import { MathLib } from '#/utils/mathLib';
import { currencyFrame } from './currencyFrame';
import { amountText, formatCurrencyTextInputValue } from './money';
import { readChange } from './readAmount';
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
      })}
      {...rest}
      value={shown}
      maxLength={LONGEST_INTEGER + (fraction ? fraction.length + 1 : 0)}
      containerStyle={[
        !noActions && { paddingStart: 0, paddingEnd: 0, paddingHorizontal: 0 },
        containerStyle,
      ]}
      onChangeNative={({ nativeEvent }) => {
        const next = readChange({ text: nativeEvent.text, precision, shown });
        if (next) onChange?.(next.amount);
      }}
      onChangeText={onChangeText}
    />
  );
};
