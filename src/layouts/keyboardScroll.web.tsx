import { ScrollView, View } from 'react-native';

// Browsers scroll the focused field above their keyboard themselves, and send no keyboard events.
export const KeyboardAwareScrollView = ScrollView;
export const KeyboardAvoidingView = View;
export const useScrollWithKeyboard = () => undefined;
