/*
 * Writes the native target of the focused input into the sheet's shared keyboard state and clears
 * it on blur, then passes each event on to the caller's own handler, if there is one.
 */
import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useMemo } from 'react';
import type { FocusEvent } from 'react-native';
import { useLatest } from './timing';

type BottomSheetFormOptions = {
  onFocus?: (event: FocusEvent) => void;
  onBlur?: (event: FocusEvent) => void;
};

/** For an input in a bottom sheet: the sheet makes room for the keyboard while it is focused. */
export const useBottomSheetForm = ({ onFocus, onBlur }: BottomSheetFormOptions) => {
  const { animatedKeyboardState } = useBottomSheetInternal();
  const latest = useLatest({ onFocus, onBlur });

  const setTarget = useCallback(
    (target: number | undefined) => animatedKeyboardState.set((state) => ({ ...state, target })),
    [animatedKeyboardState],
  );
  // An input that unmounts while focused may send no blur event, and the state would then keep the
  // target of a view that is gone.
  useEffect(() => () => setTarget(undefined), [setTarget]);

  return useMemo(
    () => ({
      onFocus: (event: FocusEvent) => {
        setTarget(event.nativeEvent.target);
        latest.current.onFocus?.(event);
      },
      onBlur: (event: FocusEvent) => {
        setTarget(undefined);
        latest.current.onBlur?.(event);
      },
    }),
    [latest, setTarget],
  );
};
