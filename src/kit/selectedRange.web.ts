import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { TextRange } from './readAmount';

/** Tells, at a change, what had been selected and was replaced. */
export const useSelectedRange = (field: RefObject<TextInput | null>) => {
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
    takeSelected: () => {
      const range = selected.current;
      selected.current = undefined;
      return range;
    },
  };
};
