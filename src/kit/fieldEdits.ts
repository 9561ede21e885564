import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';
import type { Edit } from './moneyText';

type TextRange = { start: number; end: number };
/** On phones the change event contains the new caret position, which the types lack. */
type ChangeWithCaret = { selection?: TextRange };

/** Describes a change event as an `Edit`: the new text, the caret and the previous selection. */
export const useEdits = (_field: RefObject<TextInput | null>, shown?: string) => {
  const selected = useRef<Pick<Edit, 'start' | 'leftStart'> & { end?: number }>({});
  // biome-ignore lint/correctness/useExhaustiveDependencies: iPhones report no selection when the app sets a new text
  useLayoutEffect(() => {
    selected.current = {};
  }, [shown]);

  return {
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      const { start, end } = nativeEvent.selection;
      const former = selected.current;
      // Before Android replaces a selection, it moves the caret to the end of it and reports that.
      if (end > start) selected.current = { start, end };
      else selected.current = end === former.end ? { leftStart: former.start } : {};
    },
    editOf: ({ nativeEvent }: TextInputChangeEvent): Edit => {
      const { text, selection } = nativeEvent as typeof nativeEvent & ChangeWithCaret;
      const { start, leftStart } = selected.current;
      selected.current = {};
      // No key on a phone enters several characters at once, so a longer text counts as pasted.
      return { text, caret: selection?.end ?? text.length, start, leftStart, arrival: 'pasted' };
    },
  };
};
