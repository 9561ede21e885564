import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useEdits } from './fieldEdits';
import type { Edit } from './moneyText';
import { putCaretAt } from './putCaretAt';

type MoneyFieldProps = Omit<TextInputProps, 'onChangeText'> & {
  ref?: Ref<TextInput>;
  /** Answers where the caret belongs once the edit is drawn. */
  onEdit: (edit: Edit) => number;
};

/** The platform's text field, which tells what was done to its text. */
export const MoneyField = ({ ref, value, onChange, onEdit, ...rest }: MoneyFieldProps) => {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const { editOf, onSelectionChange } = useEdits(field, value);
  const last = useRef<{ text: string; caret: number }>(undefined);

  useLayoutEffect(() => {
    // Where the text stays as the edit left it, so does the caret, which may have moved on.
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
