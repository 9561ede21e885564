import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';
import type { Edit } from './moneyText';

const HISTORY: Record<string, Edit['history']> = { historyUndo: 'undo', historyRedo: 'redo' };

/** In pixels: a tap this close to the first digit can put the caret in front of the number. */
const NEAR_FIRST_DIGIT = 16;
/** The share of the free space that lies to the left of the text. */
const FREE_LEFT: Record<string, number> = { left: 0, center: 0.5, right: 1 };

/** The left edge of the first digit in the window. */
const firstDigitX = (input: HTMLInputElement): number => {
  const { fontWeight, fontSize, fontFamily, textAlign } = getComputedStyle(input);
  const context = document.createElement('canvas').getContext('2d');
  if (context) context.font = `${fontWeight} ${fontSize} ${fontFamily}`;
  const { left, width } = input.getBoundingClientRect();
  const free = width - (context?.measureText(input.value).width ?? 0);
  return left + Math.max(0, free) * (FREE_LEFT[textAlign] ?? 0);
};

/**
 * A tap beside a number can put the caret in front of it, where the next digits would change the
 * amount: 50,000 would become 100,000,050,000. This puts the caret behind the number.
 */
const moveCaretBehindNumber = ({ currentTarget, clientX }: MouseEvent) => {
  const input = currentTarget as HTMLInputElement;
  const { value, selectionEnd } = input;
  if (!value || selectionEnd !== 0) return;
  if (Math.abs(clientX - firstDigitX(input)) <= NEAR_FIRST_DIGIT) return;
  input.setSelectionRange(value.length, value.length);
};

/** Describes a change event as an `Edit`: the new text, the caret and the previous selection. */
export const useEdits = (field: RefObject<TextInput | null>, _shown?: string) => {
  const start = useRef<number>(undefined);

  useEffect(() => {
    const input = field.current as unknown as HTMLInputElement | null;
    const remember = () => {
      start.current = input?.selectionStart ?? undefined;
    };
    input?.addEventListener('beforeinput', remember);
    input?.addEventListener('click', moveCaretBehindNumber);
    return () => {
      input?.removeEventListener('beforeinput', remember);
      input?.removeEventListener('click', moveCaretBehindNumber);
    };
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
