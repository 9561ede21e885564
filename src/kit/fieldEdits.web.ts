import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';
import type { Edit } from './moneyText';

const HISTORY: Record<string, Edit['history']> = { historyUndo: 'undo', historyRedo: 'redo' };

/** Describes a change event as an `Edit`: the new text, the caret and the previous selection. */
export const useEdits = (field: RefObject<TextInput | null>, _shown?: string) => {
  const start = useRef<number>(undefined);

  useEffect(() => {
    const input = field.current as unknown as HTMLInputElement | null;
    const remember = () => {
      start.current = input?.selectionStart ?? undefined;
    };
    input?.addEventListener('beforeinput', remember);
    return () => input?.removeEventListener('beforeinput', remember);
  }, [field]);

  return {
    onSelectionChange: undefined,
    editOf: ({ nativeEvent }: TextInputChangeEvent): Edit => {
      const { text } = nativeEvent;
      const { inputType, target } = nativeEvent as unknown as InputEvent;
      const arrival = /Paste|Drop/.test(inputType) ? 'pasted' : 'whole';
      const history = HISTORY[inputType];
      // Browsers send no `inputType` when they autofill a field.
      if (!inputType || history) return { text, caret: text.length, start: 0, arrival, history };

      const caret = (target as HTMLInputElement).selectionEnd ?? text.length;
      const isForward = inputType.endsWith('Forward');
      return { text, caret, start: start.current ?? caret, isForward, arrival };
    },
  };
};
