import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';
import type { Edit } from './moneyText';

type TextRange = { start: number; end: number };
/** Phones tell with a change where the caret is after it. */
type ChangeWithCaret = { selection?: TextRange };

/** Tells, at a change, what was done to the field's text. */
export const useEdits = (_field: RefObject<TextInput | null>, shown?: string) => {
  const selected = useRef<Pick<Edit, 'start' | 'leftStart'> & { end?: number }>({});
  // biome-ignore lint/correctness/useExhaustiveDependencies: iPhones don't tell that another text ends a selection
  useLayoutEffect(() => {
    selected.current = {};
  }, [shown]);

  return {
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      const { start, end } = nativeEvent.selection;
      const former = selected.current;
      // Android puts the caret to the selection's end before it replaces what was selected.
      if (end > start) selected.current = { start, end };
      else selected.current = end === former.end ? { leftStart: former.start } : {};
    },
    editOf: ({ nativeEvent }: TextInputChangeEvent): Edit => {
      const { text, selection } = nativeEvent as typeof nativeEvent & ChangeWithCaret;
      const { start, leftStart } = selected.current;
      selected.current = {};
      // No key of a phone brings several characters.
      return { text, caret: selection?.end ?? text.length, start, leftStart, arrival: 'pasted' };
    },
  };
};
