import { type RefObject, useEffect } from 'react';
import type { ViewStyle } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardEvents,
} from 'react-native-keyboard-controller';

export { KeyboardAvoidingView, KeyboardAwareScrollView };

/** No style needed on phones: the scroll view itself keeps the focused field visible. */
export const footerPadding = (_height: number): ViewStyle | undefined => undefined;

/** Scrolls to `offset` when the keyboard opens and back to the top when it closes. */
export const useScrollWithKeyboard = (
  list: RefObject<KeyboardAwareScrollViewRef | null>,
  offset: number,
) => {
  useEffect(() => {
    const scrollTo = (y: number) => list.current?.scrollTo({ y, animated: true });
    const opening = KeyboardEvents.addListener('keyboardWillShow', () => {
      if (!KeyboardController.isVisible()) scrollTo(offset);
    });
    const closing = KeyboardEvents.addListener('keyboardWillHide', () => scrollTo(0));
    return () => {
      opening.remove();
      closing.remove();
    };
  }, [list, offset]);
};
