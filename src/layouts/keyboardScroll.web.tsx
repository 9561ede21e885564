import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View, type ViewStyle } from 'react-native';

/**
 * Browsers scroll the focused field above their keyboard themselves, and send no keyboard events.
 * React Native Web takes that scroll for a drag: with "on-drag", the field would lose the focus.
 */
export const KeyboardAwareScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView {...props} keyboardDismissMode="none" />
);
export const KeyboardAvoidingView = View;
export const useScrollWithKeyboard = () => undefined;

/** From the bottom of the typed text to that of the helper text below the field. */
const HELPER_TEXT_SPACE = 40;

/** Makes browsers scroll the focused field above a footer that covers the end of the page. */
export const footerPadding = (height: number) =>
  ({ scrollPaddingBottom: height + HELPER_TEXT_SPACE }) as ViewStyle;
