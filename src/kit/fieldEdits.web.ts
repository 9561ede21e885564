import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';
import { type Edit, EVERYTHING, type TextRange } from './moneyText';

/** Tells, at a change, what had been selected and was replaced, and how the new text came. */
export const useEdits = (field: RefObject<TextInput | null>) => {
  const selected = useRef<TextRange>(undefined);

  useEffect(() => {
    const input = field.current as unknown as HTMLInputElement | null;
    const remember = ({ inputType }: InputEvent) => {
      const start = input?.selectionStart ?? 0;
      // The key that deletes forwards takes what follows the caret.
      const end = Math.max(
        input?.selectionEnd ?? 0,
        inputType === 'deleteContentForward' ? start + 1 : 0,
      );
      selected.current = end > start ? { start, end } : undefined;
    };
    input?.addEventListener('beforeinput', remember);
    return () => input?.removeEventListener('beforeinput', remember);
  }, [field]);

  return {
    onSelectionChange: undefined,
    editOf: ({ nativeEvent }: TextInputChangeEvent): Edit => {
      const { inputType } = nativeEvent as unknown as InputEvent;
      const range = selected.current;
      selected.current = undefined;
      return {
        text: nativeEvent.text,
        // A browser that fills in a field names no kind of input.
        selected: inputType ? range : EVERYTHING,
        arrival: /Paste|Drop/.test(inputType) ? 'pasted' : 'whole',
      };
    },
  };
};
