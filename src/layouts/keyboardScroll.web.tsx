import { ScrollView, View } from 'react-native';

// Browsers bring the focused field above their keyboard by themselves and send no keyboard events.
export const KeyboardAwareScrollView = ScrollView;
export const KeyboardAvoidingView = View;
export const useScrollWithKeyboard = () => undefined;
