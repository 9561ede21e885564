import { type RefObject, useRef } from 'react';
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';
import type { TextRange } from './readAmount';

/** Phones tell with a change where the caret is after it. */
type ChangeWithCaret = { selection?: TextRange };

/** Tells, at a change, what had been selected and was replaced. */
export const useSelectedRange = (_field: RefObject<TextInput | null>) => {
  const selections = useRef<TextRange[]>([]);
  return {
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      selections.current = [...selections.current.slice(-1), nativeEvent.selection];
    },
    takeSelected: ({ nativeEvent }: TextInputChangeEvent): TextRange | undefined => {
      const caret = (nativeEvent as ChangeWithCaret).selection?.end;
      const known = selections.current;
      selections.current = [];
      // Android may tell the caret's new place before the change that has brought it there.
      const latest = known.at(-1);
      const isNewPlace = latest?.start === caret && latest?.end === caret;
      const before = isNewPlace ? known.at(-2) : latest;
      return before && before.end > before.start ? before : undefined;
    },
  };
};
