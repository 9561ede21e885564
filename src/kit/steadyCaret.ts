import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Phones keep the caret where it is when a typed text is replaced by its grouped form. */
export const useSteadyCaret = (_field: RefObject<TextInput | null>) => () => {};

export const putCaretAt = (field: RefObject<TextInput | null>, place: number) =>
  field.current?.setSelection(place, place);
