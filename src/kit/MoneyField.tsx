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
  /** Told what was typed when it could be read in two ways; there is no amount then. */
  onUnclear: (typed?: string) => void;
};

/** A text field that shows an amount grouped and reports it as a plain number text. */
export const MoneyField = ({
  ref,
  value,
  precision,
  onChange,
  onChangeAmount,
  onUnclear,
  ...rest
}: MoneyFieldProps) => {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const keepCaret = useSteadyCaret(field);
  const { takeSelected, onSelectionChange } = useSelectedRange(field);

  // A point that still waits for its digits is shown, but is no part of the amount.
  const [last, setLast] = useState<{ amount: string; unclear?: string }>({ amount: '' });
  const amount = amountText(value);
  const inForce = toAmount(last.amount) === amount ? last : { amount };
  const shown = inForce.unclear ?? formatCurrencyTextInputValue(inForce.amount);
  const typed = useRef<HeldText>(undefined);

  return (
    <TextInput
      {...rest}
      ref={field}
      value={shown}
      onSelectionChange={onSelectionChange}
      onChange={(event) => {
        onChange?.(event);
        keepCaret();
        const next = readChange({
          text: event.nativeEvent.text,
          precision,
          shown,
          isShownUnclear: inForce.unclear !== undefined,
          typed: typed.current,
          selected: takeSelected(event),
        });
        // A change that isn't taken is drawn too, so that the former text comes back.
        setLast({ ...(next ?? last) });
        if (!next) return;
        typed.current = next.typed;
        onUnclear(next.unclear);
        onChangeAmount(toAmount(next.amount));
      }}
    />
  );
};
