/*
 * Collapses an input's selection to one place, if it is mounted.
 */
import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

export const putCaretAt = (field: RefObject<TextInput | null>, place: number) =>
  field.current?.setSelection(place, place);
