import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useEdits } from './fieldEdits';
import type { Edit } from './moneyText';
import { putCaretAt } from './putCaretAt';

type MoneyFieldProps = Omit<TextInputProps, 'onChangeText'> & {
  ref?: Ref<TextInput>;
  /** Returns the caret position for the text that is rendered after the edit. */
  onEdit: (edit: Edit) => number;
};

/** A native text field that reports each change as an `Edit`. */
export const MoneyField = ({ ref, value, onChange, onEdit, ...rest }: MoneyFieldProps) => {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const { editOf, onSelectionChange } = useEdits(field, value);
  const last = useRef<{ text: string; caret: number }>(undefined);

  useLayoutEffect(() => {
    // If the rendered text equals the edited one, the caret is in place or the user has moved it.
    if (last.current && last.current.text !== value) putCaretAt(field, last.current.caret);
    last.current = undefined;
  });

  return (
    <TextInput
      {...rest}
      value={value}
      ref={field}
      onSelectionChange={onSelectionChange}
      onChange={(event) => {
        onChange?.(event);
        const edit = editOf(event);
        last.current = { text: edit.text, caret: onEdit(edit) };
      }}
    />
  );
};
