import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { amountText, formatCurrencyTextInputValue, toAmount } from './money';
import { type HeldText, readChange } from './readAmount';
import { useSelectedRange } from './selectedRange';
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
  const takeSelected = useSelectedRange(field);

  // A point that still waits for its digits is shown, but is no part of the amount.
  const [last, setLast] = useState({ amount: '' });
  const amount = amountText(value);
  const shown = formatCurrencyTextInputValue(
    toAmount(last.amount) === amount ? last.amount : amount,
  );
  const typed = useRef<HeldText>(undefined);

  return (
    <TextInput
      {...rest}
      ref={field}
      value={shown}
      onChangeText={(text) => {
        keepCaret();
        const selected = takeSelected();
        const next = readChange({ text, precision, shown, typed: typed.current, selected });
        // A change that isn't taken is drawn too, so that the former text comes back.
        setLast({ amount: next?.amount ?? last.amount });
        if (!next) return;
        typed.current = next.typed;
        onChangeAmount(toAmount(next.amount));
      }}
    />
  );
};
