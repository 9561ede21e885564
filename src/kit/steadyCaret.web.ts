import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Browsers put the caret behind the last digit when a typed text is replaced by its grouped form.
 * Call the answer at each change: the caret then keeps its distance from the end.
 */
export const useSteadyCaret = (field: RefObject<TextInput | null>) => {
  const distanceFromEnd = useRef<number>(undefined);
  const element = () => field.current as unknown as HTMLInputElement | null;

  useLayoutEffect(() => {
    const input = element();
    if (!input || distanceFromEnd.current === undefined) return;
    const caret = Math.max(0, input.value.length - distanceFromEnd.current);
    distanceFromEnd.current = undefined;
    input.setSelectionRange(caret, caret);
  });

  return () => {
    const input = element();
    if (input) distanceFromEnd.current = input.value.length - (input.selectionEnd ?? 0);
  };
};

export const putCaretAt = (field: RefObject<TextInput | null>, place: number) =>
  (field.current as unknown as HTMLInputElement | null)?.setSelectionRange(place, place);
