import { type Ref, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useEdits } from './fieldEdits';
import type { Edit } from './moneyText';
import { useSteadyCaret } from './steadyCaret';

type MoneyFieldProps = Omit<TextInputProps, 'onChangeText'> & {
  ref?: Ref<TextInput>;
  onEdit: (edit: Edit) => void;
};

/** The platform's text field, which tells what was done to its text. */
export const MoneyField = ({ ref, onChange, onEdit, ...rest }: MoneyFieldProps) => {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const keepCaret = useSteadyCaret(field);
  const { editOf, onSelectionChange } = useEdits(field);
  return (
    <TextInput
      {...rest}
      ref={field}
      onSelectionChange={onSelectionChange}
      onChange={(event) => {
        onChange?.(event);
        keepCaret();
        onEdit(editOf(event));
      }}
    />
  );
};
