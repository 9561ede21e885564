import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { amountText, formatCurrencyTextInputValue, readTypedAmount, toAmount } from './money';
import { useSteadyCaret } from './steadyCaret';

type MoneyFieldProps = Omit<TextInputProps, 'value' | 'onChangeText'> & {
  ref?: Ref<TextInput>;
  value?: string | number;
  precision: number;
  onChangeAmount: (amount: string) => void;
};

/** A text field that shows an amount grouped and reports it as a plain number text. */
export const MoneyField = ({ ref, value, precision, onChangeAmount, ...rest }: MoneyFieldProps) => {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const keepCaret = useSteadyCaret(field);

  // A point that still waits for its digits is shown, but is no part of the amount.
  const [typed, setTyped] = useState('');
  const amount = amountText(value);
  const shownText = formatCurrencyTextInputValue(toAmount(typed) === amount ? typed : amount);

  return (
    <TextInput
      {...rest}
      ref={field}
      value={shownText}
      onChangeText={(text) => {
        keepCaret();
        const next = readTypedAmount(text, precision, shownText);
        setTyped(next);
        onChangeAmount(toAmount(next));
      }}
    />
  );
};
