import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

/**
 * Browsers scroll the focused field above their keyboard themselves, and send no keyboard events.
 * React Native Web takes that scroll for a drag: with "on-drag", the field would lose the focus.
 */
export const KeyboardAwareScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView {...props} keyboardDismissMode="none" />
);
export const KeyboardAvoidingView = View;
export const useScrollWithKeyboard = () => undefined;
