import { type RefObject, useRef } from 'react';
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';
import type { Edit, TextRange } from './moneyText';

/** Phones tell with a change where the caret is after it. */
type ChangeWithCaret = { selection?: TextRange };

/** Tells, at a change, what had been selected and was replaced, and how the new text came. */
export const useEdits = (_field: RefObject<TextInput | null>) => {
  const selections = useRef<TextRange[]>([]);

  const takeSelected = (caret?: number): TextRange | undefined => {
    const known = selections.current;
    selections.current = [];
    // Android may tell the caret's new place before the change that has brought it there.
    const latest = known.at(-1);
    const isNewPlace = latest?.start === caret && latest?.end === caret;
    const before = isNewPlace ? known.at(-2) : latest;
    return before && before.end > before.start ? before : undefined;
  };
  return {
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      selections.current = [...selections.current.slice(-1), nativeEvent.selection];
    },
    editOf: ({ nativeEvent }: TextInputChangeEvent): Edit => ({
      text: nativeEvent.text,
      selected: takeSelected((nativeEvent as ChangeWithCaret).selection?.end),
      // No key of a phone brings several characters.
      arrival: 'pasted',
    }),
  };
};
